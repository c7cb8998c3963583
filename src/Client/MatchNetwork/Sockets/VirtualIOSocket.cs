/*
 * Joins two ends inside one process, with the VirtualSocketHub in place of a network. Connect, in
 * the base class, calls Initialize, which looks up the address and either pairs with an
 * unconnected socket or asks a server for an end. From then on SendPacket fills the other end's
 * queue, while each end reads its own.
 */
using Zendria.Core.Foundation.Bytes;

namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>Puts each packet straight into the queue of its other end.</summary>
public sealed class VirtualIOSocket : GenericIOSocket
{
    /// <summary>
    /// The other end writes here and the owner reads, so both lock this queue.
    /// </summary>
    private readonly Queue<ByteBuffer> _recvQueue = [];

    public VirtualIOSocket(string address, int port)
        : base(address, port)
    {
        LocalPort = VirtualSocketHub.GetFreePortForHost(VirtualSocketHub.LocalAddress);
        VirtualSocketHub.RegisterNode(this);
    }

    /// <summary>The server's end of a connection.</summary>
    public VirtualIOSocket(VirtualIOSocket endPoint, string address, int port)
        : this(address, port) => EndPoint = endPoint;

    public VirtualIOSocket? EndPoint { get; private set; }

    public override int AvailablePackets
    {
        get
        {
            lock (_recvQueue)
            {
                return _recvQueue.Count;
            }
        }
    }

    public override ByteBuffer? RecvPacketAsBytes()
    {
        lock (_recvQueue)
        {
            return _recvQueue.TryDequeue(out var packet) ? packet : null;
        }
    }

    public override bool SendPacket(ByteBuffer packet)
    {
        // Both ends must be connected, or the packet is dropped and the sender gets false. The
        // buffer is queued without a copy.
        if (!Connected || EndPoint is not { Connected: true } peer) return false;
        lock (peer._recvQueue)
        {
            peer._recvQueue.Enqueue(packet);
        }

        return true;
    }

    /// <summary>Closes both ends. What was received before can still be read.</summary>
    public override bool Close()
    {
        // Also one that never got a connection has a place in the hub.
        VirtualSocketHub.UnregisterNode(this);
        if (!Connected) return false;
        // Cleared before the other end is closed, since that one calls back into this method. The
        // second call then stops at the check above instead of recursing forever.
        Connected = false;
        EndPoint?.Close();
        return true;
    }

    protected override bool Initialize(string address, int port)
    {
        // A server's end got its EndPoint in the constructor, so it skips the lookup. A socket
        // that is already connected matches no pairing case and yields null.
        EndPoint ??= VirtualSocketHub.GetNode(address, port) switch
        {
            VirtualIOSocket { Connected: false } other => other.PairWith(this),
            VirtualServerSocket server => server.IncomingConnection(this),
            _ => null,
        };
        return EndPoint != null;
    }

    /// <summary>
    /// Marks only this end as connected; the caller's own flag is set by Connect once Initialize
    /// returns true.
    /// </summary>
    private VirtualIOSocket PairWith(VirtualIOSocket other)
    {
        Connected = true;
        EndPoint = other;
        return this;
    }
}
