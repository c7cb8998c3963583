namespace Zendria.Client.MatchScene.Visuals.Ball;

/// <summary>Lies on the ground under the ball, however it flies and rolls. Its colour tells whose ball it is.</summary>
internal sealed class BallMarker : Component
{
    private const float Height = 0.03f;

    protected override void OnAfterFrame()
    {
        if (Object.Parent is not { } ball) return;
        Transform.Rotation = Quaternion.Identity;
        Transform.Position = ball.Transform.Position with { Y = Height };
    }
}
