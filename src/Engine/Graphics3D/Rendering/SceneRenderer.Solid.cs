/*
 * Draws the opaque things of a view. DrawSolids picks a way for each kind of renderer and leaves
 * out what the view doesn't show; single meshes, bent or rigid, all end in DrawWith. DrawGrounds
 * runs later and lays the shadows on top. DrawView must have given the surface programs their view
 * and light before, while the ground's program gets its view here.
 */
using Material = Zendria.Engine.Graphics.Material;

namespace Zendria.Engine.Graphics3D;

public sealed partial class SceneRenderer
{
    private void DrawSolids(in ViewVolume volume)
    {
        var renderers = _world.Renderers.All;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i].IsFlat) continue;
            switch (renderers[i])
            {
                case SkinnedMeshRenderer { Mesh: { } mesh, IsPartOfCrowd: false } skinned when volume.Shows(mesh, skinned.Transform.Matrix):
                    DrawSkinned(skinned, skinned.Refine(mesh, volume));
                    break;
                case MeshRenderer { Mesh: { } mesh } rigid when rigid.Material.Shader != ShaderNames.Ground
                    && volume.Shows(mesh, rigid.Transform.Matrix):
                    DrawSurface(rigid.Material, mesh, rigid.Transform.Matrix);
                    break;
                // Not tested against the view as a whole, because DrawCrowd tests each figure.
                case CrowdRenderer crowd:
                    DrawCrowd(crowd, volume);
                    break;
            }
        }
    }

    private void DrawSkinned(SkinnedMeshRenderer renderer, Mesh mesh)
    {
        var (world, bender) = Place(renderer);
        if (bender == null)
        {
            DrawSurface(renderer.Material, mesh, world);
            return;
        }

        // DrawOutlines reads BoneRows later in the same view without posing again, so it counts on
        // this call.
        bender.Pose();
        _skinned.Use();
        _skinned.Set("bones", bender.BoneRows);
        DrawWith(_skinned, renderer.Material, mesh, world);
    }

    /// <summary>Where a figure's mesh stands, and whose bones bend it there; none when it keeps its shape.</summary>
    private static (Matrix4x4 World, Animator? Bender) Place(SkinnedMeshRenderer renderer)
    {
        var world = renderer.Transform.Matrix;
        if (renderer.Animator is not { } animator) return (world, null);
        // A mesh that follows a single bone moves as a whole. That bone's matrix goes into the
        // world matrix, and the plain program can draw it without any bones.
        return renderer.FindRigidBone() is var bone and >= 0 ? (animator.SkinMatrix(bone) * world, null) : (world, animator);
    }

    private void DrawSurface(Material material, Mesh mesh, in Matrix4x4 world)
    {
        // Painted and Remap go by name alone; _Metal only decides among the remaining shaders.
        var program = material.Shader switch
        {
            ShaderNames.Painted => _painted,
            ShaderNames.Remap => _remapped,
            _ => material.GetFloat("_Metal") > 0 ? _polished : _surface,
        };
        program.Use();
        if (program == _remapped) SetRemap(material);
        DrawWith(program, material, mesh, world);
    }

    private void SetRemap(Material material)
    {
        _remapped.Set(FlatShaders.Red, Rgba(material.GetColor(FlatShaders.Red)));
        _remapped.Set(FlatShaders.Green, Rgba(material.GetColor(FlatShaders.Green)));
        _remapped.Set(FlatShaders.Blue, Rgba(material.GetColor(FlatShaders.Blue)));
    }

    private static void DrawWith(ShaderProgram program, Material material, Mesh mesh, in Matrix4x4 world)
    {
        // The caller must have chosen the program with Use. A program keeps its values from one
        // mesh to the next, so all of them are set each time, or a dull thing would take over the
        // gloss of the one before.
        program.Set("world", world);
        program.Set("_Color", Rgba(material.Color));
        program.Set("_RimColor", Rgba(material.GetColor("_RimColor")));
        program.Set("_RimFactor", material.GetFloat("_RimFactor"));
        program.Set("_Gloss", material.GetFloat("_Gloss"));
        program.Set("_Metal", material.GetFloat("_Metal"));
        SceneTexture.Bind(material.MainTexture);
        MeshBuffers.Of(mesh).Draw();
    }

    private void DrawGrounds(in Matrix4x4 view)
    {
        var isShaded = false;
        foreach (var renderer in _world.Renderers.All)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh, Material: { Shader: ShaderNames.Ground } material }) continue;
            _ground.Use();
            _ground.Set("viewProjection", view);
            _ground.Set("world", renderer.Transform.Matrix);
            _ground.Set("_Color", Rgba(material.Color));
            SceneTexture.Bind(material.MainTexture);
            MeshBuffers.Of(mesh).Draw();
            isShaded = true;
        }

        // Once, after all grounds: shade multiplies what is there, so laying it for each ground
        // would darken the same spot repeatedly. Without a ground there is nothing to darken.
        if (isShaded) _shadows.Lay(view, Rgba(Light.Shade));
    }
}
