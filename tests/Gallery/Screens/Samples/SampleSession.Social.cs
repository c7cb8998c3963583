/*
 * Notes what is asked about friends and chats, and holds the handlers until the test answers.
 * Requests pass through Note, which adds a line to SocialCalls and queues the handler with its
 * data; AnswerSocial then serves the oldest. League requests use the same list and queue.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation.Machine;

namespace Zendria.Gallery.Screens.Samples;

// Has friends and strangers, and notes what is asked of the backend about them.
public sealed partial class SampleSession
{
    /// <summary>
    /// Holds just the requests that came with a handler, so it can be shorter than SocialCalls.
    /// </summary>
    private readonly Queue<(VorizaRequest.ResponseHandler? Handler, object? Data)> _asked = [];

    public FriendsList Friends => field ??= new(this, MyAccount!, new JObject());

    /// <summary>What was asked about other users, as "request: user".</summary>
    public List<string> SocialCalls { get; } = [];

    /// <summary>Answers the oldest question that nobody has answered.</summary>
    public void AnswerSocial(bool success = true, object? data = null)
    {
        // Throws when nothing is waiting. After SeenConversation and then a search with a handler,
        // the first answer goes to the search.
        var (handler, forwarded) = _asked.Dequeue();
        handler?.Invoke(new(0, success, success ? "" : "No.", data, forwarded));
    }

    public int RequestFriendsListReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("friends", "", handler, fwData);

    public int SearchFriends(string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("search", text, handler, fwData);

    public int GetUserProfile(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("profile", userID, handler, fwData);

    public int SendFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("befriend", userID, handler, fwData);

    public int CancelFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("withdraw", userID, handler, fwData);

    public int RemoveFriend(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("remove", userID, handler, fwData);

    public void RequestConversationLoad(string userID)
    {
        // The flag is not set here, so asking again notes another "load" until somebody sets it.
        if (!Friends[userID].ConversationLoaded) Note("load", userID, null, null);
    }

    public int SeenConversation(string userID) => Note("seen", userID, null, null);

    public int SendPrivateMessage(string userID, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // Added before any answer, and AnswerSocial does not take it back on a refusal.
        Friends[userID].Conversation.Add(new() { SenderId = UserID, SendTime = CoreClock.UtcNow, Message = text });
        return Note("write", userID, handler, fwData);
    }

    /// <summary>
    /// The room is left out of the entry.
    /// </summary>
    public int SendChatMessage(string room, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("say", text, handler, fwData);

    public int SendMatchRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("invite", userID, handler, fwData);

    public int CancelMatchRequest(string userID, bool outgoing, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Note(outgoing ? "uninvite" : "refuse", userID, handler, fwData);

    private int Note(string request, string user, VorizaRequest.ResponseHandler? handler, object? data)
    {
        // Trimming turns "friends: " into "friends", but it also cuts spaces and colons from the
        // end of a chat text.
        SocialCalls.Add($"{request}: {user}".TrimEnd(' ', ':'));
        if (handler is not null) _asked.Enqueue((handler, data));
        // The first request returns 1, while the answer carries 0, so the two can't be matched by
        // number.
        return SocialCalls.Count;
    }
}
