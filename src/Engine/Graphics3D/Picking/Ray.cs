namespace Zendria.Engine.Graphics3D;

/// <summary>A half line in the world. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 PointAt(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the ground, or null when it looks away from it.</summary>
    public Vector3? HitGround()
    {
        if (MathF.Abs(Direction.Y) < 1e-6f) return null;
        var distance = -Origin.Y / Direction.Y;
        return distance < 0 ? null : PointAt(distance);
    }
}
