using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Metagame;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.FrontEnd.Chat;

/// <summary>What a friend and the user have written to each other, and the invitation to a match.</summary>
public sealed partial class ConversationController : ManagedPanel
{
    private int _scrollToBottomQueued;

    /// <summary>Of the newest message that the backend was told to be read.</summary>
    private DateTime _readUntil;

    /// <summary>For whom the text in the field is.</summary>
    private string? _addressee;

    /// <summary>Whose conversation is shown. Set it before the screen is.</summary>
    public static Metagame.FriendsList.Friend? myPeer { get; set; }

    public Label lblTitle => View.Frame.Title;

    public Label lblEmpty => View.Empty;

    public ScrollView scrollRect => Need(convoList.myScroller);

    public ConversationList convoList => View.Messages;

    public InputField txtMessage => View.Text;

    private static IUserSession? Session => IUserSession.Current;

    /// <summary>The friend as the session knows him now; none when he is no friend any more.</summary>
    private static Metagame.FriendsList.Friend? Peer =>
        myPeer is { UserID: var id } && Session is { Friends: var friends } && friends.ContainsFriend(id) ? friends[id] : null;

    private ConversationView View => field ??= new(Object, OnMessageSend);

    /// <summary>Shows the conversation with a friend.</summary>
    public static void Open(Metagame.FriendsList.Friend friend)
    {
        Session?.SeenConversation(friend.UserID);
        Session?.RequestConversationLoad(friend.UserID);
        myPeer = friend;
        UIManager.PushPanel("conversation");
    }

    public override bool IsTalkingTo(string? user) => myPeer?.UserID == user;

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        _readUntil = default;
        if (_addressee != myPeer?.UserID) txtMessage.ClearText(sound: false);
        _addressee = myPeer?.UserID;
        PullData();
        ShowTeam();
        // He may have changed his kit.
        if (myPeer is { UserID: var id }) Session?.GetUserProfile(id, _ => ShowTeam());
        _scrollToBottomQueued = 2;
    }

    public override void FullyShown() => txtMessage.KeepTyping();

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type is MessageReceived or ConversationReload)
        {
            PullMessages();
            _scrollToBottomQueued = 2;
            MarkAsRead();
        }
        if (args.type == ConversationReload) UIManager.TabSwitcher?.UpdateBadges();
        if (args.type is MatchRequestReceived or MatchRequestCanceled or MatchCancelled or MatchRequestsReload or FriendsListReload) UpdateHeader();
        return false;
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("friends");
        return true;
    }

    public void OnBack() => HandleBack();

    public void OnMessageSend()
    {
        var text = txtMessage.Text.Trim();
        if (text.Length == 0) return;
        if (Peer is not { } friend)
        {
            TellUnsent(txtMessage);
            return;
        }
        Session?.SendPrivateMessage(friend.UserID, text, response =>
        {
            if (!response.success) TellUnsent(txtMessage, response.message);
        });
        txtMessage.ClearText(sound: false);
        txtMessage.KeepTyping();
        PullMessages();
        _scrollToBottomQueued = 2;
    }

    public static void OnViewProfile()
    {
        if (myPeer is { } friend) UserProfilePanel.Open(friend.UserID);
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnBack;
        View.Profile.Clicked += OnViewProfile;
        View.Invite.Clicked += OnSendMatchRequest;
        View.Withdraw.Clicked += OnCancelMatchRequest;
        View.Accept.Clicked += OnAcceptMatchRequest;
        View.Reject.Clicked += OnRejectMatchRequest;
        Object.WhenTurned(_ => _scrollToBottomQueued = 2);
    }

    // Bubbles find their places a frame after they have come.
    protected override void OnFrame()
    {
        if (_scrollToBottomQueued > 0 && --_scrollToBottomQueued == 0) scrollRect.NormalizedPosition = Vector2.Zero;
    }

    /// <param name="field">Where the user may try again at once.</param>
    /// <param name="error">What the backend says to it.</param>
    internal static void TellUnsent(InputField field, string? error = null)
    {
        var failure = LocMan.Get("CONVERSATION_ERROR_SENDING_MESSAGE");
        UIManager.DialogMgr.ShowMessageBox(
            error is null ? failure : ErrorText.Explain(failure, error), LocMan.Get("DLG_OK"), (_, _, _, _) => field.KeepTyping());
    }

    private void PullData()
    {
        if (myPeer is not { } friend) return;
        lblTitle.Text = friend.Username;
        lblEmpty.Text = LocMan.Format("CONVERSATION_EMPTY", friend.Username);
        View.Crest.CrestData = friend.Customization;
        UpdateHeader();
        PullMessages();
    }

    private void ShowTeam()
    {
        if (myPeer is { UserID: var id } && Session is { } session) View.ShowTeam(session.Users.GetUser(id), session.ServerRules);
    }

    private void PullMessages()
    {
        convoList.Set((Peer?.Conversation ?? []).OrderBy(static message => message.SendTime));
        if (txtMessage.Text.Length == 0 && Peer is { } friend && friend.Unsent.TryDequeue(out var unsent)) txtMessage.SetText(unsent, sound: false);
    }

    /// <summary>Once for each news: the backend's answer to this is the next reload.</summary>
    private void MarkAsRead()
    {
        if (Peer is not { ConversationSeen: false, Conversation: [.., { SendTime: var newest }], UserID: var id } || newest <= _readUntil) return;
        _readUntil = newest;
        Session?.SeenConversation(id);
    }
}
