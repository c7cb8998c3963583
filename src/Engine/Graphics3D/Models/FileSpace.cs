namespace Zendria.Engine.Graphics3D;

/// <summary>Model files are right-handed and the world is left-handed: z changes its sign on the way in.</summary>
internal static class FileSpace
{
    private static readonly Matrix4x4 s_mirror = Matrix4x4.CreateScale(1, 1, -1);

    public static Vector3 Vector(float x, float y, float z) => new(x, y, -z);

    public static Quaternion Rotation(float x, float y, float z, float w) => new(-x, -y, z, w);

    public static Matrix4x4 Matrix(in Matrix4x4 matrix) => s_mirror * matrix * s_mirror;
}
