using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What the screens on the way into a match and back take from the backend session.</summary>
public interface IPlaySession : ITeamSession
{
    /// <inheritdoc cref="ITeamSession.Current"/>
    static new IPlaySession? Current => ITeamSession.Current as IPlaySession;

    string Username { get; }

    VorizaServerInfo? ServerInfo { get; }

    Wallet Wallet { get; }

    MetagameManager Metagame { get; }

    /// <summary>None between two rounds, and for those who haven't played yet.</summary>
    Group? MyGroup { get; }

    VorizaUserScore? MyGlobalScore { get; }

    /// <summary>As others see the user.</summary>
    SimpleUser? MySimpleAccount { get; }

    /// <summary>Since the log-in, the newest last.</summary>
    HashList<MatchInfo> PlayedMatches { get; }

    VorizaNetworkClient? CurrentMatchClient { get; }

    int EnterMatchmaking(Arena arena);

    int LeaveMatchmaking();

    void ForceKillMatchClient();

    /// <summary>The user is through with a match that is over, and doesn't want another one.</summary>
    void LeaveForGood(string matchID);

    void ProcessRewards(string userID, VorizaMatchRewards? rewards, MatchMakingOrigin origin, DateTime moment, bool tutorial);

    /// <summary>What others play.</summary>
    HashList<MatchInProgress> ActiveMatches { get; }

    void RequestMatchesInProgressReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    void StartSpectatingMatchClient(string matchID);
}
