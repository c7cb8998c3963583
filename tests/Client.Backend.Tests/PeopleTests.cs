/*
 * Plays friendship, match requests and profiles between the session Me and a second guest against
 * a live backend. Ask sends a request and returns its response, while Listen lets a session hear
 * what the other one did, so a test calls it before it checks the passive side. TakeEvents hands
 * over the client events gathered so far and empties the list. The checks compare the backend's
 * answers with the friend lists that both sessions keep.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records.People;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Backend.Tests;

public sealed class PeopleTests : IDisposable
{
    private readonly LiveFixture _live = new();

    private MasterClient Me => _live.Session;

    public void Dispose() => _live.Dispose();

    [Fact]
    public void Two_become_friends_and_part()
    {
        var other = _live.AddGuest();
        var found = (List<SimpleUser>?)_live.Ask(handler => Me.SearchFriends(other.DisplayName, handler)).responseData;
        Assert.Contains(other.UserID, found!.Select(static user => user.UserID));
        // Clears what came before, so that the later list holds only the events of making friends.
        _live.TakeEvents();

        Assert.True(_live.Ask(handler => Me.SendFriendRequest(other.UserID, handler)).success);
        Assert.True(Me.Friends.HasInviteTo(other.UserID));
        _live.Listen(other);
        Assert.True(_live.Ask(handler => other.AcceptFriendRequest(Me.UserID, handler)).success);
        Assert.True(other.Friends.ContainsFriend(Me.UserID));
        _live.Listen(Me);
        // The order counts here: first the news of the acceptance, then the reload of the
        // requests, then that of the friends.
        Assert.Equal([RequestAccepted, FriendRequestAccepted, FriendRequestsReload, FriendsListReload], _live.TakeEvents());
        Assert.True(Me.Friends.ContainsFriend(other.UserID) && !Me.Friends.HasInviteTo(other.UserID));

        _live.Ask(handler => Me.RequestFriendsListReload(handler));
        // A reload that finds the same friends only refreshes their status and raises no
        // FriendsListReload.
        Assert.Equal([FriendsListStatusRefresh], _live.TakeEvents());
        Assert.True(_live.Ask(handler => other.RemoveFriend(Me.UserID, handler)).success);
        // The one who removes knows it from the answer, but Me has to hear of it.
        _live.Listen(Me);
        Assert.Equal((false, false), (Me.Friends.ContainsFriend(other.UserID), other.Friends.ContainsFriend(Me.UserID)));
    }

    [Theory]
    [InlineData("user/friends?")]
    [InlineData("game/match-requests")]
    public void A_list_that_comes_late_takes_nobody_away(string late)
    {
        var other = _live.AddGuest();
        _live.Ask(handler => Me.SendFriendRequest(other.UserID, handler));
        if (late != "user/friends?") Befriend();
        // The reply to this path is kept back until release is called. The list is asked for, the
        // other guest then changes something, and the older reply arrives last. For the friends
        // list the friendship itself is made in between, for the match requests it must exist
        // beforehand and only the match request is new.
        var release = _live.Hold(late);
        if (late == "user/friends?") Me.RequestFriendsListReload();
        else Me.RequestMatchRequestsReload();
        // Gives the held request time to go out before the change is made.
        _live.Wait(0.1);
        if (late == "user/friends?") Befriend();
        _live.Ask(handler => other.SendMatchRequest(Me.UserID, handler));
        _live.Listen(Me);
        release();
        _live.Wait(0.1);
        _live.Await(() => !Me.Requests.IsRequestPending(RequestTypes.FriendListReload) && !Me.Requests.IsRequestPending(RequestTypes.MatchRequestsReload));
        Assert.True(Me.Friends.ContainsFriend(other.UserID) && Me.Friends[other.UserID].IncomingMatchRequest);

        void Befriend() => _live.Ask(handler => other.AcceptFriendRequest(Me.UserID, handler));
    }

    [Fact]
    public void A_request_can_be_taken_back_and_refused()
    {
        var other = _live.AddGuest();
        _live.Ask(handler => Me.SendFriendRequest(other.UserID, handler));
        Assert.Equal("You have asked already.", _live.Ask(handler => Me.SendFriendRequest(other.UserID, handler)).message);
        Assert.True(_live.Ask(handler => Me.CancelFriendRequest(other.UserID, handler)).success);
        Assert.False(Me.Friends.HasInviteTo(other.UserID));

        _live.Ask(handler => Me.SendFriendRequest(other.UserID, handler));
        _live.Listen(other);
        Assert.True(_live.Ask(handler => other.RejectFriendRequest(Me.UserID, handler)).success);
        Assert.False(other.Friends.HasInviteFrom(Me.UserID));

        _live.Ask(handler => Me.SendFriendRequest(other.UserID, handler));
        _live.Listen(other);
        // The other guest does not listen after this, so his list still shows the invite.
        // Accepting it fails, and that failure must remove the stale entry.
        _live.Ask(handler => Me.CancelFriendRequest(other.UserID, handler));
        Assert.True(other.Friends.HasInviteFrom(Me.UserID));
        Assert.False(_live.Ask(handler => other.AcceptFriendRequest(Me.UserID, handler)).success);
        Assert.False(other.Friends.HasInviteFrom(Me.UserID));
    }

    [Fact]
    public void A_profile_comes_whole_and_the_own_one_stays_in_its_group()
    {
        var friend = Me.Friends[0].UserID;
        Assert.Equal(friend, ((VorizaUser?)_live.Ask(handler => Me.GetUserProfile(friend, handler)).responseData)?.ID);
        Assert.NotNull(Me.Users.GetUserGlobalScore(friend));

        var (account, group) = (Me.MyAccount!, Me.MyAccount!.GroupId);
        (account.GroupId, account.PreviousGroupId) = ("an older one", "the one before");
        Assert.Same(account, _live.Ask(handler => Me.GetUserProfile(Me.UserID, handler)).responseData);
        Assert.Equal(("an older one", "the one before"), (account.GroupId, account.PreviousGroupId));
        Assert.True(Me.Metagame.Groups.ContainsKey(group));
        // Unescaped, these characters would lead to another path and cut off the rest. As a mere
        // ID they name no player.
        Assert.Equal("There is no such player.", _live.Ask(handler => Me.GetUserProfile("../wallet?a=#", handler)).message);
    }
}
