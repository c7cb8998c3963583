/*
 * Lays a mesh's separate arrays out as one array of vertices for MeshBuffers, whose attribute
 * offsets must match the order of the fields here.
 */
using System.Runtime.InteropServices;

namespace Zendria.Engine.Graphics3D;

/// <summary>A vertex as it lies in the graphics card's memory.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Color, uint Bones, uint Weights)
{
    /// <summary>
    /// Three vectors of 12, 12 and 8 bytes and three uints of 4.
    /// </summary>
    public const int Size = 44;

    /// <summary>
    /// Short or empty normals, pictures and colours get defaults, but a skin needs four bytes of
    /// bones and of weights for every vertex, or the read throws.
    /// </summary>
    public static MeshVertex[] From(Mesh mesh)
    {
        var result = new MeshVertex[mesh.Vertices.Length];
        for (var i = 0; i < result.Length; i++)
        {
            result[i] = new MeshVertex(
                mesh.Vertices[i],
                At(mesh.Normals, i, Vector3.UnitY),
                At(mesh.Uv, i, Vector2.Zero),
                Pack(At(mesh.Colors, i, Vector4.One)),
                mesh.Skin is { } skin ? MemoryMarshal.Read<uint>(skin.Bones.AsSpan(i * 4)) : 0,
                mesh.Skin is { } held ? MemoryMarshal.Read<uint>(held.Weights.AsSpan(i * 4)) : 0);
        }

        return result;
    }

    private static T At<T>(T[] list, int index, T otherwise) => index < list.Length ? list[index] : otherwise;

    private static uint Pack(Vector4 color)
    {
        // Clamping keeps a part from spilling into its neighbour's byte, and the half rounds: 0.5
        // becomes 128.
        var bytes = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
