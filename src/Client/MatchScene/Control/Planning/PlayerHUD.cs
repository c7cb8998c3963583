using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The panel of the selected player.</summary>
public sealed partial class PlayerHUD : Component
{
    public void OnCancelAction() { }
}
