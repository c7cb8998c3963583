/*
 * Checks the keyframes of players: their times, positions, facing and animations, and the frames
 * sampled between them. A TurnSketch describes the steps, and Keys builds the timeline for one
 * player. Facing 0 looks towards lower rows and 90 towards higher columns, while deltaMovement is
 * measured from the player's own facing, Y ahead and X sideways. Sampling takes a time of which
 * one unit covers two steps, so 0.75 reads the key at 1.5.
 */
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Visuals.Playback.PlayerAnimationTimeline.AnimType;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class PlayerKeyframeTests
{
    [Fact]
    public void A_straight_run_gets_smooth_keys()
    {
        var line = new TurnSketch().Run("H1", "4,8 4,7! 4,6! 4,5!").Keys("H1", 4);
        // For n steps there are keys at each half step up to n, and a last one at 2n + 0.5: 8.5
        // for 4 steps.
        Assert.Equal([0, 0.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f, 4, 8.5f], line.keyFrames.Select(key => key.t));
        // Z is 7.5 minus the row, so he runs from -0.5 to 2.5. Smoothing shifts the keys between:
        // row 7 would be 0.5, but the key at 1.5 has 0.46875.
        Assert.Equal([-0.5f, -0.5f, 0, 0.46875f, 1, 1.53125f, 2, 2.25f, 2.5f, 2.5f], line.keyFrames.Select(key => key.position.Z));
        Assert.Equal([0, 0.5f, 0.96875f, 1, 1.0625f, 1, 0.71875f, 0.5f, 0.25f, 0], line.keyFrames.Select(key => key.speed));
        Assert.Equal([Idle, StartRun, Run, Run, Run, Run, Run, Run, StopRun, Idle], line.keyFrames.Select(key => key.animType));
        Assert.All(line.keyFrames, key => Assert.Equal((0, 0), (key.angle, key.sideTilt)));
        Assert.Equal(5, line.keyFrames[4].deltaMovement.Y * 10, 0.4f);
    }

    [Fact]
    public void Whoever_stands_keeps_his_facing()
    {
        var line = new TurnSketch().Keys("A1", 3, 180);
        Assert.Equal([0, 0.5f, 1, 1.5f, 2, 2.5f, 3, 6.5f], line.keyFrames.Select(key => key.t));
        // 180 comes back as -180, which is the same direction.
        Assert.All(line.keyFrames, key => Assert.Equal((-180, 0, Idle, false), (key.angle, key.speed, key.animType, key.moving)));
    }

    [Fact]
    public void A_kicker_faces_his_target_and_then_runs()
    {
        var line = new TurnSketch().Run("H2", "4,8>7,8 4,8 5,8! 6,8!").Keys("H2", 4);
        // The target is in the same row and a higher column, hence 90. He stands while he kicks.
        Assert.Equal((KickLow, 90, false), (line.keyFrames[1].animType, line.keyFrames[1].angle, line.keyFrames[1].moving));
        Assert.Equal(Run, line.keyFrames[5].animType);
        // Whoever kicks in full run goes on running.
        Assert.Equal(StartRun, new TurnSketch().Run("H2", "4,8^4,2 4,7! 4,6!").Keys("H2", 3).keyFrames[1].animType);
    }

    [Theory]
    [InlineData(GameplayEventType.Intercept, StealBall)]
    [InlineData(GameplayEventType.PickUp, InterceptLow)]
    [InlineData(GameplayEventType.InterceptLob, InterceptHigh)]
    public void Whoever_takes_the_ball_on_the_run_shows_it_and_looks_ahead(GameplayEventType kind, PlayerAnimationTimeline.AnimType shown)
    {
        // The short pass falls into the same step and must not displace the movement that wins the
        // ball.
        var line = new TurnSketch().Run("H2", "2,8 3,8! 4,8! 5,8! 6,8").Tell(2, kind, "H2").Tell(2, GameplayEventType.ShortPass, "H2").Keys("H2", 5);
        Assert.Equal(shown, line.keyFrames[4].animType);
        if (kind == GameplayEventType.InterceptLob) return;
        // The stored key looks straight ahead at 0 although he runs at 90; Smooth has to bridge
        // this from the keys around it. The times 0.8 to 1.2 surround this key, which is at 2.
        Assert.Equal(0, line.keyFrames[4].angle);
        for (var time = 0.8f; time < 1.2f; time += 0.05f)
        {
            var frame = line.GetInterpolatedFrame(time, out var before, out var after)!;
            RunningTurn.Smooth(frame, before!, after!);
            Assert.Equal(90, frame.angle, 0.5f);
            Assert.True(frame.deltaMovement.Y > 0.2f);
        }
    }

    [Fact]
    public void A_goalkeeper_runs_sideways_in_his_goal()
    {
        var sketch = new TurnSketch();
        // The keeper is searched for, so the test doesn't depend on his number.
        var keeper = Enumerable.Range(1, sketch.Match.Rules.PlayerCount).First(i => sketch.Find($"A{i}").IsGoalkeeper);
        var line = sketch.Run($"A{keeper}", "4,0 5,0! 5,0").Keys($"A{keeper}", 3, 180);
        Assert.Equal((Run, 180), (line.keyFrames[2].animType, line.keyFrames[2].angle));
        // He faces 180 and moves to a higher column, which is to his own negative X.
        Assert.True(line.keyFrames[2].deltaMovement.X < -0.1f);
    }

    [Fact]
    public void Sampling_eases_into_a_run_and_ends_on_the_stored_keys()
    {
        var line = new TurnSketch { Type = TurnResultType.HomeGoal }.Run("H1", "4,8 4,7! 4,6! 4,5!").Keys("H1", 4);
        // At either end the stored key itself is returned, not a copy: 4.25 is the time of the
        // last key at 8.5.
        Assert.Same(line.keyFrames[0], line.GetInterpolatedFrame(0, out _, out _));
        Assert.Same(line.keyFrames[^1], line.GetInterpolatedFrame(4.25f, out var before, out _));
        Assert.True(before!.postGoal);
        Assert.Equal(line.keyFrames[3].position, line.GetInterpolatedFrame(0.75f, out before, out _)!.position);
        Assert.Same(line.keyFrames[3], before);
        Assert.Equal(-0.5f, line.GetInterpolatedFrame(0.25f, out _, out _)!.position.Z, 1e-4f);
        // Time 3 is key time 6, between the last two keys, which share the place where he stopped.
        Assert.Equal(2.5f, line.GetInterpolatedFrame(3, out _, out _)!.position.Z, 1e-4f);
    }
}
