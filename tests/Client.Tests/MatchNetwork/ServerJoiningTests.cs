/*
 * Checks how a match server admits, refuses and loses its peers, and what it sends them on the
 * way. Most tests build a ServerFixture, connect peers with Join or AddPeer, and read the server's
 * replies from the peer. Join already has the request handled, so its reply can be read at once,
 * while a message sent by hand needs an Update first. Side 0 is home, 1 is away and -1 a
 * spectator. The log test does without the fixture and builds a server of its own.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Core.Foundation.Bytes;
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class ServerJoiningTests
{
    [Fact]
    public void The_match_starts_in_the_frame_after_the_second_side()
    {
        using var fixture = new ServerFixture();
        var home = fixture.Join(0);
        // The side goes as the text "1" here, which the server must take like the number.
        var away = fixture.Join(1, new JObject { ["side"] = "1" });
        Assert.Equal("Blues accepted as 1 team.", away.Read("connection-response").StrValue("message"));
        // Two admitted sides are not yet a match: it comes into being in the next Update, so code
        // that runs between the two must expect null.
        Assert.Null(fixture.Server.CurrentMatch);

        fixture.Update();
        var update = home.Read("state-update");
        Assert.Equal("PreIntroSync", update.StrValue("state"));
        // The snapshot travels as compressed Base64. Rebuilding a match from it and comparing
        // state hashes shows that nothing was lost on the way.
        var match = new MatchSnapshot(ByteBuffer.DecompressBase64(update.StrValue("snapshot")) ?? throw new InvalidDataException());
        Assert.Equal(fixture.Match.GetStateHash(), match.GetStateHash());
        Assert.Equal(("Reds", "Blues"), (match.HomeTeam.Name, match.AwayTeam.Name));

        var third = fixture.Join(0);
        Assert.Equal("0 slot already taken.", third.Read("connection-response").StrValue("message"));
        fixture.AddPeer();
        Assert.Equal("Server is full", Assert.Single(fixture.AddPeer().Read()).StrValue("message"));
    }

    /// <summary>
    /// The third case expects no particular text: a null makes the reply's own message the expected
    /// one, so just the status counts there. The second shows that without a MaxSpectators setting
    /// the first spectator is already too many.
    /// </summary>
    [Theory]
    [InlineData("""{"side":"home"}""", "error", "Connection side must be 'home' or 'away', got 'home'")]
    [InlineData("""{"side":-1}""", "error", "Too many spectators.")]
    [InlineData("""{"team":{"name":"x"}}""", "invalid", null)]
    public void A_refused_peer_may_try_again(string change, string status, string? text)
    {
        using var fixture = new ServerFixture();
        var peer = fixture.Join(0, JsonText.ParseObject(change));
        var reply = peer.Read("connection-response");
        Assert.Equal(status, reply.StrValue("status"));
        Assert.Equal(text ?? reply.StrValue("message"), reply.StrValue("message"));
        // The same connection tries again, so a refusal must neither close it nor leave it marked
        // as refused.
        peer.Send(fixture.Squad(0));
        fixture.Update();
        Assert.Equal("ok", peer.Read("connection-response").StrValue("status"));
    }

    [Fact]
    public void Nobody_takes_both_sides()
    {
        using var fixture = new ServerFixture();
        var home = fixture.Join(0);
        // This peer already plays at home. Its second request must fail and also leave the away
        // side free, which the next join proves.
        home.Send(fixture.Squad(1));
        fixture.Update();
        Assert.Equal("error", home.Read("connection-response").StrValue("status"));
        Assert.Equal("ok", fixture.Join(1).Read("connection-response").StrValue("status"));
    }

    [Fact]
    public void The_password_is_proved_by_a_lower_case_hash()
    {
        using var fixture = new ServerFixture(settings: new MatchServerSettings { JoinPassword = "goal" });
        // The proof is the SHA-256 of the password followed by the salt, in lower-case hex. The
        // peer names the salt itself.
        var hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("goalsalt")));
        // All three ask for the same side, so the two refusals must not occupy it.
        foreach (var (proof, status) in new[] { (null, "error"), (hash.ToUpperInvariant(), "error"), (hash, "ok") })
        {
            var peer = fixture.Join(0, new JObject { ["pass-salt"] = "salt", ["pass-hash"] = proof });
            Assert.Equal(status, peer.Read("connection-response").StrValue("status"));
        }
    }

    [Fact]
    public void A_spectator_sees_plans_and_talks_only_to_spectators()
    {
        using var fixture = new ServerFixture(settings: new MatchServerSettings { MaxSpectators = 2 });
        var (home, away) = fixture.StartPlanning();
        var (one, two) = (fixture.Join(-1), fixture.Join(-1));
        fixture.Update();
        Assert.Equal(2, one.Read().Count(message => message.StrOrEmpty("msg-type") == "initial-snapshot"));

        two.Send(new JObject { ["msg-type"] = "send-chat", ["username"] = "U", ["gid"] = "7", ["message"] = "psst" });
        home.Send(JsonText.ParseObject("""{"msg-type":"turn-preview","turnID":0,"player":"H1","payload":{}}"""));
        // Empties the away side's queue, so that the check at the end sees just what the preview
        // and the chat have caused.
        away.Read();
        fixture.Update(2);
        Assert.Equal("Preview accepted", home.Read("preview-response").StrValue("message"));
        var seen = one.Read();
        Assert.Contains(seen, message => message.StrOrEmpty("msg-type") == "turn-preview" && message.StrOrEmpty("player") == "H1");
        Assert.Contains(seen, message => message.StrOrEmpty("message") == "psst" && message.StrOrEmpty("sender-type") == "spectator");
        Assert.Empty(away.Read());
    }

    [Fact]
    public void The_log_file_is_named_after_the_start()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var settings = new MatchServerSettings { FilePrefix = folder.FullName + "/", Port = 9988 };
            // The name of the log comes from the ManualTime passed in, which nobody has advanced,
            // so it is the same on every run.
            new MatchNetworkServer(new VirtualSocketFactory(), new GameRules(), settings, new ManualTime()).stopServer();
            var file = Path.Combine(folder.FullName, "logs", "2024-05-01_12-00-00-server-log.log");
            Assert.Equal("[NETSV] Opening TCP socket...", File.ReadLines(file).First());
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Theory]
    [InlineData(0, "HomeDisconnected")]
    [InlineData(1, "AwayDisconnected")]
    public void A_lost_player_ends_the_match(int side, string reason)
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        var (lost, other) = side == 0 ? (home, away) : (away, home);
        lost.Socket.Close();
        // The reason names the side that left, and is read by the one that stayed.
        fixture.Update(2);
        Assert.Equal(MatchState.MatchAborted, fixture.Server.State);
        Assert.Equal(reason, other.Read("state-update").StrValue("reason"));
    }
}
