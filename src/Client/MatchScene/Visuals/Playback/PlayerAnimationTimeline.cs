using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>
/// How a player moves through a turn. Keys lie half a step apart: one on each step's cell, at step + 0.5, and one
/// halfway between two cells. A last one far behind the turn's end holds him on his final cell.
/// </summary>
public sealed partial class PlayerAnimationTimeline : KeyLine<PlayerAnimationTimeline.Keyframe>
{
    private readonly PlayerManager _pmgr;
    private readonly PlayerTimeline _timeline;
    private readonly BallTimeline _ballLine;
    private readonly TurnResult _turn;
    private readonly float _prevAngle;
    private readonly int _maxLen;

    /// <param name="maxLen">The steps that every player's keys cover in this turn.</param>
    /// <param name="prevAngle">The facing before the turn.</param>
    public PlayerAnimationTimeline(
        TurnResult turn, PlayerManager pmgr, PlayerTimeline timeline, BallTimeline ballLine, int maxLen, float prevAngle)
    {
        _turn = turn;
        _pmgr = pmgr;
        _timeline = timeline;
        _ballLine = ballLine;
        _maxLen = maxLen;
        _prevAngle = prevAngle;
        Grid = new PitchGrid(pmgr.Rules);
        generateKeyframes();
    }

    /// <summary>Begins as the sides line up: home towards row 0, away against it.</summary>
    public PlayerAnimationTimeline(TurnResult turn, PlayerManager pmgr, PlayerTimeline timeline, BallTimeline ballLine, int maxLen)
        : this(turn, pmgr, timeline, ballLine, maxLen, pmgr.MatchTeamID == 0 ? 0 : 180) { }

    public PitchGrid Grid { get; }

    public float LastAngle => keyFrames.Count > 0 ? keyFrames[^1].angle : _prevAngle;

    public PlayerTimeline LogicTimeline => _timeline;

    public int GetFrameIDForStep(int step) => keyFrames.FindIndex(key => key.trStep == step);

    public void insertFrame(Keyframe key)
    {
        var later = keyFrames.FindIndex(other => other.t > key.t);
        keyFrames.Insert(later < 0 ? keyFrames.Count : later, key);
    }

    /// <summary>The facing of a direction in cells, where y grows with the row.</summary>
    private static float Facing(float x, float y) => Util.WrapAngle(Util.RadToDeg(MathF.Atan2(y, x)) + 90);

    /// <summary>Rows grow against z.</summary>
    private static float Facing(Vector3 way) => Facing(way.X, -way.Z);
}
