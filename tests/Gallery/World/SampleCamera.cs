using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

internal static class SampleCamera
{
    /// <summary>Looks at a point from behind and above, as in a match unless told otherwise.</summary>
    public static Camera Add(Scene scene, Vector3 target, float pitch = 50, float yaw = 0, float distance = 15, float fieldOfView = 40)
    {
        var rig = scene.Add("Camera rig");
        (rig.Transform.Position, rig.Transform.LocalAngles) = (target, new Vector3(pitch, yaw, 0));
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -distance);
        return eye.AddComponent<Camera>(camera => camera.FieldOfView = fieldOfView);
    }
}
