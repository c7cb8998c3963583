using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The statistics after a match.</summary>
internal static class StatsLayout
{
    private const int Rows = 6;

    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var panel = panels.AddPanel("Statistics", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 620, 560).Object;
        match.statsPanel = panel.AddHiddenShutter();
        match.statBars = [.. Enumerable.Range(0, Rows).Select(row => panel.AddGroup($"Row {row + 1}").AddComponent<MatchStatBar>())];
    }
}
