using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>
/// How the ball moves through a turn: a key where it lay before, then one for each step at step + 0.5. Kicked it
/// flies from its last place to the target; carried it stays just ahead of the carrier's feet.
/// </summary>
public sealed partial class BallAnimationTimeline : KeyLine<BallAnimationTimeline.Keyframe>
{
    private readonly TurnResult _turn;
    private readonly BallTimeline _ballLine;
    private readonly PlayerAnimationTimeline[][] _playerLines;
    private readonly Vector3 _lastPos;
    private readonly PitchGrid _grid;
    private readonly bool _endsInGoal;

    /// <param name="playerLines">By side and player, in this turn.</param>
    /// <param name="lastPos">Where the ball lay before the turn.</param>
    public BallAnimationTimeline(
        TurnResult turn, BallTimeline ballLine, PlayerAnimationTimeline[][] playerLines, Vector3 lastPos)
    {
        _turn = turn;
        _ballLine = ballLine;
        _playerLines = playerLines;
        _lastPos = lastPos;
        _grid = playerLines[0][0].Grid;
        _endsInGoal = turn.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal;
        generateKeyframes();
        AssignIDs();
    }

    public Vector3 LastPosition => keyFrames.Count > 0 ? keyFrames[^1].position : _grid.ToWorld(_ballLine.First.Position);

    /// <summary>The ball at a playback time in seconds, of which a step takes half of one.</summary>
    public Keyframe? GetInterpolatedFrame(float time, float lobFactor)
    {
        var t = 2 * time;
        if (keyFrames.Count < 2 || t <= StartTime) return keyFrames.FirstOrDefault();
        if (t >= EndTime) return keyFrames[^1];
        var i = keyFrames.FindIndex(key => key.t > t) - 1;
        var (a, b) = (keyFrames[i], keyFrames[i + 1]);
        var f = (t - a.t) / (b.t - a.t);
        var flyPhase = float.Lerp(a.flyPhase, b.flyPhase, f);
        return new Keyframe(this)
        {
            t = t, flyPhase = flyPhase, animType = a.animType, trStep = a.trStep, id = a.id,
            position = GetInterpolatedBallPosition(a, b, f, flyPhase, a.animType, lobFactor),
        };
    }
}
