/*
 * Runs the two countdowns of a match, one for the current state and one for the whole game. Both
 * are polled through UpdateTiming, which reports expiry and may submit this side's response. The
 * state clock runs in any state, the match clock only in TurnStaging, and a pause holds both.
 */
using Zendria.Core.Referee;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    private readonly Ticker _gameTimeTicker;
    private readonly Ticker _stateTimeTicker;

    /// <summary>Whole seconds.</summary>
    public int StateTimeRemaining => _stateTimeTicker.RemainingTime;

    /// <inheritdoc cref="StateTimeRemaining"/>
    public int GameTimeRemaining => _gameTimeTicker.RemainingTime;

    public bool IsMatchPaused { get; private set; }

    public void SetStateTime(int seconds) => SetTime(_stateTimeTicker, seconds, ClientEventType.StateTimeUpdated);

    public void SetGameTime(int seconds) => SetTime(_gameTimeTicker, seconds, ClientEventType.GameTimeUpdated);

    public void PauseTimers()
    {
        IsMatchPaused = true;
        _stateTimeTicker.pause();
        _gameTimeTicker.pause();
        Raise(ClientEventType.TimersPaused);
    }

    public void ResumeTimers()
    {
        // Cleared first, since RunGameTime reads it; outside TurnStaging the match clock stays
        // paused even after a resume.
        IsMatchPaused = false;
        _stateTimeTicker.resume();
        RunGameTime();
        Raise(ClientEventType.TimersResumed);
    }

    public void UpdateTiming()
    {
        // Modes that wait for the other side submit here too, so a silent opponent can't hold the
        // response back for good.
        if (_stateTimeTicker.update())
        {
            Raise(ClientEventType.StateTimeExpired, State.ToString(), State);
            // What the user has planned until then is sent by his turn panel, which hears of it.
            if ((SyncMode == AutosyncMode.AtStateEnd || SubmitsAfterOther) && CanStillSubmit) Submit();
            InternalStateTimeEnded();
        }

        if (_gameTimeTicker.update())
        {
            Raise(ClientEventType.GameTimeExpired);
            InternalGameTimeEnded();
        }
    }

    private void StartStateTime(int seconds)
    {
        _stateTimeTicker.start(seconds);
        // A state can begin during a pause; its fresh countdown must then wait for ResumeTimers.
        if (IsMatchPaused) _stateTimeTicker.pause();
        RunGameTime();
    }

    /// <summary>The match clock runs only while turns are planned.</summary>
    private void RunGameTime()
    {
        if (State == MatchState.TurnStaging && !IsMatchPaused) _gameTimeTicker.resume();
        else _gameTimeTicker.pause();
    }

    private void SetTime(Ticker ticker, int seconds, ClientEventType change)
    {
        // A time that matches the clock already raises no event.
        if (seconds != ticker.RemainingTime)
        {
            ticker.RemainingTime = seconds;
            Raise(change);
        }
    }
}
