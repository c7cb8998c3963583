/*
 * Checks how the ball's part of a turn becomes keyframes. Slices written by Flight and Rest go
 * into a TurnSketch, whose BallKeys builds the BallAnimationTimeline that is compared here. The
 * expected places follow from the rows: Z is 7.5 minus the row, so row 5 lies at 2.5, and the key
 * of a slice comes half a step after its number. The curve of a lob is checked by itself, without
 * a turn.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Visuals.Playback.BallAnimationTimeline.AnimType;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class BallKeyframeTests
{
    [Theory]
    [InlineData(0.425f, 4, 4.25f)]
    [InlineData(0.85f, 0, 8.5f)]
    [InlineData(0.9f, 0.2f, 9)]
    [InlineData(0.95f, 0, 9.5f)]
    [InlineData(1, 0, 10)]
    public void A_lob_flies_lands_hops_and_rolls(float phase, float height, float way)
    {
        // The way is the phase times the distance of 10. The height is 4 halfway to the landing at
        // 0.85, 0.2 in the middle of the hop, and 0 at 0.95, from where the ball rolls.
        var point = BallAnimationTimeline.GetLobPoint(Vector3.Zero, new Vector3(10, 0, 0), phase, 1);
        Assert.Equal((way, height), (point.X, point.Y), new Near());
        Assert.Equal(height / 2, BallAnimationTimeline.GetLobPoint(Vector3.Zero, new Vector3(10, 0, 0), phase, 0.5f).Y, 1e-3f);
        // A lob onto its own starting point has to stay there instead of rising.
        Assert.Equal(Vector3.One, BallAnimationTimeline.GetLobPoint(Vector3.One, Vector3.One, phase, 1));
    }

    [Fact]
    public void A_pass_flies_from_the_kicker_to_the_receiver()
    {
        var line = new TurnSketch().Run("H2", "4,8>4,5 4,8 4,8 4,8").Run("H3", "4,5 4,5 4,5 4,5")
            .Ball(Flight(0, 3, 4, 5, owner: "H2"), Flight(1, 3, 4, 5), Flight(2, 3, 4, 5), Rest(3, 4, 5, "H3"))
            .BallKeys(new Vector3(0, 0, -0.3f));
        Assert.Equal([0, 0.5f, 1.5f, 2.5f, 3.5f], line.keyFrames.Select(key => key.t));
        Assert.Equal([Idle, LowKick, LowKick, LowKick, StandWithPlayer], line.keyFrames.Select(key => key.animType));
        Assert.Equal(new Vector3(0, 0, -0.3f), line.keyFrames[1].position);
        Assert.Equal(2.5f, line.LastPosition.Z, 1e-4f);
        // Two steps pass in one unit of this time, so 1.5 means key time 3. The flight began at
        // 0.5 and takes 3 steps: (3 - 0.5) / 3.
        var late = line.GetInterpolatedFrame(1.5f, 1)!;
        Assert.Equal(2.5f / 3, late.flyPhase, 1e-4f);
        Assert.InRange(late.position.Z, 2, 2.5f);
    }

    [Fact]
    public void A_carried_ball_stays_before_the_feet_even_longer_than_the_players_have_keys()
    {
        var line = new TurnSketch().Run("H2", "4,8 4,7! 4,6!")
            .Ball([.. Enumerable.Range(0, 5).Select(step => Rest(step, 4, 8 - Math.Min(step, 2), "H2"))]).BallKeys(default);
        // Five slices of the ball meet a runner with three cells, so the last keys need his final
        // place. The ball lies 0.2 before him: row 8 gives -0.5 + 0.2, row 6 gives 1.5 + 0.2.
        Assert.Equal([Idle, MoveWithPlayer, MoveWithPlayer, MoveWithPlayer, StandWithPlayer, StandWithPlayer], line.keyFrames.Select(key => key.animType));
        Assert.Equal(-0.3f, line.keyFrames[1].position.Z, 1e-4f);
        Assert.Equal(1.7f, line.keyFrames[5].position.Z, 1e-4f);
    }

    [Fact]
    public void A_goal_ends_behind_the_line()
    {
        var shot = Flight(1, 2, 4, 15);
        var goal = Rest(2, 4, 15, "");
        goal["homeGoal"] = true;
        var line = new TurnSketch { Type = TurnResultType.AwayGoal }
            .Ball(Flight(0, 2, 4, 15), shot, goal).BallKeys(new Vector3(0, 0, -5.5f));
        // Row 15 is at -7.5; a goal carries the ball one further, and the earlier keys of the shot
        // must aim there too.
        Assert.Equal(-8.5f, line.LastPosition.Z, 1e-4f);
        Assert.All(line.keyFrames.Skip(1), key => Assert.Equal(-8.5f, key.kickTarget.Z, 1e-4f));
    }

    /// <summary>
    /// The step serves as the slice's number and as the progress of the kick, so a flight has to
    /// begin at step 0. It starts from 4,8.
    /// </summary>
    private static JObject Flight(int step, int length, int x, int y, string owner = "") => new()
    {
        ["T"] = step, ["kicked"] = true, ["possesion"] = owner.Length > 0, ["owner"] = owner, ["posX"] = x, ["posY"] = y,
        ["high"] = false, ["skip"] = false, ["kstartX"] = 4, ["kstartY"] = 8, ["ktargetX"] = x, ["ktargetY"] = y,
        ["kdestX"] = x, ["kdestY"] = y, ["klength"] = length, ["kstep"] = step, ["intercepted"] = false,
        ["homeGoal"] = false, ["awayGoal"] = false,
    };

    private static JObject Rest(int step, int x, int y, string owner) => new()
    {
        ["T"] = step, ["kicked"] = false, ["possesion"] = owner.Length > 0, ["owner"] = owner, ["posX"] = x, ["posY"] = y,
        ["homeGoal"] = false, ["awayGoal"] = false,
    };

    private sealed class Near : IEqualityComparer<(float, float)>
    {
        /// <summary>
        /// The deviations of both numbers are added before they are compared with the tolerance.
        /// </summary>
        public bool Equals((float, float) a, (float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 1e-3f;

        /// <summary>
        /// Nearly equal points must not differ in their hash, which a constant guarantees.
        /// </summary>
        public int GetHashCode((float, float) point) => 0;
    }
}
