/*
 * Names the roles a connection can take and pairs an expected user with one of them, spectator
 * unless told otherwise.
 */
namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    public enum ConnectionType
    {
        HomePlayer = 0,
        AwayPlayer = 1,
        Spectator = 2,
    }

    /// <summary>Somebody who is expected, and as what.</summary>
    public sealed record AccessToken(
        string gid = "", string username = "", string token = "", ConnectionType type = ConnectionType.Spectator);
}
