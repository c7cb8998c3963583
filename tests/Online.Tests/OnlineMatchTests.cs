/*
 * Plays whole matches between simulated users, or a user and a bot, and checks that clients and
 * backend agree on the outcome. Meet logs two users in and brings them into one match, PlayTo
 * steps the world until the given clients share a state, and End makes the next turn the last one
 * with a chosen score. Most scenarios finish with CheckAccounts, which compares the standing each
 * game has worked out with the backend's. The flags on a user, such as WantsRematch, decide how he
 * answers when a match is over.
 */
using Zendria.Client.Metagame;
using Zendria.Core.Records.Matches;
using static Zendria.Client.Backend.MasterClient.ClientEventType;
using static Zendria.Client.MatchNetwork.Client.GenericNetworkClient;

namespace Zendria.Online.Tests;

/// <summary>The game's own sessions and match clients against the backend.</summary>
public sealed class OnlineMatchTests : IDisposable
{
    private const int Start = 150;
    private const int Fee = 10;
    /// <summary>
    /// The pot holds the fees of both players, 2 * 10.
    /// </summary>
    private const int Prize = 20;

    private readonly OnlineWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The cases are a clean line, lost replies, late replies, and late replies in a league match.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 0)]
    [InlineData(0, 3)]
    [InlineData(0, 3, true)]
    public void Two_users_play_through_lost_and_late_replies(int losesEvery, int delay, bool inLeague = false)
    {
        var (home, away) = Meet(losesEvery, delay, inLeague);
        _world.StepUntil(() => home.IsFree && away.IsFree, 5000);
        Assert.True(home.Hashes.Count > 5);
        // Both clients simulate the match for themselves, so equal hashes in equal order mean that
        // they saw the same course of play.
        Assert.Equal(home.Hashes, away.Hashes);
        Assert.Equal((0, 0), (home.Differences, away.Differences));
        CheckAccounts(home, away);
        Assert.Single(home.Session.PlayedMatches);
        // A lost connection is one.
        if (losesEvery == 0) Assert.Empty(_world.Errors);
    }

    [Fact]
    public void A_quiet_bot_takes_its_time_and_wants_no_more()
    {
        _world.Backend.KeepBots(lively: false);
        var user = _world.LogIn();
        // The user wants both, so it is the bot's refusal that must set him free.
        user.WantsShootout = user.WantsRematch = true;
        Search(user);
        _world.StepUntil(() => user.Session.HasActiveMatchClient && user.Match.State == MatchState.TurnPlayback, 200);
        Assert.InRange(user.Match.StateTimeRemaining, 1, 100);
        End(1, 1, user);
        _world.StepUntil(() => user.IsFree, 200);
        Assert.Contains(ClientEventType.PenaltyShootoutResponse, user.Events);
        // A draw pays a third of the pot, and integer division makes that 20 / 3 = 6, so he has
        // 150 - 10 + 6 = 146 coins. The packs are taken from the standing itself and are thus not
        // checked here.
        Assert.Equal(new(Start - Fee + (Prize / 3), 0, 0, 1, 0, Prize / 3, user.Standing.Packs), user.Standing);
        CheckAccounts(user);
        Assert.Empty(_world.Errors);
    }

    [Fact]
    public void A_draw_goes_on_with_a_shoot_out_and_the_next_match_follows()
    {
        var (home, away) = Meet();
        home.WantsShootout = away.WantsShootout = home.WantsRematch = away.WantsRematch = true;
        PlayTo(MatchState.TurnPlayback, home, away);
        var first = home.Match;
        End(2, 2, home, away);
        _world.StepUntil(() => home.Match.CurrentMatch!.PenaltyShootoutMode && away.Match.CurrentMatch!.PenaltyShootoutMode, 200);
        // The old client still stands for a while after the shoot-out, so the wait is for another
        // client and for both users to be in the same new match.
        _world.StepUntil(() => home.Match != first && home.Match.CurrentMatch != null && away.Match.MatchID == home.Match.MatchID, 1000);
        Assert.Equal((Prize, MatchMakingOrigin.Arena), (Info(home).StartingPrizePool, Info(home).Origin));
        // The next match must start from the ratings as they are after the first one was booked,
        // not from those before it.
        Assert.Equal(new[] { home.Standing.Rating, away.Standing.Rating }, Info(home).PreMatchRating!);

        // One refusal is enough to end the series, as the other user still wants a rematch.
        home.WantsRematch = false;
        PlayTo(MatchState.TurnPlayback, home, away);
        End(0, 1, home, away);
        _world.StepUntil(() => home.IsFree && away.IsFree, 200);
        Assert.Equal(2, home.Session.PlayedMatches.Count);
        Assert.Equal(home.Hashes, away.Hashes);
        CheckAccounts(home, away);
        Assert.Empty(_world.Errors);
    }

    [Fact]
    public void A_bot_goes_on_with_the_trophies_that_the_user_was_shown()
    {
        _world.Backend.KeepBots(lively: true);
        var user = _world.LogIn();
        user.WantsRematch = true;
        Search(user);
        _world.StepUntil(() => user.Session.HasActiveMatchClient && user.Match.State == MatchState.TurnPlayback, 200);
        var (first, matches) = (user.Match, _world.Backend.Backend.World.Matches);
        // Index 1 is the bot's seat. The number is set by hand to differ from what the bot would
        // otherwise bring along.
        Info(user).PreMatchRating![1] = 50;
        End(1, 0, user);
        var match = matches.Get(first.MatchID!);
        // The rewards come with the booking, and the expected rating below is worked out from
        // them.
        _world.StepUntil(() => match.IsBooked);
        // Answers in the bot's place, so that the rematch does not hang on its mood.
        matches.AnswerRematch(match, 1, wanted: true);
        _world.StepUntil(() => user.Match != first, 1000);
        Assert.Equal(50 + (int)match.Seats[1].Rewards!.RewardExp, Info(user).PreMatchRating![1]);
        // Rules out a reward that comes to 0, with which the line above would hold even if nothing
        // were added to the 50.
        Assert.NotEqual(50, Info(user).PreMatchRating![1]);
    }

    [Fact]
    public void Whoever_waits_in_vain_for_a_shoot_out_leaves_with_his_result()
    {
        var (home, away) = Meet();
        home.WantsShootout = true;
        PlayTo(MatchState.TurnPlayback, home, away);
        End(1, 1, home, away);
        _world.StepUntil(() => _world.Backend.Backend.World.Matches.Get(home.Match.MatchID!).Referee.State == MatchState.MatchOver, 200);
        // The other user goes only after the backend has ended the match, so the result stays a
        // draw and does not become a win by timeout.
        _world.Kill(away);
        _world.StepUntil(() => home.Match.HomePenaltyResponse == Core.Simulation.Answer.Yes);
        (home.WantsShootout, home.StaysSilent) = (false, true);
        // Both changes are awaited in turn. A wait for false alone could be met before the leaving
        // has even begun.
        foreach (var isLeaving in new[] { true, false }) _world.StepUntil(() => home.Match.SyncPending == isLeaving);
        Assert.NotNull(Info(home).Rewards);
        CheckAccounts(home);
    }

    /// <summary>
    /// The last number is both the losses of the one who leaves and the wins of the other. Before
    /// the first playback the match is cancelled and counts for nobody; from then on it is lost.
    /// </summary>
    [Theory]
    [InlineData(MatchState.NotStarted, 0)]
    [InlineData(MatchState.TurnStaging, 0)]
    [InlineData(MatchState.TurnPlayback, 1)]
    public void Whoever_leaves_has_lost_unless_nothing_was_played(MatchState moment, int counts)
    {
        var (home, away) = Meet();
        // The comparisons rely on NotStarted being the lowest of the states used here. In that
        // case the client is killed right after the meeting instead of leaving in the regular way.
        if (moment > MatchState.NotStarted) PlayTo(moment, home, away);
        if (moment > MatchState.NotStarted) home.Match.InitiateLeave();
        else home.Session.ForceKillMatchClient();
        _world.StepUntil(() => home.IsFree && away.IsFree, 100);
        Assert.Equal((counts, counts), (home.Standing.Losses, away.Standing.Wins));
        Assert.Equal((counts == 0, counts == 1), (Info(away).IsCanceled(), Info(away).IsWin(UserSide.Away)));
        if (moment > MatchState.NotStarted) Assert.Equal(Info(away).EndState, Info(home).EndState);
        CheckAccounts(home, away);
        Assert.Empty(_world.Errors);
    }

    [Fact]
    public void A_killed_game_and_a_killed_backend_end_the_match_for_those_who_remain()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        _world.Kill(home);
        _world.StepUntil(() => away.IsFree, 200);
        // The killed user sat at home, so the backend must name his side as the one that timed
        // out.
        Assert.Equal((1, AbortReason.HomeTimedOut), (away.Standing.Wins, Info(away).AbortReason));

        Search(away);
        _world.StepUntil(() => away.Session.HasActiveMatchClient && away.Match.State == MatchState.TurnPlayback, 200);
        // The restart cuts off a running match. The client must hear of its termination, and the
        // accounts must still agree afterwards.
        _world.Backend.Restart();
        _world.StepUntil(() => away.IsFree, 200);
        Assert.Contains(ClientEventType.MatchTerminated, away.Events);
        CheckAccounts(away);
    }

    [Fact]
    public void A_match_that_ends_just_after_a_log_in_shows_in_the_standing_with_the_news_of_it()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        // The order matters: events are cut before the new log-in, and the match ends only after
        // it. The standing from the log-in therefore lacks the win, which can then arrive only by
        // way of the events.
        _world.Line.Cuts = "user/events";
        home = _world.Restart(home);
        away.Match.InitiateLeave();
        _world.StepUntil(() => away.Standing.Losses == 1);
        _world.Line.Cuts = null;
        _world.StepUntil(() => home.Session.UnreadNews.Count > 0);
        // The short limit is the point of the test: the win must show almost together with the
        // news, not at some later reload.
        _world.StepUntil(() => home.Standing.Wins == 1, 5);
        CheckAccounts(home);
    }

    [Fact]
    public void Friends_challenge_each_other_and_others_watch()
    {
        var (home, away, guest) = (_world.LogIn(1), _world.LogIn(2), _world.LogIn(3));
        _world.Backend.Backend.World.Friends.Connect(home.Session.UserID, away.Session.UserID);
        foreach (var user in new[] { home, away }) user.Session.RequestFriendsListReload();
        _world.StepUntil(() => home.Session.Friends.ContainsFriend(away.Session.UserID) && away.Session.Friends.ContainsFriend(home.Session.UserID));

        // Each friend challenges once. The steps depend on each other: the request must arrive
        // before it can be accepted, and the challenger confirms only after the news of the
        // acceptance.
        foreach (var (challenger, friend) in new[] { (home, away), (away, home) })
        {
            challenger.Session.SendMatchRequest(friend.Session.UserID);
            _world.StepUntil(() => friend.Session.Friends[challenger.Session.UserID].IncomingMatchRequest);
            friend.Session.AcceptMatchRequest(challenger.Session.UserID);
            _world.StepUntil(() => challenger.News.Contains(ConfirmMatch));
            challenger.Session.ConfirmMatch(friend.Session.UserID);
            _world.StepUntil(() => home.Session.HasActiveMatchClient && away.Session.HasActiveMatchClient);
            PlayTo(MatchState.TurnPlayback, home, away);
            Assert.False(friend.Session.Friends[challenger.Session.UserID].IncomingMatchRequest);

            guest.Session.RequestMatchesInProgressReload();
            _world.StepUntil(() => guest.Session.ActiveMatches.ContainsKey(home.Match.MatchID!));
            Assert.NotNull(guest.Session.ActiveMatches[home.Match.MatchID!].stadiumInfo);
            guest.Session.StartSpectatingMatchClient(home.Match.MatchID!);
            _world.StepUntil(() => guest.Session.HasActiveMatchClient);
            // The guest joins in the middle of a match, so all three are first brought to the same
            // state before anybody chats.
            PlayTo(MatchState.TurnStaging, home, away, guest);
            home.Match.SendChatMessage("Hello");
            PlayTo(MatchState.TurnPlayback, home, away, guest);
            Assert.Equal(1, home.Match.SpectatorsCount);
            // The sender and the spectator hear the message too, and nobody hears it twice.
            foreach (var user in new[] { home, away, guest }) Assert.Single(user.Events, ClientEventType.ChatReceived);

            End(1, 0, home, away);
            _world.StepUntil(() => home.IsFree && away.IsFree && guest.IsFree, 200);
            Assert.Equal(MatchMakingOrigin.FriendlyMatch, Info(home).Origin);
            // Without this, the chat message of the first round would still be there in the
            // second, and the check for a single one would fail.
            foreach (var user in new[] { home, away, guest }) user.Forget();
        }
        CheckAccounts(home, away, guest);
        // Friendly matches take no fee and pay no prize, so after a win and two matches the coins
        // are still 150.
        Assert.Equal(Start, home.Standing.Coins);
        Assert.Empty(_world.Errors);
    }

    private static MatchInfo Info(OnlineUser user) => user.Match.matchInfo!;

    /// <summary>
    /// All users must be in the state at the same moment; it is not enough that each has been in it
    /// once.
    /// </summary>
    private void PlayTo(MatchState state, params OnlineUser[] users) =>
        _world.StepUntil(() => users.All(user => user.Match.State == state), 200);

    /// <summary>The next turn is the last one, and nobody scores in it.</summary>
    private void End(int home, int away, params OnlineUser[] users)
    {
        // The change must fall into the planning phase, before the turn is played. A caller that
        // is in playback thus waits for the next turn.
        PlayTo(MatchState.TurnStaging, users);
        // Score and clock are set in the backend's match, not in a client's copy, because the
        // backend's referee decides when the match is over. With no time left, the coming turn
        // ends it.
        var match = _world.Backend.Backend.World.Matches.Get(users[0].Match.MatchID!);
        (match.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Referee.GameClock.RemainingTime) = (home, away, 0);
    }

    /// <summary>
    /// Returns the users by the side they really got, not by the order of their log-ins: if the
    /// second user plays at home, he comes first in the pair.
    /// </summary>
    private (OnlineUser Home, OnlineUser Away) Meet(int losesEvery = 0, int delay = 0, bool inLeague = false)
    {
        var (home, away) = (_world.LogIn(1), _world.LogIn(2));
        // The league is prepared and both users are logged in before the line is made bad, so that
        // only matchmaking and play suffer from it.
        var league = inLeague ? OpenLeague(home, away) : null;
        (_world.Line.LosesEvery, _world.Line.Delay) = (losesEvery, TimeSpan.FromSeconds(delay));
        foreach (var user in new[] { home, away })
        {
            if (league is null) Search(user);
            else user.Session.EnterLeagueMatchmaking(league);
        }
        _world.StepUntil(() => home.Session.HasActiveMatchClient && away.Session.HasActiveMatchClient);
        return home.Match.IsHome ? (home, away) : (away, home);
    }

    /// <returns>A league that is played now.</returns>
    private string OpenLeague(params IEnumerable<OnlineUser> members)
    {
        var world = _world.Backend.Backend.World;
        var league = world.LeagueRegister.All("").First(league => league.RegistrationTo > world.Now).Id;
        // Members can join only while registration is open, so its end is moved to the present
        // after they have joined.
        foreach (var member in members) world.LeagueRegister.Join(member.Session.UserID, league);
        world.Store.Execute("UPDATE leagues SET registration_to = @Now WHERE id = @league", new { world.Now, league });
        return league;
    }

    private static void Search(OnlineUser user) => user.Session.EnterMatchmaking(user.Session.Metagame.Arenas[0]);

    /// <summary>What the game has booked by itself is what the backend has.</summary>
    private void CheckAccounts(params OnlineUser[] users)
    {
        // Compares the whole standing at once, so a difference in any of its values fails the
        // test.
        foreach (var user in users) Assert.Equal(_world.Ask(user), user.Standing);
    }
}
