/*
 * Gathers world-space triangles in one list and uploads them together. A caller clears the batch,
 * names a texture with Use before adding triangles by hand, and ends with Draw; Add names its
 * material's texture itself. Each run marks where a texture begins, so neighbours with the same
 * one share a draw call. Nothing is sorted here, and Draw sets neither shader nor blending, so
 * both must be in place before it.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;
using Color = Zendria.Engine.Graphics.Color;
using Material = Zendria.Engine.Graphics.Material;
using Texture = Zendria.Engine.Graphics.Texture;

namespace Zendria.Engine.Graphics3D;

/// <summary>Collects see-through triangles in the order in which they are painted and draws them with few calls.</summary>
internal sealed class FlatBatch
{
    private readonly List<FlatVertex> _vertices = [];
    private readonly List<(uint Texture, int Start)> _runs = [];
    /// <summary>
    /// The counts of floats in a FlatVertex, in its order: position, uv, colour. They must change
    /// together.
    /// </summary>
    private readonly StreamBuffer<FlatVertex> _stream = new(3, 2, 4);

    public void Clear()
    {
        _vertices.Clear();
        _runs.Clear();
    }

    /// <summary>Names what the next triangles are painted with.</summary>
    public void Use(Texture? texture)
    {
        var id = SceneTexture.IdOf(texture);
        // Only neighbours merge: textures A, B, A make three runs, since joining both A would
        // change the painting order.
        if (_runs.Count == 0 || _runs[^1].Texture != id) _runs.Add((id, _vertices.Count));
    }

    /// <summary>Light that is only added covers nothing, so its alpha is 0.</summary>
    public static Vector4 Tint(Color color, bool glows) =>
        new(color.R * color.A, color.G * color.A, color.B * color.A, glows ? 0 : color.A);

    public void Add(Mesh mesh, Material material, in Matrix4x4 world, float opacity = 1)
    {
        var color = material.Color * material.GetColor("_TintColor");
        color = color.WithAlpha(color.A * opacity);
        if (color.A <= 0) return;
        Use(material.MainTexture);
        var tint = Tint(color, material.Shader == ShaderNames.Glow);
        // Draw uses no index buffer, so shared corners are written out once per triangle.
        foreach (var index in mesh.Triangles)
        {
            var uv = index < mesh.Uv.Length ? mesh.Uv[index] : Vector2.Zero;
            _vertices.Add(new FlatVertex(Vector3.Transform(mesh.Vertices[index], world), uv, tint));
        }
    }

    public void AddTriangle(in FlatVertex a, in FlatVertex b, in FlatVertex c)
    {
        _vertices.Add(a);
        _vertices.Add(b);
        _vertices.Add(c);
    }

    /// <summary>
    /// The corners must go round the edge, as a to c is the diagonal that both triangles share.
    /// </summary>
    public void AddQuad(in FlatVertex a, in FlatVertex b, in FlatVertex c, in FlatVertex d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    public void Draw()
    {
        if (_vertices.Count == 0) return;
        // The span looks straight into the list's storage, so the list must not grow while it is
        // in use.
        _stream.Load(CollectionsMarshal.AsSpan(_vertices));
        for (var i = 0; i < _runs.Count; i++)
        {
            var end = i + 1 < _runs.Count ? _runs[i + 1].Start : _vertices.Count;
            // Use was called but no triangles followed.
            if (end == _runs[i].Start) continue;
            Gl.BindTexture(TextureTarget.Texture2D, _runs[i].Texture);
            Gl.DrawArrays(PrimitiveType.Triangles, _runs[i].Start, (uint)(end - _runs[i].Start));
        }
    }
}
