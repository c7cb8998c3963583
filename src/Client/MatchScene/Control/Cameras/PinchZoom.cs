/*
 * Compares two touches with their places in the previous frame and hands the difference to the
 * rig, first as a turn, then as a zoom.
 */
namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Turns and zooms the rig above it by two fingers.</summary>
public sealed class PinchZoom : Component
{
    private CameraRig? _camController;
    private bool _firstTime = true;
    private Vector2 _prevPos0;
    private Vector2 _prevPos1;

    protected override void OnCreated() => _camController = Object.GetComponentInParent<CameraRig>();

    protected override void OnFrame()
    {
        var touches = App.Input.Touches;
        if (touches.Count != 2)
        {
            // The next pair of fingers only stores its places; measured against old ones, the view
            // would jump.
            _firstTime = true;
            return;
        }
        var (pos0, pos1) = (touches[0].Position, touches[1].Position);
        if (!_firstTime)
        {
            _camController?.FreeRotate(AngleBetween(_prevPos1 - _prevPos0, pos1 - pos0));
            _camController?.TouchZoom(_prevPos0, _prevPos1, pos0, pos1);
        }
        (_firstTime, _prevPos0, _prevPos1) = (false, pos0, pos1);
    }

    /// <summary>
    /// Signed, from cross and dot product: (1, 0) to (0, 1) gives 90, the reverse -90.
    /// </summary>
    private static float AngleBetween(Vector2 from, Vector2 to) =>
        Util.RadToDeg(MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to)));
}
