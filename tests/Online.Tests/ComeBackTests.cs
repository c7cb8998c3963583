/*
 * Kills one of two games at a chosen point of a match, starts it again and compares it with the
 * opponent's, which runs on throughout. The constructor logs both in and waits until they share a
 * match. Restart hands back a new user object, so what happens after it is read from that one and
 * no longer from _user. Until steps the whole world, and waiting for seconds means waiting for the
 * world's own clock.
 */
using Zendria.Core.Records.Matches;
using Zendria.LocalBackend.Matches;

namespace Zendria.Online.Tests;

/// <summary>A game dies in the middle of a match, and is started again.</summary>
public sealed class ComeBackTests : IDisposable
{
    private const int SecondsToLoad = 6;

    private readonly OnlineWorld _world = new();
    private readonly OnlineUser _user, _opponent;

    public ComeBackTests()
    {
        (_user, _opponent) = (_world.LogIn(1), _world.LogIn(2));
        foreach (var user in new[] { _user, _opponent }) user.Session.EnterMatchmaking(user.Session.Metagame.Arenas[0]);
        Until(() => _user.Session.HasActiveMatchClient && _opponent.Session.HasActiveMatchClient);
    }

    /// <summary>
    /// Found through the opponent, whose game is never restarted here and so knows the match at any
    /// time.
    /// </summary>
    private HostedMatch Hosted => _world.Backend.Backend.World.Matches.Get(_opponent.Match.MatchID!);

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The state in which the game dies, whether the shoot-out has begun by then, and how many
    /// seconds pass before the restart. Each case ends in penalties: the score is made a draw
    /// either before the game dies or, if the match was still open, after the return.
    /// </summary>
    [Theory]
    [InlineData(MatchState.NotStarted)]
    [InlineData(MatchState.PreIntroSync)]
    [InlineData(MatchState.Intro)]
    [InlineData(MatchState.TurnStaging)]
    [InlineData(MatchState.TurnPlayback)]
    [InlineData(MatchState.MatchOver)]
    [InlineData(MatchState.TurnStaging, true)]
    [InlineData(MatchState.PostGoal, true)]
    [InlineData(MatchState.MatchOver, true)]
    // His time was up, but the match still waits for him.
    [InlineData(MatchState.TurnStaging, false, 30)]
    [InlineData(MatchState.TurnPlayback, false, 20)]
    public void The_match_goes_on_to_its_end(MatchState state, bool inShootout = false, int secondsAway = 0)
    {
        _user.WantsShootout = _opponent.WantsShootout = true;
        // MatchOver without a shoot-out is the pause after the draw, so the draw has to come
        // before the wait for that state.
        if (inShootout || state == MatchState.MatchOver) PlayToDraw(_user);
        if (inShootout) Until(() => Hosted.Snapshot.PenaltyShootoutMode);
        // Both clients must have arrived, not only the referee, or the game would die in an
        // earlier state than the case names.
        Until(() => _user.Match.State == state && _opponent.Match.State == state);

        _world.Kill(_user);
        Wait(secondsAway);
        var user = _world.Restart(_user);
        user.WantsShootout = user.IsLoading = true;
        Wait(SecondsToLoad);
        user.IsLoading = false;
        // A match that died before its end still needs its draw. The other cases have had theirs
        // above, and no further turn staging may come for PlayToDraw to wait for.
        if (!inShootout && state < MatchState.MatchOver) PlayToDraw(user);
        Until(() => user.IsFree && _opponent.IsFree);

        Assert.Equal((_opponent.Match.MatchID, AbortReason.Unknown), (user.Match.MatchID, user.Match.AbortState));
        Assert.True(Hosted.Snapshot.PenaltyShootoutMode);
        // Only turns that the restarted game has seen are compared. The opponent has played each
        // of them, and the same hash means that both saw the same turn.
        Assert.All(user.Hashes, turn => Assert.Equal(_opponent.Hashes[turn.Key], turn.Value));
        Assert.Equal(MatchMakingOrigin.Arena, user.Match.matchInfo!.Origin);
        Assert.Equal((_world.Ask(user), _world.Ask(_opponent)), (user.Standing, _opponent.Standing));
        Assert.Empty(_world.Errors);
    }

