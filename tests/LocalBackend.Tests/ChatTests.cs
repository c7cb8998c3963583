/*
 * Checks the private chat between friends and the public room chat-global, with bots and people as
 * partners. Tests post texts through a logged-in player, let time pass with Wait so that bots can
 * answer, and read the outcome from his events, from the stored conversation or from the friend
 * list. Events are gone once read, so a later look shows only what came since. The limits on
 * stored messages are checked against the store itself.
 */
using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly TestBackend _backend = new();
    private readonly TestPlayer _player;
    private readonly string _friend;

    public ChatTests()
    {
        _player = _backend.LogIn();
        // The friends are keyed by user id, so the name of the first property is the id of a
        // friend whom a new player has from the start.
        _friend = ((JObject)_player.LoginData["user"]!["Friends"]!).Properties().First().Name;
    }

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void AFriendWritesOneLineBack()
    {
        // Two lines one second apart get a single answer, which comes not at once but within the
        // next eight seconds.
        Send("Hello");
        _backend.Wait(1);
        Send("Are you there?");
        Assert.DoesNotContain(_player.Events(), message => message.Type == "new-message");
        _backend.Wait(8);
        var answer = RecordJson.Read<VorizaChatMessage>(_player.Hear("new-message").Message);
        Assert.Equal(_friend, answer.SenderId);
        Assert.True(Friend().Online);
        _backend.Wait(60);
        Assert.DoesNotContain(_player.Events(), message => message.Type == "new-message");

        // Before all that, he has said why he is a friend.
        Assert.Equal(["Hello", "Are you there?", answer.Message], Conversation().Skip(1).Select(message => message.Message));
        // A check older than the last message means unread. Reporting it as seen moves the check
        // past the message.
        Assert.True(Friend().LastMessageCheckTime < Friend().LastMessageSendTime);
        _player.Post("chat/seen", ("userId", _friend));
        Assert.True(Friend().LastMessageCheckTime > Friend().LastMessageSendTime);
    }

    [Fact]
    public void WhoeverAsksABotWhatHeIsHearsTheTruth()
    {
        var honest = _backend.Backend.World.Data.Lines["honest"];
        // The question counts even if another line follows it before the bot answers.
        Assert.Contains(Ask("Are you a real person?", "Hello?"), honest);
        Assert.DoesNotContain(Ask("Thanks"), honest);
        // Asked in Polish and without its accents, he must understand and answer in Polish.
        Assert.Contains("komputer", Ask("jestes botem"));

        _player.Post("chat/topic/chat-global/send", ("message", "Is anybody here real?"));
        _backend.Wait(8);
        // One honest line among those of the room is enough, since others may be talking there
        // too.
        Assert.Contains(_player.Events().Where(static message => message.Type == "chat-global").Select(Text), honest.Contains);

        // Returns the one answer to all the lines given. Data throws if a line is refused, so a
        // failed send isn't taken for a silent bot.
        string Ask(params string[] lines)
        {
            _backend.Wait(1);
            foreach (var line in lines) Send(line).Data();
            _backend.Wait(8);
            return Text(_player.Hear("new-message"));
        }

        static string Text(VorizaMessage message) => RecordJson.Read<VorizaChatMessage>(message.Message).Message;
    }

    [Fact]
    public void EachLogInRecallsWhatIsUnread()
    {
        Assert.Empty(News());
        // Neighbours have written before he came: that's nothing new.
        _backend.Wait(600);
        Assert.Empty(News());
        // Twelve friends are two more than the ten whom a login recalls at the end of this test.
        var friends = Enumerable.Range(0, 12).Select(_ => _backend.LogIn()).ToList();
        foreach (var friend in friends) _backend.Backend.World.Friends.Connect(_player.Id, friend.Id);
        foreach (var text in new[] { "Hello", "Are you there?" }) Write(friends[0], text);
        // Not told yet, so there is nothing to recall.
        Assert.Equal(["Hello", "Are you there?"], News());
        // Once told, only the newest message of a friend is recalled, and again at each login
        // until it is seen.
        for (var i = 0; i < 2; i++) Assert.Equal(["Are you there?"], News());
        // By its time the game knows the message again.
        _backend.LogIn(_player);
        var told = RecordJson.Read<VorizaChatMessage>(_player.Hear("new-message").Message);
        // The recalled message must carry the send time under which the conversation holds it, not
        // the time of the login.
        Assert.Equal(RecordJson.ReadList<VorizaChatMessage>(_player.Get($"chat/get-messages?user_id={friends[0].Id}").Data()["messages"])[^1].SendTime, told.SendTime);

        _player.Post("chat/seen", ("userId", friends[0].Id));
        Assert.Empty(News());
        foreach (var friend in friends) Write(friend, friend.Id);
        // Reads the twelve messages as news, so that the next login can only recall them.
        _player.Events();
        // A crowd has no more banners than one can bear.
        Assert.Equal(friends.Skip(2).Select(static friend => friend.Id), News());

        // Logs in anew at each call, which itself changes what counts as told. Two calls in a row
        // can therefore differ.
        List<string> News() => [.. _backend.LogIn(_player).Events().Where(static message => message.Type == "new-message")
            .Select(static message => RecordJson.Read<VorizaChatMessage>(message.Message).Message)];

        void Write(TestPlayer friend, string text)
        {
            friend.Post("chat/send-message", ("user_id", _player.Id), ("message", text)).Data();
            // Keeps the send times a second apart, so that the order of the messages is certain.
            _backend.Wait(1);
        }
    }

    [Fact]
    public void OnlyTheNewestMessagesAreKept()
    {
        for (var i = 0; i < 105; i++) Send($"{i}");
        Assert.Equal(100, _backend.Backend.World.Store.One<int>("SELECT count(*) FROM messages WHERE @Id IN (sender, receiver) AND @_friend IN (sender, receiver)", new { _player.Id, _friend }));
        Assert.Equal(Enumerable.Range(5, 100).Select(i => $"{i}"), Conversation().Select(message => message.Message));
    }

    [Fact]
    public void NobodyFillsTheStoreWithManyFriends()
    {
        var world = _backend.Backend.World;
        var others = world.Store.List<string>("SELECT id FROM accounts WHERE person > 0 LIMIT 11");
        world.Store.InTransaction(() =>
        {
            // Dividing by 100 gives each of the eleven others 100 messages in turn: 0 to 99 go to
            // the first, 1000 to 1099 to the last. No single conversation exceeds its own limit of
            // 100.
            for (var i = 0; i < 1100; i++) world.Conversations.Leave(_player.Id, others[i / 100], "Hello");
            world.Conversations.Leave(_friend, others[0], "Hello");
        });
        Assert.Equal(1000, world.Store.One<int>("SELECT count(*) FROM messages WHERE sender = @Id", new { _player.Id }));
        // The 100 messages over the sender's limit are his oldest, which empties just the first
        // conversation.
        Assert.Equal([others[0]], others.Where(other => world.Conversations.Between(_player.Id, other).Count == 0));
    }

    [Fact]
    public void StrangersLongAndEmptyTextsAreRefused()
    {
        // Never connected to the player, so he is a stranger to him although he has an account.
        var stranger = _backend.LogIn().Id;
        Assert.NotEqual("", _player.Post("chat/send-message", ("user_id", stranger), ("message", "Hello")).Error());
        Assert.NotEqual("", Send(new string('a', 501)).Error());
        Assert.NotEqual("", Send(" ").Error());
        Assert.NotEqual("", _player.Post("chat/topic/secret/send", ("message", "Hello")).Error());
    }

    /// <summary>
    /// Each control or direction character becomes one space: \r\n leaves two, and the bell and the
    /// isolate around abc leave one each. Hebrew and Polish letters stay as they are.
    /// </summary>
    [Theory]
    [InlineData("One\nTwo\r\n", "One Two  ")]
    [InlineData("\u202Eabc\u2066\u0007", " abc  ")]
    [InlineData("Zażółć \u05E9\u05DC\u05D5\u05DD", "Zażółć \u05E9\u05DC\u05D5\u05DD")]
    public void NoTextMovesOrTurnsThoseOfOthers(string text, string kept)
    {
        Send(text).Data();
        Assert.Equal(kept, Conversation()[^1].Message);
        // Nothing but spaces would be left of this text, so it is refused like an empty one.
        Assert.NotEqual("", Send("\n\u200F").Error());
    }

    [Fact]
    public void WhoIsInTheRoomHearsEverybodyAndHimself()
    {
        var (other, away) = (_backend.LogIn(), _backend.LogIn());
        // Both have been silent for 40 seconds. The one who then polls is in the room again, the
        // other no longer counts as present.
        _backend.Wait(40);
        other.Events();
        _player.Post("chat/topic/chat-global/send", ("message", "Hello everybody"));
        foreach (var listener in new[] { _player, other })
        {
            // Takes the last line, as others may have written there before.
            var line = listener.Events().Last(message => message.Type == "chat-global");
            Assert.Equal((_player.Id, "Hello everybody"), (line.Sender!.UserID, RecordJson.Read<VorizaChatMessage>(line.Message).Message));
        }
        Assert.DoesNotContain(away.Events(), message => message.Sender?.UserID == _player.Id);

        _backend.Wait(60);
        // Within a minute somebody else in the room must speak too.
        Assert.NotEqual(_player.Id, _player.Hear("chat-global").Sender!.UserID);

        // Whoever was still here comes back later: he would answer somebody who has long gone.
        other.Events();
        _player.Post("chat/topic/chat-global/send", ("message", "Good night"));
        _backend.Wait(3600);
        // An hour later the line is too old to be delivered, even to one who was present when it
        // was written.
        Assert.DoesNotContain(_backend.LogIn(other).Events(), message => message.Sender?.UserID == _player.Id);
    }

    [Fact]
    public void NobodyInTheRoomRepeatsWhatStillStandsThere()
    {
        List<string> lines = [];
        for (var i = 0; i < 150; i++)
        {
            // The player writes in two rounds of three, 100 lines in all, each with its own number
            // so that he never repeats himself.
            if (i % 3 > 0) _player.Post("chat/topic/chat-global/send", ("message", $"Line {i}"));
            _backend.Wait(20);
            lines.AddRange(_player.Events().Where(static message => message.Type == "chat-global")
                .Select(static message => RecordJson.Read<VorizaChatMessage>(message.Message).Message));
        }
        // Makes sure that the others have said enough for the next check to mean something.
        Assert.InRange(lines.Count(static line => !line.StartsWith("Line ", StringComparison.Ordinal)), 40, 150);
        // Slides a window of 30 lines over the talk; no line may occur twice within it.
        Assert.All(Enumerable.Range(0, lines.Count - 30), i => Assert.Distinct(lines.Skip(i).Take(30)));
    }

    /// <summary>
    /// Hands back the answer unchecked: callers add Data where the text must be accepted and Error
    /// where it must not.
    /// </summary>
    private HttpAnswer Send(string text) => _player.Post("chat/send-message", ("user_id", _friend), ("message", text));

    private List<VorizaChatMessage> Conversation() =>
        RecordJson.ReadList<VorizaChatMessage>(_player.Get($"chat/get-messages?user_id={_friend}").Data()["messages"]);

    /// <summary>
    /// Fetched anew at each call, so the times compared are those after the last action.
    /// </summary>
    private FriendSimpleUser Friend() => RecordJson.ReadMap<FriendSimpleUser>(_player.Get("user/friends").Data()["friends"])[_friend];
}
