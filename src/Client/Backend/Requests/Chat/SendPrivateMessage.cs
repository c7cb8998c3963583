/*
 * Sends one message to a friend and settles what becomes of the copy already shown. A reply ends
 * its sending and gives it the backend's time. After a failure the text goes back to the user at
 * once if it can't have been accepted; otherwise the conversation is fetched again and searched
 * for it first.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.Chat;

/// <summary>Writes to a friend. The message stands in the conversation already; if it doesn't get through, the user gets it back.</summary>
public sealed class SendPrivateMessage : ChatRequest
{
    private readonly string _userID;
    private readonly VorizaChatMessage _message;

    /// <summary>The backend's time before it could arrive.</summary>
    private readonly DateTime _earliest;

    public SendPrivateMessage(string userID, VorizaChatMessage message, DateTime earliest, ResponseHandler? handler, object? fwData)
        : base(message.Message, handler, fwData)
    {
        (_userID, _message, _earliest) = (userID, message, earliest);
        // The base constructor has filled the body with the text and type, so the friend is added
        // to it.
        RequestData!["user_id"] = userID;
    }

    public override string URL => "chat/send-message";

    public override RequestTypes RequestType => RequestTypes.SendPrivateMessage;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (!client.Friends.ContainsFriend(_userID)) return;
        var friend = client.Friends[_userID];
        friend.Sending.Remove(_message);
        friend.LastWord = client.Moment;
        // Or the two would read a different order.
        _message.SendTime = reply.Timestamp;
        client.RequestConversationLoad(_userID);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        // Must come before the reload: a message still in Sending survives it, and HasArrived
        // could take that local copy for the one that arrived.
        if (client.Friends.ContainsFriend(_userID)) client.Friends[_userID].Sending.Remove(_message);
        if (reply.Valid || reply.wasNeverSent) GiveBack(client);
        else
        {
            AdmitDoubt(reply);
            client.ReloadConversation(_userID, response =>
            {
                if (!response.success || !HasArrived(client)) GiveBack(client);
            });
        }
        Deny(client, reply);
    }

    /// <summary>
    /// Sender and text alone would also match an older message. With _earliest at 12:00, an "ok" of
    /// 11:58 doesn't count, one of 12:01 does.
    /// </summary>
    private bool HasArrived(MasterClient client) => client.Friends[_userID].Conversation
        .Exists(known => (known.SenderId, known.Message) == (client.UserID, _message.Message) && known.SendTime >= _earliest);

    private void GiveBack(MasterClient client)
    {
        if (!client.Friends.ContainsFriend(_userID)) return;
        var friend = client.Friends[_userID];
        friend.Conversation.Remove(_message);
        friend.Unsent.Enqueue(_message.Message);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.ConversationReload, _userID, data: friend.Conversation));
    }
}
