using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class ScoreboardLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match) =>
        match.semaphores = [Add(panels, UserSide.Home), Add(panels, UserSide.Away)];

    private static TeamSemaphoreController Add(SceneObject panels, UserSide side) =>
        panels.AddGroup($"{side} scoreboard").AddComponent<TeamSemaphoreController>(board => board.MySide = side);
}
