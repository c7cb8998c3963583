/*
 * Opens matches that others play as a spectator, at different moments of the game. Each test first
 * moves the backend's match to the moment wanted without the game looking on, then calls Watch to
 * enter the scene, and follows it with Until. While it waits, IsEverybodyShown checks on the way
 * that the camera can place each player.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Results;
using Zendria.LocalBackend.Matches;

namespace Zendria.Online.Tests;

/// <summary>The whole game without a window, in a match that others play.</summary>
public sealed class WatchingTests : IDisposable
{
    private readonly OnlineGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(MatchState.Intro)]
    [InlineData(MatchState.TurnStaging)]
    [InlineData(MatchState.TurnPlayback)]
    [InlineData(MatchState.PostGoal)]
    public void Whoever_comes_in_the_middle_sees_everybody_from_then_on_and_leaves_in_silence(MatchState moment)
    {
        var match = _game.World.Backend.Backend.World.Fixtures.OpenExhibition();
        for (var seconds = 0; match.Referee.State != moment; seconds++)
        {
            // Bounds the search, so that a moment that doesn't come fails the test after 5000
            // simulated seconds instead of hanging it.
            Assert.True(seconds < 5000);
            // Until the goal, however long that takes.
            match.Referee.GameClock.RemainingTime = 200;
            _game.World.Backend.Clock.Advance(TimeSpan.FromSeconds(1));
            _game.World.Backend.Backend.Update();
        }
        Watch(match);
        Assert.Equal(moment, MatchDirector.State);
        Assert.InRange(MatchDirector.netClient!.GameTimeRemaining, 1, 300);
        // Whoever enters after a goal must get the goal's animation too, not just the state.
        if (moment == MatchState.PostGoal) Assert.True(MatchDirector.Current.currentAnim is { Type: TurnResultType.HomeGoal or TurnResultType.AwayGoal });
        // Goes through a whole turn and into the next, which shows that the spectator follows the
        // match and hasn't just loaded one picture of it.
        foreach (var state in new[] { MatchState.TurnStaging, MatchState.TurnPlayback, MatchState.TurnStaging })
            _game.Until(() => IsEverybodyShown() && MatchDirector.State == state);

        MatchDirector.Current.OnAskToLeave();
        _game.Until(() => !_game.IsInMatch);
        _game.Step(60);
        Assert.False(UIManager.DialogMgr.DialogActive);
        Assert.Empty(_game.Errors);
    }

    [Theory]
    [InlineData(MatchState.TurnPlayback)]
    [InlineData(MatchState.MatchOver)]
    [InlineData(MatchState.TurnStaging)]
    public void A_shoot_out_can_be_watched_from_before_it_or_from_its_midst(MatchState moment)
    {
        var friends = new[] { _game.World.LogIn(2), _game.World.LogIn(3) };
        foreach (var friend in friends)
        {
            friend.WantsShootout = true;
            friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        }
        HostedMatch? match = null;
        // The match is null until the backend has paired the two. Once found it is kept by ??=, so
        // later calls test the same match.
        Skip(() => (match ??= _game.World.Backend.Backend.World.Matches.Running.FirstOrDefault(match => match.SideOf(friends[0].Session.UserID) >= 0)) is { Referee.State: MatchState.TurnStaging });
        (match!.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Referee.GameClock.RemainingTime) = (1, 1, 0);
        // At 1 to 1 with no time left, this turn is the last before the shoot-out.
        Skip(() => match.Referee.State == MatchState.TurnPlayback);
        if (moment != MatchState.TurnPlayback) Skip(() => match.Referee.State == MatchState.MatchOver);
        // Comes after the wait for MatchOver on purpose: the staging meant here is the one that
        // follows the drawn match, not the one before it.
        if (moment == MatchState.TurnStaging) Skip(() => match.Referee.State == MatchState.TurnStaging);
        Watch(match);
        _game.Until(() => IsEverybodyShown() && MatchDirector.match.PenaltyShootoutMode && MatchDirector.State == MatchState.MatchOver);
        _game.Until(() => !_game.IsInMatch);
        Assert.Empty(_game.Errors);

        void Skip(Func<bool> condition) => _game.World.StepUntil(condition, 300);
    }

    private void Watch(HostedMatch match)
    {
        OnlineGame.Session.StartSpectatingMatchClient(match.Id);
        // The camera has to exist before IsEverybodyShown, which uses it without a null check.
        _game.Until(() => _game.IsInMatch && MatchDirector.Current.currentCamera != null);
        _game.Step(10);
    }

    /// <summary>
    /// Returns true in any case, so that it can stand in a wait condition; a failure is thrown by
    /// the assertion. As it comes first in the condition, it runs at each check and not just at the
    /// last.
    /// </summary>
    private static bool IsEverybodyShown()
    {
        var scene = MatchDirector.Current;
        // A position that is NaN or infinite fails here; one outside the picture passes.
        Assert.All(scene.playerWrangler.allMgrs, view => Assert.True(float.IsFinite(scene.currentCamera!.WorldToViewport(view!.Transform.Position + view.Aside).X)));
        return true;
    }
}
