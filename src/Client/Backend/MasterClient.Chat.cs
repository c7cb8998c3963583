using Zendria.Client.Backend.Requests.Chat;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

// What is said through the backend, except in a match.
public sealed partial class MasterClient
{
    /// <summary>Ends with <see cref="ClientEventType.ConversationReload"/>, unless it is loaded already.</summary>
    public void RequestConversationLoad(string userID)
    {
        if (Friends.ContainsFriend(userID) && !Friends[userID].ConversationLoaded) Submit(new ConversationReload(userID));
    }

    /// <summary>If that fails, the next one who wants it tries again.</summary>
    internal void ReloadConversation(string userID, VorizaRequest.ResponseHandler handler)
    {
        if (!Friends.ContainsFriend(userID)) return;
        Friends[userID].ConversationLoaded = false;
        Submit(new ConversationReload(userID, handler));
    }

    public int SeenConversation(string userID) => Submit(new SeenConversation(userID));

    /// <summary>The message stands in the conversation at once, until it turns out that it can't be sent.</summary>
    public int SendPrivateMessage(string userID, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        var message = new VorizaChatMessage { ConversationId = "", SenderId = UserID, Message = text };
        if (Friends.ContainsFriend(userID))
        {
            var friend = Friends[userID];
            message.SendTime = friend.Moment;
            friend.Conversation.Add(message);
            friend.Sending.Add(message);
            // Who writes has the conversation before him.
            friend.ConversationSeen = true;
        }
        return Submit(new SendPrivateMessage(userID, message, Moment, handler, fwData));
    }

    /// <summary>The speaker hears himself, too. There is one room for all so far, whatever its name.</summary>
    public int SendChatMessage(string room, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new SendChatMessage(MessageTypes.GlobalChat, text, handler, fwData));
}
