namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>Makes the sockets of one kind of network.</summary>
public interface SocketFactory
{
    /// <returns>A socket that isn't connected yet.</returns>
    GenericIOSocket CreateClientSocket(string address, int port);

    /// <returns>A socket that listens already, or is offline because the port is taken.</returns>
    GenericServerSocket CreateServerSocket(int port);
}
