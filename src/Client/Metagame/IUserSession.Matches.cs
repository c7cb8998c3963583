using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Metagame;

// The way into a match and back.
public partial interface IUserSession
{
    VorizaNetworkClient? CurrentMatchClient { get; }

    /// <summary>Since the log-in, the newest last.</summary>
    HashList<MatchInfo> PlayedMatches { get; }

    int EnterMatchmaking(Arena arena);

    int LeaveMatchmaking();

    void ForceKillMatchClient();

    /// <summary>The user is at home. A match that goes on calls him back: only he himself gives it up.</summary>
    void StopOldMatch();

    /// <summary>The user is through with a match that is over, and doesn't want another one.</summary>
    void LeaveForGood(string matchID);

    void ProcessRewards(string userID, VorizaMatchRewards? rewards, MatchMakingOrigin origin, DateTime moment, bool tutorial);

    /// <summary>What others play.</summary>
    HashList<MatchInProgress> ActiveMatches { get; }

    void RequestMatchesInProgressReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    void StartSpectatingMatchClient(string matchID);
}
