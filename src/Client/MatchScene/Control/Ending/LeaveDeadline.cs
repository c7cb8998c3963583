using Zendria.Engine.Time;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>An online match that is over is left at this time by itself.</summary>
internal sealed class LeaveDeadline(GameClock clock)
{
    private const int Grace = 3;

    /// <summary>Since the game's start: the wall clock may be put back.</summary>
    private float _time = float.PositiveInfinity;

    public bool HasPassed => clock.RealTime > _time;

    /// <param name="secondsLeft">Of that state.</param>
    public void Follow(MatchState state, int secondsLeft)
    {
        if (state is not (MatchState.MatchOver or MatchState.MatchAborted)) _time = float.PositiveInfinity;
        else if (BringForward(secondsLeft)) EngineLog.Warning($"Leave gameplay deadline set to {secondsLeft + Grace} seconds from now!");
    }

    /// <returns>False when the match is left earlier already.</returns>
    public bool BringForward(int seconds)
    {
        var candidate = clock.RealTime + seconds + Grace;
        if (candidate >= _time) return false;
        _time = candidate;
        return true;
    }
}
