/*
 * Adds the replay mark and the connection sign above the pitch and leaves their shutters with the
 * match, which later shows and hides them by itself. The sign for a silent server is given the
 * whole match instead, so nothing of it is kept here.
 */
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>Small signs above the pitch that tell what is going on.</summary>
internal static class SignsLayout
{
    private static readonly PanelStyle s_dot = new(17, Color.Hex(0xFF5A4A), Color.Hex(0xD8222E)) { Border = 4, BorderColor = Theme.Colors.Ink };

    public static void Build(SceneObject panels, MatchDirector match)
    {
        match.instantReplayPanel = AddReplayMark(panels);
        match.connectionProblemsPanel = ConnectionSign.Add(panels).Sign;
        SilentServer.Add(panels, match);
    }

    // As on television: it must not look like something to press.
    private static Shutter AddReplayMark(SceneObject panels)
    {
        var mark = panels.AddGroup("Replay mark").At(Anchor.TopLeft, 26, -156, 320, 56);
        mark.AddPanel("Dot", s_dot).Centered(Anchor.Left, 0, 0, 34, 34);
        // The 46 on the left keeps the text clear of the dot, which takes up 34. The text alone
        // pulses, down to half its strength; the dot stays steady.
        mark.AddLabel("Text", LocMan.Get("GAME_TURN_REPLAY").ToUpperInvariant(), Theme.Texts.Heading, TextAlign.Left).Fill(46, 0, 0, 0)
            .Object.AddComponent<AlphaPulser>(static pulser => (pulser.speed, pulser.minAlpha) = (0.8f, 0.5f));
        return mark.AddHiddenShutter();
    }
}
