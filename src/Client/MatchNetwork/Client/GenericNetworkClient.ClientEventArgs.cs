/*
 * Carries one client event to its handlers; what data holds, and whether it is null, depends on
 * type.
 */
namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    public sealed class ClientEventArgs(ClientEventType type, string message = "", object? data = null) : EventArgs
    {
        public ClientEventType type { get; } = type;

        public string message { get; } = message;

        public object? data { get; } = data;
    }
}
