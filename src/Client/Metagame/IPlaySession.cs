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

    VorizaNetworkClient? CurrentMatchClient { get; }

    void StartSpectatingMatchClient(string matchID);
}
