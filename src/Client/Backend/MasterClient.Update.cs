using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.Backend.Requests.Matchmaking;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Client.Backend.Requests.Session;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    private const double SecondsBetweenPolls = 3;
    private const double SecondsBetweenPollsInMatch = 10;
    private const double SecondsBetweenGroupChecks = 60;
    private const double SecondsBetweenTries = 5;

    private readonly ClockWatch _clockWatch = new();

    /// <summary>Switched on once the screens are ready for events.</summary>
    public bool EventPollingEnabled { get; set; }

    /// <summary>Called once per frame.</summary>
    public void Update()
    {
        Guard(Requests.Update);
        if (!IsRunning || IsDead) return;
        if (LeaveResponded)
        {
            (IsRunning, ConnectionState) = (false, State.Disconnected);
            return;
        }
        Guard(() =>
        {
            if (IsConnected) KeepUp();
            TakePushMessages();
        });
    }

    private void KeepUp()
    {
        CurrentMatchClient?.Update();
        if (_tokenEnqued)
        {
            _tokenEnqued = false;
            Submit(new NotificationTokenPush(CloudToken));
        }
        if (_untoldLeave is { } match && MayTryAgain(RequestTypes.LeaveMatch)) Submit(new LeaveMatch(match, routeToMatchClient: false));
        if (_awaitedRematch is { } rematch && MayTryAgain(RequestTypes.StartRematch)) Submit(new StartRematch(rematch));
        if (MatchmakingActive && !MatchmakingPaused) PollMatchmaking();
        if (EventPollingEnabled && !PushNotificationsActive) PollEvents();
        if (EventPollingEnabled) TakeEarlyMessages();
        if (HasUnsavedTeam && !Requests.IsSquadChanging && Requests.GetSecondsSinceLast(RequestTypes.SubmitTeamUpdate) > SecondsBetweenTries) PushTeamUpdates();
        ClearDoubts();
        KeepToken();
        CheckGroup();
        // Packs that begin to open while the clock is ahead would take as much longer once it is put back. The backend corrects them then.
        _clockWatch.Look(CoreClock.UtcNow, () => RequestPacks());
    }

    private bool MayTryAgain(RequestTypes type) => !Requests.IsRequestPending(type) && Requests.GetSecondsSinceLast(type) > SecondsBetweenTries;

    private void PollEvents()
    {
        // Once he knows how a match has ended, the backend has to hear it soon: if his game died, the next one would tell him again.
        var pause = CurrentMatchClient is { IsEndKnown: false } ? SecondsBetweenPollsInMatch : SecondsBetweenPolls;
        if (Requests.GetSecondsSinceLast(RequestTypes.EventsPoll) > pause) AskForEvents();
    }

    private void CheckGroup()
    {
        if (MyGroup is not { } group || Requests.GetSecondsSinceLast(RequestTypes.CheckForNewGroup) <= SecondsBetweenGroupChecks) return;
        // One that hasn't begun is of a time in which the clock was ahead.
        if (!group.TimeForNewRound && group.OpeningTime <= CoreClock.UtcNow) return;
        Log("Checking for group change...");
        Submit(new CheckForNewGroup());
    }

    // What goes wrong in one frame must not end the session.
    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            EngineLog.Error($"UNEXPECTED CLIENT ERROR, check below ({failure.Message})");
            LogError($"CLIENT FAILSAFE : {failure.Message}");
            LogError($"CLIENT trace : {failure.StackTrace}");
        }
    }
}
