/*
 * Draws the scene's flat, see-through renderers in one blended pass. SortFlats lists them in
 * painting order, then DrawFlats fills the batch in that order and draws it. The order decides the
 * picture, because blending builds on what is already there and this pass writes no depth.
 */
using System.Numerics;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

public sealed partial class SceneRenderer
{
    /// <summary>Things that lie lower than this are markers on the ground.</summary>
    private const float MarkerHeight = 0.2f;

    private void DrawFlats(Camera camera, in Matrix4x4 view)
    {
        SortFlats(camera.Transform.Position, camera.Transform.Forward);
        _flats.Clear();
        foreach (var (_, renderer) in _flatOrder)
        {
            if (renderer is MeshRenderer { Mesh: { } mesh }) _flats.Add(mesh, renderer.Material, renderer.Transform.Matrix);
            else if (renderer is IFlatShape shape) shape.Fill(_flats, camera.Transform);
        }

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        // Flat things mustn't hide one another by depth. This and the culling are still off when
        // the method returns; only the blend mode is set again.
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        _flat.Use();
        _flat.Set("viewProjection", view);
        Rlgl.ActiveTextureSlot(0);
        _flats.Draw();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>Markers on the ground from the lowest up, then everything else from far to near.</summary>
    private void SortFlats(Vector3 eye, Vector3 forward)
    {
        _flatOrder.Clear();
        foreach (var renderer in _world.Renderers.All)
        {
            if (!renderer.IsFlat) continue;
            var place = renderer.Transform.Position;
            // The large offset puts markers ahead of the rest. Others get their negated depth
            // along the view: 30 away gives -30 and is painted before 5 away with -5.
            var key = place.Y < MarkerHeight && renderer is MeshRenderer
                ? place.Y - 1e6f
                : -Vector3.Dot(place - eye, forward);
            _flatOrder.Add((key, renderer));
        }

        // This sort isn't stable, so things with equal keys may come in any order.
        _flatOrder.Sort(static (a, b) => a.Key.CompareTo(b.Key));
    }
}
