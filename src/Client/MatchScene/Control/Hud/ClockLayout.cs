using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class ClockLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match) =>
        match.gameTimePanel = panels.AddGroup("Clock").AddComponent<GameTimeController>();
}
