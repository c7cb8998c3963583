using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The preferences that can be changed during a match.</summary>
public sealed partial class InGameOptions : Component
{
    public void OnCancel() { }
}
