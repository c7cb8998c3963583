/*
 * Adds the waiting text and a leave button to the canvas, both hidden at first, and stores their
 * shutters in the match, where the wait for the other side uses them.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>Shown in front of the closed curtain while the match doesn't begin.</summary>
internal static class WaitingLayout
{
    public static void Build(SceneObject canvas, MatchDirector match)
    {
        var text = canvas.AddPanel("Waiting", Theme.Panels.Glass).Centered(Anchor.Center, 0, 0, 560, 90).Object;
        text.AddLabel("Text", LocMan.Get("GAME_WAITING"), Theme.Texts.OnColor).Fill(20, 8, 20, 8);
        match.waitingText = text.AddHiddenShutter();
        // The panel's lower edge is at -45 and the button's upper one at -86, so 41 stay free
        // between them.
        var leave = canvas.AddCustomButton("Leave", LocMan.Get("GAME_TURN_LEAVE"), Theme.Buttons.Danger, match.OnWaitingLeave).Centered(Anchor.Center, 0, -130, 260, 88);
        match.btnWaitingLeave = leave.Object.AddHiddenShutter();
    }
}
