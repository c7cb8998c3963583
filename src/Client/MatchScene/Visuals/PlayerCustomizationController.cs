using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The body of a player's view.</summary>
public sealed partial class PlayerCustomizationController : Component
{
    /// <summary>The kit is painted.</summary>
    public bool ready { get; private set; } = true;

    public void ResetAnimations() { }

    public void PlayHappy(int r) { }

    public void PlaySad(int r) { }
}
