/*
 * Builds the scene objects of a mascot and hands them to its MascotPrompt. The node carries the
 * prompt, and the stage below it holds shade, figure, bubble and button, which one shutter shows
 * and hides together. Both start inactive: Show of the prompt turns on the node, and the shutter
 * brings in the stage after the delay. Once that is fully hidden again, OnHidden turns off the
 * node.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Home;

public static class MascotLayout
{
    private static readonly TextStyle s_text = Theme.Texts.Strong with { Size = 35, LineHeight = 1.2f, Smallest = 22 };

    /// <summary>A mascot that fills its parent and is hidden until it has something to say.</summary>
    public static MascotPrompt AddMascot(this SceneObject parent)
    {
        var node = parent.AddGroup("Mascot");
        var prompt = node.AddComponent<MascotPrompt>(mascot =>
        {
            // Separate from the node, because the prompt there needs its frames while the figure
            // is still hidden: OnFrame starts the wait.
            var stage = node.AddGroup("Stage");
            stage.AddComponent<CanvasGroup>();
            // There is nothing else to do: any press will do.
            stage.AddComponent<HiddenButton>().Clicked += mascot.OnOK;
            stage.AddPanel("Shade", new PanelStyle(0, Theme.Colors.Ink.WithAlpha(0.35f), Theme.Colors.Ink.WithAlpha(0.75f))).Fill(-400, -400, -400, -400);
            mascot.Figure = stage.AddImage("Figure", null);
            var bubble = stage.AddPanel("Bubble", Theme.Panels.Card);
            mascot.promptText = bubble.Object.AddLabel("Text", "", s_text);
            var ok = stage.AddCustomButton("OK", "", Theme.Buttons.Play, mascot.OnOK);
            // In a wide window she speaks to the side, below the club and its division.
            stage.WhenTurned(isWide =>
            {
                if (isWide)
                {
                    mascot.Figure.At(Anchor.Bottom, -360, 110, 670, 950);
                    bubble.At(Anchor.Bottom, 350, 440, 780, 400);
                    ok.At(Anchor.Bottom, 350, 480, 320, 110);
                }
                else
                {
                    mascot.Figure.At(Anchor.Bottom, -150, 110, 480, 680);
                    bubble.At(Anchor.Bottom, 0, 800, 620, 210);
                    ok.At(Anchor.Bottom, 170, 250, 260, 110);
                }
                mascot.promptText.Style = s_text with { Size = isWide ? 48 : 35 };
                // The second margin is the lower one. In a wide window the button stands inside
                // the bubble and ends at 480 + 110 = 590, which is 150 above the bubble's edge at
                // 440, so the text begins at 170. In a tall one the button ends at 360, far below
                // the bubble at 800.
                mascot.promptText.Fill(30, isWide ? 170 : 26, 30, 18);
            });
            // The button has made this label for its empty caption; Show of the prompt writes the
            // text into it.
            mascot.buttonText = ok.Object.GetComponentInChildren<Label>(includeInactive: true)!;
            mascot.playerShutter = stage.AddComponent<Shutter>(static shutter => (shutter.initialShown, shutter.speed) = (false, 4));
            mascot.playerShutter.fullyHidden += mascot.OnHidden;
            stage.SetActive(false);
        });
        node.SetActive(false);
        return prompt;
    }
}
