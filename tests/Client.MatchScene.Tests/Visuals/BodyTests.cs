/*
 * Checks in the running scene which animation a player shows at a given moment. The first test
 * gives a view a timeline from a TurnSketch, plays it and stops at the told event; the second
 * starts a cheer directly and ends it by a change of the match state. Both need a scene that has
 * come far enough for the view to have its figure.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class BodyTests
{
    /// <summary>When the ball leaves or arrives, the movement that meets it is on its way.</summary>
    [Theory]
    [InlineData("4,8 4,8 4,8 4,8>7,8 4,8 4,8", GameplayEventType.Kick, "KickLow", 0.25f / 0.8f)]
    [InlineData("4,8 4,8 4,8 4,8^7,8 4,8 4,8", GameplayEventType.Kick, "KickHigh", 0.25f)]
    [InlineData("4,8 4,8 4,8 4,8 4,8 4,8", GameplayEventType.InterceptLob, "LobIntercept", 0.25f / 0.9f)]
    [InlineData("4,8 4,8 4,7! 4,6! 4,5! 4,5", GameplayEventType.Intercept, "StealBall", 0.25f / 1.15f)]
    [InlineData("4,8 4,8 4,7! 4,6! 4,5! 4,5", GameplayEventType.Steal, "StealBall", 0.25f / 1.15f)]
    [InlineData("4,8 4,8 4,7! 4,6! 4,5! 4,5", GameplayEventType.Tactics, "Run", null)]
    public void Feet_and_head_meet_the_ball(string steps, GameplayEventType happened, string state, float? phase)
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        // Indices count from 0 and match codes from 1, so this is the player whom the sketch calls
        // H2.
        var view = SceneFixture.Scene.playerWrangler.Get(0, 1);
        game.Host.StepUntil(() => view.custController is { ready: true });
        view.AnimationTimeline = new TurnSketch().Run("H2", steps).Tell(3, happened, "H2").Keys("H2", 6);
        view.PlayTurn(0, 1);
        // The event of step 3 has its key at 3.5, and with two steps to a unit of timeline time
        // that is 1.75.
        game.Host.StepUntil(() => view.TimelineTime >= 1.75f);
        Assert.Equal(state, view.custController!.animator!.State!.Name);
        if (phase is { } expected) Assert.Equal(expected, view.custController.animator.Phase, 0.05f);
        Assert.Empty(game.Host.Errors);
    }
    [Fact]
    public void Joy_ends_with_its_turn()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        var view = SceneFixture.Scene.playerWrangler.Get(0, 1);
        view.custController!.PlayHappy(0);
        game.Host.Step(30);
        Assert.StartsWith("Happy", view.custController.animator!.State!.Name, StringComparison.Ordinal);
        // The scene is in TurnStaging already, so the view is told of the change by hand.
        view.OnGamestateChanged(MatchState.TurnPlayback, MatchState.TurnStaging);
        game.Host.Step(30);
        Assert.Equal("Idle", view.custController.animator.State.Name);
    }
}
