using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class AnnouncerLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        match.announcer = panels.AddGroup("Announcer").AddComponent<AnnouncerController>();
        // Hangs in front of the camera that is in use.
        match.goalSplash = panels.Scene.Add("Goal splash").AddComponent<GoalSplashAnimator>();
    }
}
