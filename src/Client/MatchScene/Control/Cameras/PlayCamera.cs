using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Moves the main camera to where something happens; only a little, so that the pitch's middle stays in view.</summary>
internal sealed class PlayCamera(CameraRig rig, BallController ball)
{
    private const float SecondsAhead = 1.5f;

    public void ShowBall(float seconds = 1) => Show(ball.Transform.Position, seconds);

    public void Show(PlayerManager player) => Show(player.Transform.Position, 1);

    public bool Shows(PlayerManager player) => rig.cameraComponent is { } camera && PlanFrame.Shows(camera, player.Transform.Position);

    /// <param name="winner">Of the duel that is told at this moment.</param>
    public void FollowPlay(PlayerManager? winner) => Show(FindPlay(winner), 0.1f);

    // The middle of what the ball still does, so that the picture needn't follow every touch.
    private Vector3 FindPlay(PlayerManager? winner)
    {
        var place = ball.Transform.Position;
        if (winner != null) return (winner.Transform.Position + place) / 2;
        if (ball.AnimationTimeline is not { } flight) return place;
        var (low, high) = (place, place);
        for (var time = ball.PlayedSeconds; time <= Math.Min(flight.Length, ball.PlayedSeconds + SecondsAhead); time += 0.25f)
        {
            if (flight.GetInterpolatedFrame(time, 1) is not { } moment) continue;
            (low, high) = (Vector3.Min(low, moment.position), Vector3.Max(high, moment.position));
        }
        return (low + high) / 2;
    }

    private void Show(Vector3 place, float seconds) =>
        rig.MoveToTarget(new Vector3(place.X * 0.7f, 0, place.Z * 0.85f), seconds);
}
