/*
 * Covers the user's dealings with others: friendships, profiles, messages and match requests.
 * Friends holds the local state, and the methods beside it are the requests.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.Metagame;

// Friends and other users.
public partial interface IUserSession
{
    FriendsList Friends { get; }

    int RequestFriendsListReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int SearchFriends(string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int GetUserProfile(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int SendFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>Takes the user's own request back.</summary>
    int CancelFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>
    /// FriendsList has a method of the same name that only edits the local list and tells at once
    /// whether he was in it.
    /// </summary>
    int RemoveFriend(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>
    /// Gives neither an id nor a callback; a friend's ConversationLoaded is the flag to look at.
    /// </summary>
    void RequestConversationLoad(string userID);

    int SeenConversation(string userID);

    int SendPrivateMessage(string userID, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int SendChatMessage(string room, string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int SendMatchRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>
    /// The direction has to be named because a friend has separate marks for an incoming and an
    /// outgoing request, and both can be set.
    /// </summary>
    int CancelMatchRequest(string userID, bool outgoing, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
