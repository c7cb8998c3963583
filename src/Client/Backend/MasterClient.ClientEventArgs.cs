/*
 * Carries one event of the session to the handlers of ClientEvent. No property can be set later,
 * so the handlers, called one after another, read the same values.
 */
namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    public sealed class ClientEventArgs(ClientEventType type, string message = "", int requestID = -1, object? data = null) : EventArgs
    {
        public ClientEventType type { get; } = type;

        public string message { get; } = message;

        /// <summary>Of the request that caused the event; -1 for none.</summary>
        public int requestID { get; } = requestID;

        public object? data { get; } = data;
    }
}
