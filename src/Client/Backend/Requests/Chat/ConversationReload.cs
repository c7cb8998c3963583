/*
 * Fetches what a friend and the user have written and merges it into the list that the client
 * holds, keeping what is still being sent or is no older than the reply.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.Chat;

/// <summary>What a friend and the user have written to each other.</summary>
public sealed class ConversationReload(string userID, VorizaRequest.ResponseHandler? handler = null) : VorizaRequest(handler)
{
    public override string URL => $"chat/get-messages?user_id={Uri.EscapeDataString(userID)}";

    public override RequestTypes RequestType => RequestTypes.ConversationReload;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var messages = RecordJson.ReadList<VorizaChatMessage>(reply.Data.ArrayValue("messages"));
        // The reply counts as complete only if nothing is being sent and the last word was before
        // the reply's time.
        var friend = client.Friends[userID];
        // It may lack what was said meanwhile. That stays until the next one comes.
        friend.ConversationLoaded = friend.Sending.Count == 0 && friend.LastWord < reply.Timestamp;
        // A complete reply replaces everything. Otherwise, with a reply of 12:00, a message of
        // 11:59 goes unless it is still being sent, and one of 12:01 stays behind the fetched
        // ones.
        friend.Conversation.RemoveAll(known => friend.ConversationLoaded || (known.SendTime < reply.Timestamp && !friend.Sending.Contains(known)));
        friend.Conversation.InsertRange(0, messages);
        if (friend.Sending.Count == 0) client.RequestConversationLoad(userID);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.ConversationReload, userID, reply.RequestID, messages));
        client.Log($"Got conversation ({userID})");
    }
}
