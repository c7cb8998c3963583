using Zendria.Core.Model;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The grid of ground tiles that shows where a player can go or kick.</summary>
public sealed partial class TileManager : Component
{
    /// <summary>0 home, 1 away, -1 for a spectator.</summary>
    public int mySide { get; set; }

    public MatchSnapshot? myMatch { get; set; }

    public void Instantiate(GameRules rules, Template tileTemplate, SceneObject tilesContainer, out GroundTileData[][] tiles) => tiles = [];

    public void KillHover() { }

    public void OnPlayerSelectionChange(PlayerManager? view) { }

    public void OnPlayerHoverChange(PlayerManager? view) { }
}
