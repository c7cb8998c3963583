/*
 * Narrows the team session to private leagues: their list, the wallet, and the requests to create,
 * join, leave and collect from them. Current casts ITeamSession.Current, so it is null both
 * without a connected or set session and when that session doesn't implement this interface;
 * callers have to check.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What the screens of private leagues take from the backend session.</summary>
public interface ILeagueSession : ITeamSession
{
    /// <inheritdoc cref="ITeamSession.Current"/>
    static new ILeagueSession? Current => ITeamSession.Current as ILeagueSession;

    Wallet Wallet { get; }

    PrivateLeaguesManager PrivateLeagues { get; }

    /// <summary>The list of leagues is there.</summary>
    bool IsLeaguesReady { get; }

    int RequestPrivateLeaguesReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int CreateLeague(VorizaPrivateLeague league, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int GetLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int GetLeagueScoreboard(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>
    /// Unlike the handler and fwData, the password is neither optional nor nullable, so each caller
    /// has to pass one.
    /// </summary>
    int JoinLeague(string leagueID, string password, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int LeaveLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int CollectLeagueRewards(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
