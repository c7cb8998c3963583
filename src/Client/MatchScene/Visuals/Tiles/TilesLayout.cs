/*
 * Builds the scene objects for the match's tiles and for the signs above them. Build hangs them
 * under the given root and hands the match director what it uses later, such as the tile template,
 * the tile manager and the order paths. Tile describes a single tile: a flat collider, a main and
 * a hover plane with a sign on each, and a badge. The renderers of these planes start switched off
 * and the aim frame starts inactive, so they stay unseen until other code turns them on.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Paths;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The tile grid, and the markers of queued orders above it.</summary>
public static class TilesLayout
{
    // Painted twice: a colour that half shines through turns to mud on the grass.
    private static readonly Mesh s_double = Double(MeshShapes.Plane);

    // A quarter of a tile further than it is seen, for those who miss it.
    private const float ReachedSize = 15;

    /// <summary>A tile is scaled to a tenth, so its planes have ten units.</summary>
    public static Template Tile { get; } = new("Tile", static root =>
    {
        // With 10 units to a tile, 15 reach 2.5 units past each edge.
        root.AddComponent<BoxCollider>(static ground => ground.Size = new Vector3(ReachedSize, 0, ReachedSize));
        root.AddComponent<GroundTileData>(tile =>
        {
            // The heights stack the pictures: main icon at 0.008, its sign at 0.010, hover icon at
            // 0.012, its sign at 0.014. A hover icon at 0.010 or lower would no longer lie above
            // the main icon's sign.
            tile.tilePlane = AddPlane(root, "Main icon", 0.008f, MeshShapes.Plane);
            tile.tileHover = AddPlane(root, "Hover icon", 0.012f, s_double);
            tile.Badge = TileBadge.Add(tile.tilePlane, tile);
        });
    });

    public static void Build(SceneObject root, MatchDirector match)
    {
        match.objTilesContainer = root.AddChild("Tiles");
        match.tileObjectTemplate = Tile;
        match.tileManager = root.AddComponent<TileManager>();
        AddHighlighter(root);
        // The manager has to exist by now: it takes the frame, and the shot sign below is given a
        // reference to it.
        match.tileManager.AimFrame = AddAimFrame(root);
        AddShotSign(root, match.tileManager);
        match.actionPaths = PathsLayout.Build(root.AddChild("Orders"));
        root.AddChild("Attack").AddComponent<AttackWay>();
        match.walkedWays = root.AddChild("Walked ways").AddComponent<WalkedWays>();
    }

    private static Mesh Double(Mesh mesh)
    {
        // Doubling a copy leaves the shared plane, which the main icons and the signs use, with
        // its triangles listed once.
        var copy = mesh.Copy();
        copy.SetTriangles([.. mesh.Triangles, .. mesh.Triangles]);
        return copy;
    }

    private static SceneObject AddPlane(SceneObject tile, string name, float height, Mesh mesh)
    {
        // The sign is a child of the plane, so its 0.002 counts from there and it moves along.
        var plane = AddPicture(tile, name, height, mesh);
        AddPicture(plane, "Sign", 0.002f, MeshShapes.Plane);
        return plane;
    }

    private static SceneObject AddPicture(SceneObject parent, string name, float height, Mesh mesh)
    {
        var picture = parent.AddChild(name);
        picture.Transform.LocalPosition = new Vector3(0, height, 0);
        // A material for each picture lets one change its look without changing the others.
        picture.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material, renderer.Enabled) = (mesh, new Material(ShaderNames.Flat), false));
        return picture;
    }

    private static void AddShotSign(SceneObject root, TileManager tiles)
    {
        var sign = root.AddChild("Shot sign");
        var picture = sign.AddComponent<MeshRenderer>(static renderer => (renderer.Mesh, renderer.Material) =
            (MeshShapes.Level(0.8f, 0.8f), new Material(ShaderNames.Flat)));
        sign.AddComponent<ShotSign>(shot => (shot.Tiles, shot.Sign) = (tiles, picture));
    }

    private static SceneObject AddAimFrame(SceneObject root)
    {
        var frame = root.AddChild("Aim");
        frame.AddComponent<MeshRenderer>(static renderer =>
        {
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(1, 1), new Material(ShaderNames.Flat) { MainTexture = TilePictures.HoverFrame });
            renderer.Material.SetFloat(Renderer.ThroughSolids, 0.6f);
        });
        frame.SetActive(false);
        return frame;
    }

    private static void AddHighlighter(SceneObject root)
    {
        var flash = root.AddChild("Tile flash");
        flash.AddComponent<MeshRenderer>(static renderer => (renderer.Mesh, renderer.Material) =
            (MeshShapes.Level(1, 1), new Material(ShaderNames.Glow) { MainTexture = TilePictures.Flash, Color = Color.Clear }));
        flash.AddComponent<TileHighlighter>();
    }
}
