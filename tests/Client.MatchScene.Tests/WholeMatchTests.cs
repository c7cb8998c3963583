/*
 * Runs matches in a headless SceneFixture and checks that they go through their states, count
 * turns and log no errors. The fixture advances the frames, while progress is read from the static
 * MatchDirector and SceneFixture. One match has a scripted user and is played to its end and left;
 * the others get no orders and depend on the clock.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Tests;

public sealed class WholeMatchTests
{
    [Fact]
    public void A_match_is_played_to_its_end_and_left_for_the_front_end()
    {
        using var game = new SceneFixture(gameTime: 60);
        var user = new ScriptedUser();
        var seen = new HashSet<MatchState>();
        // The condition does the playing: before every check Plays lets the user act and notes the
        // current state, so the states seen are gathered along the way.
        game.Host.StepUntil(Plays, 30_000);
        Assert.Equal(MatchState.MatchOver, MatchDirector.State);
        Assert.Superset(new HashSet<MatchState> { MatchState.Intro, MatchState.TurnStaging, MatchState.TurnPlayback }, seen);
        // The score is read before leaving, because MatchDirector.Instance is null once the front
        // end is back.
        var score = (SceneFixture.Match.HomeScore, SceneFixture.Match.AwayScore);
        game.Host.Step(120);
        SceneFixture.Scene.OnManualLeave();
        game.Host.StepUntil(() => game.Host.App.Scenes.ActiveIndex == 0);
        Assert.Equal(score, (GameBootstrapper.lastHomeScore, GameBootstrapper.lastAwayScore));
        Assert.False(GameBootstrapper.lastInterrupted);
        Assert.Null(MatchDirector.Instance);
        Assert.Empty(game.Host.Errors.Select(static error => $"{error.Text} {error.StackTrace}"));

        bool Plays()
        {
            user.Act();
            seen.Add(MatchDirector.State);
            // The comparison relies on the order of MatchState, where anything from MatchOver on
            // counts as finished.
            return MatchDirector.State >= MatchState.MatchOver;
        }
    }

    [Fact]
    public void A_user_who_only_watches_the_clock_still_gets_a_match()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Until(MatchState.TurnPlayback);
        var before = SceneFixture.Match.TurnID;
        game.Until(MatchState.TurnStaging);
        Assert.Equal(before + 1, SceneFixture.Match.TurnID);
        Assert.NotNull(SceneFixture.Scene.currentAnim);
        Assert.Empty(game.Host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void A_minimised_match_waits_for_its_player()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnPlayback);
        game.Host.App.SetPaused(true);
        // While paused, the running turn may finish and the next one begin, but no further. After
        // 18,000 steps the match must still be staging that one turn, with nothing submitted.
        var turn = SceneFixture.Match.TurnID + 1;
        game.Host.Step(300 * 60);
        Assert.Equal((MatchState.TurnStaging, turn, false), (MatchDirector.State, SceneFixture.Match.TurnID, MatchDirector.SubmittedThisTurn));
        game.Host.App.SetPaused(false);
        game.Until(MatchState.TurnPlayback);
        Assert.Empty(game.Host.Errors.Select(static error => error.Text));
    }
}
