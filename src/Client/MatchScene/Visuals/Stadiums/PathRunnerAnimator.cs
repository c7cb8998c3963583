namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Lets two objects run along a short way again and again.</summary>
internal sealed class PathRunnerAnimator : Component
{
    private const float End = 5;

    public SceneObject? runner0 { get; set; }

    public SceneObject? runner1 { get; set; }

    /// <summary>Units a frame.</summary>
    public float speed { get; set; } = 0.2f;

    protected override void OnFrame()
    {
        Run(runner0);
        Run(runner1);
    }

    private void Run(SceneObject? runner)
    {
        if (runner == null) return;
        var place = runner.Transform.LocalPosition;
        place.X += speed;
        if (place.X > End) place.X -= 2 * End;
        runner.Transform.LocalPosition = place;
    }
}
