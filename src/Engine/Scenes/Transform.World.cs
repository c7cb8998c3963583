/*
 * Gives the world's view of a transform without storing anything: reading combines local values
 * with the parents', and writing converts back to local ones. Position relies on the cached
 * Matrix, while Rotation and Scale walk up the parents at each call.
 */
namespace Zendria.Engine.Scenes;

public partial class Transform
{
    public Vector3 Position
    {
        get => Matrix.Translation;
        // Below an unrotated parent at x = 10 with scale 2, a world x of 16 becomes a local 3.
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        // The right factor turns first: the object's own turn, then the parent's.
        get => Parent is { } parent ? parent.Rotation * _localRotation : _localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Scale => Parent is { } parent ? parent.Scale * _localScale : _localScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>
    /// SetParent reads it before the move and writes it afterwards, against the new parent.
    /// </summary>
    internal Pose WorldPose
    {
        get => new(Position, Rotation, Scale);
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            Position = value.Position;
            Rotation = value.Rotation;
            LocalScale = new Vector3(
                Ratio(value.Scale.X, above.X), Ratio(value.Scale.Y, above.Y), Ratio(value.Scale.Z, above.Z));
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    /// <summary>Gives the object's own coordinates of a point; its origin if the object is scaled to nothing.</summary>
    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(Matrix, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Turns the object's forward side to a point.</summary>
    public void LookAt(Vector3 target, Vector3? up = null)
    {
        var direction = target - Position;
        if (direction.LengthSquared() > 1e-12f) Rotation = Angles.Facing(direction, up ?? Vector3.UnitY);
    }

    /// <summary>
    /// A parent scaled to 0 gives 1 instead of infinity or NaN.
    /// </summary>
    private static float Ratio(float part, float whole) => whole == 0 ? 1 : part / whole;
}
