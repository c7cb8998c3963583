/*
 * Turns clicks on notifications into boxes and the boxes' results into calls to the session or to
 * StaticData.Invitations. Match invitations are only passed on, by the id of the friend. Accepting
 * a friend request takes two steps: AnswerFriendRequest keeps the request's id and the name, and
 * TellOutcome later compares the backend's answer with that id. Session throws when nobody is
 * logged in, so answering friends and messages needs a session.
 */
using Zendria.Client.Backend;
using Zendria.Client.Invitations;
using Zendria.Core.Records.People;
using static Zendria.Client.Ui.DialogManager;

namespace Zendria.Client.Ui;

// What friends want of the user: a banner tells it, its button opens a box, and the box's answer goes to the backend.
public sealed partial class UIManager
{
    private int _dlgWaitingForResponse = -1;
    /// <summary>
    /// Id of the accepted request whose outcome is awaited, or -1 for none.
    /// </summary>
    private int _fFriendConfirmID = -1;
    private string _newFriendName = "";

    /// <inheritdoc cref="MatchInvitations.AskToAccept"/>
    public static void ShowMatchRequestDialog(string username, string gid) => StaticData.Invitations.AskToAccept(username, gid);

    public static void OnMatchRequestDialogResponse(int dialogID, DialogResult result, object? forwardedData, object? resultData)
    {
        // Only Accept and Reject are passed on; after a timeout the invitation stays unanswered
        // from here.
        if (forwardedData is string gid && result is DialogResult.Accept or DialogResult.Reject) StaticData.Invitations.AnswerInvitation(gid, result == DialogResult.Accept);
    }

    internal static void OnConfirmMatchReply(int dialogID, DialogResult result, object? forwardedData, object? resultData)
    {
        // Unlike an invitation, only a timeout gives no answer here: every result but Yes counts
        // as a refusal.
        if (forwardedData is SimpleUser friend && result != DialogResult.TimeOut) StaticData.Invitations.AnswerAcceptance(friend.UserID, result == DialogResult.Yes);
    }

    /// <param name="username">Who wants to be a friend; his shown name.</param>
    /// <param name="gid">His id.</param>
    public void ShowFriendRequestDialog(string username, string gid) => dlgMgr.ShowRequestBox(
        LocMan.Format("GENUI_FRIENDS_PROMPT", username), LocMan.Get("DLG_ACCEPT"), LocMan.Get("DLG_REJECT"),
        (_, result, _, _) => AnswerFriendRequest(result, username, gid));

    public void ShowMessageReplyDialog(string senderName, string senderGID, string message) =>
        dlgMgr.ShowReplyBox(senderName, message, LocMan.Get("DLG_REPLY"), (_, result, _, text) =>
        {
            // An empty reply is dropped without a word, as is any result but Send.
            if (result != DialogResult.Send || text is not string { Length: > 0 } reply) return;
            Session.SendPrivateMessage(senderGID, reply, response =>
            {
                // Success stays silent; only a failure opens another box.
                if (!response.success) dlgMgr.ShowMessageBox(ErrorText.Explain(LocMan.Format("GENUI_COULDNT_SEND_MESSAGE", senderName), response.message));
            });
        });

    internal void OnMatchRequestNotificationClick(int notificationID, object? data)
    {
        if (data is not SimpleUser user) return;
        // Has to come before the question, which an active search box would hide.
        LeaveSearch();
        ShowMatchRequestDialog(user.Name, user.UserID);
    }

    private void OnFriendRequestNotificationClick(int notificationID, object? data)
    {
        if (data is SimpleUser user) ShowFriendRequestDialog(user.Name, user.UserID);
    }

    private void OnMessageNotificationClick(int notificationID, object? data)
    {
        // The sender may have ceased to be a friend since the notification came; the check also
        // keeps the lookup of his name below from missing.
        if (data is not VorizaChatMessage message || !Session.Friends.ContainsFriend(message.SenderId)) return;
        Session.SeenConversation(message.SenderId);
        ShowMessageReplyDialog(Session.Friends[message.SenderId].Username, message.SenderId, message.Message);
    }

    private void AnswerFriendRequest(DialogResult result, string username, string gid)
    {
        if (result == DialogResult.Reject)
        {
            EngineLog.Info($"Rejecting a friend request from : {gid}");
            Session.RejectFriendRequest(gid);
        }
        // A result that is neither Accept nor Reject ends here and sends nothing, so the request
        // stays open.
        if (result != DialogResult.Accept) return;
        (_newFriendName, _fFriendConfirmID) = (username, Session.AcceptFriendRequest(gid));
        // The spinner may go after 5 seconds, but the awaited id stays, so a later answer is still
        // told.
        _dlgWaitingForResponse = dlgMgr.ShowSpinnerBox(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), timeout: 5);
    }

    /// <summary>The backend has answered a request of this hub, or of anybody else.</summary>
    private void TellOutcome(int requestID, bool accepted)
    {
        // Answers to requests made elsewhere carry another id and are ignored, and a negative id
        // can't match the -1 that means none.
        if (requestID < 0 || requestID != _fFriendConfirmID) return;
        // Cleared first, so that the same answer coming twice is told once.
        _fFriendConfirmID = -1;
        dlgMgr.CancelDialog(_dlgWaitingForResponse);
        if (accepted) dlgMgr.ShowMessageBox(LocMan.Format("GENUI_NOW_FRIENDS_WITH", _newFriendName), LocMan.Get("GENUI_NOW_FRIENDS_BTN"));
        else dlgMgr.ShowMessageBox(LocMan.Format("GENUI_COULDNT_ACCEPT_FRIEND", _newFriendName));
    }
}
