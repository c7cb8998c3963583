using Zendria.Client.Backend;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Ui;

// Finding somebody to play with, behind a box that can call it off.
public sealed partial class UIManager
{
    private int _dlgSearch = -1;

    private static MasterClient Session => StaticData.masterClient ?? throw new InvalidOperationException("Nobody is logged in.");

    public void StartMatchmaking(Arena arena) => Search("Matchmaking", "GENUI_FINDING_FREE_MATCH", () => Session.EnterMatchmaking(arena));

    public void StartLeagueMatchmaking(string leagueID) => Search("League matchmaking", "GENUI_FINDING_LEAGUE_MATCH", () => Session.EnterLeagueMatchmaking(leagueID));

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

    private void Search(string kind, string text, Action enter)
    {
        dlgMgr.CancelAll();
        _dlgSearch = dlgMgr.ShowSpinnerBox(LocMan.Get(text), LocMan.Get("DLG_CANCEL"), OnCancelPlayNow);
        enter();
        EngineLog.Info($"{kind} started...");
    }

    /// <summary>Its box would hide what a friend asks, and in a league it may last for ever.</summary>
    internal void LeaveSearch()
    {
        if (dlgMgr.ActiveDialogUID == _dlgSearch) dlgMgr.CancelDialog(_dlgSearch);
    }

    /// <summary>Nobody would see the match that it leads into, and the opponent would wait.</summary>
    private void EndUnseenSearch()
    {
        // An arena's search has a screen of its own, which ends it.
        if (StaticData.masterClient is not { MatchmakingActive: true } || !dlgMgr.HasDialog(_dlgSearch)) return;
        CancelMatchmaking();
        dlgMgr.CancelDialog(_dlgSearch);
        notificationMgr.ShowNotification(LocMan.Get("MATCHMAKING_MINIMIZED"), TimeToAnswer);
    }

    /// <summary>What the session reports about matches.</summary>
    private void HandleMatchEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.JoinServer: JoinServer(args.message); break;
            // Whatever couldn't be joined, it isn't the match that he is called to.
            case MasterClient.ClientEventType.AbortJoin when HasLiveMatch: break;
            case MasterClient.ClientEventType.AbortJoin: AbortJoin(args.message); break;
            case MasterClient.ClientEventType.EnqueueJoin:
                s_enquedJoin = args;
                EngineLog.Info("Match join event enqueued...");
                break;
        }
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
