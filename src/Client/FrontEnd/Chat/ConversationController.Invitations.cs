/*
 * Sends, withdraws and answers match invitations and keeps the strip above the messages in step.
 * UpdateHeader picks the strip from the friend's flags, when the screen is filled and upon
 * invitation or friend list events. The button handlers for sending, withdrawing and rejecting
 * change the strip at once themselves. Peer is looked up in the session on each use, so these
 * requests go out only while the friendship lasts.
 */
using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Chat;

// Who of the two invites the other to a match, and what can be done about it.
public sealed partial class ConversationController
{
    public Shutter matchInvitePanel => View.MatchInvite;

    public Shutter outgoingRequestPanel => View.OutgoingRequest;

    public Shutter requestSendButton => View.RequestSend;

    public Shutter requestAwaitButton => View.RequestAwait;

    public void OnSendMatchRequest()
    {
        if (Peer is not { UserID: var id }) return;
        Session?.SendMatchRequest(id, static response =>
        {
            if (!response.success) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("CONVERSATION_MATCH_INVITE_PENDING"));
        });
        // This doesn't wait for the backend's answer; the next UpdateHeader takes the state from
        // the friend's flag.
        ShowInvited(true);
        txtMessage.KeepTyping();
        UserReports.Log(QAEv.MatchRequestSent, "request.targetId", id);
    }

    public void OnCancelMatchRequest()
    {
        if (Peer is not { UserID: var id }) return;
        Session?.CancelMatchRequest(id, outgoing: true);
        ShowInvited(false);
        txtMessage.KeepTyping();
    }

    public static void OnAcceptMatchRequest() => Answer(DialogManager.DialogResult.Accept);

    public void OnRejectMatchRequest()
    {
        Answer(DialogManager.DialogResult.Reject);
        // The same state as UpdateHeader gives for a friend with no invitation in either
        // direction.
        matchInvitePanel.Hide();
        outgoingRequestPanel.Show();
        requestSendButton.InstantShow();
        requestAwaitButton.InstantHide();
    }

    private static void Answer(DialogManager.DialogResult result)
    {
        if (Peer is { UserID: var id }) UIManager.OnMatchRequestDialogResponse(0, result, id, null);
    }

    private void UpdateHeader()
    {
        if (Peer is not { } friend)
        {
            // No friend any more, so there is nobody to invite or answer.
            matchInvitePanel.Hide();
            outgoingRequestPanel.Hide();
        }
        else if (friend.IncomingMatchRequest)
        {
            // The friend's invitation goes first: if both flags are set, the user's own isn't
            // shown.
            outgoingRequestPanel.Hide();
            matchInvitePanel.Show();
        }
        else
        {
            matchInvitePanel.Hide();
            outgoingRequestPanel.Show();
            ShowInvited(friend.OutgoingMatchRequest);
        }
    }

    private void ShowInvited(bool isInvited)
    {
        var (shown, hidden) = isInvited ? (requestAwaitButton, requestSendButton) : (requestSendButton, requestAwaitButton);
        hidden.Hide();
        shown.Show();
    }
}
