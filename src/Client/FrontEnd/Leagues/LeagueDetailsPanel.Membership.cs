/*
 * Lets the user join or leave the shown league and look for a match in it. Joining and leaving
 * both go through the session with a waiting dialog, and their handlers end in Tell, which on
 * success draws the panel anew. HandleMasterClientEvent brings in what happens meanwhile: a
 * changed membership, or a search for a match that failed for good. The texts depend on _phase,
 * which UpdateText works out.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Leagues;

// Coming, playing and going.
public sealed partial class LeagueDetailsPanel
{
    public void OnJoin()
    {
        // The limit comes before the passcode, so nobody types one for a league he has no room
        // for. Having exactly LEAGUES_MAX leagues is already too many.
        if (Session.PrivateLeagues.MyLeagues.Count >= LeaguesPanel.LEAGUES_MAX)
            Dialogs.ShowMessageBox(LocMan.Format("LEAGUE_JOIN_TOO_MANY", LeaguesPanel.LEAGUES_MAX));
        else if (League.Protected) Dialogs.ShowInputBox(LocMan.Get("LEAGUE_REQUIRES_PASSCODE"), LocMan.Get("LEAGUE_JOIN"), PasscodeHandler);
        else Join("");
    }

    public void OnLeave()
    {
        // Until the next reply the clock may be wrong. The backend knows whether it costs him his fee.
        var isOver = _phase == LeaguePhase.Over;
        // The question and the request share one isOver, so what is sent fits the text the user
        // agreed to, even if the league ends while the dialog is open.
        Dialogs.Ask(
            LocMan.Get(isOver ? "LEAGUE_LEAVE_OVER" : "LEAGUE_LEAVE_CONFIRM"),
            () => Session.LeaveLeague(League.Id, Dialogs.AwaitReply(LocMan.Get("LEAGUE_LEAVING_LEAGUE"), LeaveHandler), onlyIfOver: isOver));
    }

    public void OnPlayNow() => UIManager.instance?.StartLeagueMatchmaking(League.Id);

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type == MasterClient.ClientEventType.PrivateLeaguesRefresh)
        {
            View.ShowMembership(IsMember);
            return true;
        }
        if (args.type != MasterClient.ClientEventType.MatchmakingPermanentFail) return false;
        // An empty message gives no reason, so the league is fetched and ExplainEndOfSearch finds
        // one.
        Dialogs.CancelAll();
        // It may be over, also before its time. Only the backend knows.
        if (args.message.Length == 0) Session.GetLeague(League.Id, ExplainEndOfSearch, League.Id);
        else Dialogs.ShowMessageBox(ErrorText.Explain(args.message));
        return true;
    }

    private void ExplainEndOfSearch(VorizaRequest.Response response)
    {
        if (!IsAboutThis(response) || !Object.ActiveInHierarchy) return;
        // The order matters: DetailsHandler takes over the new times, UpdateText gets _phase from
        // them, and the message depends on _phase. After a failed answer the known times decide.
        DetailsHandler(response);
        UpdateText();
        Dialogs.ShowMessageBox(LocMan.Get(_phase == LeaguePhase.Over ? "LEAGUE_IS_OVER" : "LEAGUE_NOBODY_LEFT"));
    }

    private void PasscodeHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.OK) return;
        if (resultData is string { Length: > 0 } passcode) Join(passcode);
        else Dialogs.ShowMessageBox(LocMan.Get("LEAGUE_MUST_ENTER_PASSCODE"));
    }

    private void Join(string passcode) =>
        Session.JoinLeague(League.Id, passcode, Dialogs.AwaitReply(LocMan.Get("LEAGUE_JOINING_LEAGUE"), JoinHandler));

    private void JoinHandler(VorizaRequest.Response response) => Tell(response, "LEAGUE_JOIN_SUCCESS", "LEAGUE_COULDNT_JOIN");

    private void LeaveHandler(VorizaRequest.Response response) => Tell(response, "LEAGUE_LEFT", "LEAGUE_COULDNT_LEAVE");

    private void Tell(VorizaRequest.Response response, string success, string failure)
    {
        Dialogs.ShowMessageBox(response.success ? LocMan.Get(success) : ErrorText.Explain(LocMan.Get(failure), response.message));
        if (!response.success) return;
        // PullData asks for the table only if the known one isn't fresh. One from seconds ago
        // would pass for fresh without showing who just came or went, so RequestScores asks in any
        // case.
        PullData();
        RequestScores();
    }
}
