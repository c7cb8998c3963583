/*
 * Offers what can be done about the friendship with the user shown, and keeps the title and
 * buttons in line with it. Most buttons go through Ask, which puts up a waiting dialog and sends
 * the request; its handler then reports through Tell. Tell ends in UpdateRelationship, which reads
 * the state anew from Session.Friends. All of it depends on _myUser, which is null while a profile
 * is loading.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Profiles;

// What the two are to each other, and what can change it.
public sealed partial class UserProfilePanel
{
    private static DialogManager Dialogs => UIManager.DialogMgr;

    private string TargetID => Need(_myUser).ID;

    public void OnConversation()
    {
        // If the friendship has ended since the buttons were chosen, nothing opens.
        if (Session.Friends.ContainsFriend(TargetID)) ConversationController.Open(Session.Friends[TargetID]);
    }

    /// <summary>
    /// The second id comes back as the answer's forwardedData, from which AddFriendHandler logs the
    /// target.
    /// </summary>
    public void OnAddFriend() => Ask("PROFILE_SENDING_FRIEND_REQUEST", static (id, answer) => Session.SendFriendRequest(id, answer, id), AddFriendHandler);

    public void OnRespond()
    {
        if (_myUser is { } user) UIManager.instance?.ShowFriendRequestDialog(user.Name, user.ID);
    }

    /// <summary>
    /// Only asks. The request is sent by RemoveResponseHandler, and only after a yes.
    /// </summary>
    public void OnUnfriend() => Dialogs.ShowQuestionBox(
        LocMan.Format("PROFILE_UNFRIEND_CONFIRM", Need(_myUser).Name), LocMan.Get("DLG_YES"), LocMan.Get("DLG_NO"), RemoveResponseHandler);

    public void OnCancelRequest() => Ask("PROFILE_CANCELLING_REQUEST", static (id, answer) => Session.CancelFriendRequest(id, answer), RequestCancelHandler);

    private void RemoveResponseHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result == DialogManager.DialogResult.Yes)
            Ask("PROFILE_REMOVING_FRIEND", static (id, answer) => Session.RemoveFriend(id, answer), UnfriendHandler);
    }

    /// <summary>
    /// The request gets the handler that AwaitReply returns, not the answer itself, which ties the
    /// dialog to the reply.
    /// </summary>
    private void Ask(string text, Action<string, VorizaRequest.ResponseHandler> request, VorizaRequest.ResponseHandler answer) =>
        request(TargetID, Dialogs.AwaitReply(LocMan.Get(text), answer));

    private void AddFriendHandler(VorizaRequest.Response response)
    {
        Tell(response, "PROFILE_FRIEND_INVITE_SENT", $"{LocMan.Get("PROFILE_FRIEND_REQUEST_NOT_SENT")} {response.Reason}");
        if (response.success) UserReports.Log(QAEv.FriendRequestSend, "request.targetId", $"{response.forwardedData}");
        else UserReports.Log(QAEv.FriendRequestFailed, "request.errorMsg", response.message);
    }

    private void UnfriendHandler(VorizaRequest.Response response) =>
        Tell(response, "PROFILE_FRIEND_REMOVED", LocMan.Get("PROFILE_COULDNT_UNFRIEND") + response.Reason);

    private void RequestCancelHandler(VorizaRequest.Response response) =>
        Tell(response, "PROFILE_REQUEST_CANCELLED", LocMan.Get("PROFILE_COULDNT_CANCEL_REQUEST") + response.Reason);

    /// <summary>
    /// Success is a key still to be looked up, failure a finished text, because the reason has been
    /// added to it.
    /// </summary>
    private void Tell(VorizaRequest.Response response, string success, string failure)
    {
        if (response.success) UIManager.Notifications.ShowNotification(LocMan.Get("PROFILE_SUCCESS_ACTION"), LocMan.Get(success));
        else UIManager.Notifications.ShowNotification(LocMan.Get("PROFILE_ERROR_ACTION"), failure);
        // Runs after a failure too, as the buttons follow the session's list and not the outcome
        // of the request.
        UpdateRelationship();
    }

    private void UpdateRelationship()
    {
        // While a profile is loading, there is nobody to compare with.
        if (_myUser is not { ID: var id }) return;
        var friends = Session.Friends;
        // The first case that fits wins, so the order matters: a friend with an invitation still
        // listed counts as a friend, and where both have invited each other, Respond is offered.
        // Someone with only an invitation from him gets PROFILE_STATUS_FRIEND_REQUEST as the title
        // and Respond as the one control.
        var (title, controls) = id == Session.UserID ? ("MY_PROFILE", new[] { View.You.Object })
            : friends.ContainsFriend(id) ? ("FRIEND", [View.Conversation.Object, View.Unfriend.Object])
            : friends.HasInviteFrom(id) ? ("FRIEND_REQUEST", [View.Respond.Object])
            : friends.HasInviteTo(id) ? ("REQUEST_SENT", [View.CancelRequest.Object])
            : ("STRANGER_PROFILE", new[] { View.AddFriend.Object });
        lblTitle.Text = LocMan.Get("PROFILE_STATUS_" + title);
        View.ShowControls(controls);
    }
}
