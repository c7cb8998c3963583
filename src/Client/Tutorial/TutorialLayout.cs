/*
 * Builds the tutorial's objects under a canvas and links them. Add creates the blocker, the shade,
 * the message and the nudge in this order, and the runner last, when there is a panel and a
 * blocker to give it. Blocker, message and nudge start inactive. The message holds the ring and
 * the bubble, and the bubble holds the pointer and the face with text, picture and buttons. Shape
 * arranges text and buttons for a flat or an ordinary message.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Tutorial;

/// <summary>Builds a runner with its blocker and its speech bubble, which lies above all that the blocker covers.</summary>
public static class TutorialLayout
{
    internal const float Width = 560, LineWidth = 430, LeastWidth = 340, FlatWidth = 676, ButtonWidth = 260;

    private const float PictureWidth = 500;

    private static readonly TextStyle s_text = Theme.Texts.Strong with { Size = 32, LineHeight = 1.25f, Smallest = 20 };

    public static TutorialRunner Add(SceneObject canvas)
    {
        var node = canvas.AddGroup("Tutorial");
        var blocker = node.AddCatcher("Blocker").Object.AddComponent<TutorialBlocker>();
        // While active it takes presses all over the screen, so it must not start that way.
        blocker.Object.SetActive(false);
        var shade = AddShade(node);
        // The given object needs a Canvas on it or above it, as the result isn't checked.
        var bubble = AddBubble(node.AddGroup("Message"), canvas.GetComponentInParent<Canvas>()!);
        (bubble.Shade, bubble.Nudge) = (shade, AddNudge(node, bubble.myCanvas));
        // The links go both ways: the blocker asks the runner what a press means, and the panel
        // reads from it what to spare when it looks for a place.
        return node.AddComponent<TutorialRunner>(runner =>
        {
            (runner.tutPanel, runner.blockerPanel, runner.myCanvas) = (bubble, blocker, bubble.myCanvas);
            (bubble.parentRunner, blocker.runner) = (runner, runner);
        });
    }

    private static TutorialShade AddShade(SceneObject node) => node.AddGroup("Shade").AddComponent<TutorialShade>(static shade =>
    {
        // The shade is only to be seen. If it caught the pointer, it could keep presses from the
        // blocker.
        shade.Mesh = shade.Object.AddComponent<ElementMesh>(static mesh => mesh.CatchesPointer = false);
    });

    private static TutorialNudge AddNudge(SceneObject node, Canvas canvas)
    {
        var nudge = node.AddGroup("Nudge").Centered(Anchor.Center, 0, 0, 380, 76);
        nudge.AddComponent<CanvasGroup>(static group => group.CatchesPointer = false);
        nudge.AddPanel("Ground", Theme.Panels.Glass);
        var text = nudge.AddLabel("Text", "", s_text with { MostLines = 1 }).Fill(20, 8, 20, 12);
        text.Color = Theme.Colors.Sun;
        nudge.SetActive(false);
        return nudge.AddComponent<TutorialNudge>(component => (component.Canvas, component.Text) = (canvas, text));
    }

    private static TutorialPanelController AddBubble(SceneObject message, Canvas canvas)
    {
        message.AddComponent<CanvasGroup>();
        var shutter = message.AddComponent<Shutter>(static shutter => (shutter.initialShown, shutter.speed) = (false, 5));
        message.SetActive(false);
        return message.AddComponent<TutorialPanelController>(panel =>
        {
            panel.myCanvas = canvas;
            // A child of the message, not of the bubble, so it stays where it is when the bubble
            // is moved.
            panel.imgRing = message.AddImage("Ring", TutorialArt.Ring).Centered(Anchor.Center, 0, 0, 0, 0);
            panel.ringPulser = panel.imgRing.Object.AddComponent<AlphaPulser>(static pulser => (pulser.minAlpha, pulser.speed) = (0.55f, 1.6f));
            panel.panelTransform = message.AddGroup("Bubble").Centered(Anchor.Center, 0, 0, Width, 240).Rect;
            // The pointer has to be added before the face, which then covers the arrow's root.
            AddPointer(panel, panel.panelTransform.Object);
            AddFace(panel, panel.panelTransform.Object.AddPanel("Face", Theme.Panels.Card).Object);
            shutter.startedShowing += panel.OnStartedShowing;
            shutter.fullyShown += panel.OnFullyShown;
            shutter.startedHiding += panel.OnStartedHiding;
            shutter.fullyHidden += panel.OnFullyHidden;
        });
    }

    // Behind the bubble, from its middle to the target.
    private static void AddPointer(TutorialPanelController panel, SceneObject bubble)
    {
        var pointer = bubble.AddGroup("Pointer").At(Anchor.Center, 0, 0, 100, 200);
        // With the pivot at its foot it turns and grows from its root, whose position is relative
        // to the bubble's middle.
        pointer.Rect.Pivot = Anchor.Bottom;
        panel.arrowTransform = pointer.Rect;
        panel.imgArrow = pointer.AddImage("Arrow", null);
        // Arrows are painted only in whole proportions, so the image has to stretch to the
        // pointer's real size.
        panel.imgArrow.KeepsAspect = false;
    }

    /// <summary>Places what a flat message has elsewhere.</summary>
    internal static void Shape(TutorialPanelController panel)
    {
        // Nothing here follows IsFlat by itself: whenever that changes, Shape has to be called
        // again.
        var isFlat = panel.IsFlat;
        panel.txtMessage.Fill(36, 36, 36, 32).Style = isFlat ? s_text with { MostLines = 2 } : s_text;
        panel.btnNext.At(isFlat ? Anchor.Right : Anchor.Bottom, isFlat ? -36 : 0, isFlat ? 4 : 30, ButtonWidth, 88);
        // In an ordinary message its middle lies 22 beyond the corner, so it sticks out by 22 + 33
        // = 55. The placing code's Margin of 56 leaves room for that.
        panel.btnClose.Centered(isFlat ? Anchor.Right : Anchor.TopRight, isFlat ? 30 : 22, isFlat ? 4 : 22, 66, 66);
    }

    private static void AddFace(TutorialPanelController panel, SceneObject face)
    {
        panel.txtMessage = face.AddLabel("Text", "", s_text);
        // Has no height and stays inactive until a message brings a picture.
        panel.imgPicture = face.AddImage("Picture", null).At(Anchor.Top, 0, -30, PictureWidth, 0);
        panel.imgPicture.Object.SetActive(false);
        panel.btnNext = face.AddCustomButton("Next", "", Theme.Buttons.Play, panel.OnNext);
        panel.btnNext.Object.AddComponent<ScalePulser>(static pulser => (pulser.minScale, pulser.maxScale) = (Vector3.One, new Vector3(1.06f)));
        panel.btnClose = face.AddCustomButton(IconSet.Close, Theme.Buttons.Danger, panel.OnClose);
        // Comes last, because it needs the text and both buttons.
        Shape(panel);
    }
}
