/*
 * Marks the tile under the pointer in yellow and its mirror images in cyan. The constructor makes
 * four markers under the parent, and Show moves and switches them on each call, so no state has to
 * be kept in between. Place needs a current match, which turns field coordinates into world ones.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.DevTools;

/// <summary>Frames round the tile under the pointer and round its mirror images that change with it.</summary>
internal sealed class TileSelectors
{
    private const float Height = 0.005f;

    private static readonly Color s_yellow = new(1, 0.922f, 0.016f), s_cyan = new(0, 1, 1);
    /// <summary>
    /// One mesh serves all four markers; only their materials differ.
    /// </summary>
    private static readonly Mesh s_tile = MeshShapes.Level(1, 1);

    private readonly SceneObject _tileSelector, _tileSelectorH, _tileSelectorV, _tileSelectorHV;

    public TileSelectors(SceneObject parent)
    {
        _tileSelector = Add(parent, "Tile", s_yellow);
        _tileSelectorH = Add(parent, "Mirrored column", s_cyan);
        _tileSelectorV = Add(parent, "Mirrored row", s_cyan);
        _tileSelectorHV = Add(parent, "Mirrored tile", s_cyan);
    }

    /// <param name="center">What the images are mirrored through. Without one there are none.</param>
    public void Show(FPoint tile, FPoint? center, bool mirrorColumn, bool mirrorRow)
    {
        // Mirroring keeps the center halfway between tile and image. With the center at (10, 6),
        // tile (3, 4) has its images at (17, 4), (3, 8) and (17, 8). Without a center the tile's
        // own place is used, and the images stay hidden.
        var (x, y) = center is { } middle ? (2 * middle.X - tile.X, 2 * middle.Y - tile.Y) : (tile.X, tile.Y);
        Place(_tileSelector, tile.X, tile.Y, true);
        Place(_tileSelectorH, x, tile.Y, center != null && mirrorColumn);
        Place(_tileSelectorV, tile.X, y, center != null && mirrorRow);
        // The diagonal image exists only when both directions are mirrored.
        Place(_tileSelectorHV, x, y, center != null && mirrorColumn && mirrorRow);
    }

    public void Hide()
    {
        foreach (var marker in new[] { _tileSelector, _tileSelectorH, _tileSelectorV, _tileSelectorHV }) marker.SetActive(false);
    }

    private static void Place(SceneObject marker, int x, int y, bool isShown)
    {
        marker.SetActive(isShown);
        // Only the height is replaced, which keeps the frames on one level.
        marker.Transform.Position = MatchDirector.Current.FieldToWorldCoords(x, y) with { Y = Height };
    }

    private static SceneObject Add(SceneObject parent, string name, Color color)
    {
        var marker = parent.AddChild(name);
        // A material of its own lets each marker have its own color over the same frame picture.
        marker.AddComponent<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (s_tile, new Material(ShaderNames.Flat) { MainTexture = TilePictures.HoverFrame, Color = color }));
        return marker;
    }
}
