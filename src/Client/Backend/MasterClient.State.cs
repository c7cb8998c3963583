namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    public enum State
    {
        /// <summary>No log-in was tried yet.</summary>
        NotInitialized = 0,

        Connecting = 1,
        ConnectionRefused = 2,

        /// <summary>Logged in: the parts of the session exist.</summary>
        Connected = 3,

        Disconnecting = 4,
        Disconnected = 5,
        Crashed = 6,
    }
}
