/*
 * Accepts connections inside the process. A connecting VirtualIOSocket calls IncomingConnection,
 * which makes the server's end and queues it until AcceptClient hands it out.
 */
namespace Zendria.Client.MatchNetwork.Sockets;

public sealed class VirtualServerSocket : GenericServerSocket
{
    private readonly Queue<VirtualIOSocket> _clientQueue = [];

    public VirtualServerSocket(string address, int port)
        : base(address, port) => IsOnline = VirtualSocketHub.RegisterNode(this);

    public override bool HasClientsToAccept => IsOnline && _clientQueue.Count > 0;

    /// <returns>The server's end for a socket that connects; none while offline.</returns>
    public VirtualIOSocket? IncomingConnection(VirtualIOSocket clientSocket)
    {
        if (!IsOnline) return null;
        var end = new VirtualIOSocket(clientSocket, Address, VirtualSocketHub.GetFreePortForHost(Address));
        // The end already knows its peer, so this looks nothing up and only marks it as connected.
        end.Connect();
        _clientQueue.Enqueue(end);
        return end;
    }

    public override GenericIOSocket? AcceptClient() => HasClientsToAccept ? _clientQueue.Dequeue() : null;

    public override bool Close()
    {
        if (!IsOnline) return false;
        VirtualSocketHub.UnregisterNode(this);
        // From here on IncomingConnection refuses newcomers, so none joins the queue after it is
        // emptied. Closing a waiting end also closes the client's socket.
        IsOnline = false;

        // Nobody will ever answer those who still wait at the door.
        while (_clientQueue.TryDequeue(out var waiting)) waiting.Close();
        return true;
    }
}
