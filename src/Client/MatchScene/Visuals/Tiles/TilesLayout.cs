using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The tile grid, and the markers of queued orders above it.</summary>
internal static class TilesLayout
{
    public static void Build(SceneObject root, DoZiriVadeded match)
    {
        match.objTilesContainer = root.AddChild("Tiles");
        match.tileObjectTemplate = new Template("Tile", static tile => tile.AddComponent<GroundTileData>());
        match.tileManager = root.AddComponent<TileManager>();
        match.actionPaths = root.AddComponent<ActionPathsManager>(static paths => paths.Enabled = false);
    }
}
