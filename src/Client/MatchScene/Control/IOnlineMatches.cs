using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control;

/// <summary>What a match asks of a session with the backend.</summary>
public interface IOnlineMatches
{
    /// <summary>None once the session has let go of the match.</summary>
    GenericNetworkClient? CurrentMatchClient { get; }
}
