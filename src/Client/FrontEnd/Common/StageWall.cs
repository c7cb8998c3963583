using Zendria.Client.Ui.Effects;
using SkiaSharp;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>A bright wall with beams of light. It always fills the camera's view, however that zooms.</summary>
public sealed class StageWall : Component
{
    private static readonly Lazy<Texture> s_picture = new(static () =>
    {
        const int size = 1280;
        var picture = new PaintedTexture(size, size) { Name = "Stage wall", IsForScene = true };
        picture.Paint(static canvas => Sunburst.Paint(canvas, SKRect.Create(size, size), Color.Hex(0x9FE0FF), Color.Hex(0x3D8FEA)));
        return picture;
    });

    private Camera? _camera;
    private float _distance;
    private bool _hasBeams;

    /// <param name="camera">What sees the wall.</param>
    /// <param name="paint">Another look than the usual one.</param>
    /// <param name="distance">Behind everything on the stage.</param>
    public static StageWall Add(Camera camera, Material? paint = null, float distance = 8)
    {
        var wall = camera.Object.AddChild("Wall");
        (wall.Transform.LocalPosition, wall.Transform.LocalAngles) = (new Vector3(0, 0, distance), new Vector3(-90, 0, 0));
        wall.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(1, 1), paint ?? new Material(ShaderNames.Flat) { MainTexture = s_picture.Value }));
        return wall.AddComponent<StageWall>(added => (added._camera, added._distance, added._hasBeams) = (camera, distance, paint is null));
    }

    protected override void OnAfterFrame()
    {
        if (_camera is not { } camera) return;
        var view = camera.ViewAt(_distance);
        // A shifted lens moves the wall, too. Its beams go along: they come from behind whoever stands there.
        var beside = _hasBeams ? MathF.Abs(camera.LensShift.X) : 0;
        var side = MathF.Max(view.X * (1 + 2 * beside), view.Y);
        Transform.LocalScale = new Vector3(side, 1, side);
        Transform.LocalPosition = new Vector3(_hasBeams ? 0 : -camera.LensShift.X * side, -camera.LensShift.Y * view.Y, _distance);
    }
}
