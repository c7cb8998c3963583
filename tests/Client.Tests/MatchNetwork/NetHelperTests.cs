/*
 * Sends frames over a real TCP connection on the loopback address and checks what `NetHelper`
 * makes of them. A frame is one flag byte, a four-byte length with the lowest byte first, and the
 * body; flag 255 marks a compressed body. Tests write to `_near`, either through `SendPrefixed` or
 * as raw bytes, and read from `_far`.
 */
using System.Net;
using System.Net.Sockets;
using Zendria.Client.MatchNetwork.Sockets;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class NetHelperTests : IDisposable
{
    private readonly Socket _near = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Socket _far;

    public NetHelperTests()
    {
        // Port 0 lets the system choose a free one. The listener is needed just until the one
        // connection is accepted, which stays open without it.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _near.Connect(listener.LocalEndpoint);
        _far = listener.AcceptSocket();
    }

    [Theory]
    [InlineData(512, 0)]
    [InlineData(513, 255)]
    public void Only_long_texts_are_compressed(int length, byte flag)
    {
        var text = new string('a', length);
        NetHelper.SendPrefixed(_near, text, true);
        var first = new byte[1];
        // `Peek` leaves the flag in the socket, so `ReceivePrefixed` still finds the whole frame.
        _far.Receive(first, SocketFlags.Peek);
        Assert.Equal(flag, first[0]);
        Assert.Equal(text, NetHelper.ReceivePrefixed(_far));
    }

    [Fact]
    public async Task A_frame_may_arrive_in_pieces()
    {
        // The receiver blocks until the frame is complete, so it runs beside the sender.
        var received = Task.Run(() => NetHelper.ReceivePrefixed(_far));
        // Keeps the system from gathering the single bytes into larger packets.
        _near.NoDelay = true;
        foreach (var part in (byte[])[7, 3, 0, 0, 0, .. "abc"u8])
        {
            _near.Send([part]);
            await Task.Delay(2);
        }

        Assert.Equal("abc", await received);
    }

    [Theory]
    [InlineData(new byte[] { 0, 9, 0, 0, 0, 65 })] // closed in the middle
    [InlineData(new byte[] { 255, 2, 0, 0, 0, 255, 255 })] // no compressed data
    [InlineData(new byte[] { 0, 1 })]
    public void Bad_frames_give_none(byte[] frame)
    {
        _near.Send(frame);
        // Ends the stream, so a receiver that wants more bytes gets an end instead of waiting for
        // them.
        _near.Shutdown(SocketShutdown.Send);
        Assert.Null(NetHelper.ReceivePrefixed(_far));
    }

    /// <summary>
    /// The first length is 160 × 65,536 + 1 = 10,485,761; the second is -1 as a signed number.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 0, 1, 0, 160, 0, 65 })] // one byte more than allowed
    [InlineData(new byte[] { 0, 255, 255, 255, 255, 65 })] // below zero
    public void A_body_of_impossible_length_is_not_read(byte[] frame)
    {
        _near.Send(frame);
        _near.Shutdown(SocketShutdown.Send);
        Assert.Null(NetHelper.ReceivePrefixed(_far));
        // The five header bytes are consumed and the single body byte is still waiting, so the
        // length was refused before the body was read.
        Assert.Equal(1, _far.Available);
    }

    [Fact]
    public void A_text_that_inflates_too_far_gives_none()
    {
        // The limit holds for the inflated text: repeated letters compress to very little, yet one
        // letter over the limit gives null.
        NetHelper.SendPrefixed(_near, new string('a', NetHelper.MaxBodyLength), true);
        Assert.Equal(NetHelper.MaxBodyLength, NetHelper.ReceivePrefixed(_far)?.Length);
        NetHelper.SendPrefixed(_near, new string('a', NetHelper.MaxBodyLength + 1), true);
        Assert.Null(NetHelper.ReceivePrefixed(_far));
    }

    [Fact]
    public void The_broadcast_address_fills_the_host_part() => Assert.Equal(
        IPAddress.Parse("192.168.1.255"),
        NetHelper.BroadcastAddress(IPAddress.Parse("192.168.1.20"), IPAddress.Parse("255.255.255.0")));

    public void Dispose()
    {
        _near.Dispose();
        _far.Dispose();
    }
}
