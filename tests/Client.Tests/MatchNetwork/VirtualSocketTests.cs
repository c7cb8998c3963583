/*
 * Checks the sockets that connect a client and a server within one process through
 * VirtualSocketHub. xUnit makes a new instance for each test, so the constructor opens a server
 * socket on a free port and Dispose closes it. Connect gives the tests both ends of an accepted
 * connection. The hub is static, so whatever a test leaves open in it outlives that test.
 */
using Zendria.Client.MatchNetwork.Sockets;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class VirtualSocketTests : IDisposable
{
    private readonly VirtualSocketFactory _factory = new();
    private readonly GenericServerSocket _server;
    private readonly int _port;

    public VirtualSocketTests()
    {
        _port = VirtualSocketHub.GetFreePortForHost("localhost");
        _server = _factory.CreateServerSocket(_port);
    }

    [Theory]
    [InlineData("127.0.0.1", true)]
    [InlineData("localhost", true)]
    [InlineData("elsewhere", false)]
    public void Only_the_own_host_is_found(string host, bool found)
    {
        var client = _factory.CreateClientSocket(host, _port);
        Assert.Equal(found, client.Connect());
        Assert.Equal(found, _server.HasClientsToAccept);
        client.Close();
    }

    [Fact]
    public void Ports_rise_with_every_socket()
    {
        var (client, end) = Connect();
        // The client gets the port after the server's, and the accepted end the next one. Closing
        // gives no number back, so the free port afterwards is three above the server's.
        Assert.Equal((_port + 1, _port + 2), (client.LocalPort, end.LocalPort));
        client.Close();
        Assert.Equal(_port + 3, VirtualSocketHub.GetFreePortForHost("localhost"));
    }

    [Fact]
    public void Packets_arrive_in_order_and_outlive_the_connection()
    {
        var (client, end) = Connect();
        client.SendPacket("Grüße");
        client.SendPacket("two");
        Assert.True(client.Close());
        Assert.False(client.Close());
        // Closing one side cuts off both, and sending then returns false instead of throwing. What
        // had arrived before can still be read, and after that comes null.
        Assert.False(end.Connected || end.SendPacket("late") || client.SendPacket("late"));
        Assert.Equal(2, end.AvailablePackets);
        Assert.Equal(("Grüße", "two", null), (end.RecvPacketAsString(), end.RecvPacketAsString(), end.RecvPacketAsString()));
    }

    [Fact]
    public void Nothing_stays_in_the_hub()
    {
        var (client, end) = Connect();
        // Connected but never accepted, so closing the server has to cut it off. The other one
        // below finds nobody listening on its port.
        var waiting = _factory.CreateClientSocket("localhost", _port);
        waiting.Connect();
        var lonely = _factory.CreateClientSocket("localhost", _port + 100);
        Assert.False(lonely.Connect());
        lonely.Close();
        end.Close();
        _server.Close();
        Assert.False(client.Connected || waiting.Connected || _server.Close());
        // Ten ports from the server's on cover all the sockets made here.
        Assert.All(Enumerable.Range(_port, 10), port => Assert.Null(VirtualSocketHub.GetNode("localhost", port)));
    }

    [Fact]
    public void A_taken_port_stays_with_its_owner()
    {
        var second = _factory.CreateServerSocket(_port);
        // The second socket never owned the port, so closing it must not take the port from the
        // first, which still accepts a connection below.
        Assert.False(second.IsOnline || second.Close());
        Assert.Null(second.AcceptClient());
        Connect();
    }

    [Fact]
    public void Nobody_breaks_into_a_connection()
    {
        var (client, end) = Connect();
        // The accepted end has a port of its own but doesn't listen on it.
        Assert.False(_factory.CreateClientSocket("localhost", end.LocalPort).Connect());
        client.SendPacket("still here");
        Assert.Equal("still here", end.RecvPacketAsString());
    }

    public void Dispose() => _server.Close();

    private (GenericIOSocket Client, GenericIOSocket End) Connect()
    {
        var client = _factory.CreateClientSocket("localhost", _port);
        Assert.True(client.Connect());
        var end = _server.AcceptClient();
        Assert.NotNull(end);
        return (client, end);
    }
}
