/*
 * Names the movement a key begins: new keys are Idle, and AddAction's choices make ComputeAngles()
 * pass over a key.
 */
namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class PlayerAnimationTimeline
{
    public enum AnimType
    {
        Idle = 0,
        StartRun = 1,
        Run = 2,
        StopRun = 3,
        TurnLeft = 4,
        TurnRight = 5,
        KickLow = 6,
        KickHigh = 7,
        StealBall = 8,
        LoseBall = 9,
        InterceptLow = 10,
        InterceptHigh = 11,
        ReceiveBall = 12,
    }
}
