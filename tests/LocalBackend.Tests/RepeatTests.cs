/*
 * Sends requests more than once under the same "once" name and checks that the backend acts a
 * single time and repeats its answer. State condenses the store into one string, so comparing it
 * before and after a request shows whether anything was done. The constructor prepares coins and a
 * friend request, Form adds what each path needs, and Write sends the chat message that the later
 * tests repeat. Names count per player, can be given up, and are forgotten after a time.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Tests;

/// <summary>Games ask again when an answer got lost, and a line may deliver late what it has held back.</summary>
public sealed class RepeatTests : IDisposable
{
    /// <summary>
    /// Changes with whatever the tested requests do: coins, items, packs, friends, requests,
    /// messages, events or league members. A part that is added must not be NULL, since || would
    /// then make the whole string NULL.
    /// </summary>
    private const string State =
        """
        SELECT (SELECT sum(coins) FROM accounts WHERE person = 0) || ' ' || (SELECT sum(count) FROM items) || ' ' || (SELECT count(*) FROM packs) || ' ' ||
            (SELECT count(*) FROM friends) || ' ' || (SELECT count(*) FROM requests) || ' ' || (SELECT count(*) FROM messages) || ' ' ||
            (SELECT count(*) FROM events) || ' ' || (SELECT count(*) FROM league_members)
        """;

    private readonly TestBackend _backend = new();
    private readonly TestPlayer _player;
    private readonly TestPlayer _other;

    public RepeatTests()
    {
        (_player, _other) = (_backend.LogIn(), _backend.LogIn());
        // Pays for what costs coins, such as the league with its fee of 100.
        World.Accounts.Book(_player.Id, 5000);
        // Leaves an open request, without which there would be nothing to approve.
        _other.Get($"user/friends/add/{_player.Id}").Data();
    }

    private GameWorld World => _backend.Backend.World;

    /// <summary>
    /// The friends are keyed by their ids. A new account needs at least one, or First throws.
    /// </summary>
    private string Friend => ((JObject)_player.LoginData["user"]!["Friends"]!).Properties().First().Name;

    public void Dispose() => _backend.Dispose();

    [Theory]
    [InlineData("market/buy-item")]
    [InlineData("user/collect-pack")]
    [InlineData("user/finish-tutorial")]
    [InlineData("league/create-league")]
    [InlineData("league/join")]
    [InlineData("chat/send-message")]
    [InlineData("chat/topic/chat-global/send")]
    [InlineData("user/friends/approve-request")]
    [InlineData("user/friends/add/")]
    public void WhatComesTwiceIsDoneOnceAndAnsweredAlike(string path)
    {
        var before = World.Store.One<string>(State);
        var first = Send();
        var state = World.Store.One<string>(State);
        // Guards the test itself: if the first request did nothing, doing it once or twice would
        // look the same.
        Assert.NotEqual(before, state);
        _backend.Wait(20);
        // By its time the game knows which balances hold the change already.
        Assert.Equal(TimeOf(first), TimeOf(Repeat()));
        // The program may have ended before its answer left. Then games ask for their balance anew.
        _backend.Restart();
        // Data and state have to be the same even after the restart, so the answer must have been
        // stored. Only its time is new.
        Assert.NotEqual(TimeOf(first), TimeOf(Repeat()));

        static string TimeOf(HttpAnswer answer) => answer.Json().StrValue("timestamp");

        HttpAnswer Repeat()
        {
            var again = Send();
            Assert.Equal($"{first.Data()}", $"{again.Data()}");
            Assert.Equal(state, World.Store.One<string>(State));
            return again;
        }

        // Each call carries the name 1, in the query of a GET or in the form of a POST. That is
        // how the second is known for a repetition.
        HttpAnswer Send() => path switch
        {
            "user/friends/add/" => _player.Get($"{path}{World.Store.One<string>("SELECT max(id) FROM accounts WHERE person > 0")}?once=1"),
            "user/friends/approve-request" => _player.Get($"{path}?senderId={_other.Id}&receiverId={_player.Id}&once=1"),
            _ => _player.Post(path, [.. Form(path), ("once", "1")]),
        };
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasGivenUpIsNotDoneLater(bool cameInTime)
    {
        // With true, message 1 is done before the wallet is asked for, so its repetition gets the
        // old answer and no error. With false, the wallet request gives up 1 and 2 first, and
        // message 1 is refused when it arrives. The state stays as it was either way, while 3,
        // which was not given up, still goes through.
        if (cameInTime) Write(_player, "1").Data();
        var state = World.Store.One<string>(State);
        // The game looks what has become of it.
        _player.Get("user/wallet?without=1,2").Data();
        Assert.Equal(cameInTime ? "" : "This comes too late.", Write(_player, "1").Error());
        Assert.Equal(state, World.Store.One<string>(State));
        Write(_player, "3").Data();
        Assert.NotEqual(state, World.Store.One<string>(State));
    }

    [Fact]
    public void OnlyWhatWasDoneIsKnownAgainForAWhileAndToWhoAsked()
    {
        // Both may have begun with the same one.
        World.Friends.Part(_other.Id, Friend);
        Assert.Equal("Only friends can write to each other.", Write(_other, "1").Error());
        Assert.Equal("", Write(_player, "1").Error());
        Assert.Equal("Only friends can write to each other.", Write(_other, "1").Error());
        Assert.Equal("", Write(_player, "1").Error());
        Assert.Equal(1, Count("messages WHERE text = 'Hello'"));
        for (var i = 0; i < 110; i++) Write(_player, $"a{i}").Data();
        // 111 messages were accepted, but only 100 answers are kept for repetition.
        Assert.Equal(100, Count("answers"));
        _backend.Wait(600);
        Write(_player, "b").Data();
        // The next message after the wait clears out the old answers, and only its own is left.
        Assert.Equal(1, Count("answers"));

        long Count(string rows) => World.Store.One<long>($"SELECT count(*) FROM {rows}");
    }

    private HttpAnswer Write(TestPlayer player, string name) => player.Post("chat/send-message", ("user_id", Friend), ("message", "Hello"), ("once", name));

    /// <summary>
    /// Gives the fields that a path needs besides "once", chosen from what the world holds at that
    /// moment. Paths that need none get an empty list.
    /// </summary>
    private IEnumerable<(string, string)> Form(string path) => path switch
    {
        "market/buy-item" => [("marketItemId", World.Catalogue.Items.First(static item => item.CategoryId == "stickers").Id)],
        "user/collect-pack" => [("packId", World.Packs.Of(_player.Id).Values.First(static pack => pack.Unlocked).Id)],
        "league/create-league" => [("privateLeague", RecordJson.Write(new VorizaPrivateLeague
        {
            LeagueName = "Rainy Sunday Cup", RegistrationToken = "umbrella", MaxPlayers = 5, ParticipationFee = [VorizaMoneyValue.MakeCoins(100)],
            RegistrationDurationMs = 60_000, LeagueDurationMs = 3_600_000,
        }))],
        "league/join" => [("leagueId", World.Store.One<string>("SELECT id FROM leagues WHERE registration_to > 0 ORDER BY registration_to DESC, id LIMIT 1"))],
        "chat/send-message" => [("user_id", Friend), ("message", "Hello")],
        "chat/topic/chat-global/send" => [("message", "Hello")],
        _ => [],
    };
}
