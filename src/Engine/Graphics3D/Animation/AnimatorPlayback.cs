namespace Zendria.Engine.Graphics3D;

/// <summary>Follows a controller's graph for one figure and mixes its pose.</summary>
internal sealed class AnimatorPlayback
{
    private readonly AnimatorController _controller;
    private readonly MotionContext _context;
    private BonePose[] _leaving;
    private BonePose[] _spare;
    private float _fade;
    private float _fadeElapsed;

    public AnimatorPlayback(AnimatorController controller, Model model)
    {
        (_controller, _context) = (controller, new MotionContext(controller, model));
        _leaving = new BonePose[_context.Scratch.Length];
        _spare = new BonePose[_context.Scratch.Length];
        State = controller.States[0];
    }

    public AnimatorState State { get; private set; }

    /// <summary>How often the state's movement has been played, with the present run as a fraction.</summary>
    public float Phase { get; private set; }

    public Span<float> Values => _context.Values;

    public void Advance(float seconds)
    {
        Phase += seconds / Math.Max(State.Motion.Length(_context), 0.001f);
        _fadeElapsed += seconds;
        if (_fadeElapsed >= _fade) _fade = 0;
        if (FindOpen() is { } transition) Enter(transition);
    }

    public void Play(AnimatorState state, float fade, float phase = 0)
    {
        Sample(_spare);
        (_leaving, _spare) = (_spare, _leaving);
        State = state;
        Phase = phase;
        _fade = fade;
        _fadeElapsed = 0;
    }

    public void Sample(Span<BonePose> pose)
    {
        State.Motion.Sample(_context, State.Motion.Loops ? Phase - MathF.Floor(Phase) : Math.Min(Phase, 1f), pose);
        if (_fade <= 0) return;
        var share = _fadeElapsed / _fade;
        share = share * share * (3 - 2 * share);
        for (var bone = 0; bone < pose.Length; bone++) pose[bone] = BonePose.Blend(_leaving[bone], pose[bone], share);
    }

    private AnimatorTransition? FindOpen()
    {
        // By index: this runs for every figure in every step, and an enumerator of a list's interface is allocated.
        var (fromAny, fromHere) = (_controller.FromAnyState, State.Transitions);
        for (var i = 0; i < fromAny.Count; i++)
            if (!IsRestart(fromAny[i]) && fromAny[i].IsOpen(Values, Phase)) return fromAny[i];
        for (var i = 0; i < fromHere.Count; i++)
            if (fromHere[i].IsOpen(Values, Phase)) return fromHere[i];
        return null;
    }

    /// <summary>A flag that stays set must not start its own state over and over; a trigger may.</summary>
    private bool IsRestart(AnimatorTransition transition) => transition.Target == State && !transition.HasTrigger;

    private void Enter(AnimatorTransition transition)
    {
        transition.ConsumeTriggers(Values);
        Play(transition.Target, transition.Fade);
    }
}
