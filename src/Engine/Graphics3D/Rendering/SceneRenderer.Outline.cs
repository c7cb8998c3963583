using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

// Figures with a strong rim light get a line round them: their own inner side, drawn a little larger.
public sealed partial class SceneRenderer
{
    /// <summary>A weaker rim is only a glow on the surface.</summary>
    private const float LeastOutlined = 0.2f;

    /// <summary>Of the full line, at a distance of 1.</summary>
    private const float OutlineWidth = 0.0026f;

    private void DrawOutlines(Vector3 eye, in Matrix4x4 view, in ViewVolume volume)
    {
        Gl.CullFace(TriangleFace.Front);
        foreach (var renderer in _world.Renderers.All)
        {
            if (renderer is SkinnedMeshRenderer { Mesh: { } mesh, IsPartOfCrowd: false, IsFlat: false } figure
                && figure.Material.GetFloat("_RimFactor") > LeastOutlined
                && volume.Shows(mesh, figure.Transform.Matrix)) DrawOutline(figure, figure.Refine(mesh, volume), eye, view);
        }

        Gl.CullFace(TriangleFace.Back);
    }

    private void DrawOutline(SkinnedMeshRenderer figure, Mesh mesh, Vector3 eye, in Matrix4x4 view)
    {
        var (world, bender) = Place(figure);
        var program = bender == null ? _outline : _skinnedOutline;
        program.Use();
        if (bender != null) program.Set("bones", bender.BoneRows);
        program.Set("viewProjection", view);
        program.Set("world", world);
        program.Set("eye", eye);
        program.Set("width", OutlineWidth * Math.Clamp(figure.Material.GetFloat("_RimFactor"), 0, 1) * (1 + figure.Material.GetFloat("_Bold")));
        program.Set("_RimColor", Rgba(figure.Material.GetColor("_RimColor")));
        MeshBuffers.Of(mesh).Draw();
    }
}
