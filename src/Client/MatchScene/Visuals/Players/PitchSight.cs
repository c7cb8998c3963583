namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>The pitch as the camera sees it: X leads to its right, Y away from it.</summary>
internal readonly struct PitchSight
{
    private readonly Vector3 _right, _away;

    public PitchSight(Camera camera)
    {
        // It may look straight down, which leads nowhere on the pitch; its right side always does.
        _right = Vector3.Normalize(camera.Transform.Right with { Y = 0 });
        _away = new Vector3(-_right.Z, 0, _right.X);
    }

    /// <param name="way">On the pitch.</param>
    /// <param name="depth">How much a step away counts for, beside one to the right.</param>
    public Vector2 See(Vector3 way, float depth = 1) => new(Vector3.Dot(way, _right), Vector3.Dot(way, _away) * depth);

    public Vector3 Find(Vector2 seen, float depth = 1) => _right * seen.X + _away * (seen.Y / depth);
}
