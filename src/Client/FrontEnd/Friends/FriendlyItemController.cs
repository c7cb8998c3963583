/*
 * Fills a row of the friendly-match list from a FriendsItem and carries out what the user does
 * with it. pullData hides every button and the busy ball, then Show brings up the one button that
 * fits the state of the entry. FriendlyItemView builds these parts on first use and ties their
 * presses back to the On methods here. Sending and withdrawing an invitation go through Ask, which
 * puts the busy ball in the button's place until the backend answers and then runs pullData again.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A row of the friendly-match screen, with a button for whatever can be done about an invitation.</summary>
public sealed class FriendlyItemController : QovListItem<FriendsItem>
{
    public static Template Template { get; } = new("Friend", static row => row.AddComponent<FriendlyItemController>());

    public Label lblName => View.Row.Name;

    public Label lblStatus => View.Row.Status;

    public Shutter btnSendInvite => View.SendInvite;

    public Shutter btnRespondToInvite => View.RespondToInvite;

    public Shutter btnCancelInvite => View.CancelInvite;

    public Shutter btnRespondToFriendRequest => View.RespondToFriendRequest;

    /// <summary>The backend hasn't answered yet.</summary>
    public Shutter spinnerImage => View.Spinner;

    /// <summary>
    /// The view's constructor gets this object and takes its handlers. It must not read the
    /// properties above, since they would lead back here before the field is set.
    /// </summary>
    private FriendlyItemView View => field ??= new(Object, this);

    public void OnFriendClick() => UserProfilePanel.Open(MyItem.UserID);

    public void OnRespondToFriendRequest() => OnFriendClick();

    public void OnSendInvite() => Ask(btnSendInvite, "FRIENDLY_COULDNT_SEND_REQUEST", static (session, id, answer) => session.SendMatchRequest(id, answer));

    public void OnCancelInvite() =>
        Ask(btnCancelInvite, "FRIENDLY_COULDNT_CANCEL_REQUEST", static (session, id, answer) => session.CancelMatchRequest(id, outgoing: true, answer));

    public void OnRespondToInvite()
    {
        // An entry that holds a friend request has no Friend, so nothing opens for it.
        if (MyItem.Friend is { } friend) UIManager.ShowMatchRequestDialog(friend.Username, friend.UserID);
    }

    protected override void pullData()
    {
        // The row may still show parts of an earlier entry or of a pending question, and Show only
        // ever adds a button. All have to go first.
        foreach (var part in new[] { btnSendInvite, btnRespondToInvite, btnCancelInvite, btnRespondToFriendRequest, spinnerImage }) part.InstantHide();
        if (MyItem.Request is { Sender: var sender })
        {
            View.Row.ShowName(sender.Name, sender);
            View.Row.ShowCrestOf(sender);
            View.Row.Online.Enabled = false;
            Show(FriendRow.Newcomer, "FRIENDLY_STATUS_FRIEND_REQUEST", btnRespondToFriendRequest);
        }
        else if (MyItem.Friend is { } friend)
        {
            View.Row.ShowName(friend.Username, friend.SimpleAccount);
            View.Row.ShowCrest(friend.Customization);
            View.Row.Online.Enabled = friend.IsOnline;
            // The order decides when both flags are set: an invitation that came in wins, and the
            // row offers the answer, not the withdrawal.
            if (friend.IncomingMatchRequest) Show(FriendRow.Waiting, "FRIENDLY_STATUS_GOT_INVITATION", btnRespondToInvite);
            else if (friend.OutgoingMatchRequest) Show(FriendRow.Sent, "FRIENDLY_STATUS_SENT_INVITATION", btnCancelInvite);
            else Show(FriendRow.Plain, "FRIENDLY_STATUS_CAN_INVITE", btnSendInvite);
        }
    }

    private void Show(ButtonStyle plate, string status, Shutter button)
    {
        (View.Row.Plate.Style, lblStatus.Text) = (plate, LocMan.Get(status));
        button.Show();
    }

    private void Ask(Shutter button, string failure, Action<IUserSession, string, VorizaRequest.ResponseHandler> request)
    {
        // Without a session the row stays as it is, with its button still visible.
        if (IUserSession.Current is not { } session) return;
        button.Hide();
        spinnerImage.Show();
        var id = MyItem.UserID;
        request(session, id, response =>
        {
            // The row may show somebody else by now. What the answer has changed stands in the friend's entry.
            if (MyItem.UserID == id) pullData();
            // This doesn't depend on the row: the user learns of the failure even if the row has
            // moved on to another entry.
            if (!response.success) UIManager.DialogMgr.ShowMessageBox(LocMan.Get(failure));
        });
    }
}
