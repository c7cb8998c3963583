/*
 * Moves the content once a frame in one of three ways: after the pointer while it drags, else by
 * what is left of the wheel's way, else by coasting. Each asks Beyond how far an offset lies past
 * the ends and sets the new one through MoveTo; thumb and edges follow after that.
 */
namespace Zendria.Engine.Ui;

public sealed partial class ScrollView
{
    // What remains of the speed after a second of coasting.
    private const float Glide = 0.135f;
    private const float StopSpeed = 6;

    private Vector2 _dragged;

    protected override void OnFrame()
    {
        var seconds = App.Clock.Delta;
        if (seconds <= 0) return;
        if (_dragging) FollowPointer(seconds);
        else if (_wheelRest != Vector2.Zero) FollowWheel();
        else Coast(seconds);
        ShowThumb();
        SoftenEdges();
    }

    private void FollowPointer(float seconds)
    {
        var way = _dragged;
        // Taken once, or the next frame would move by it again.
        _dragged = Vector2.Zero;
        var (offset, beyond) = (Offset, Beyond(Offset));
        // Past an end the content follows only half as far.
        if (beyond.X * way.X > 0) way.X *= 0.5f;
        if (beyond.Y * way.Y > 0) way.Y *= 0.5f;
        MoveTo(offset + way);
        Velocity = Inertia ? Vector2.Lerp(Velocity, way / seconds, 0.35f) : Vector2.Zero;
    }

    private void FollowWheel()
    {
        var way = _wheelRest * 0.3f;
        _wheelRest -= way;
        // Going 30 percent of the rest each frame would never arrive, so the last half unit is
        // added whole.
        if (_wheelRest.Length() < 0.5f) (way, _wheelRest) = (way + _wheelRest, Vector2.Zero);
        var target = Offset + way;
        // Unlike a drag, the wheel stops exactly at the ends.
        MoveTo(target - Beyond(target));
    }

    private void Coast(float seconds)
    {
        var offset = Offset;
        var beyond = Beyond(offset);
        if (Velocity == Vector2.Zero && beyond == Vector2.Zero) return;
        Velocity = new Vector2(Slow(Velocity.X, beyond.X, seconds), Slow(Velocity.Y, beyond.Y, seconds));
        var target = offset + Free(Velocity) * seconds;
        // The end pulls back quickly, and exactly.
        var pull = beyond * (1 - MathF.Exp(-14 * seconds));
        target -= beyond.Length() < 0.5f ? beyond : pull;
        MoveTo(target);
    }

    private static float Slow(float speed, float beyond, float seconds)
    {
        // The power of the time makes braking independent of the frame rate: 1000 falls to 135 in
        // a second, but to almost nothing past an end.
        speed *= MathF.Pow(beyond == 0 ? Glide : 0.00001f, seconds);
        return Math.Abs(speed) < StopSpeed ? 0 : speed;
    }

    /// <summary>How far the content is past its ends.</summary>
    private Vector2 Beyond(Vector2 offset)
    {
        // With 300 hidden, a vertical offset of 320 is 20 beyond and one of -10 is -10 beyond;
        // horizontal offsets run from -300 to 0.
        var hidden = Hidden;
        return new Vector2(
            Horizontal ? offset.X - Math.Clamp(offset.X, -hidden.X, 0) : 0,
            Vertical ? offset.Y - Math.Clamp(offset.Y, 0, hidden.Y) : 0);
    }
}
