/*
 * Draws see-through things over the finished solids and ground, from one sorted list in two
 * passes. The first is hidden by nearer solids, the second ignores depth.
 */
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

public sealed partial class SceneRenderer
{
    /// <summary>Things that lie lower than this are markers on the ground.</summary>
    private const float MarkerHeight = 0.2f;

    private void DrawFlats(Camera camera, in Matrix4x4 view)
    {
        SortFlats(camera.Transform.Position, camera.Transform.Forward);
        BlendPremultiplied();
        // Solids still hide them, but they don't cut pieces out of each other. DrawView sets mask,
        // depth test and culling anew for each view, so nothing is put back here.
        Gl.DepthMask(false);
        Gl.Disable(EnableCap.CullFace);
        _flat.Use();
        _flat.Set("viewProjection", view);
        DrawFlats(camera, throughSolids: false);
        Gl.Disable(EnableCap.DepthTest);
        DrawFlats(camera, throughSolids: true);
    }

    private void DrawFlats(Camera camera, bool throughSolids)
    {
        _flats.Clear();
        foreach (var (_, _, renderer) in _flatOrder)
        {
            var share = renderer.Material.GetFloat(Renderer.ThroughSolids);
            // A share of 0 is drawn only in the first pass, 1 only in the second, and 0.3 in both.
            if (throughSolids ? share <= 0 : share >= 1) continue;
            if (renderer is MeshRenderer { Mesh: { } mesh }) _flats.Add(mesh, renderer.Material, renderer.Transform.Matrix, throughSolids ? share : 1);
            else if (renderer is IFlatShape shape) shape.Fill(_flats, camera.Transform);
        }

        _flats.Draw();
    }

    /// <summary>Markers on the ground from the lowest up, then everything else from far to near.</summary>
    private void SortFlats(Vector3 eye, Vector3 forward)
    {
        _flatOrder.Clear();
        foreach (var renderer in _world.Renderers.All)
        {
            if (!renderer.IsFlat) continue;
            var place = renderer.Transform.Position;
            var isMarker = place.Y < MarkerHeight && renderer is MeshRenderer;
            // False sorts before true, which puts markers first. The depth is negated, so
            // something 10 away (-10) comes before something 4 away (-4).
            _flatOrder.Add((!isMarker, isMarker ? place.Y : -Vector3.Dot(place - eye, forward), renderer));
        }

        _flatOrder.Sort(static (a, b) => a.Stands == b.Stands ? a.Order.CompareTo(b.Order) : a.Stands.CompareTo(b.Stands));
    }
}
