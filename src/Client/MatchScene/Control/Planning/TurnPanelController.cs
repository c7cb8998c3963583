using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The big action button and the countdown.</summary>
public sealed partial class TurnPanelController : Component
{
    public void OnSubmit() => DoZiriVadeded.netClient?.Submit();
}
