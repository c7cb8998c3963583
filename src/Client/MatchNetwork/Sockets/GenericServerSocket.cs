namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>Waits for connections at a port.</summary>
public abstract class GenericServerSocket : GenericNetworkNode
{
    protected GenericServerSocket(string address, int port)
        : base(address, port) => LocalPort = port;

    /// <summary>False after the close, and from the start when the port was taken.</summary>
    public bool IsOnline { get; protected set; }

    public abstract bool HasClientsToAccept { get; }

    /// <returns>The server's end of the next connection, or none.</returns>
    public abstract GenericIOSocket? AcceptClient();

    public abstract bool Close();
}
