using Zendria.Engine.Time;

namespace Zendria.Engine.Scenes;

/// <summary>What a routine yields to pause for longer than a frame.</summary>
public abstract class Wait
{
    /// <summary>Scaled seconds, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new Timed(seconds, static clock => clock.Time);

    /// <summary>Unscaled seconds, and at least until the next frame.</summary>
    public static Wait RealSeconds(float seconds) => new Timed(seconds, static clock => clock.RealTime);

    /// <summary>Looks once per frame; goes on at once if the condition already holds.</summary>
    public static Wait Until(Func<bool> condition) => new Conditional(condition);

    internal virtual void Begin(GameClock clock) { }

    internal abstract bool IsOver(GameClock clock);

    private sealed class Timed(float seconds, Func<GameClock, float> time) : Wait
    {
        private float _end;
        private int _frame;

        internal override void Begin(GameClock clock)
        {
            _end = time(clock) + seconds;
            _frame = clock.FrameCount;
        }

        internal override bool IsOver(GameClock clock) => clock.FrameCount != _frame && time(clock) >= _end;
    }

    private sealed class Conditional(Func<bool> condition) : Wait
    {
        internal override bool IsOver(GameClock clock) => condition();
    }
}
