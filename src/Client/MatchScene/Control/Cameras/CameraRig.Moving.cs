namespace Zendria.Client.MatchScene.Control.Cameras;

public sealed partial class CameraRig
{
    private bool _boundsSet = true;
    private Vector3 _fieldBoundA = new(-10);
    private Vector3 _fieldBoundB = new(10);
    private bool _scrolledThisUpdate;
    private bool _movingToTarget;
    private bool _rushToTarget;
    private Vector3 _moveTarget;
    private Vector3 _animStartPos;
    private float _movePhase;
    private float _moveDelta = 1;

    /// <summary>The last scroll, which goes on after the finger has left: x and z of the world.</summary>
    public Vector2 inertia { get; private set; }

    /// <summary>The user has moved the camera: it isn't moved for him until the next state of the match.</summary>
    public bool animInterrupted { get; set; }

    /// <summary>Where the pivot comes to rest.</summary>
    public Vector3 Destination => _movingToTarget ? _moveTarget : Transform.Position;

    public bool IsMovingToTarget => _movingToTarget;

    /// <summary>Stands still, and goes on afterwards.</summary>
    internal bool IsHeld { get; set; }

    public bool HasInertia => inertia.LengthSquared() > 0.01f;

    public void SetBounds(Vector3 a, Vector3 b) => (_fieldBoundA, _fieldBoundB, _boundsSet) = (a, b, true);

    public void ClearBounds() => _boundsSet = false;

    /// <summary>Refused while the user steers.</summary>
    public void MoveToTarget(Vector3 target, float duration)
    {
        if (animInterrupted) return;
        (_moveTarget, _animStartPos) = (target, Transform.Position with { Y = 0 });
        _movingToTarget = true;
        _movePhase = 0;
        _moveDelta = 1 / duration;
        inertia = Vector2.Zero;
    }

    /// <summary>At once, wherever it is going.</summary>
    public void Arrive() => (Transform.Position, _movingToTarget) = (Destination, false);

    public void resetInterruption() => animInterrupted = false;

    public void interruptAnim() => (_movingToTarget, animInterrupted) = (false, true);

    /// <summary>Moves the pivot by x and z of the world, and lets it coast on.</summary>
    public void Scroll(Vector2 direction)
    {
        RealScroll(direction);
        (_scrolledThisUpdate, inertia) = (true, direction);
    }

    /// <summary>Keeps the point of the ground under the finger.</summary>
    public void TouchScroll(Vector2 screen0, Vector2 screen1)
    {
        if (GroundAt(screen0) is { } from && GroundAt(screen1) is { } to) Scroll(new Vector2(from.X - to.X, from.Z - to.Z));
    }

    private Vector3? GroundAt(Vector2 pixel) => cameraComponent?.ScreenRay(pixel).HitGround();

    private void RealScroll(Vector2 step)
    {
        interruptAnim();
        var place = Transform.Position + new Vector3(step.X, 0, step.Y);
        Transform.Position = (_boundsSet ? ClampToBounds(place) : place) with { Y = 0 };
    }

    private void Coast()
    {
        if (_scrolledThisUpdate || inertia.LengthSquared() <= 0.0001f) return;
        inertia *= 0.9f;
        RealScroll(inertia);
    }

    // At most one unit outside, and drawn back from there.
    private Vector3 KeepInside(Vector3 place)
    {
        if (!_boundsSet) return place with { Y = 0 };
        place = ClampToBounds(place);
        var over = new Vector2(
            Overshoot(place.X, _fieldBoundA.X, _fieldBoundB.X), Overshoot(place.Z, _fieldBoundA.Z, _fieldBoundB.Z));
        inertia *= new Vector2(over.X == 0 ? 1 : 0.5f, over.Y == 0 ? 1 : 0.5f);
        return new Vector3(place.X - over.X * 0.15f, 0, place.Z - over.Y * 0.15f);
    }

    private static float Overshoot(float value, float low, float high) => value - Math.Clamp(value, low, high);

    private Vector3 ClampToBounds(Vector3 place) => new(
        Math.Clamp(place.X, _fieldBoundA.X - 1, _fieldBoundB.X + 1), place.Y,
        Math.Clamp(place.Z, _fieldBoundA.Z - 1, _fieldBoundB.Z + 1));

    private Vector3 FollowTarget(Vector3 place)
    {
        if (_rushToTarget)
        {
            (_rushToTarget, _movingToTarget) = (false, false);
            return _moveTarget;
        }
        if (!_movingToTarget || IsHeld) return place;
        _movePhase = Math.Min(1, _movePhase + _moveDelta * App.Clock.Delta);
        _movingToTarget = _movePhase < 1;
        return Vector3.Lerp(_animStartPos, _moveTarget, MathF.Cos(_movePhase * MathF.PI - MathF.PI) * 0.5f + 0.5f);
    }
}
