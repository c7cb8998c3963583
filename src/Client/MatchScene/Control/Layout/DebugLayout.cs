/*
 * Adds four empty, hidden text lines to the canvas and hands them to the director; whoever writes
 * to one must also activate its object.
 */
namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>What developers want to know about the running match.</summary>
internal static class DebugLayout
{
    public static void Build(SceneObject canvas, MatchDirector match)
    {
        // Each line ends 10 above the next, as 250 + 30 = 280 before 290, so a taller one pushes
        // the rest down.
        match.lblFPSDebug = AddLine(canvas, "Frame rate", 250, 30);
        match.lblDebug1 = AddLine(canvas, "Own client", 290, 190);
        match.lblDebug2 = AddLine(canvas, "Other client", 490, 130);
        match.lblDebug3 = AddLine(canvas, "Server", 630, 130);
    }

    private static Label AddLine(SceneObject canvas, string name, float top, float height)
    {
        var label = canvas.AddLabel(name, "", Theme.Texts.OnColor with { Size = 20 }, TextAlign.TopLeft).Row(top, height, 20, 20);
        label.Object.SetActive(false);
        return label;
    }
}
