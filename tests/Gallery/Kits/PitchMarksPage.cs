/*
 * Lays pictures of tiles, markers and paths in a grid on the last stadium's pitch, and three
 * curved runs in front of them. Build makes the stadium and camera first, then sends each picture
 * through Lay, while LayRun shapes a ribbon and lays it twice, as edge and as filling.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Core.Foundation;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Kits;

/// <summary>Everything that can lie flat on the pitch, seen as in a match.</summary>
internal sealed class PitchMarksPage : IGalleryScene
{
    private const int Columns = 5;

    public string Name => "Kits/Pitch marks";

    public void Build(Scene scene)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[^1], FieldPlan.Default);
        var camera = scene.Add("Camera").AddComponent<Camera>(view => view.FieldOfView = 40);
        (camera.Transform.LocalPosition, camera.Transform.LocalAngles) = (new Vector3(0, 10.5f, -9), new Vector3(50, 0, 0));
        // Ribbons are left out of the grid, because LayRun lays them on a mesh of their own.
        var pictures = new[] { "tiles", "markers", "paths" }.SelectMany(folder => DataWrangler.SearchTextures("Pictures/" + folder, "*"))
            .Where(path => !path.Contains("ribbon", StringComparison.Ordinal));
        // The whole-number division starts a new row after five pictures: number 7 gets column 2
        // and row 1, so x = 0 and z = 2.6.
        foreach (var (i, path) in pictures.Index())
            Lay(scene, path, MeshShapes.Level(0.96f, 0.96f), Color.White, new Vector3(i % Columns - 2f, 0.01f, 3.6f - i / Columns));
        for (var i = 0; i < 3; i++) LayRun(scene, i);
    }

    // Two bends on each segment, as in a match.
    private static void LayRun(Scene scene, int i)
    {
        Vector3[] cells = [new(-1.9f + 1.3f * i, 0, -5.5f), new(-1.9f + 1.3f * i, 0, -4.5f), new(-0.9f + 1.3f * i, 0, -3.5f)];
        // The middle cell itself is no point of the way, so the curve cuts the corner. In run 0
        // the first segment bends at z = -5.3 and z = -4.7.
        Vector3[] way =
        [
            cells[0], Vector3.Lerp(cells[0], cells[1], 0.2f), Vector3.Lerp(cells[0], cells[1], 0.8f),
            Vector3.Lerp(cells[1], cells[2], 0.2f), Vector3.Lerp(cells[1], cells[2], 0.8f), cells[2],
        ];
        var ribbon = Util.ReticulateSpline(way, 24, Vector3.UnitY, 0.5f, true, 0.9f, 0.95f, null);
        // Each edge lies 0.001 below its ribbon and each run 0.005 below the one before, so no two
        // meshes share a height: 0.060 and 0.059, then 0.055 and 0.054.
        Lay(scene, "Pictures/paths/ribbon-edge", ribbon, Color.White, new Vector3(0, 0.059f - i * 0.005f, 0));
        Lay(scene, "Pictures/paths/ribbon", ribbon, new Color(0, 0.9f - i * 0.2f, 0), new Vector3(0, 0.06f - i * 0.005f, 0));
    }

    private static void Lay(Scene scene, string picture, Mesh mesh, Color color, Vector3 place)
    {
        var mark = scene.Add(picture);
        mark.Transform.LocalPosition = place;
        mark.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (mesh, new Material(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture(picture), Color = color }));
    }
}
