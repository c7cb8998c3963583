using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;

namespace Zendria.Client.Ui;

// The way from a match that the session has brought into its scene.
public sealed partial class UIManager
{
    /// <summary>From the beginning of a join or launch to the match's scene.</summary>
    private bool _joiningMatch;

    /// <summary>Outlives the scene of the match before it.</summary>
    private static MasterClient.ClientEventArgs? s_enquedJoin;

    private bool _joiningRunning;
    private bool _connectionCancelled;
    private bool _cancelDisabled;
    private int _dlgJoiningMatchID = -1;

    /// <summary>Off while a screen of its own leads the user into the match.</summary>
    public bool handleServerJoin { get; set; } = true;

    /// <summary>A rematch waits for the front end.</summary>
    public static bool HasEnqueuedEvent => s_enquedJoin is not null;

    private static bool HasLiveMatch => StaticData.masterClient is { HasLiveMatch: true };

    public void TransitionToGameplay()
    {
        if (StaticData.masterClient?.CurrentMatchClient != null) StartRoutine(MatchJoinRoutine());
    }

    /// <summary>Joins the rematch that waits, unless it has ended meanwhile.</summary>
    public static void ProcessEnqueuedEvent()
    {
        var waiting = s_enquedJoin;
        s_enquedJoin = null;
        if (waiting?.data is not VorizaNetworkClient { IsRunning: true, State: not (MatchState.MatchOver or MatchState.MatchAborted) }) return;
        EngineLog.Info("We have an EnqueueJoin event, using the new client...");
        Session.SwitchToNextClient();
        instance?.HandleMasterClientEvent(new(MasterClient.ClientEventType.JoinServer));
    }

    /// <summary>Waits until the session's match is there, and goes to its scene. One at a time: a second one ends at once.</summary>
    public IEnumerator MatchJoinRoutine()
    {
        if (_joiningMatch || _joiningRunning || StaticData.ConstructNetworkClient() is not { } client) yield break;
        (_joiningMatch, _joiningRunning, _connectionCancelled) = (true, true, false);
        var leadsOn = false;
        try
        {
            yield return WaitForMatch(client);
            leadsOn = !_connectionCancelled && client is { Rejected: false, CurrentMatch: not null };
            if (!_connectionCancelled && !leadsOn) FailJoining(client.Rejected ? "GENUI_JOIN_ERROR" : "GENUI_JOIN_TIMEOUT");
        }
        finally
        {
            // Also when the screen that waits for the match is left in the middle, or no other match could be joined.
            (_joiningRunning, _joiningMatch) = (false, leadsOn);
        }
        if (!leadsOn) yield break;
        EngineLog.Info("[JOIN] Got match state, ready to switch to gameplay");
        suspendEvents = true;
        CloseInWhite(FadeToGameplay);
    }

    private IEnumerator WaitForMatch(GenericNetworkClient client)
    {
        if (handleServerJoin && client.CurrentMatch is null && !dlgMgr.DialogActive && !dlgMgr.HasDialog(_dlgJoiningMatchID))
            _dlgJoiningMatchID = dlgMgr.ShowSpinnerBox(LocMan.Get("PLAY_JOINING_MATCH"), LocMan.Get("DLG_CANCEL"), CancelJoin);
        EngineLog.Info("[JOIN] Start connecting to match...");
        (GameBootstrapper.launchMode, GameBootstrapper.netClient) = (GameBootstrapper.LaunchMode.InfrastructureNetwork, client);
        yield return null;
        // However slow the line is: only the user gives a match up.
        while (!_connectionCancelled && client is { Rejected: false, ZombieMode: false } and not { Accepted: true, CurrentMatch: not null })
        {
            if (client is { Accepted: true, State: MatchState.NotStarted, CanStillSubmit: true }) client.Submit();
            yield return null;
        }
        EngineLog.Info($"[JOIN] Done waiting for connection result, accepted = {client.Accepted}, match = {client.CurrentMatch != null}");
    }

    /// <summary>Answer of the box that is shown meanwhile: every end of it gives the match up.</summary>
    public void CancelJoin(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (!_cancelDisabled) GiveUpJoining();
    }

    private void FailJoining(string text)
    {
        EngineLog.Info($"[JOIN] Connecting failed ({text})");
        GiveUpJoining();
        CancelDialogs();
        dlgMgr.ShowMessageBox(LocMan.Get(text));
        handleServerJoin = true;
    }

    private void GiveUpJoining()
    {
        _connectionCancelled = true;
        var client = StaticData.masterClient?.CurrentMatchClient;
        if (StaticData.netClient is { } joined && joined != client) joined.Stop();
        client?.Stop();
    }

    // Those of a join give the match up when they close; here that was done or isn't wanted.
    private void CancelDialogs()
    {
        _cancelDisabled = true;
        dlgMgr.CancelAll();
        _cancelDisabled = false;
    }

    private void JoinServer(string leagueID)
    {
        s_enquedJoin = null;
        if (!handleServerJoin) return;
        EngineLog.Info($"JOIN SERVER ({(gameplayMode ? "gameplay" : "front-end")})");
        if (gameplayMode)
        {
            EngineLog.Info("Ignoring join, we're in gameplay");
            return;
        }
        if (_joiningMatch)
        {
            EngineLog.Error("Already joining a match!");
            return;
        }
        CancelDialogs();
        // One that runs already is there at once.
        if (Session.CurrentMatchClient is not { CurrentMatch: not null })
            _dlgJoiningMatchID = dlgMgr.ShowSpinnerBox(LocMan.Get("GENUI_JOINING_MATCH"), LocMan.Get("DLG_CANCEL"), CancelJoin);
        GameBootstrapper.leagueID = leagueID;
        TransitionToGameplay();
    }

    private void AbortJoin(string reason = "")
    {
        GiveUpJoining();
        CancelDialogs();
        // The other side has left it already.
        var isVoid = MasterClient.GetErrorCodeFrom(reason) == RefusalCode.VoidMatch;
        dlgMgr.ShowMessageBox(ErrorText.ExplainOr(LocMan.Get(isVoid ? "GENUI_MATCH_WAS_CANCELED" : "GENUI_COULDNT_JOIN_MATCH"), reason));
        GameBootstrapper.netClient = null;
        _joiningMatch = false;
    }

    /// <summary>Goes on to a rematch, or to a match whose announcement nobody took.</summary>
    private void FollowMatches()
    {
        if (gameplayMode || StaticData.masterClient is not { } session) return;
        if (session.HasNextClient) session.SwitchToNextClient();
        else if (HasLiveMatch && handleServerJoin && !fader.IsAnimating && !_joiningRunning && !_joiningMatch)
        {
            EngineLog.Info($"We're in front-end and a match client exists, switching to gameplay ({session.CurrentMatchClient?.State})");
            TransitionToGameplay();
        }
        // The opponent has left before the match was joined. Later the match's own scene tells it.
        if (!suspendEvents && StaticData.netClient is VorizaNetworkClient { State: MatchState.MatchAborted, IsRunning: true, ZombieMode: false } match)
            AbortJoin(match.CurrentMatch is { TurnID: > 0 } ? "" : $"[{RefusalCode.VoidMatch}]");
    }
}
