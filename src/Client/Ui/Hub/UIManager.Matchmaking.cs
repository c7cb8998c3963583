using Zendria.Client.Backend;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.Ui;

// Finding somebody to play with, behind a box that can call it off.
public sealed partial class UIManager
{
    /// <summary>The last box about a match with each friend. It closes when the friend changes his mind.</summary>
    private readonly Dictionary<string, int> _matchDialogs = [];

    private int _dlgWaitingForMatch = -1;
    private int _fMatchConfirmID = -1;

    /// <summary>Any other question would wait behind the search's box, unseen.</summary>
    private bool IsSearchingInBox => handleServerJoin && StaticData.masterClient is { MatchmakingActive: true };

    private static MasterClient Session => StaticData.masterClient ?? throw new InvalidOperationException("Nobody is logged in.");

    public void StartMatchmaking(Arena arena) => Search("GENUI_FINDING_FREE_MATCH", () => Session.EnterMatchmaking(arena));

    public void StartLeagueMatchmaking(string leagueID) => Search("GENUI_FINDING_LEAGUE_MATCH", () => Session.EnterLeagueMatchmaking(leagueID));

    public static void CancelMatchmaking()
    {
        Session.LeaveMatchmaking();
        EngineLog.Info("Matchmaking cancelled.");
    }

    /// <summary>The session joins it like any other match; a refusal is told in a box.</summary>
    public static void StartSpectating(string matchID)
    {
        EngineLog.Info("Starting spectating match client...");
        Session.StartSpectatingMatchClient(matchID);
    }

    // The box also goes when a match is found, which nobody may call off then.
    private static void OnCancelPlayNow(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (StaticData.masterClient is { MatchmakingActive: true }) CancelMatchmaking();
    }

    /// <summary>Whether the challenger still wants to play.</summary>
    private void OnConfirmMatchReply(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (forwardedData is not SimpleUser friend) return;
        // An opponent was found before he has answered.
        if (result == DialogManager.DialogResult.TimeOut && HasLiveMatch) s_heldCalls.Add(new(MasterClient.ClientEventType.ConfirmMatch, data: friend));
        // The friend waits for an answer, also if the box was left by a key. One who has called it off himself doesn't.
        else if (result != DialogManager.DialogResult.Yes && _matchDialogs.ContainsKey(friend.UserID)) Session.CancelMatch(friend.UserID);
        if (result != DialogManager.DialogResult.Yes) return;
        _fMatchConfirmID = Session.ConfirmMatch(friend.UserID);
        WaitForFriend(friend.UserID, () => Session.CancelMatch(friend.UserID));
    }

    private void WaitForFriend(string userID, Action callOff) =>
        _matchDialogs[userID] = _dlgWaitingForMatch = dlgMgr.ShowSpinnerBox(
            LocMan.Get("GENUI_WAITING_FOR_OTHER_PLAYER"), LocMan.Get("DLG_CANCEL"), (_, result, _, _) =>
            {
                if (result == DialogManager.DialogResult.Cancel) callOff();
            });

    private void Search(string text, Action enter)
    {
        dlgMgr.CancelAll();
        dlgMgr.ShowSpinnerBox(LocMan.Get(text), LocMan.Get("DLG_CANCEL"), OnCancelPlayNow);
        enter();
        EngineLog.Info("Matchmaking started...");
    }

    /// <summary>What the session reports about matches.</summary>
    private void HandleMatchEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.JoinServer: JoinServer(args.message); break;
            case MasterClient.ClientEventType.AbortJoin: AbortJoin(); break;
            case MasterClient.ClientEventType.EnqueueJoin:
                s_enquedJoin = args;
                EngineLog.Info("Match join event enqueued...");
                break;
            // A friend who had to start his game anew says yes once more.
            case MasterClient.ClientEventType.ConfirmMatch when args.data is SimpleUser friend && !IsAsked(friend):
                // He may look elsewhere while his friend waits.
                PlayMessage();
                _matchDialogs[friend.UserID] = dlgMgr.ShowQuestionBox(
                    LocMan.Format("GENUI_PLAY_MATCH_NOW_PROMPT", friend.Name), LocMan.Get("DLG_YES"), LocMan.Get("DLG_NOT_NOW"),
                    OnConfirmMatchReply, forwardedData: friend);
                break;
            case MasterClient.ClientEventType.MatchCancelled or MasterClient.ClientEventType.MatchRequestCanceled when args.data is SimpleUser friend:
                TellCancellation(friend);
                break;
        }
    }

    private bool IsAsked(SimpleUser friend) => _matchDialogs.TryGetValue(friend.UserID, out var dialog) && dlgMgr.HasDialog(dialog);

    private void TellCancellation(SimpleUser friend)
    {
        // Of a call that he hasn't heard, the user needn't hear the end.
        if (s_heldCalls.RemoveAll(call => call.data is SimpleUser { UserID: var id } && id == friend.UserID) > 0) return;
        var text = LocMan.Get("GENUI_MATCH_WAS_CANCELED");
        if (_matchDialogs.Remove(friend.UserID, out var dialog) && dlgMgr.CancelDialog(dialog)) dlgMgr.ShowMessageBox(text);
        else notificationMgr.ShowNotification(friend.Name, text, notificationMgr.iconBall);
    }

    /// <summary>Begins anew, with another user or another server.</summary>
    public void RestartFrontEnd()
    {
        StaticData.masterClient?.Stop();
        fader.SetCloseCallback(FrontEndRestart, null);
        fader.SetColor(Color.Black);
        fader.Close();
    }

    private void FrontEndRestart(object? data)
    {
        StaticData.masterClient = null;
        App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    }
}
