using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Home;

public static class MascotLayout
{
    /// <summary>A mascot that fills its parent and is hidden until it has something to say.</summary>
    public static MascotPrompt AddMascot(this SceneObject parent)
    {
        var node = parent.AddGroup("Mascot");
        var prompt = node.AddComponent<MascotPrompt>(mascot =>
        {
            var stage = node.AddGroup("Stage");
            stage.AddComponent<CanvasGroup>();
            // There is nothing else to do: any press will do.
            stage.AddComponent<HiddenButton>().Clicked += mascot.OnOK;
            stage.AddPanel("Shade", new PanelStyle(0, Theme.Colors.Ink.WithAlpha(0.35f), Theme.Colors.Ink.WithAlpha(0.75f))).Fill(-400, -400, -400, -400);
            mascot.Figure = stage.AddImage("Figure", null).At(Anchor.Bottom, -150, 110, 480, 680);
            var bubble = stage.AddPanel("Bubble", Theme.Panels.Card).At(Anchor.Bottom, 0, 800, 620, 210).Object;
            mascot.promptText = bubble.AddLabel("Text", "", Theme.Texts.Strong with { Size = 35, LineHeight = 1.2f, Smallest = 22 }).Fill(30, 26, 30, 18);
            var ok = stage.AddCustomButton("OK", "", Theme.Buttons.Play, mascot.OnOK).At(Anchor.Bottom, 170, 250, 260, 110);
            mascot.buttonText = ok.Object.GetComponentInChildren<Label>(includeInactive: true)!;
            mascot.playerShutter = stage.AddComponent<Shutter>(static shutter => (shutter.initialShown, shutter.speed) = (false, 4));
            mascot.playerShutter.fullyHidden += mascot.OnHidden;
            stage.SetActive(false);
        });
        node.SetActive(false);
        return prompt;
    }
}
