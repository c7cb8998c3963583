using System.Net;
using System.Net.Sockets;
using Zendria.Client.Backend.Http;
using Zendria.LocalBackend.Tests.Matches;

namespace Zendria.LocalBackend.Tests;

/// <summary>The open server as other computers meet it.</summary>
public sealed class ServerTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void TwoComputersPlayAMatch()
    {
        using var rules = new DefaultRulesScope(GameRules.LoadShipped());
        using var one = _server.Call("127.0.0.2");
        using var other = _server.Call("127.0.0.3");
        ScriptedSide[] sides = [new(one.LogIn()), new(other.LogIn())];
        // The single | lets both sides search in each round. With || the second would not be asked
        // while the first finds nothing, and the loop would never end.
        while (!sides[0].Search() | !sides[1].Search()) { }
        Assert.Equal(sides[0].Id, sides[1].Id);

        while (sides[0].Record.MatchState.TurnId < 3)
        {
            sides[0].Act();
            sides[1].Act();
        }
        // Checked once the match has reached turn 3, with both sides acting in each round.
        Assert.All(sides, static side => Assert.Equal(0, side.Differences));
    }

    [Fact]
    public async Task LargeAnswersComePacked()
    {
        using var user = _server.Call();
        var token = user.LogIn().AccessToken;
        var store = $"http://{_server.Address}/api/v1/market/all-market-items";
        // Asks for gzip by a header of its own, so HttpClient doesn't unpack the answer and the
        // length below is that of the packed bytes.
        using var http = new HttpClient { DefaultRequestHeaders = { Authorization = new("Bearer", token), AcceptEncoding = { new("gzip") } } };
        Assert.InRange((await http.GetByteArrayAsync(store)).Length, 1000, 15_000);
        using var game = new HttpTransport();
        // The game's own transport has to unpack it, or the body couldn't be read as JSON.
        Assert.NotEmpty(new HttpAnswer(200, (await game.Send(new(store, post: false, form: null, token), default)).Body).Data()["items"]!);
    }

    [Fact]
    public async Task AFloodKeepsNobodyElseWaiting()
    {
        using var flood = _server.Call("127.0.0.2");
        using var user = _server.Call("127.0.0.3");
        var player = user.LogIn();
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(20));
        // Each of the 90 loops blocks while it waits for its answer, so each is started as
        // long-running and doesn't use up the thread pool.
        var guests = Enumerable.Range(0, 90).Select(_ => Task.Factory.StartNew(Register, TaskCreationOptions.LongRunning)).ToList();
        await Task.Delay(500);
        for (var i = 0; i < 50; i++) Assert.Equal(200, player.Get("user/wallet").HttpStatus);
        // The player's 50 requests have to be through before the 20 seconds are over, so they were
        // answered during the flood.
        Assert.False(end.IsCancellationRequested);
        await end.CancelAsync();

        var answers = (await Task.WhenAll(guests)).SelectMany(static statuses => statuses).ToList();
        // Some guests get in, but at most 30 over all loops, and others are turned away with 429.
        Assert.InRange(answers.Count(static status => status == 200), 1, 30);
        Assert.Contains(429, answers);

        List<int> Register()
        {
            List<int> statuses = [];
            while (!end.IsCancellationRequested) statuses.Add(flood.Post("auth/register-guest").HttpStatus);
            return statuses;
        }
    }

    [Fact]
    public void BodiesThatTrickleKeepNobodyAtTheirAddressWaiting()
    {
        using var user = _server.Call("127.0.0.2");
        var player = user.LogIn();
        var address = IPEndPoint.Parse(_server.Address);
        // Bound to the address that the player uses too. Port 0 lets the system choose a free one
        // for each.
        var slow = Enumerable.Range(0, 8).Select(_ => new TcpClient(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0))).ToList();
        foreach (var connection in slow)
        {
            connection.Connect(address);
            // Announces nine bytes but sends only the four of "user", so the server is left
            // waiting for five more.
            connection.GetStream().Write("POST /api/v1/user/search HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 9\r\n\r\nuser"u8);
        }
        for (var i = 0; i < 5; i++) Assert.Equal(200, player.Get("user/wallet").HttpStatus);
        // Whose line breaks isn't told that something is wrong with his request.
        using var answer = new StreamReader(slow[0].GetStream());
        // Ends only the sending direction, so an answer could still be read.
        slow[0].Client.Shutdown(SocketShutdown.Send);
        Assert.Equal("", Read());
        slow.ForEach(static connection => connection.Dispose());

        // A connection that is closed and one that is reset both count as no answer.
        string Read()
        {
            try
            {
                return answer.ReadToEnd();
            }
            catch (IOException)
            {
                return "";
            }
        }
    }
}
