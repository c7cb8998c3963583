using System.Net;
using System.Net.Sockets;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>Calls out to everybody in the local network, and to nobody beyond it.</summary>
    public sealed class MyUdpClient : UdpClient
    {
        public MyUdpClient() => StayLocal();

        public MyUdpClient(IPEndPoint localEP)
            : base(localEP) => StayLocal();

        private void StayLocal()
        {
            EnableBroadcast = true;
            Client.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.DontRoute, true);
        }
    }
}
