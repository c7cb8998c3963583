/*
 * Brings the local lists in line with what friends have done, then tells the listeners by events.
 * Handlers that change Friends or Users do so before they raise anything, so a listener that reads
 * the lists finds the new state. Someone who isn't among the friends causes a warning, but the
 * event still goes out.
 */
using Zendria.Client.Metagame;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

// What friends, and those who want to become some, have done.
public sealed partial class MasterClient
{
    private void TakeFriendRequest(SimpleUser sender)
    {
        Log("Got a new friend request");
        // One that came shortly before the log-in is known from there.
        if (!Friends.HasInviteFrom(sender.UserID)) Friends.IncomingFriendRequests.Add(new FriendsList.Request(sender, Users[UserID]));
        Raise(ClientEventType.FriendRequestReceived, sender);
    }

    private void Befriend(SimpleUser sender, DateTime moment)
    {
        Log("Got friend request confirmed");
        Friends.RemoveRequest(UserID, sender.UserID);
        // AddNewFriend gets only the id, so the profile goes into Users first.
        Users.Put(sender, moment);
        Friends.AddNewFriend(sender.UserID);
        Raise(ClientEventType.FriendRequestAccepted, sender);
        // Both lists have changed: a request is gone and a friend has come.
        InvokeEvent(this, new(ClientEventType.FriendRequestsReload));
        InvokeEvent(this, new(ClientEventType.FriendsListReload));
    }

    private void Unfriend(SimpleUser sender)
    {
        Log($"A friend was removed! ({sender.UserID})");
        Friends.RemoveFriend(sender.UserID);
        InvokeEvent(this, new(ClientEventType.FriendsListReload));
    }

    private void TakeMatchRequest(SimpleUser sender)
    {
        Log("Got a match request");
        if (FindFriend(sender.UserID, "Match request from") is { } friend) friend.IncomingMatchRequest = true;
        Raise(ClientEventType.MatchRequestReceived, sender);
    }

    private void TakeMatchCancellation(SimpleUser sender)
    {
        Log("MATCH CANCELED!");
        // Clears both directions, as the message names only the sender and not which request has
        // ended. The reload below restores one that still stands.
        if (FindFriend(sender.UserID, "Match canceled from") is { } friend) friend.IncomingMatchRequest = friend.OutgoingMatchRequest = false;
        // If both have asked, the other request is still there.
        RequestMatchRequestsReload();
        Raise(ClientEventType.MatchRequestCanceled, sender);
    }

    private void TakeMatchApproval(string json)
    {
        Log("Got approve match request");
        // This user sent the request, so its receiver is the one who has accepted.
        var receiver = RecordJson.Read<VorizaMatchRequest>(json).SimpleReceiverUser;
        Raise(ClientEventType.ConfirmMatch, receiver ?? throw new InvalidDataException("Nobody has accepted the match request."));
    }

    /// <summary>
    /// Gives null for a stranger; callers then skip the flags. The text in what begins the warning,
    /// as in "Match request from user '17' who ...".
    /// </summary>
    private FriendsList.Friend? FindFriend(string id, string what)
    {
        if (Friends.ContainsFriend(id)) return Friends[id];
        LogWarning($"{what} user '{id}' who is not among friends currently!");
        return null;
    }

    /// <summary>
    /// The event carries the name as its text and the whole user as its data.
    /// </summary>
    private void Raise(ClientEventType type, SimpleUser user) => InvokeEvent(this, new(type, user.Name, 0, user));
}
