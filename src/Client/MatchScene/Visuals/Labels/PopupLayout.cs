/*
 * Stores on the match director the template for a floating text: a callout, a label and a
 * PopupController that is handed both, plus the container's rectangle. Build must run before
 * anything makes popups from popupTemplate.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>The texts that float up from the pitch.</summary>
internal static class PopupLayout
{
    private static readonly TextStyle s_text = Theme.Texts.Number with { Size = 76, LineHeight = 1 };

    public static void Build(SceneObject container, MatchDirector match) => match.popupTemplate = new Template("Popup", popup =>
    {
        var callout = Callout.Add(popup);
        var text = popup.AddLabel("Text", "", s_text);
        popup.AddComponent<PopupController>(controller =>
            (controller.myText, controller.canvasRect, controller.Frame) = (text, container.Rect, callout)).Centered(Anchor.Center, 0, 0, 600, 198);
    });
}
