/*
 * Tests what the user gets to see when another player acts, with two clients that talk through a
 * live fixture. The other client sends something, both poll for events, and the news arrives as a
 * banner that opens a dialog box, or directly in a box that is already open. Tests answer through
 * the dialog manager as a user would. The waiting helpers let the fixture run until the expected
 * text is there, since answers and events arrive with a delay.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.Tests.Ui;

/// <summary>What somebody at another machine does reaches the user, whatever he looks at.</summary>
public sealed class PromptTests : IDisposable
{
    private readonly LiveFixture _live = new();
    private readonly HubFixture _hub;
    private readonly MasterClient _other;

    /// <summary>
    /// The hub runs on the fixture's own host, so waiting there also moves the screens. Polling is
    /// turned on last, when the hub and the event handlers are in place to show what arrives.
    /// </summary>
    public PromptTests()
    {
        _other = _live.AddGuest();
        _hub = new HubFixture(host: _live.Host).Opened("team");
        StaticData.RegisterMasterClientEvents();
        _live.Session.EventPollingEnabled = _other.EventPollingEnabled = true;
    }

    private DialogManager Dialogs => _hub.Hub.dlgMgr;

    private MasterClient Me => _live.Session;

    public void Dispose() => _live.Dispose();

    [Fact]
    public void A_friend_request_a_message_and_a_challenge_can_be_answered_from_their_banners()
    {
        Befriend();

        _other.SendPrivateMessage(Me.UserID, "Fancy a match?");
        OpenBanner($"{_other.DisplayName}:");
        AwaitBox("Fancy a match?");
        Dialogs.ConfirmDialog(Dialogs.ActiveDialogUID);

        Invite();
        // The box of the invitation is still open, so the news of its end appears in a box.
        _other.CancelMatch(Me.UserID);
        AwaitBox("The match was called off.");
        Dialogs.OnMessageBoxOK();

        // Without an open box a banner tells it.
        _other.SendMatchRequest(Me.UserID);
        // Waits until the request has arrived without opening its banner, so that the cancellation
        // finds a request to end and no open box.
        Await(() => Me.Friends[_other.UserID].IncomingMatchRequest);
        _other.CancelMatch(Me.UserID);
        AwaitBannerText("The match was called off.");
    }

    [Fact]
    public void Whoever_answers_too_late_is_told()
    {
        _other.SendFriendRequest(Me.UserID);
        OpenBanner(_other.DisplayName);
        AwaitBox($"{_other.DisplayName} wants to be friends.");
        // The request is withdrawn while its box is still open, so the yes that follows comes too
        // late and is answered with a failure.
        _live.Ask(handler => _other.CancelFriendRequest(Me.UserID, handler));
        Dialogs.OnRequestAccept();
        AwaitBox($"We couldn't add {_other.DisplayName} to your friends. Try again later.");
    }

    /// <summary>The backend's answer to his yes and the news of the end come in any order.</summary>
    [Theory]
    [InlineData("game/responde", RequestTypes.EventsPoll, "The match was called off.")]
    [InlineData("user/events", RequestTypes.AcceptMatchRequest, "This match is no longer available.")]
    public void Whoever_accepts_a_match_just_as_it_is_called_off_reads_so_once(string late, RequestTypes first, string text)
    {
        Befriend();
        Invite();
        var release = _live.Hold(late);
        _other.CancelMatchRequest(Me.UserID, outgoing: true);
        _live.Wait(0.1);
        Dialogs.OnRequestAccept();
        _live.Wait(3.1);
        _live.Await(() => !Me.Requests.IsRequestPending(first));
        _live.Wait(1);
        Assert.Equal(text, _hub.ReadDialog());
        // The held news arrives now and must add neither a banner nor a second box.
        release();
        Await(() => !Me.Requests.IsRequestPending(RequestTypes.AcceptMatchRequest));
        _live.Wait(8);
        Dialogs.OnMessageBoxOK();
        Assert.Empty(_hub.TakeBanners());
        Assert.False(Dialogs.HasDialogs);
        // A new invitation that is called off must be told again, so the silence covers only the
        // match before it.
        Invite();
        _other.CancelMatchRequest(Me.UserID, outgoing: true);
        AwaitBox("The match was called off.");
    }

    /// <summary>
    /// The first yes is still held when the second invitation is accepted. The second must not be
    /// swallowed as a repetition: the other client has to receive its confirmation after the
    /// release.
    /// </summary>
    [Fact]
    public void Whoever_invites_again_gets_a_yes_although_the_last_one_is_still_on_its_way()
    {
        var isAnswered = false;
        _other.ClientEvent += (_, args) => isAnswered |= args.type == MasterClient.ClientEventType.ConfirmMatch;
        Befriend();
        Invite();
        var release = _live.Hold("game/responde");
        _other.CancelMatchRequest(Me.UserID, outgoing: true);
        _live.Wait(0.1);
        Dialogs.OnRequestAccept();
        AwaitBox("The match was called off.");
        Dialogs.OnMessageBoxOK();
        Invite();
        Dialogs.OnRequestAccept();
        release();
        Await(() => isAnswered);
    }

    private void Befriend()
    {
        _other.SendFriendRequest(Me.UserID);
        OpenBanner(_other.DisplayName);
        AwaitBox($"{_other.DisplayName} wants to be friends.");
        Dialogs.OnRequestAccept();
        AwaitBox($"You and {_other.DisplayName} are friends now!");
        Dialogs.OnMessageBoxOK();
        // The other client learns of the friendship through its own polling, so it may know later
        // than this one. Messages and invitations wait until both lists agree.
        Await(() => _other.Friends.ContainsFriend(Me.UserID));
    }

    /// <summary>
    /// Needs an existing friendship and leaves the box open, so that the caller decides how it
    /// ends.
    /// </summary>
    private void Invite()
    {
        _other.SendMatchRequest(Me.UserID);
        OpenBanner(_other.DisplayName);
        AwaitBox($"{_other.DisplayName} is up for a match. Play now?");
    }

    /// <summary>
    /// Waits for the title first, because activating acts on the banner that is visible at that
    /// moment.
    /// </summary>
    private void OpenBanner(string title)
    {
        AwaitText(_hub.Hub.notificationMgr, "Title", title);
        _hub.Hub.notificationMgr.OnActivateNotification();
    }

    private void AwaitBannerText(string text) => AwaitText(_hub.Hub.notificationMgr, "Text", text);

    private void AwaitBox(string text) => Await(() => _hub.ReadDialog() == text);

    private void AwaitText(Component part, string name, string text) => Await(() => HubFixture.ReadText(part, name) == text);

    /// <summary>
    /// Tries up to 100 rounds and stops early once the condition holds. Each round also waits for
    /// the polls of both clients to end, so that the condition is not read in the middle of one. A
    /// failure reports the text of the open box.
    /// </summary>
    private void Await(Func<bool> condition)
    {
        for (var i = 0; i < 100 && !condition(); i++)
        {
            _live.Wait(0.5);
            _live.Await(() => !Me.Requests.IsRequestPending(RequestTypes.EventsPoll) && !_other.Requests.IsRequestPending(RequestTypes.EventsPoll));
        }
        Assert.True(condition(), $"Box: {_hub.ReadDialog()}");
    }
}
