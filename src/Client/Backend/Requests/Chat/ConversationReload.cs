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
        var friend = client.Friends[userID];
        friend.Conversation.Clear();
        friend.Conversation.AddRange(messages);
        friend.ConversationLoaded = true;
        client.InvokeEvent(this, new(MasterClient.ClientEventType.ConversationReload, userID, reply.RequestID, messages));
        client.Log($"Got conversation ({userID})");
    }
}
