using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Planning;

internal static class PlayerHudLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match) =>
        match.playerHUD = panels.AddGroup("Selected player").AddComponent<PlayerHUD>();
}
