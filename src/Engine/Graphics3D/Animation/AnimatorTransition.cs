namespace Zendria.Engine.Graphics3D;

/// <summary>A way from one state to another: open when all its conditions hold.</summary>
public sealed class AnimatorTransition
{
    private readonly AnimatorController _controller;
    private readonly List<(int Parameter, Func<float, bool> Holds)> _conditions = [];

    internal AnimatorTransition(AnimatorController controller, AnimatorState target, float fade) =>
        (_controller, Target, Fade) = (controller, target, fade);

    public AnimatorState Target { get; }

    /// <summary>Seconds in which the old pose gives way to the new state.</summary>
    public float Fade { get; }

    internal bool HasTrigger { get; private set; }

    private float? ExitPhase { get; set; }

    /// <summary>A flag that is set, or a trigger (which the transition consumes).</summary>
    public AnimatorTransition When(string parameter) => Add(parameter, value => value != 0);

    public AnimatorTransition Unless(string parameter) => Add(parameter, value => value == 0);

    public AnimatorTransition When(string parameter, int number) => Add(parameter, value => (int)value == number);

    public AnimatorTransition Above(string parameter, float limit) => Add(parameter, value => value > limit);

    public AnimatorTransition Below(string parameter, float limit) => Add(parameter, value => value < limit);

    /// <summary>Once the state has played this share of its movement.</summary>
    public AnimatorTransition AtEnd(float phase = 1f)
    {
        ExitPhase = phase;
        return this;
    }

    internal bool IsOpen(ReadOnlySpan<float> values, float phase)
    {
        if (phase < ExitPhase) return false;
        foreach (var (parameter, holds) in _conditions)
        {
            if (!holds(values[parameter])) return false;
        }

        return true;
    }

    internal void ConsumeTriggers(Span<float> values)
    {
        foreach (var (parameter, _) in _conditions)
        {
            if (_controller.Parameters[parameter].Kind == AnimatorParameterKind.Trigger) values[parameter] = 0;
        }
    }

    private AnimatorTransition Add(string parameter, Func<float, bool> holds)
    {
        var required = _controller.Require(parameter);
        HasTrigger |= required.Kind == AnimatorParameterKind.Trigger;
        _conditions.Add((required.Index, holds));
        return this;
    }
}
