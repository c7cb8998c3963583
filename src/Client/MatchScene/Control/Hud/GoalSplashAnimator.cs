using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The swinging graphic after a goal, in front of the camera.</summary>
public sealed partial class GoalSplashAnimator : Component
{
    public SceneObject? pivotObject { get; set; }

    public void StartAnimation() { }
}
