namespace Zendria.Core.Referee;

public sealed partial class MatchReferee
{
    /// <summary>Whether the game clock has to run once a pause is over.</summary>
    private bool _gameWasRunning;

    /// <summary>The state of the match, and the time for it.</summary>
    public StateClock Clock { get; }

    /// <summary>The time of the match. It runs only while the sides plan.</summary>
    public Ticker GameClock { get; }

    /// <returns>False if the match is paused already.</returns>
    public bool Pause()
    {
        if (Clock.IsPaused) return false;
        _gameWasRunning = GameClock.IsRunning;
        GameClock.pause();
        Clock.Pause();
        return true;
    }

    /// <returns>False if the match isn't paused.</returns>
    public bool Resume()
    {
        if (!Clock.IsPaused) return false;
        Clock.Resume();
        RunGameClock(_gameWasRunning);
        return true;
    }

    private void RunGameClock(bool runs)
    {
        if (Clock.IsPaused) _gameWasRunning = runs;
        else if (runs) GameClock.resume();
        else GameClock.pause();
    }
}
