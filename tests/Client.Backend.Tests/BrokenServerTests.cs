/*
 * Runs a log-in against a listener on the loopback address that refuses, stays silent, stops
 * halfway or sends a wrong answer. The fixture's server passes its calls through a real
 * HttpTransport to that listener, and the test waits until the session is dead, then expects one
 * event with the right text.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Tests;

/// <summary>Every log-in ends, whatever the server does.</summary>
public sealed class BrokenServerTests : IDisposable
{
    /// <summary>
    /// Promises 50 bytes, so a lone brace after it leaves the client waiting for the rest.
    /// </summary>
    private const string Head = "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\n";

    private readonly BackendFixture _fixture = new();
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public void Dispose()
    {
        _fixture.Dispose();
        _listener.Dispose();
    }

    [Theory]
    [InlineData(null, "Network connectivity error [9001]")]
    [InlineData("", "Network connectivity error [9001]", 0.5)]
    [InlineData(Head + "{", "Network connectivity error [9001]", 0.5)]
    [InlineData("Hello!\r\n\r\n", "Network connectivity error [9001]")]
    [InlineData(Head + "<html>This is the page of quite another program!</>", "Unknown network error [9001]")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: http://127.0.0.1:1/\r\nContent-Length: 0\r\n\r\n", "Unknown network error [9001]")]
    [InlineData("HTTP/1.1 502 Bad\r\nContent-Length: 0\r\n\r\n", "Server error [9502]")]
    public void A_log_in_fails_with_a_text_and_a_code(string? answer, string error, double patience = 60)
    {
        using var transport = new HttpTransport(TimeSpan.FromSeconds(patience));
        _listener.Start();
        // Port 0 lets the system choose, so the real one is known only after the start. It must be
        // read before the listener is stopped for the case without an answer.
        var port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        if (answer == null) _listener.Stop();
        else _ = Answer(answer);
        _fixture.Server.Answer = call => transport.Send(call, default);
        StaticData.selectedServer!.url = $"http://127.0.0.1:{port}/";

        _fixture.Session.ConnectAsGuest();
        _fixture.Await(() => _fixture.Session.IsDead);
        Assert.Equal([(MasterClient.ClientEventType.LoginFail, error)], _fixture.Events.Select(static args => (args.type, args.message)));
    }

    private async Task Answer(string text)
    {
        using var client = await _listener.AcceptSocketAsync();
        await client.SendAsync(Encoding.ASCII.GetBytes(text));
        // Keeps the connection open beyond the half second of patience, so that the timeout ends
        // those calls and not a closed socket.
        await Task.Delay(2000);
    }
}
