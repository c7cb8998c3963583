namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>
/// Keeps the stands lively while nothing happens: by turns about half of the people raise their arms and sway. Whoever
/// cheers for a reason does only that.
/// </summary>
internal sealed class CrowdWaves : Component
{
    private const int HandsUp = 0, StandUp = 1, Waving = 2, Applause = 3;

    /// <summary>How far somebody stands up who only shifts on his seat.</summary>
    private const float Restless = 10;

    private const float Lean = 7;
    private (SkinnedMeshRenderer Renderer, Vector3 Angles)[] _figures = [];

    protected override void OnFirstFrame() => _figures =
        [.. Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true).Select(static figure => (figure, figure.Transform.LocalAngles))];

    protected override void OnFrame()
    {
        var time = App.Clock.Time;
        for (var i = 0; i < _figures.Length; i++)
        {
            var (figure, angles) = _figures[i];
            if (!figure.IsRunning) continue;
            // An irrational step between neighbours: no two of them move together, and no pattern shows.
            var phase = i * 2.399963f;
            var mood = Math.Clamp(MathF.Sin(time * (0.3f + i % 7 * 0.03f) + phase) * 4 + 0.5f, 0, 1) * Calm(figure);
            var beat = MathF.Sin(time * (3.4f + i % 5 * 0.4f) + phase * 3);
            figure.SetBlendShapeWeight(Waving, mood * (86 + 14 * beat));
            figure.Transform.LocalAngles = angles with { Z = Lean * mood * MathF.Sin(time * (2.2f + i % 3 * 0.3f) + phase) };
        }
    }

    private static float Calm(SkinnedMeshRenderer figure)
    {
        var busy = Math.Max(figure.GetBlendShapeWeight(HandsUp), figure.GetBlendShapeWeight(StandUp) - Restless);
        return 1 - Math.Clamp(Math.Max(busy, figure.GetBlendShapeWeight(Applause) * 2) / 80, 0, 1);
    }
}
