using Zendria.Client.Backend.Requests.Chat;

namespace Zendria.Client.Backend;

// What is said through the backend, except in a match.
public sealed partial class MasterClient
{
    private const string ChatRoom = "chat-global";

    /// <summary>Ends with <see cref="ClientEventType.ConversationReload"/>, unless it is loaded already.</summary>
    public void RequestConversationLoad(string userID)
    {
        if (Friends.ContainsFriend(userID) && !Friends[userID].ConversationLoaded) Submit(new ConversationReload(userID));
    }

    public int SeenConversation(string userID) => Submit(new SeenConversation(userID));

    /// <summary>The message stands in the conversation at once.</summary>
    public int SendPrivateMessage(string userID, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        if (Friends.ContainsFriend(userID))
        {
            var friend = Friends[userID];
            friend.Conversation.Add(new() { ConversationId = "", SenderId = UserID, SendTime = friend.Moment, Message = text });
            // Who writes has the conversation before him.
            friend.ConversationSeen = true;
        }
        return Submit(new SendPrivateMessage(userID, text, handler, fwData));
    }

    /// <summary>The speaker hears himself, too. There is one room for all so far, whatever its name.</summary>
    public int SendChatMessage(string room, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new SendChatMessage(ChatRoom, text, handler, fwData));
}
