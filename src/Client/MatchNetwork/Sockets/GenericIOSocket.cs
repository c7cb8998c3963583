using System.Text;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>A connection that carries whole packets, in order.</summary>
public abstract class GenericIOSocket(string address, int port) : GenericNetworkNode(address, port)
{
    public bool Connected { get; protected internal set; }

    /// <summary>How many received packets wait.</summary>
    public abstract int AvailablePackets { get; }

    public bool Connect() => Connected = Initialize(Address, RemotePort);

    /// <returns>Whether the connection was open until now.</returns>
    public abstract bool Close();

    /// <returns>The oldest packet; none when nothing waits.</returns>
    public abstract ByteBuffer? RecvPacketAsBytes();

    public string? RecvPacketAsString() => RecvPacketAsBytes()?.DecodeAsString(Encoding.UTF8);

    /// <summary>Hands the buffer over: the sender must not use it again.</summary>
    public abstract bool SendPacket(ByteBuffer packet);

    public bool SendPacket(string text) => SendPacket(new ByteBuffer(Encoding.UTF8.GetBytes(text)));

    protected abstract bool Initialize(string address, int port);
}
