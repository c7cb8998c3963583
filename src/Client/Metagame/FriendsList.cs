/*
 * Keeps the local state of friendships: the friends, the open friend requests in both directions
 * and the marks for match requests. The constructor fills it from the log-in data; later Populate
 * and ParseMatchRequests bring it in line with the backend's replies, while the add and remove
 * methods change single entries. Friends read their names and looks from the session's profiles,
 * so a user's summary has to be put there first. Nothing here sends a request or raises an event;
 * that is left to the callers.
 */
using System.Collections;
using Newtonsoft.Json.Linq;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>The signed-in user's friends in the order in which they came, and the friend requests from and to him.</summary>
public sealed partial class FriendsList : SessionComponent, IEnumerable<FriendsList.Friend>
{
    private readonly HashList<Friend> _friends = new();

    public FriendsList(IMetagameSession session, VorizaUser myAccount, JObject loginData) : base(session)
    {
        // The user's own summary has to be in the profiles already: it is the other side of each
        // friend request.
        var me = Profiles[session.UserID];
        // Friends come before the match requests, since a mark can only be set on a friend in the
        // list.
        Populate(myAccount.Friends ?? [], session.Moment);
        IncomingFriendRequests = [.. (myAccount.FriendRequests ?? []).Values.Select(sender => new Request(sender, me))];
        OutgoingFriendRequests = [.. (myAccount.SendRequests ?? []).Values.Select(receiver => new Request(me, receiver))];
        ParseMatchRequests(loginData);
    }

    public int Count => _friends.Count;
    public List<Request> IncomingFriendRequests { get; }
    public List<Request> OutgoingFriendRequests { get; }

    /// <summary>False until a reply has named match requests.</summary>
    public bool MatchRequestsLoaded { get; private set; }

    private UserProfiles Profiles => Session.Users;

    public Friend this[string userID] => _friends[userID];
    public Friend this[int index] => _friends[index];

    public bool ContainsFriend(string userID) => _friends.ContainsKey(userID);

    public bool HasInviteFrom(string userID) => IncomingFriendRequests.Exists(request => request.Sender.UserID == userID);

    public bool HasInviteTo(string userID) => OutgoingFriendRequests.Exists(request => request.Receiver.UserID == userID);

    /// <summary>Takes over the backend's friends: drops those who are missing, appends new ones and refreshes all.</summary>
    public void Populate(IReadOnlyDictionary<string, FriendSimpleUser> friendsData, DateTime moment)
    {
        // The query is lazy. ToList finishes it before the first removal changes the list that it
        // walks.
        foreach (var lost in _friends.Where(friend => !friendsData.ContainsKey(friend.UserID)).ToList())
            _friends.Remove(lost);
        foreach (var user in friendsData.Values)
        {
            Profiles.Put(user, moment);
            // A friend who is already listed keeps his object, and with it his conversation and
            // unsent texts; only one who was dropped starts afresh.
            if (!ContainsFriend(user.UserID)) _friends.Add(new Friend(Profiles, user.UserID));
            _friends[user.UserID].Refresh(user);
        }
    }

    /// <summary>Takes the match requests that a reply names; a direction that it doesn't name stays.</summary>
    public void ParseMatchRequests(JObject data)
    {
        // The friend is the sender of a received request, but the receiver of a sent one.
        if (data["requests"] is { } received)
            MarkMatchRequests(received, request => request.SenderId, (friend, open) => friend.IncomingMatchRequest = open, "a match request from");
        if (data["sent-requests"] is { } sent)
            MarkMatchRequests(sent, request => request.ReceiverId, (friend, open) => friend.OutgoingMatchRequest = open, "outgoing match request to");
    }

    /// <summary>The user's summary has to be in the profiles already.</summary>
    public void AddNewFriend(string id)
    {
        // A reload of the list may have brought him before.
        RemoveRequest(id, Session.UserID);
        if (ContainsFriend(id)) return;
        // Until the next Populate refreshes him, he counts as offline.
        _friends.Add(new Friend(Profiles, id));
    }

    /// <summary>Takes the requests from and to him along.</summary>
    public bool RemoveFriend(string userID)
    {
        // For somebody who isn't a friend, open requests stay untouched.
        if (!ContainsFriend(userID)) return false;
        RemoveRequest(userID, Session.UserID);
        RemoveRequest(Session.UserID, userID);
        _friends.Remove(userID);
        return true;
    }

    /// <summary>
    /// The user's own id decides which list is searched. For user A, (A, B) removes an outgoing
    /// request and (B, A) an incoming one; (B, C) removes nothing and gives false.
    /// </summary>
    public bool RemoveRequest(string senderID, string receiverID) =>
        senderID == Session.UserID ? RemoveFirst(OutgoingFriendRequests, request => request.Receiver.UserID == receiverID)
        : receiverID == Session.UserID && RemoveFirst(IncomingFriendRequests, request => request.Sender.UserID == senderID);

    public IEnumerator<Friend> GetEnumerator() => _friends.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static bool RemoveFirst(List<Request> requests, Predicate<Request> match)
    {
        var index = requests.FindIndex(match);
        if (index >= 0) requests.RemoveAt(index);
        return index >= 0;
    }

    private void MarkMatchRequests(JToken requests, Func<VorizaMatchRequest, string> friendOf, Action<Friend, bool> mark, string direction)
    {
        // The reply stands for the whole direction, so old marks go first. If Ann was marked and
        // the reply names only Bob, Ann loses her mark and Bob gets one; an empty list clears them
        // all.
        foreach (var friend in _friends)
            mark(friend, false);
        foreach (var id in RecordJson.ReadList<VorizaMatchRequest>(requests).Select(friendOf))
        {
            if (_friends.TryGetValue(id, out var friend)) mark(friend, true);
            else Session.LogWarning($"Got {direction} user ID '{id}', but they're not among friend!");
        }
        // An empty list counts as loaded too.
        MatchRequestsLoaded = true;
    }
}
