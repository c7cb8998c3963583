/*
 * Plays chats between sessions of one live backend, where Me is the fixture's own session and the
 * others are added guests. Private messages need a friendship first, so most tests begin with a
 * request and its acceptance. A message can reach a conversation by sending, by loading or by
 * news, and the tests check that these ways together neither double nor lose one. To get there
 * they lose answers, or hold them and release them in a chosen order.
 */
using Zendria.Client.Backend;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Backend.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly LiveFixture _live = new();

    private MasterClient Me => _live.Session;

    public void Dispose() => _live.Dispose();

    [Fact]
    public void Friends_write_to_each_other()
    {
        var other = _live.AddGuest();
        _live.Ask(handler => other.SendFriendRequest(Me.UserID, handler));
        _live.Ask(handler => Me.AcceptFriendRequest(other.UserID, handler));
        // Brings the friendship to the other session, which looks Me up among its friends below.
        _live.Listen(other);

        // The signs in this text have a meaning in addresses and forms, so it arrives whole only
        // if it is escaped properly.
        var sent = Me.SendPrivateMessage(other.UserID, "100 % & more?");
        // Nothing is awaited before this: the sender sees his message at once, while the request
        // is still pending.
        Assert.Equal("100 % & more?", Assert.Single(Me.Friends[other.UserID].Conversation).Message);
        _live.Await(() => !Me.Requests.IsRequestPending(RequestTypes.SendPrivateMessage));
        Assert.True(sent > 0);
        other.RequestConversationLoad(Me.UserID);
        _live.Await(() => other.Friends[Me.UserID].ConversationLoaded);
        Assert.Equal(Me.UserID, Assert.Single(other.Friends[Me.UserID].Conversation).SenderId);
        // Only now he hears of it.
        _live.Listen(other);
        // The conversation was loaded with the message in it, so the news of the same message must
        // not add it again.
        Assert.Single(other.Friends[Me.UserID].Conversation);
        _live.Ask(handler => other.SendPrivateMessage(Me.UserID, "Sure!", handler));

        _live.Listen(Me);
        Assert.Contains(MessageReceived, _live.TakeEvents());
        Assert.Equal(["100 % & more?", "Sure!"], Me.Friends[other.UserID].Conversation.Select(static message => message.Message));
        Me.RequestConversationLoad(other.UserID);
        _live.Await(() => Me.Friends[other.UserID].ConversationLoaded && !Me.Requests.IsRequestPending(RequestTypes.ConversationReload));
        // A conversation that is loaded already isn't asked for again, so nothing may be pending
        // right after the call.
        Me.RequestConversationLoad(other.UserID);
        Assert.False(Me.Requests.IsRequestPending(RequestTypes.ConversationReload));
        // Throws away the events so far, so that the check below sees only what marking the
        // conversation as seen brings.
        _live.TakeEvents();
        Me.SeenConversation(other.UserID);
        _live.Await(() => !Me.Requests.IsRequestPending(RequestTypes.SeenConversation));
        Assert.Equal([ConversationReload], _live.TakeEvents());
    }

    [Fact]
    public void Everybody_who_has_written_is_marked()
    {
        MasterClient[] others = [_live.AddGuest(), _live.AddGuest()];
        foreach (var other in others)
        {
            _live.Ask(handler => other.SendFriendRequest(Me.UserID, handler));
            _live.Ask(handler => Me.AcceptFriendRequest(other.UserID, handler));
            _live.Ask(handler => other.SendPrivateMessage(Me.UserID, "Hello!", handler));
        }
        _live.Listen(Me);
        // Holds only when both writers are marked; news that marked just the last one would never
        // end the wait.
        _live.Await(() => Array.TrueForAll(others, other => !Me.Friends[other.UserID].ConversationSeen));
    }

    [Fact]
    public void What_could_not_be_sent_goes_back_to_who_wrote_it()
    {
        var other = _live.AddGuest();
        _live.Ask(handler => other.SendFriendRequest(Me.UserID, handler));
        _live.Ask(handler => Me.AcceptFriendRequest(other.UserID, handler));
        var friend = Me.Friends[other.UserID];
        _live.Ask(handler => Me.SendPrivateMessage(other.UserID, "Hello!", handler));

        // Too long for the server, which refuses it. The text must leave the conversation, where
        // only the first message stays, and wait among the unsent ones.
        var novel = new string('a', 1000);
        Assert.False(_live.Ask(handler => Me.SendPrivateMessage(other.UserID, novel, handler)).success);
        Assert.Equal((1, novel), (friend.Conversation.Count, Assert.Single(friend.Unsent)));

        // Only the answer is lost: it has arrived.
        friend.Unsent.Clear();
        _live.Loses = "chat/send-message";
        Assert.EndsWith("[9015]", _live.Ask(handler => Me.SendPrivateMessage(other.UserID, "Hello!", handler)).message, StringComparison.Ordinal);
        // After a lost answer the client loads the conversation again to learn what became of the
        // message. It finds it there, which makes two messages and none unsent.
        _live.Await(() => friend.ConversationLoaded);
        Assert.Equal((2, 0), (friend.Conversation.Count, friend.Unsent.Count));

        // Nobody can tell.
        _live.Loses = "chat/";
        _live.Ask(handler => Me.SendPrivateMessage(other.UserID, "Still there?", handler));
        _live.Wait(31);
        Assert.Equal((2, false), (friend.Conversation.Count, friend.ConversationLoaded));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_conversation_that_comes_late_takes_no_word_away(bool isSentFirst)
    {
        var other = _live.AddGuest();
        _live.Ask(handler => other.SendFriendRequest(Me.UserID, handler));
        _live.Ask(handler => Me.AcceptFriendRequest(other.UserID, handler));
        var friend = Me.Friends[other.UserID];
        // Each call holds back the answers of one path and returns the action that releases them.
        // The order matters: loading first, sending second, which the loop may reverse.
        Action[] answers = [_live.Hold("chat/get-messages"), _live.Hold("chat/send-message")];
        Me.RequestConversationLoad(other.UserID);
        // Lets the request for the conversation go out before the message is written, so that its
        // answer may not know the message yet.
        _live.Wait(0.1);
        Me.SendPrivateMessage(other.UserID, "Hello!");
        _live.Wait(0.1);
        // If sending is answered first, an old conversation arrives after a confirmed message;
        // otherwise it arrives while the message is still pending. In both cases exactly one
        // "Hello!" must be there after each step.
        foreach (var answer in isSentFirst ? answers.Reverse() : answers)
        {
            answer();
            _live.Wait(0.1);
            Assert.Equal("Hello!", Assert.Single(friend.Conversation).Message);
        }
        _live.Await(() => friend.ConversationLoaded);
        Assert.Equal("Hello!", Assert.Single(friend.Conversation).Message);
    }

    [Fact]
    public void Everybody_hears_what_is_said_in_the_room()
    {
        Assert.True(_live.Ask(handler => Me.SendChatMessage("any", "Hello!", handler)).success);
        // The writer hears his own words as news too.
        _live.Listen(Me);
        Assert.Contains(ChatMessage, _live.TakeEvents());
    }
}
