/*
 * Submits what the user wants of other users: friend lists, searches, profiles and friend
 * requests. No method here changes the list of friends itself; a caller learns the outcome through
 * its handler or the events that carry the returned id. Where a request names two users, the one
 * who asked for the friendship comes first.
 */
using Zendria.Client.Backend.Requests.People;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

// What screens ask of the backend about other users.
public sealed partial class MasterClient
{
    public int RequestFriendsListReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new FriendListReload(handler, fwData));

    /// <summary>The response's data is a list of <see cref="SimpleUser"/>, none when the reply lacks it.</summary>
    public int SearchFriends(string text, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new SearchFriends(text, handler, fwData));

    /// <summary>
    /// Works for the user's own id too: ReloadProfile fetches his profile this way and checks
    /// success in its handler before it relies on the reply.
    /// </summary>
    public int GetUserProfile(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new GetUser(userID, handler, fwData));

    public int SendFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new SendFriendRequest(userID, handler, fwData));

    public int AcceptFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new AcceptFriendRequest(userID, UserID, handler, fwData));

    /// <summary>
    /// Refusing and taking back share one request type, and only the order of the ids tells them
    /// apart. If anna asked ben, ben's refusal sends (anna, ben); if ben asked anna, his taking
    /// back sends (ben, anna).
    /// </summary>
    public int RejectFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new CancelFriendRequest(userID, UserID, handler, fwData));

    /// <summary>Takes the user's own request back.</summary>
    public int CancelFriendRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new CancelFriendRequest(UserID, userID, handler, fwData));

    public int RemoveFriend(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new RemoveFriend(userID, handler, fwData));
}
