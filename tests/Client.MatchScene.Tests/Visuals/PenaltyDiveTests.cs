/*
 * Plays penalties in the running scene and checks where the goalkeeper is when the ball arrives,
 * and that the goal graphic stays visible to the penalty camera. The dive test sets up the
 * penalty, gives both players their orders, has TurnProcessor work out the turn and AnimationSetup
 * build the timelines, and then plays the keeper's view. The state of the match must be prepared
 * before the orders, as these refer to the places taken for the penalty.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class PenaltyDiveTests
{
    /// <summary>Columns count from the middle of the goal, to the right as the home side sees it.</summary>
    [Theory]
    [InlineData(0, 1, 1, "PenaltySaveLeft")]
    [InlineData(0, -1, 1, "PenaltyDiveRight")]
    [InlineData(1, 1, 1, "PenaltySaveRight")]
    [InlineData(0, 0, 0, "Steal Ball")]
    [InlineData(0, 0, 1, "LobDuck")]
    public void A_goalkeeper_is_in_his_corner_when_the_ball_comes(int takers, int dive, int kick, string state)
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        var (match, rules, scene) = (SceneFixture.Match, MatchDirector.rules, SceneFixture.Scene);
        if (takers == 0) match.HomePenalty = true;
        else match.AwayPenalty = true;
        match.PrepareForPenalty(1 - takers);
        // The home side shoots at row 0, the away side at the last row.
        var (middle, row) = (rules.FieldWidth / 2, takers == 0 ? 0 : rules.FieldLength - 1);
        var keeper = match.GetPlayer(1 - takers, rules.PlayerCount - 1)!;
        Assert.True(match.GetPlayer(takers, 0)!.EnqueueKickTo(middle + kick, row) && keeper.EnqueueMoveTo(middle + dive, row));
        var lines = new[] { new PlayerAnimationTimeline[rules.PlayerCount], new PlayerAnimationTimeline[rules.PlayerCount] };
        var turn = TurnProcessor.Process(match, null, false);
        // Fills the empty arrays above; home players begin with facing 0, away players with 180.
        AnimationSetup.PreparePlayerTimelines(
            turn, rules, match, scene.playerWrangler.teamMgrs, lines, [new float[rules.PlayerCount], [180, 180, 180, 180, 180]]);
        var view = scene.playerWrangler.Get(keeper)!;
        view.PlayTurn(0, 1);
        game.Host.StepUntil(() => view.TimelineTime >= 1.02f);
        // Diving to the ball's column is a save, to another a mere dive. Left and right are the
        // keeper's own: column +1 is on the left of the away keeper, but on the right of the home
        // keeper, who faces the other way.
        Assert.Equal(state, view.custController!.animator!.State!.Name);
        // One column is one unit of X, so the hands must be where he was sent.
        Assert.Equal(dive, view.custController.FindHands()!.Value.X, 0.2f);
        if (dive == 0) return;
        // Neither the goal nor his mood gets him up again before the next turn.
        view.custController.PlaySad(0);
        game.Host.Step(90);
        Assert.Equal(state, view.custController.animator.State.Name);
        Assert.InRange(view.custController.animator.FindBone("head")!.Value.Y, 0, 0.5f);
        view.OnGamestateChanged(MatchState.TurnPlayback, MatchState.TurnStaging);
        // Checked without another step: the change of state has to get him up at once.
        Assert.Equal("Idle", view.custController.animator.State.Name);
    }
    /// <summary>Before his own goal the camera leaves out what is near: the stand.</summary>
    [Fact]
    public void The_goal_graphic_is_seen_from_both_places_of_the_camera()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        var (match, scene) = (SceneFixture.Match, SceneFixture.Scene);
        // The third round switches back to the first place, so a value left over from the away
        // side would show.
        foreach (var isHome in new[] { true, false, true })
        {
            (match.HomePenalty, match.AwayPenalty) = (isHome, !isHome);
            scene.SwitchToCamera(scene.penaltyCamera);
            var distance = GoalSplashAnimator.Distance * scene.goalSplash.Transform.LocalScale.Z;
            // The graphic has to lie a little behind the near plane, or it would be cut away with
            // the stand.
            Assert.InRange(distance - scene.penaltyCamera.Near, 0.5f, 1);
        }
    }
}
