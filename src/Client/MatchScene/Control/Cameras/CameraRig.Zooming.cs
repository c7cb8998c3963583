using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Cameras;

public sealed partial class CameraRig
{
    private const float ZoomStep = 0.1f;

    /// <summary>Between a near and a far view.</summary>
    public void QuickZoomToggle()
    {
        if (!controlsEnabled || pinchZooming > 0) return;
        var half = (distanceMin + distanceMax) * 0.5f;
        var isNear = distance < half;
        EngineLog.Info($"Distance {distance} is {(isNear ? "UNDER" : "OVER")} half = {half}");
        distance = float.Lerp(distanceMin, distanceMax, isNear ? 0.8f : 0.25f);
    }

    public void ZoomAdjust(float amount) => distance = Math.Clamp(distance + amount, distanceMin, distanceMax);

    /// <summary>Jumps to the target of the running move and flies out from close to it.</summary>
    public void BumpAnimatedZoom()
    {
        (distance, _realDistance, _animatedZoom) = (10, distanceMin, 10 - distanceMin);
        _rushToTarget = true;
    }

    /// <summary>The <see cref="zoom"/> that shows everything so many times as large: it divides the lens's angle, not the size of what that sees.</summary>
    internal float NarrowingFor(float size)
    {
        var half = Util.DegToRad(baseFOV / 2);
        return half / MathF.Atan(MathF.Tan(half) / size);
    }

    /// <summary>From the two fingers' earlier places to their present ones.</summary>
    public void TouchZoom(Vector2 touch00, Vector2 touch01, Vector2 touch10, Vector2 touch11)
    {
        if (!controlsEnabled || cameraComponent is not { } camera) return;
        if (GroundAt(touch00) is not { } p00 || GroundAt(touch01) is not { } p01) return;
        if (GroundAt(touch10) is not { } p10 || GroundAt(touch11) is not { } p11) return;
        var gap = Vector3.Distance(p00, p01);
        // Two fingers on one point give no measure.
        if (gap < 0.001f) return;
        var toMiddle = Vector3.Distance((p00 + p01) / 2, camera.Transform.Position);
        ZoomAdjust((gap - Vector3.Distance(p10, p11)) * toMiddle / gap / moveZoom);
        pinchZooming = 15;
    }

    private void ZoomByInput(bool keysFree)
    {
        if (keysFree && IsAnyHeld(Key.R, Key.KeypadPlus, Key.Home)) distance -= ZoomStep;
        if (keysFree && IsAnyHeld(Key.F, Key.KeypadMinus, Key.End)) distance += ZoomStep;
        // Over a list it scrolls that.
        if (App.Input.Wheel != 0 && !EventSystem.Of(App).TakesWheel) distance += App.Input.Wheel * -10;
    }

    private bool IsAnyHeld(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
            if (App.Input.IsHeld(key)) return true;
        return false;
    }
}
