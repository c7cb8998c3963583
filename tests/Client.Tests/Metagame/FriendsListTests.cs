using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Records.People;

namespace Zendria.Client.Tests.Metagame;

public sealed class FriendsListTests : IDisposable
{
    private readonly FakeSession _session = new();
    private readonly FriendsList _friends;

    public FriendsListTests() => _friends = List(new()
    {
        ID = "me", Friends = Friends("a", "b"),
        FriendRequests = new() { ["asks"] = new() { UserID = "asks" }, ["b"] = new() { UserID = "b" } },
        SendRequests = new() { ["asked"] = new() { UserID = "asked" }, ["b"] = new() { UserID = "b" } },
    });

    public void Dispose() => _session.Dispose();

    [Fact]
    public void New_friends_go_to_the_end_and_missing_ones_leave()
    {
        _friends.Populate(Friends("c", "b"), _session.Now);
        Assert.Equal(["b", "c"], _friends.Select(friend => friend.UserID));
        Assert.Equal("Name of c", _friends["c"].Username);
        Assert.Empty(List(new() { ID = "me" }));
    }

    [Fact]
    public void A_friend_keeps_his_look_when_a_list_gives_none_or_a_damaged_one()
    {
        var update = Friends("a", "b");
        update["a"].Customizations = _session.DefaultLook();
        update["b"].Customizations = "damaged";
        _friends.Populate(update, _session.Now.AddSeconds(1));
        var look = _friends["a"].Customization;
        Assert.NotNull(look);
        Assert.Null(_friends["b"].Customization);
        _friends.Populate(Friends("a", "b"), _session.Now.AddSeconds(2));
        Assert.Same(look, _friends["a"].Customization);
    }

    [Fact]
    public void Match_requests_change_only_the_direction_that_a_reply_names()
    {
        Assert.False(_friends.MatchRequestsLoaded);
        _friends["a"].IncomingMatchRequest = true;
        _friends.ParseMatchRequests(JObject.Parse("""{"sent-requests":[{"ReceiverId":"b"},{"ReceiverId":"stranger"},5]}"""));
        Assert.True(_friends.MatchRequestsLoaded && _friends["a"].IncomingMatchRequest && _friends["b"].OutgoingMatchRequest);
        Assert.Equal(["Got outgoing match request to user ID 'stranger', but they're not among friend!"], _session.Warnings);
        _friends.ParseMatchRequests(JObject.Parse("""{"requests":[]}"""));
        Assert.False(_friends["a"].IncomingMatchRequest);
    }

    [Fact]
    public void Requests_end_with_the_answer_or_the_friendship()
    {
        Assert.False(_friends.RemoveRequest("me", "asks"));
        Assert.True(_friends.RemoveRequest("me", "asked"));
        _session.Users.Put(new SimpleUser { UserID = "asks" }, _session.Now);
        _friends.AddNewFriend("asks");
        Assert.True(_friends.ContainsFriend("asks") && !_friends.HasInviteFrom("asks"));

        Assert.True(_friends.HasInviteFrom("b") && _friends.HasInviteTo("b"));
        Assert.Equal([true, false], [_friends.RemoveFriend("b"), _friends.RemoveFriend("b")]);
        Assert.Equal((0, 0), (_friends.IncomingFriendRequests.Count, _friends.OutgoingFriendRequests.Count));
    }

    [Fact]
    public void A_conversation_is_seen_until_something_newer_arrives()
    {
        var friend = _friends["a"];
        Assert.True(friend.ConversationSeen);
        friend.ConversationLoaded = true;
        Assert.True(friend.ConversationSeen);
        friend.Conversation.Add(new() { SenderId = "a", SendTime = _session.Now });
        friend.ConversationSeen = false;
        Assert.False(friend.ConversationSeen);
        friend.ConversationSeen = true;
        Assert.True(friend.ConversationSeen);
        friend.Conversation.Add(new() { SenderId = "a", SendTime = _session.Now.AddSeconds(1) });
        Assert.False(friend.ConversationSeen);

        // It has the time of a server whose clock is ahead, and the user's own has that of his computer.
        friend.ConversationSeen = true;
        Assert.True(friend.ConversationSeen);
        friend.Conversation.Add(new() { SenderId = "me", SendTime = _session.Now.AddSeconds(2) });
        Assert.True(friend.ConversationSeen);
    }

    private static Dictionary<string, FriendSimpleUser> Friends(params string[] ids) =>
        ids.ToDictionary(id => id, id => new FriendSimpleUser { UserID = id, Name = $"Name of {id}" });

    private FriendsList List(VorizaUser account) => new(_session, account, []);
}
