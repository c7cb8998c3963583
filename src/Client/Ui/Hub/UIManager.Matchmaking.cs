using Zendria.Client.Backend;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.Ui;

// Finding somebody to play with, behind a box that can call it off.
public sealed partial class UIManager
{
    /// <summary>The last box about a match with each friend. It closes when the friend changes his mind.</summary>
    private readonly Dictionary<string, int> _matchDialogs = [];

    private int _dlgSearch = -1;
    private int _dlgWaitingForMatch = -1;
    private int _fMatchConfirmID = -1;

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

    /// <summary>Asks the challenger whether he still wants to play. He may look elsewhere while his friend waits.</summary>
    private void AskForMatch(SimpleUser friend)
    {
        PlayMessage();
        _matchDialogs[friend.UserID] = dlgMgr.ShowQuestionBox(
            LocMan.Format("GENUI_PLAY_MATCH_NOW_PROMPT", friend.Name), LocMan.Get("DLG_YES"), LocMan.Get("DLG_NOT_NOW"),
            OnConfirmMatchReply, forwardedData: friend);
    }

    private void OnConfirmMatchReply(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (forwardedData is not SimpleUser friend || result == DialogManager.DialogResult.TimeOut) return;
        EndCalls(friend.UserID);
        if (result == DialogManager.DialogResult.Yes)
        {
            _fMatchConfirmID = Session.ConfirmMatch(friend.UserID);
            WaitForFriend(friend.UserID, () => Session.CancelMatch(friend.UserID));
        }
        else Session.CancelMatch(friend.UserID);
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
        _dlgSearch = dlgMgr.ShowSpinnerBox(LocMan.Get(text), LocMan.Get("DLG_CANCEL"), OnCancelPlayNow);
        enter();
        EngineLog.Info("Matchmaking started...");
    }

    /// <summary>Its box would hide what a friend asks, and in a league it may last for ever.</summary>
    private void LeaveSearch()
    {
        if (dlgMgr.ActiveDialogUID == _dlgSearch) dlgMgr.CancelDialog(_dlgSearch);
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
            case MasterClient.ClientEventType.MatchCancelled or MasterClient.ClientEventType.MatchRequestCanceled when args.data is SimpleUser friend:
                TellCancellation(friend);
                break;
        }
    }

    private void TellCancellation(SimpleUser friend)
    {
        var wasUnheard = EndCalls(friend.UserID);
        var text = LocMan.Get("GENUI_MATCH_WAS_CANCELED");
        if (_matchDialogs.Remove(friend.UserID, out var dialog) && dlgMgr.CancelDialog(dialog)) dlgMgr.ShowMessageBox(text);
        else if (!wasUnheard) notificationMgr.ShowNotification(friend.Name, text, notificationMgr.iconBall);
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