    /// <summary>Or he would read that the time is up while he still has some.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_match_he_has_as_long_as_who_has_stayed(bool inShootout)
    {
        // The opponent gives no answer, so his time runs on and can be compared.
        _user.WantsShootout = _opponent.WantsShootout = _opponent.StaysSilent = true;
        PlayToDraw(_user);
        if (inShootout) Until(() => Hosted.Snapshot.PenaltyShootoutMode);
        Until(() => Hosted.Referee.State == (inShootout ? MatchState.MatchOver : MatchState.TurnPlayback));
        _world.Kill(_user);
        Until(() => _opponent.Match.State == MatchState.MatchOver);
        Wait(12);
        var user = _world.Restart(_user);
        Until(() => user.Session.HasActiveMatchClient);
        // Twelve seconds have gone by since the end. Had the restarted game begun its time anew,
        // the two would differ by about twelve and not by one at most.
        Assert.InRange(_opponent.Match.StateTimeRemaining - user.Match.StateTimeRemaining, -1, 1);
        Assert.InRange((_opponent.Match.RematchDeadline - user.Match.RematchDeadline).TotalSeconds, -1, 1);
    }

    /// <summary>
    /// Each kind of match must come back with its origin and its prize: 20 for the arena, nothing
    /// for the league and the friendly.
    /// </summary>
    [Theory]
    [InlineData(MatchTerms.ArenaKind, "0", MatchMakingOrigin.Arena, 20)]
    [InlineData(MatchTerms.LeagueKind, "league", MatchMakingOrigin.PrivateLeague, 0)]
    [InlineData(MatchTerms.FriendlyKind, "", MatchMakingOrigin.FriendlyMatch, 0)]
    public void The_match_stays_what_it_was(string kind, string id, MatchMakingOrigin origin, int prize)
    {
        var world = _world.Backend.Backend.World;
        var terms = new MatchTerms(kind, id, world.Fixtures.Friendly().Stadium);
        // He hasn't seen it yet: it was made for him in the moment in which his game has died.
        var (home, away) = (world.Accounts.Get(_user.Session.UserID), world.Accounts.Get(_opponent.Session.UserID));
        var match = world.Store.InTransaction(() => world.Matches.Open(terms, home, away));
        var user = _world.Restart(_user);
        Until(() => user.Session.HasActiveMatchClient);
        // The constructor has already led both into another match, so the id shows that the newer
        // one was picked up.
        Assert.Equal((match.Id, origin, prize), (user.Match.MatchID, user.Match.matchInfo!.Origin, user.Match.matchInfo.StartingPrizePool));
    }

    [Fact]
    public void Orders_that_were_sent_count()
    {
        Until(() => _user.Match.State == MatchState.TurnStaging);
        _user.Match.Submit();
        // Only after this sync is the old game dropped, or the order might be lost along with it.
        Until(() => _user.Match.SyncedThisState);
        var user = _world.Restart(_user);
        Until(() => user.Session.HasActiveMatchClient && user.Match.SubmittedThisTurn);
        // The new game never submitted anything itself: it knows of the order from the backend,
        // and the turn is still being staged.
        Assert.Equal((MatchState.TurnStaging, true), (user.Match.State, user.Match.StateTimeRemaining > 0));
    }

    /// <summary>The next turn is the last one.</summary>
    private void PlayToDraw(OnlineUser user)
    {
        // The restarted user may have no match client yet, hence the pattern. Score and clock are
        // changed on the host while both are staging, so that the coming turn is played with no
        // time left.
        Until(() => user.Session.CurrentMatchClient is { State: MatchState.TurnStaging } && _opponent.Match.State == MatchState.TurnStaging);
        (Hosted.Snapshot.HomeScore, Hosted.Snapshot.AwayScore, Hosted.Referee.GameClock.RemainingTime) = (1, 1, 0);
    }

    private void Wait(int seconds)
    {
        var end = _world.Now.AddSeconds(seconds);
        Until(() => _world.Now >= end);
    }

    private void Until(Func<bool> condition) => _world.StepUntil(condition, 5000);
}
