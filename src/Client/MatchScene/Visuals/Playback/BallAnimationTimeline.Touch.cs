using Zendria.Client.MatchScene.Visuals.Ball;

namespace Zendria.Client.MatchScene.Visuals.Playback;

// The keys run from cell to cell, through the middle of whoever stands there. What is shown goes from foot to foot,
// and from a header down before the player.
public sealed partial class BallAnimationTimeline
{
    /// <summary>Where the ball meets a forehead: its middle above the ground, less the resting ball's own height.</summary>
    private const float HeadHeight = 1.08f;
    private const float HeadAhead = 0.42f;
    private const float Corner = 0.85f;
    private const float InTheAir = 0.5f;

    /// <summary>Half of the goal's mouth, what the ball keeps from a post and before the line, and how far inside it may be at the net.</summary>
    private const float GoalHalf = 1.5f, PostRoom = 0.25f, LineRoom = 0.45f, Turn = 0.55f;

    /// <summary>The place at which the ball is shown in a sampled moment.</summary>
    public Vector3 GetShownPosition(Keyframe frame) => _endsInGoal ? KeepOffSideNet(FindShown(frame)) : FindShown(frame);

    /// <summary>A shot from beside the goal goes along its line, and then in between the posts.</summary>
    private Vector3 KeepOffSideNet(Vector3 place)
    {
        var inside = Theme.Motions.Smooth((GoalHalf - PostRoom - MathF.Abs(place.X)) / Turn);
        var deepest = _grid.Length / 2f - LineRoom + inside * (GoalDepth + LineRoom);
        return place with { Z = Math.Clamp(place.Z, -deepest, deepest) };
    }

    private Vector3 FindShown(Keyframe frame)
    {
        if (frame.id < 0 || frame.id + 1 >= keyFrames.Count || frame == keyFrames[frame.id]) return frame.position + frame.touch;
        var (a, b) = (keyFrames[frame.id], keyFrames[frame.id + 1]);
        var f = (frame.t - a.t) / (b.t - a.t);
        if (FindLoser(a, b) is { } loser) return Mix(AtFeet(KeyAt(loser, frame.t)), b.position + b.touch, Theme.Motions.Smooth((f - 0.85f) / 0.15f));
        var shown = frame.position + a.touch * ((1 - f) * (1 - f)) + b.touch * (f * f);
        var fall = a.position.Y + a.touch.Y;
        if (!IsHeader(a)) return shown;
        var ahead = Vector3.Normalize(a.touch with { Y = 0 } + new Vector3(1e-4f, 0, 0));
        return shown with { Y = fall * (1 - f * f) } + ahead * (0.2f * MathF.Sin(f * MathF.PI));
    }

    /// <summary>Nobody lets go of the ball before the other one's foot is there.</summary>
    private PlayerInstance? FindLoser(Keyframe a, Keyframe b) =>
        a.trStep >= 0 && _ballLine[a.trStep] is { Kicked: false, Owner: { } loser } && _ballLine[b.trStep].Owner is { } winner && loser != winner ? loser : null;

    private static bool IsHeader(Keyframe key) =>
        key.position.Y > InTheAir && key.animType is AnimType.MoveWithPlayer or AnimType.StandWithPlayer;

    private void FindTouches()
    {
        for (var step = 0; step < _ballLine.Length; step++)
        {
            var (key, slice) = (keyFrames[step + 1], _ballLine[step]);
            if (slice.Owner is not { } owner) continue;
            if (slice.HomeGoalReached || slice.AwayGoalReached)
            {
                key.touch = new Vector3(FindCorner(key.position.X, keyFrames[step].position.X), 0, 0);
                continue;
            }
            var isKick = slice is { Kicked: true, KickStep: 0 };
            var isTaken = !slice.Kicked && step > 0 && _ballLine[step - 1].Kicked;
            if (isKick || isTaken) key.touch = (IsHeader(key) ? AtHead(owner, step) : AtFeet(owner, step)) - key.position;
        }
    }

    /// <summary>How far beside its cell a ball hits the net: behind the scorer nobody would see it.</summary>
    /// <param name="place">Along the goal line, from its middle.</param>
    /// <param name="before">A step earlier.</param>
    internal static float FindCorner(float place, float before)
    {
        var corner = MathF.Abs(before) > GoalHalf ? Corner / 2 : Corner;
        return place > 0.4f ? -corner : corner;
    }

    private Vector3 AtHead(PlayerInstance owner, int step)
    {
        var player = KeyOf(owner, step);
        return player.position + Ahead(player.angle) * HeadAhead + new Vector3(0, HeadHeight, 0);
    }

    private Vector3 AtFeet(PlayerInstance owner, int step) => AtFeet(KeyOf(owner, step));

    private static Vector3 AtFeet(PlayerAnimationTimeline.Keyframe player) => player.position + Ahead(player.angle) * BallController.FeetAhead;

    /// <summary>The ball's turn may be longer than that of the players.</summary>
    private PlayerAnimationTimeline.Keyframe KeyOf(PlayerInstance owner, int step) => LineOf(owner).GetFrameForStep(step) ?? LineOf(owner).keyFrames[^1];

    private PlayerAnimationTimeline.Keyframe KeyAt(PlayerInstance owner, float t) => LineOf(owner).GetInterpolatedFrame(t / 2, out _, out _) ?? LineOf(owner).keyFrames[^1];

    private PlayerAnimationTimeline LineOf(PlayerInstance owner) => _playerLines[owner.MatchTeamID][owner.MatchPlayerID];

    private static Vector3 Ahead(float angle)
    {
        var (sin, cos) = MathF.SinCos(Util.DegToRad(angle - 90));
        return new Vector3(cos, 0, -sin);
    }
}
