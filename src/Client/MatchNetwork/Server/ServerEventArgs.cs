/*
 * Pairs the type of a server event with a text whose meaning depends on it.
 */
namespace Zendria.Client.MatchNetwork.Server;

public sealed class ServerEventArgs(ServerEventType type, string message = "") : EventArgs
{
    public ServerEventType type { get; } = type;

    public string message { get; } = message;
}
