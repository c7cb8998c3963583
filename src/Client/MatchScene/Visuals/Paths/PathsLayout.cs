using Zendria.Client.MatchScene.Visuals.Effects;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>The containers of the planned orders' markers, and the templates of those that have a shape of their own.</summary>
internal static class PathsLayout
{
    private static readonly Color s_kick = Color.Hex(0xFFD23C), s_flight = Color.Hex(0xFF8A3C);

    private const float ArrowWidth = 0.42f;
    // A third of the way in height is about how a high ball flies.
    private const float ArcHeight = 0.25f;

    // One unit long: they are stretched to the length of the kick.
    public static Template LowKickArrow { get; } = new("Low kick", static arrow =>
        AddMesh(arrow, MeshShapes.Level(ArrowWidth, 1), PathMaterials.MakeSeenThrough("low-kick", s_kick)));

    /// <summary>The ball's flight, and below it the way on the ground: seen from behind, the arc alone doesn't tell where it ends.</summary>
    public static Template HighKickArrow { get; } = new("High kick", static arrow =>
    {
        AddMesh(arrow, MeshShapes.Level(ArrowWidth * 0.7f, 1), PathMaterials.Make("flight", Color.Black.WithAlpha(0.3f)));
        AddMesh(arrow.AddChild("Flight"), MakeArc(), PathMaterials.MakeSeenThrough("flight", s_flight));
    });

    /// <summary>Where a high ball is still low: on the ground, or turned to the camera above whoever stands in its way.</summary>
    public static Template LobWarning { get; } = new("Lob warning", static warning =>
    {
        AddMesh(warning, MeshShapes.Level(0.7f, 0.7f), PathMaterials.Make("lob-warning", Theme.Colors.Sun));
        warning.AddComponent<CameraFacing>();
    });

    public static ActionPathsManager Build(SceneObject root)
    {
        var (lines, dots) = (root.AddChild("Path markers"), root.AddChild("Kick dots"));
        return root.AddComponent<ActionPathsManager>(paths =>
            (paths.Enabled, paths.objPathMarkersContainer, paths.kickArrowDotsContainer) = (false, lines, dots));
    }

    private static void AddMesh(SceneObject marker, Mesh mesh, Material material) =>
        marker.AddComponent<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (mesh, material));

    private static Mesh MakeArc()
    {
        const int parts = 16;
        var (points, uv, triangles) = (new Vector3[2 * parts + 2], new Vector2[2 * parts + 2], new List<int>());
        for (var i = 0; i <= parts; i++)
        {
            var share = (float)i / parts;
            var height = 4 * ArcHeight * share * (1 - share);
            (points[2 * i], uv[2 * i]) = (new Vector3(-ArrowWidth / 2, height, share - 0.5f), new Vector2(0, 1 - share));
            (points[2 * i + 1], uv[2 * i + 1]) = (new Vector3(ArrowWidth / 2, height, share - 0.5f), new Vector2(1, 1 - share));
            if (i < parts) triangles.AddRange([2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2]);
        }
        var mesh = new Mesh();
        mesh.SetVertices(points);
        mesh.SetUv(uv);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }
}
