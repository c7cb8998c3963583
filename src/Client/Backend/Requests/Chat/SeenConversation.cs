/*
 * Tells the backend that the user has seen a friend's conversation, and marks the friend only when
 * the reply is handled, so a failed request leaves the mark as it was.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Chat;

public sealed class SeenConversation : VorizaRequest
{
    private readonly string _userID;

    public SeenConversation(string userID)
    {
        _userID = userID;
        RequestData = new() { ["userId"] = userID };
    }

    public override string URL => "chat/seen";

    public override RequestTypes RequestType => RequestTypes.SeenConversation;

    /// <summary>What has come since the first time isn't seen.</summary>
    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var friend = client.Friends[_userID];
        friend.ConversationSeen = true;
        // Listeners get the same event as after a reload, but with the conversation the client
        // already holds.
        client.InvokeEvent(this, new(MasterClient.ClientEventType.ConversationReload, _userID, reply.RequestID, friend.Conversation));
    }
}
