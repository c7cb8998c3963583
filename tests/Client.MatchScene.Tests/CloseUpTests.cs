/*
 * Checks the replay after a goal: skipping it puts the players back, no head fills the scorer's
 * close-up, and the goal is shown from two sides. Score loads a gallery page and plays its script
 * until the match reaches PostGoal. From there the tests step until the follower's heroMode, which
 * marks the close-up, and look at the players, the ball and the cameras.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Shell;

namespace Zendria.Client.MatchScene.Tests;

public sealed class CloseUpTests
{
    [Theory]
    [InlineData("Match/Won, played", MatchState.TurnStaging)]
    [InlineData("Match/Won, played", MatchState.MatchOver)]
    [InlineData("Match/Lost, played", MatchState.MatchOver)]
    public void Whoever_skips_a_close_up_finds_everybody_in_his_place(string goal, MatchState next)
    {
        using var host = new CleanGame();
        Score(host, goal, isLastTurn: next == MatchState.MatchOver);
        var scene = MatchDirector.Current;
        var views = scene.playerWrangler.teamMgrs.SelectMany(static team => team).ToList();
        var follower = scene.replayCamera.Object.GetComponent<BallFollower>()!;
        host.StepUntil(() => follower.heroMode);
        // Somebody must be hidden during the close-up, or the later check that all are visible
        // would prove nothing.
        Assert.Contains(views, static view => !view.modelContainer.ActiveSelf);

        // Both clients submit in the middle of the close-up, which is how the replay is skipped.
        GameBootstrapper.netClient!.Submit();
        GameBootstrapper.otherClient!.Submit();
        host.StepUntil(() => MatchDirector.State == next);
        host.Step();
        // The places are noted one frame after the new state begins. An animation still at work
        // would move somebody within the next 30 frames.
        var places = views.ConvertAll(static view => view.Transform.Position);
        host.Step(30);
        Assert.All(views, static view => Assert.True(view is { modelContainer.ActiveSelf: true, TimelineAnimating: false }));
        Assert.Equal(places, views.ConvertAll(static view => view.Transform.Position));
        // Two teams of five on ten different places: nobody was left standing on another.
        Assert.Equal(10, places.Distinct().Count());
        if (next != MatchState.MatchOver) return;
        var camera = scene.endCamera.Transform;
        // A dot product of 1 means that the figure faces the camera. Height is taken out, so only
        // the heading counts.
        Assert.All(scene.playerWrangler.teamMgrs[0], view => Assert.Equal(
            1, Vector3.Dot(view.modelContainer.Transform.Forward, Vector3.Normalize((camera.Position - view.Transform.Position - view.Aside) with { Y = 0 })), 0.01f));
    }

    [Theory]
    [InlineData("Match/Won, played", -1)]
    [InlineData("Match/Lost, played", 0)]
    [InlineData("Match/Goal, played", 1)]
    public void No_head_fills_the_scorers_close_up(string goal, float runnerPlace)
    {
        using var host = new CleanGame();
        Score(host, goal, isLastTurn: false);
        var scene = MatchDirector.Current;
        var follower = scene.replayCamera.Object.GetComponent<BallFollower>()!;
        host.StepUntil(() => follower.heroMode);
        // Somebody still runs across, right before the lens.
        var runner = scene.playerWrangler.teamMgrs[scene.currentAnim!.Type == TurnResultType.HomeGoal ? 1 : 0].First(static view => view.PlayerInstance is { IsGoalkeeper: false });
        for (var frame = 0; frame < 90 && follower.heroMode; frame++)
        {
            // The timeline must let go of him, or it could move him away from the place set here.
            runner.TimelineAnimating = false;
            var eye = scene.replayCamera.Transform;
            // He is put 1.5 units before the lens in every frame, with his feet on the ground, so
            // the replay has to deal with him again and again.
            runner.Transform.Position = (eye.Position + eye.Forward * 1.5f + eye.Right * runnerPlace) with { Y = 0 };
            host.Step();
            // Half the field of view in radians: degrees / 2 * π / 180.
            var lens = scene.replayCamera.FieldOfView * MathF.PI / 360;
            foreach (var view in scene.playerWrangler.teamMgrs.SelectMany(static team => team).Where(static view => view.modelContainer.ActiveSelf))
            {
                var way = view.Transform.Position + view.Aside + Vector3.UnitY - eye.Position;
                var depth = Vector3.Dot(way, eye.Forward);
                // A head's share of the picture's height.
                if (depth > 0.2f) Assert.InRange(0.8f / (2 * depth * MathF.Tan(lens)), 0, 0.45f);
            }
        }
    }

    [Fact]
    public void A_goal_is_shown_again_from_the_other_side_and_nobody_confirms_it_for_the_user()
    {
        using var host = new CleanGame();
        Score(host, "Match/Goal, played", isLastTurn: false);
        var scene = MatchDirector.Current;
        var follower = scene.replayCamera.Object.GetComponent<BallFollower>()!;
        var side = MathF.Sign(follower.Transform.Position.X);
        host.StepUntil(() => follower.heroMode);
        // The end of the first close-up leads to the second showing, for which the camera has
        // changed sides.
        host.StepUntil(() => !follower.heroMode);
        Assert.Equal(-side, MathF.Sign(follower.Transform.Position.X));
        host.StepUntil(() => follower.heroMode);
        // In the second close-up the ball still lies behind the goal line, by one unit at most.
        Assert.InRange(MathF.Abs(scene.ball.Transform.Position.Z), MatchDirector.rules.FieldLength / 2f, MatchDirector.rules.FieldLength / 2f + 1);
        Assert.True(GameBootstrapper.netClient!.CanStillSubmit);
    }

    private static void Score(HeadlessHost host, string goal, bool isLastTurn)
    {
        var page = GalleryScenes.Find(goal)!;
        host.App.Scenes.Load(page.Build);
        var script = new GalleryScript();
        page.Script(script);
        var player = new ScriptPlayer(host.App, script);
        host.StepUntil(static () => MatchDirector.State == MatchState.TurnStaging);
        // The clock has to run out before the script gives its orders, so that the goal falls in
        // the last turn.
        if (isLastTurn) host.StepUntil(static () => MatchDirector.netClient!.GameTimeRemaining == 0);
        // The condition also drives the script: each time it is asked, the script advances before
        // the state is read.
        host.StepUntil(() =>
        {
            player.Advance();
            return MatchDirector.State == MatchState.PostGoal;
        });
    }
}
