/*
 * Creates sockets that work inside this process: servers listen on the hub's local address,
 * clients name their host.
 */
namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>A network inside this process.</summary>
public sealed class VirtualSocketFactory : SocketFactory
{
    public GenericIOSocket CreateClientSocket(string address, int port) => new VirtualIOSocket(address, port);

    public GenericServerSocket CreateServerSocket(int port) => new VirtualServerSocket(VirtualSocketHub.LocalAddress, port);
}
