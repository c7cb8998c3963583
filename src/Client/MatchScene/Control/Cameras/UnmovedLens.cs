namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Tells where things on the pitch would be seen if the lens were neither narrowed nor moved.</summary>
internal sealed class UnmovedLens
{
    /// <summary>Of a player or a tile, in units of the world.</summary>
    public const float HeadHeight = 1.35f, HalfWidth = 0.45f;

    private Quaternion _view;
    private Vector3 _eye;
    private Vector2 _scale;

    /// <summary>As seen from where the rig rests: whoever turns the wheel wants to see it larger.</summary>
    public void Aim(CameraRig rig, Camera camera) => Aim(rig, rig.Transform.Position, camera.Transform.Rotation, 1);

    /// <summary>What moves there still changes the picture, not what belongs in it.</summary>
    /// <param name="distance">How much further away the camera stands; what is around the pivot is seen as large as before.</param>
    public void AimAtRest(CameraRig rig, Camera camera, float distance) => Aim(
        rig,
        rig.Destination,
        Angles.About(Vector3.UnitY, rig.nextAngle) * Angles.About(-Vector3.UnitX, 90 - PlayLens.PlannedPitch(rig.App)) * camera.Transform.LocalRotation,
        distance);

    public SeenBox Measure(Vector3 place, float height, float halfWidth = HalfWidth)
    {
        var box = SeenBox.None;
        foreach (var corner in (ReadOnlySpan<Vector3>)
                 [new(-halfWidth, 0, -halfWidth), new(halfWidth, 0, -halfWidth), new(-halfWidth, 0, halfWidth), new(halfWidth, 0, halfWidth), new(0, height, 0)])
        {
            var seen = Vector3.Transform(place + corner - _eye, _view);
            var point = new Vector2(seen.X, seen.Y) / seen.Z * _scale;
            box = box.With(new SeenBox(point, point));
        }
        return box;
    }

    private void Aim(CameraRig rig, Vector3 pivot, Quaternion rotation, float distance)
    {
        _view = Quaternion.Conjugate(rotation);
        _eye = pivot - Vector3.Transform(Vector3.UnitZ, rotation) * (PlayLens.RestDistance * distance);
        var size = rig.App.Graphics.Size;
        var height = 2 * MathF.Tan(Util.DegToRad(rig.baseFOV / 2)) / distance;
        _scale = new Vector2(1 / (height * size.X / size.Y), 1 / height);
    }
}
