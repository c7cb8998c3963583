/*
 * Turns what screens want to know or change about tables and leagues into request objects and
 * hands them to Submit. The handler and fwData go along with the request, and most methods pass on
 * the number that Submit returns. RecheckLeagues submits nothing itself: it hands the leagues
 * named in the user's account to PrivateLeagues, if that account is recent enough.
 */
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend;

// What screens ask of the backend about tables and leagues.
public sealed partial class MasterClient
{
    /// <summary>
    /// Throws before the log-in instead of returning false, because PrivateLeagues does.
    /// </summary>
    public bool IsLeaguesReady => PrivateLeagues.LeaguesLoaded;

    public void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new ScoreboardReload(handler, fwData));

    public int RefreshGroup(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new RefreshGroup(handler, fwData));

    public int RequestPrivateLeaguesReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new GetLeagues(handler, fwData));

    public int CreateLeague(VorizaPrivateLeague league, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new CreateLeague(league, handler, fwData));

    public int GetLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new GetLeague(leagueID, handler, fwData));

    public int GetLeagueScoreboard(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new GetLeagueScoreboard(leagueID, handler, fwData));

    /// <summary>The user pays the league's fee. Open leagues have an empty password.</summary>
    public int JoinLeague(string leagueID, string password, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new JoinLeague(leagueID, password, handler, fwData));

    /// <summary>
    /// The flag onlyIfOver stands last here, but before the handler in the request.
    /// </summary>
    public int LeaveLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null, bool onlyIfOver = false) =>
        Submit(new LeaveLeague(leagueID, onlyIfOver, handler, fwData));

    /// <summary>The response's data is a <see cref="CollectLeagueRewards.Rewards"/>.</summary>
    public int CollectLeagueRewards(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new CollectLeagueRewards(leagueID, handler, fwData));

    /// <summary>To be called when the user's own account has come again.</summary>
    internal void RecheckLeagues(DateTime moment)
    {
        // An account older than the last booking may lack a league just joined, and would undo it
        // here. With a booking at 12:00:05, an account of 12:00:03 is passed over, one of 12:00:05
        // is taken. Without an account or a list in it, the joined leagues stay as they are.
        if (!Requests.IsSquadChanging && KnowsLastBooking(moment) && MyAccount?.Privateleagues is { } joined) PrivateLeagues.SetJoined(joined);
    }
}
