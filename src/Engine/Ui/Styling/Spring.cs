/*
 * A damped spring moved on by Step, which does nothing once the value rests on its target. Setting
 * Target starts a movement from the current value and speed, while Jump drops both.
 */
namespace Zendria.Engine.Ui.Styling;

/// <summary>Follows a target with a little overshoot, and comes to an exact rest.</summary>
public struct Spring(float value)
{
    private const float Stiffness = 900;
    /// <summary>
    /// Below 60, twice the square root of the stiffness, the spring overshoots; at or above it the
    /// bounce is gone.
    /// </summary>
    private const float Damping = 28;

    private float _speed;

    public float Value { get; private set; } = value;

    public float Target { get; set; } = value;

    /// <summary>
    /// Exact comparison works because Jump gives both the same number.
    /// </summary>
    public readonly bool IsResting => Value == Target && _speed == 0;

    public void Step(float seconds)
    {
        if (IsResting) return;
        // Speed changes before the value uses it. From 0 towards 1, a first step of 0.01 s gives
        // speed 9 and value 0.09. Steps beyond about 0.04 s make the swing grow instead of settle.
        _speed += ((Target - Value) * Stiffness - _speed * Damping) * seconds;
        Value += _speed * seconds;
        // Both must be small: near the target but still fast means it is just passing through.
        if (Math.Abs(Target - Value) < 0.002f && Math.Abs(_speed) < 0.05f) Jump(Target);
    }

    public void Jump(float target)
    {
        Value = Target = target;
        _speed = 0;
    }
}
