using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The banner that shows one message at a time.</summary>
public sealed partial class AnnouncerController : Component
{
    /// <summary>Seconds that a message stays.</summary>
    public float length { get; set; } = 2;

    public bool HasText => false;

    public void SetText(string text, bool indefiniteDuration) { }

    public void HideText() { }
}
