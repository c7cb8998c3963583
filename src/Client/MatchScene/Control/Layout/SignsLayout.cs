using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>Small signs above the pitch that tell what is going on.</summary>
internal static class SignsLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        match.instantReplayPanel = AddSign(panels, LocMan.Get("GAME_TURN_REPLAY"), IconSet.Replay, 160, 300);
        match.connectionProblemsPanel = AddSign(panels, LocMan.Get("GAME_CONNECTION_PROBLEMS"), IconSet.Info, 230, 400);
    }

    private static Shutter AddSign(SceneObject panels, string text, Icon icon, float bottom, float width)
    {
        var sign = panels.AddPanel(text, Theme.Panels.Glass).Centered(Anchor.Bottom, 0, bottom, width, 64).Object;
        sign.AddIcon(icon).Centered(Anchor.Left, 12, 0, 44, 44);
        sign.AddLabel("Text", text, Theme.Texts.OnColor).Fill(60, 4, 16, 4);
        return sign.AddHiddenShutter();
    }
}
