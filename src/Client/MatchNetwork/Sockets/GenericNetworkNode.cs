namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>An end point that occupies a port of its host.</summary>
public abstract class GenericNetworkNode(string address, int port)
{
    /// <summary>The own host of a listening socket, the other end's host of a connected one.</summary>
    public string Address { get; } = address;

    public int RemotePort { get; } = port;

    public int LocalPort { get; protected init; }
}
