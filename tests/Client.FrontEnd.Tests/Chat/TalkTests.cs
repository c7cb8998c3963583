/*
 * Tests the public chat room and the conversation with a single friend. The session of
 * SocialFixture notes each request as text in SocialCalls, and a test decides with AnswerSocial
 * whether an open request succeeds. News reach a panel as client events, either queued through
 * StaticData or handed straight to HandleMasterClientEvent. The friend of a conversation is held
 * in the static ConversationController.myPeer, so a test sets it, directly or through Open, before
 * it relies on the screen.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Core.Records.People;
using Zendria.Engine.Input;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Chat;

public sealed class TalkTests : IDisposable
{
    private readonly SocialFixture _game = new();

    public TalkTests() => _game.Session.AddProfile("p0");

    /// <summary>
    /// Looked up at each use, so it stands for p0 only while the list still holds him.
    /// </summary>
    private Client.Metagame.FriendsList.Friend Friend => _game.Session.Friends["p0"];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_room_tells_the_last_thirty_lines_as_they_were_said_while_nobody_looked()
    {
        // One line more than the room keeps: of 1 to 31 the first drops out and 2 to 31 remain.
        // They are sent before the panel is open, so they must be collected without it.
        for (var i = 1; i <= 31; i++)
            StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.ChatMessage, "Mila", data: new VorizaChatMessage { Message = $"<b>{i}</b>" }));
        _game.Host.Step(3);
        var room = _game.Open<ChatPanel>("chat");
        _game.Settle();
        Assert.Equal("\n" + string.Join('\n', Enumerable.Range(2, 30).Select(static i => $"[Mila] <b>{i}</b>")), room.lblChatDisplay.Text);
        // Position 0 is the lower end, where the newest line stands. The height proves that the
        // content really grew with its lines, as otherwise 0 would say little.
        Assert.Equal((0, true), (room.scrChatView.VerticalPosition, room.scrChatView.Content.Rect.Height > 30 * 27));

        // The field is still empty, so this must send nothing; Assert.Single below would find a
        // second call.
        room.OnChatSend();
        room.txtChatInput.Text = " hi ";
        room.OnChatSend();
        // The call keeps the space in front and loses the one behind.
        Assert.Equal(("say:  hi", ""), (Assert.Single(_game.Session.SocialCalls), room.txtChatInput.Text));
        room.txtChatInput.Text = "Next";
        // The first message fails while the next is already in the field, which must not be
        // overwritten. Only when sending has emptied the field does the lost text return, with
        // both spaces as it was typed.
        _game.Session.AnswerSocial(success: false);
        _game.Host.Step();
        Assert.Equal("Next", room.txtChatInput.Text);
        room.OnChatSend();
        _game.Host.Step();
        Assert.Equal(" hi ", room.txtChatInput.Text);
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Settle();
        // After the message box is closed, the field takes typing again at its end: " hi " and
        // "all" make " hi all".
        _game.Host.App.Input.Type("all");
        _game.Host.Step();
        Assert.Equal(" hi all", room.txtChatInput.Text);
    }

    [Fact]
    public void Messages_stand_in_their_order_each_on_the_side_of_its_speaker()
    {
        // The stored order is turned round, so the screen can only be right if it sorts the
        // messages itself.
        Friend.Conversation.Reverse();
        ConversationController.myPeer = Friend;
        var screen = _game.Open<ConversationController>("conversation");
        // 3 + 35 * 13 = 458 characters, enough for a bubble of many lines, which would cover its
        // neighbour if all were given the same height.
        var farewell = "Bye" + string.Concat(Enumerable.Repeat(", and see you", 35));
        screen.txtMessage.Text = $"  {farewell}  ";
        screen.OnMessageSend();
        // Bubbles 0, 1 and 6 are picked. The friend's stand at X = 10 and the user's own at 80,
        // and the new message has lost the spaces around it.
        Assert.Equal(
            [("Hi! Fancy a match?", 10), ("Sure.", 80), (farewell, 80)],
            Bubbles(screen).Where(static (_, i) => i is 0 or 1 or 6).Select(static bubble => (bubble.messageText.Text, (int)bubble.Place.LocalPosition.X)));
        Assert.Equal("just now", Bubbles(screen)[^1].messageTime.Text);
        _game.Settle();
        // None covers the next, and the last one is in sight.
        var tops = Bubbles(screen).ConvertAll(static bubble => (Top: -bubble.Object.Rect.AnchoredPosition.Y, bubble.Place.Rect.Height));
        Assert.All(tops.Zip(tops.Skip(1)), static pair => Assert.True(pair.First.Top + pair.First.Height < pair.Second.Top));
        Assert.Equal(0, screen.scrollRect.VerticalPosition);

        // The first question was for the friend's kit of today.
        _game.Session.AnswerSocial();
        _game.Session.AnswerSocial(success: false);
        Assert.True(UIManager.DialogMgr.HasDialogs);
    }

    [Fact]
    public void What_was_begun_for_one_friend_waits_for_him_and_never_goes_to_another()
    {
        _game.Session.AddProfile("p1");
        var screen = _game.Open<ConversationController>("conversation");
        // The text is checked before more is typed. So p0 starts with nothing, gets back the
        // "Psst" of the first round in the second, and p1 finds an empty field although p0's draft
        // is waiting.
        foreach (var (user, found) in new[] { ("p0", ""), ("p0", "Psst"), ("p1", "") })
        {
            _game.Host.Press(Key.Escape);
            _game.Settle();
            ConversationController.Open(_game.Session.Friends[user]);
            _game.Settle();
            Assert.Equal(found, screen.txtMessage.Text);
            _game.Host.App.Input.Type("Psst");
            _game.Host.Step();
        }
    }

    [Fact]
    public void What_could_not_be_sent_stands_in_the_field_again_once_that_is_empty()
    {
        ConversationController.myPeer = Friend;
        var screen = _game.Open<ConversationController>("conversation");
        screen.txtMessage.Text = "Next";
        Friend.Unsent.Enqueue("Lost");
        // The reload offers the lost text, but the field is in use and keeps "Next". Sending that
        // empties it, and only then is "Lost" taken from the queue.
        screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.ConversationReload));
        Assert.Equal("Next", screen.txtMessage.Text);
        screen.OnMessageSend();
        Assert.Equal("Lost", screen.txtMessage.Text);
    }

    [Theory]
    [InlineData("chat")]
    [InlineData("conversation")]
    public void Enter_sends_once_more_what_could_not_be_sent(string name)
    {
        ConversationController.myPeer = Friend;
        UIManager.PushPanel(name);
        _game.Settle();
        _game.Host.App.Input.Type("Hello?");
        _game.Host.Step();
        _game.Host.Press(Key.Enter);
        if (name == "conversation")
        {
            // The first question was for the friend's kit.
            _game.Session.AnswerSocial();
            // A conversation takes its lost text from Unsent, so the test puts it there itself.
            // The chat room gets by with the failed answer below.
            Friend.Unsent.Enqueue("Hello?");
        }
        _game.Session.AnswerSocial(success: false);
        UIManager.instance!.CurrentPanel!.HandleMasterClientEvent(new(MasterClient.ClientEventType.ConversationReload));
        _game.Settle();
        Assert.True(UIManager.DialogMgr.DialogActive);
        // The first Enter only closes the message box, so the count stays at 1; the second one
        // sends the returned text and makes it 2. Of the two counts that are added, just the one
        // for the tested screen can rise.
        foreach (var (isOpen, times) in new[] { (false, 1), (false, 2) })
        {
            _game.Host.Press(Key.Enter);
            _game.Settle();
            Assert.Equal((isOpen, times), (UIManager.DialogMgr.DialogActive, _game.Count("say: Hello?") + _game.Count("write: p0")));
        }
    }

    [Fact]
    public void Each_news_is_marked_as_read_once()
    {
        ConversationController.Open(Friend);
        _game.Settle();
        var screen = _game.Open<ConversationController>("conversation");
        // The clocks of both sides differ: what was just marked still seems to be new.
        Friend.Conversation.Add(new() { SenderId = "p0", SendTime = DateTime.UtcNow.AddMinutes(3), Message = "Hello?" });
        screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.MessageReceived));
        for (var i = 0; i < 3; i++) screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.ConversationReload));
        // One mark before the new message came and one for it. The three reloads add none,
        // although its time lies three minutes ahead of this clock.
        Assert.Equal(2, _game.Count("seen: p0"));
    }

    [Fact]
    public void Who_is_no_friend_any_more_gets_no_message()
    {
        ConversationController.myPeer = Friend;
        var screen = _game.Open<ConversationController>("conversation");
        // The friendship ends while the conversation is open, so myPeer still points to someone
        // who is no longer in the list.
        _game.Session.Friends.RemoveFriend("p0");
        foreach (var news in new[] { MasterClient.ClientEventType.FriendsListReload, MasterClient.ClientEventType.MessageReceived, MasterClient.ClientEventType.MatchRequestReceived })
            screen.HandleMasterClientEvent(new(news));
        screen.txtMessage.Text = "Wait!";
        screen.OnMessageSend();
        screen.OnSendMatchRequest();
        _game.Settle();
        // The only request is the one for his profile; neither the message nor the match request
        // has gone out. The text stays in the field and a dialog tells the user.
        Assert.Equal(["profile: p0"], _game.Session.SocialCalls);
        Assert.Equal((0, "Wait!", true, false), (screen.convoList.Count, screen.txtMessage.Text, UIManager.DialogMgr.DialogActive, screen.outgoingRequestPanel.IsOpen));
    }

    private static List<ConvoMessageController> Bubbles(ConversationController screen) => [.. screen.convoList.ItemControllers.Cast<ConvoMessageController>()];
}
