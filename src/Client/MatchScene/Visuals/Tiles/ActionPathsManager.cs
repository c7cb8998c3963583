using Zendria.Core.Model;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>Draws the queued orders on the pitch.</summary>
public sealed partial class ActionPathsManager : Component
{
    public void Initialize() { }

    public void UpdateActionFor(PlayerInstance player) { }
}
