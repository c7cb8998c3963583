/*
 * Keeps where the ball was last for a turn: LastPosition returns the caller's lastPos and has no
 * setter to change it.
 */
using System.Numerics;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>How the ball moves through a turn.</summary>
public sealed partial class BallAnimationTimeline
{
    public BallAnimationTimeline(
        TurnResult turn, BallTimeline ballLine, PlayerAnimationTimeline[][] playerLines, Vector3 lastPos) => LastPosition = lastPos;

    public Vector3 LastPosition { get; }
}
