/*
 * Checks how a challenge between friends is sent, accepted, confirmed and called off, first
 * between two people and then with bots. The receiver's yes comes first and the sender's yes then
 * starts the match, which both hear of as join-match; a no from either side, or a player who goes,
 * ends the request with match-request-canceled. Tests act as players through HTTP posts, move time
 * on with Wait, and reach into the backend's world where a state would be slow to bring about.
 * Reading a player's events takes them away, so the order of Hear and Events calls matters.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.Tests;

/// <summary>
/// Each test gets its own instance from xUnit, and so its own backend and its own two players.
/// </summary>
public sealed class ChallengeTests : IDisposable
{
    /// <summary>
    /// Time runs for days here: ABotChallengesOnceADayAndPlays polls for 72 hours on one login, so
    /// the token has to last longer than that.
    /// </summary>
    private readonly TestBackend _backend = new(tokenDays: 30);
    /// <summary>
    /// Not readonly, because NobodyWaitsForAFriendWhoHasGone puts the player of a new login in its
    /// place and goes on with him.
    /// </summary>
    private TestPlayer _one;
    private TestPlayer _two;

    public ChallengeTests()
    {
        (_one, _two) = (_backend.LogIn(), _backend.LogIn());
        // Only friends may challenge each other, as StrangersCannotInterfere shows, so without
        // this the requests below would be refused.
        _backend.Backend.World.Friends.Connect(_one.Id, _two.Id);
    }

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void BothStartAMatchThatBothWant()
    {
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Assert.Equal(_one.Id, _two.Hear("match-request").Sender!.UserID);
        // The sender's yes counts only after the receiver's. Nobody has accepted yet, so it gets
        // status 2 and starts nothing.
        Assert.Equal(2, Respond(_one, _one, _two, true).Json()["status"]!.IntValue());

        Assert.NotEqual("", Respond(_two, _one, _two, true).Data().StrValue("id"));
        _one.Hear("approve-match-request");
        // He had to start his game anew, and says yes once more.
        Assert.NotEqual("", Respond(_two, _one, _two, true).Data().StrValue("id"));
        // The message carries the whole request, so the sender can see from it which friend has
        // accepted.
        var request = RecordJson.Read<VorizaMatchRequest>(_one.Hear("approve-match-request").Message);
        Assert.Equal(_two.Id, request.SimpleReceiverUser!.UserID);
        // And so does he who has asked: he has to hear it again.
        _backend.LogIn(_one).Hear("approve-match-request");

        // This is the yes that starts the match; its id is kept to compare with the repeated
        // answers below.
        var match = Respond(_one, _one, _two, true).Data().StrValue("matchId");
        // Of the search that he has left for his friend.
        _one.Get("game/cancel-find-match").Data();
        // Whoever got no answer says it again, and both are called until they are there.
        Assert.Equal(match, Respond(_one, _one, _two, true).Data().StrValue("matchId"));
        Assert.NotEqual("", Respond(_two, _one, _two, true).Data().StrValue("id"));
        // Each is called more than once by now, and always to the same match. A second id would
        // send the friends to different games.
        for (var i = 0; i < 2; i++) Assert.Equal((match, match), (_one.Hear("join-match").Message, _two.Hear("join-match").Message));
        Assert.Empty(_two.Get("game/match-requests").Data()["requests"]!);
    }

    [Fact]
    public void NeitherMessagesNorRepeatedRequestsPushOutOtherNews()
    {
        // Two requests are withdrawn by their sender and the third stands. Of three requests, just
        // one may be left in the receiver's news.
        for (var i = 0; i < 3; i++)
        {
            _one.Post("game/send-match-request", ("userId", _two.Id));
            if (i < 2) Respond(_one, _one, _two, false);
        }
        for (var i = 0; i < 250; i++) _one.Post("chat/send-message", ("user_id", _two.Id), ("message", "Hello"));

        var news = _two.Events();
        Assert.Single(news, static message => message.Type == "match-request");
        // Of 250 messages 200 remain. The request is older than all of them, and still it isn't
        // the one that gives way.
        Assert.Equal(200, news.Count(static message => message.Type == "new-message"));
    }

    [Fact]
    public void TwoWhoHaveAskedEachOtherAndBothAcceptPlay()
    {
        _one.Post("game/send-match-request", ("userId", _two.Id));
        _two.Post("game/send-match-request", ("userId", _one.Id));
        // Each answers as the receiver of the other's request, and neither confirms his own. The
        // second yes completes the pair, so no third answer is needed.
        Respond(_one, _two, _one, true);
        Respond(_two, _one, _two, true);
        var match = _one.Hear("join-match").Message;
        Assert.NotEqual("", match);
        // The call has to be the last event: a cancellation of the crossed request after it would
        // contradict the match.
        Assert.Equal(match, _two.Events().Last().Message);
        Assert.Empty(_one.Get("game/match-requests").Data()["requests"]!);
        // The match uses up both requests, so none stays open in either direction.
        Assert.Empty(_one.Get("game/match-requests").Data()["sent-requests"]!);
    }

    /// <summary>It would end the other match as lost.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AYesThatComesTooLateInterruptsNoOtherMatch(bool haveBothAsked)
    {
        _one.Post("game/send-match-request", ("userId", _two.Id));
        if (haveBothAsked) _two.Post("game/send-match-request", ("userId", _one.Id));
        Respond(_two, _one, _two, true);
        var world = _backend.Backend.World;
        // The receiver has said yes and then finds another match by searching. The range check
        // makes the test fail after 21 searches without a match, where it would otherwise loop on.
        for (var seconds = 0; !world.Matches.IsPlaying(_two.Id); seconds++, _backend.Wait(1))
        {
            Assert.InRange(seconds, 0, 20);
            _two.Get("game/find-match?arenaId=0");
        }
        // With two crossed requests the late yes comes from the receiver of the second one; with a
        // single request it is the sender's confirmation. Both must be turned down.
        var answer = haveBothAsked ? Respond(_one, _two, _one, true) : Respond(_one, _one, _two, true);
        Assert.Equal(2, answer.Json()["status"]!.IntValue());
        foreach (var (player, other) in new[] { (_one, _two), (_two, _one) })
        {
            var events = player.Events();
            // Single also demands that two crossed requests bring each player one cancellation,
            // not two.
            Assert.Equal(other.Id, events.Single(message => message.Type == "match-request-canceled").Sender!.UserID);
            Assert.DoesNotContain(events, message => message.Type == "join-match");
        }
        Assert.True(world.Matches.IsPlaying(_two.Id));
    }

    [Fact]
    public void NobodyWaitsForAFriendWhoHasGone()
    {
        _one.Post("game/send-match-request", ("userId", _two.Id));
        // The receiver goes after his yes, so the sender's confirmation comes too late: it gets
        // status 2, and he hears who has gone.
        Respond(_two, _one, _two, true);
        _two.Get("user/leave");
        Assert.Equal(2, Respond(_one, _one, _two, true).Json()["status"]!.IntValue());
        Assert.Equal(_two.Id, _one.Hear("match-request-canceled").Sender!.UserID);
        // The new login must not bring a call to a match that never began.
        Assert.DoesNotContain((_two = _backend.LogIn(_two)).Events(), message => message.Type == "join-match");

        _one.Post("game/send-match-request", ("userId", _two.Id));
        _one.Get("user/leave");
        // Was on its way.
        _one.Get("user/wallet");
        Assert.Equal(2, Respond(_two, _one, _two, true).Json()["status"]!.IntValue());
        Assert.Equal(_one.Id, _two.Hear("match-request-canceled").Sender!.UserID);
        // The sender went before any answer, so the friend's vain yes must leave no trace in his
        // news either.
        Assert.DoesNotContain((_one = _backend.LogIn(_one)).Events(), message => message.Sender?.UserID == _two.Id);

        // Or he goes without an answer, after the yes.
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Respond(_two, _one, _two, true);
        // Reads the news so far and shows that it holds no cancellation. The one heard below can
        // then come only from the leaving.
        Assert.DoesNotContain(_two.Events(), static message => message.Type == "match-request-canceled");
        _one.Get("user/leave");
        Assert.Equal(_one.Id, _two.Hear("match-request-canceled").Sender!.UserID);
        Assert.Empty((_one = _backend.LogIn(_one)).Events());

        // Or only his connection breaks down: his game comes back and still shows the invitation.
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Respond(_two, _one, _two, true);
        _one.Events();
        // Only the receiver keeps polling, so the sender falls silent and is given up within 120
        // seconds. TrueForAll holds for an empty list too, so a poll without news just waits
        // another second.
        for (var seconds = 0; _two.Events().TrueForAll(static message => message.Type != "match-request-canceled"); seconds++, _backend.Wait(1)) Assert.InRange(seconds, 0, 120);
        Assert.Equal(_two.Id, _one.Hear("match-request-canceled").Sender!.UserID);
    }

    [Fact]
    public void WhoeverComesHearsOfNoInvitationThatIsOffAlready()
    {
        _two.Get("user/leave");
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Respond(_one, _one, _two, false);
        Assert.Empty(_backend.LogIn(_two).Events());
        _two.Get("user/leave");
        // The counterpart: a request that still stands does reach him at his login, once. So the
        // silence above comes from the withdrawal and not from his absence.
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Assert.Equal("match-request", Assert.Single(_backend.LogIn(_two).Events()).Type);
    }

    [Fact]
    public void FriendsWhoAgreeAgainHaveOneMatch()
    {
        // Nobody leaves between the rounds, so each new match has to end the one before. Three are
        // agreed on, and one is left playing.
        for (var i = 0; i < 3; i++)
        {
            _one.Post("game/send-match-request", ("userId", _two.Id));
            Respond(_two, _one, _two, true);
            Assert.NotEqual("", Respond(_one, _one, _two, true).Data().StrValue("matchId"));
        }
        Assert.Single(_backend.Backend.World.Matches.Running, match => match.IsPlaying);
    }

    [Fact]
    public void EitherSideCanEndARequest()
    {
        // The request always comes from the same player. In the first round he withdraws it, in
        // the second the receiver declines it.
        foreach (var (by, other) in new[] { (_one, _two), (_two, _one) })
        {
            _one.Post("game/send-match-request", ("userId", _two.Id));
            Assert.Equal(0, Respond(by, _one, _two, false).Json()["status"]!.IntValue());
            Assert.Equal(by.Id, other.Hear("match-request-canceled").Sender!.UserID);
            // The first no ended the request with status 0; the same no again finds none and gets
            // 2.
            Assert.Equal(2, Respond(by, _one, _two, false).Json()["status"]!.IntValue());
        }
    }

    [Fact]
    public void StrangersCannotInterfere()
    {
        // Logged in but never connected to the others, so he can neither challenge a player nor
        // answer a request between two friends.
        var stranger = _backend.LogIn();
        Assert.NotEqual("", stranger.Post("game/send-match-request", ("userId", _two.Id)).Error());
        _one.Post("game/send-match-request", ("userId", _two.Id));
        Assert.NotEqual("", Respond(stranger, _one, _two, true).Error());
        Assert.NotEqual("", Respond(stranger, _one, _two, false).Error());
    }

    /// <summary>Who is online accepts, who isn't can't, and says so.</summary>
    [Fact]
    public void BotsAnswerAChallenge()
    {
        // Taken from the login, which came before the two players were connected, so the other
        // person isn't among them.
        var friends = RecordJson.ReadMap<FriendSimpleUser>(_one.LoginData["user"]!["Friends"]).Values.ToList();
        // A whole day goes by, so that friends are met both online and offline.
        for (var hour = 0; hour < 24; hour++)
        {
            foreach (var friend in friends)
            {
                // Asked before the request is sent, because the expected answer depends on whether
                // he is there at that moment.
                var isOnline = _one.Get("user/friends").Data()["friends"]![friend.UserID]!["Online"]!.BoolValue();
                _one.Post("game/send-match-request", ("userId", friend.UserID));
                _backend.Wait(10);
                var events = _one.Events().ToList();
                var answer = events.Single(message => message.Type is "approve-match-request" or "match-request-canceled");
                // Who is offline sends an excuse by chat along with his refusal; who accepts
                // writes nothing.
                Assert.Equal(!isOnline, events.Exists(message => message.Type == "new-message"));
                Assert.Equal(isOnline ? "approve-match-request" : "match-request-canceled", answer.Type);
                // Withdraws the request as its sender, so that an accepted one isn't still open
                // when the same friend is asked an hour later.
                _one.Post("game/responde-to-match-request", ("senderId", _one.Id), ("receiverId", friend.UserID), ("response", "false"));
            }
            _backend.Wait(3600);
        }
    }

    /// <summary>His excuse would be the only line that he sends.</summary>
    [Fact]
    public void ABotWhoCannotPlaySaysWhatHeIsWhenAsked()
    {
        var world = _backend.Backend.World;
        // Moves on hour by hour until some friend is offline. The other player is left out, since
        // he is no bot.
        string? away;
        while ((away = world.Friends.Of(_one.Id).Values.FirstOrDefault(friend => !friend.Online && friend.UserID != _two.Id)?.UserID) is null) _backend.Wait(3600);
        _one.Post("game/send-match-request", ("userId", away));
        // The refusal and its excuse are there after ten seconds, as BotsAnswerAChallenge shows.
        // The question falls in after nine, so his line has to answer it.
        _backend.Wait(9);
        _one.Post("chat/send-message", ("user_id", away), ("message", "Are you real?")).Data();
        _backend.Wait(1);
        Assert.Contains(RecordJson.Read<VorizaChatMessage>(_one.Hear("new-message").Message).Message, world.Data.Lines["honest"]);
    }

    [Fact]
    public void ABotChallengesOnceADayAndPlays()
    {
        // Half an hour passes without a challenge while the accounts stand as they were created;
        // the update then gives every account two wins.
        _backend.Wait(1800);
        Assert.DoesNotContain(_one.Events(), message => message.Type == "match-request");
        _backend.Backend.World.Store.Execute("UPDATE accounts SET wins = 2");
        List<string> challengers = [];
        // 3 * 24 * 2 polls of 1800 seconds make three days.
        for (var poll = 0; poll < 3 * 24 * 2; poll++)
        {
            _backend.Wait(1800);
            challengers.AddRange(_one.Events().Where(message => message.Type == "match-request").Select(message => message.Sender!.UserID));
        }
        // One a day gives about three; one more or less is allowed, as the three days needn't
        // begin with a calendar day.
        Assert.InRange(challengers.Count, 2, 4);

        // C# evaluates the arguments first, so the wait for a challenge is over before the answer
        // is posted.
        _one.Post("game/responde-to-match-request", ("senderId", WaitForChallenge()), ("receiverId", _one.Id), ("response", "true"));
        Assert.DoesNotContain(_one.Events(), message => message.Type == "join-match");
        // The bot is the sender here and has to confirm like a person, which he does within two
        // seconds and not at once.
        _backend.Wait(2);
        Assert.NotEqual("", _one.Hear("join-match").Message);
    }

    [Fact]
    public void ABotGivesRestToWhomHeHasJustPlayed()
    {
        var world = _backend.Backend.World;
        world.Store.Execute("UPDATE accounts SET wins = 2");
        var friend = WaitForChallenge();
        // Accepts and confirms directly in the world, in the order that a match needs, then leaves
        // it. Only a match that was played and ended gives the bot a reason to rest.
        world.Challenges.Accept(friend, _one.Id);
        world.Challenges.Confirm(friend, _one.Id);
        world.Matches.LeaveAll(_one.Id);

        // He is the only one who could ask, and it's another day.
        world.Store.Execute("DELETE FROM friends WHERE account = @Id AND friend <> @friend; UPDATE accounts SET challenged_on = 0", new { _one.Id, friend });
        var minutes = 0;
        for (; !_one.Events().Exists(static message => message.Type == "match-request"); minutes++)
        {
            _backend.Wait(60);
            _backend.Backend.Update();
        }
        // Counts the minutes without a request. A bot that asked again at once would give 0 and
        // fail, as would one that waits longer than ten.
        Assert.InRange(minutes, 5, 10);
    }

    [Fact]
    public void ABotsChallengeEndsWhenHeGoes()
    {
        _backend.Backend.World.Store.Execute("UPDATE accounts SET wins = 2");
        var friend = WaitForChallenge();
        // The invitation must hold for nine minutes before anything may end it.
        for (var minute = 1; minute < 10; minute++)
        {
            _backend.Wait(60);
            Assert.DoesNotContain(_one.Events(), message => message.Type == "match-request-canceled");
        }
        for (var hour = 0; hour < 24 && IsInvited(_one); hour++)
        {
            _backend.Wait(3600);
            var hasEnded = _one.Events().Exists(message => message.Type == "match-request-canceled" && message.Sender!.UserID == friend);
            // Exactly one of the two must be true: he is still invited, or he has just heard of
            // the end. An invitation that vanishes silently fails, and so does a cancellation that
            // leaves it listed.
            Assert.NotEqual(hasEnded, IsInvited(_one));
        }
        // The loop also stops after 24 hours, so its end alone doesn't prove that the invitation
        // is gone.
        Assert.False(IsInvited(_one));

        // Whoever was away hears nothing of it, not even that he was asked.
        _backend.Backend.World.Challenges.Send(friend, _one.Id);
        _backend.Wait(7 * 86_400);
        var back = _backend.LogIn(_one);
        Assert.Empty(back.LoginData["requests"]!);
        // The prefix covers both the request and its cancellation.
        Assert.DoesNotContain(back.Events(), message => message.Type.StartsWith("match-request", StringComparison.Ordinal));

        static bool IsInvited(TestPlayer player) => player.Get("game/match-requests").Data()["requests"]!.Any();
    }

    /// <returns>Who has asked.</returns>
    private string WaitForChallenge()
    {
        // Polls every ten minutes until a challenge comes. Other events read on the way are lost
        // to the caller. The callers set the wins first, since bots don't challenge without them.
        while (true)
        {
            _backend.Wait(600);
            if (_one.Events().Find(message => message.Type == "match-request") is { } challenge) return challenge.Sender!.UserID;
        }
    }

    /// <summary>
    /// Who answers is given apart from the pair, as the same request can be answered by its
    /// receiver, its sender or a stranger. The bool goes out as "True" or "False", where posts
    /// written by hand send lower case.
    /// </summary>
    private static HttpAnswer Respond(TestPlayer by, TestPlayer sender, TestPlayer receiver, bool response) => by.Post(
        "game/responde-to-match-request", ("senderId", sender.Id), ("receiverId", receiver.Id), ("response", $"{response}"));
}
