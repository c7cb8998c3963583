using Zendria.Client.Backend;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Metagame;

// Private leagues.
public partial interface IUserSession
{
    PrivateLeaguesManager PrivateLeagues { get; }

    /// <summary>The list of leagues is there.</summary>
    bool IsLeaguesReady { get; }

    int RequestPrivateLeaguesReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int CreateLeague(VorizaPrivateLeague league, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int GetLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int GetLeagueScoreboard(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int JoinLeague(string leagueID, string password, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <param name="onlyIfOver">The user was told that the league is over. In an open one he would lose his fee.</param>
    int LeaveLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null, bool onlyIfOver = false);

    int CollectLeagueRewards(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
