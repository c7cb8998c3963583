/*
 * Packs one figure into eight Vector4, whose order must match the places 8 to 15 that CrowdBatch
 * describes. The fourth part of each colour carries a number of its own.
 */
using System.Runtime.InteropServices;

namespace Zendria.Engine.Graphics3D;

/// <summary>What the shader needs to know of one spectator.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct CrowdFigure(
    Vector4 WorldX, Vector4 WorldY, Vector4 WorldZ, Vector4 Weights, Vector4 RemapR, Vector4 RemapG, Vector4 RemapB,
    Vector4 FanColor)
{
    /// <summary>
    /// The matrix holds its translation in M41 to M43, so each column is stored as one vector: the
    /// dot product of WorldX and (x, y, z, 1) gives the world's x. Figure 2 gets the tone 0.236
    /// with "_RemapR", the fraction of 2 * 0.618034.
    /// </summary>
    public static CrowdFigure From(SkinnedMeshRenderer renderer, int number)
    {
        var world = renderer.Transform.Matrix;
        return new CrowdFigure(
            new Vector4(world.M11, world.M21, world.M31, world.M41),
            new Vector4(world.M12, world.M22, world.M32, world.M42),
            new Vector4(world.M13, world.M23, world.M33, world.M43),
            renderer.ShapeWeights,
            Read(renderer.Material.GetColor("_RemapR"), Spread(number, 0.6180340f)),
            Read(renderer.Material.GetColor("_RemapG"), Spread(number, 0.7548777f)),
            Read(renderer.Material.GetColor("_RemapB"), renderer.Material.GetFloat("_Scarf")),
            Read(renderer.Material.GetColor("_FanColor"), renderer.Material.GetFloat("_Cap")));
    }

    private static Vector4 Read(Color color, float tone) => new(color.R, color.G, color.B, tone);

    /// <summary>Even but irregular values from 0 to 1: neighbours get different skin and hair.</summary>
    private static float Spread(int number, float step) => number * step % 1f;
}
