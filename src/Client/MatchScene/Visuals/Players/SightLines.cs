using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>Who hides what, and from where a turn's ball is hidden the least.</summary>
internal static class SightLines
{
    private const int Samples = 24;

    // What a player covers.
    private const float Width = 0.42f, Height = 1.45f;

    // The best distance, and what a unit more or less counts against a look at the ball.
    private const float Best = 6, Strain = 0.08f;

    private const float NetCost = 3;

    public static Vector3 ChooseBest(IEnumerable<Vector3> places, BallController ball, IEnumerable<PlayerManager> players)
    {
        if (ball.AnimationTimeline is not { } flight) return places.First();
        var views = players.ToList();
        var moments = Enumerable.Range(1, Samples).Select(i => i * flight.EndTime / 2 / Samples).Select(time => (
            Ball: flight.GetInterpolatedFrame(time, 1) is { } frame ? flight.GetShownPosition(frame) : Vector3.Zero,
            // One sees over a goalkeeper who has dived.
            Bodies: views.FindAll(view => view.Save is not { } save || time < save.Meets - KeeperSave.Lead)
                .ConvertAll(view => view.AnimationTimeline?.GetInterpolatedFrame(time, out _, out _)?.position ?? view.Transform.Position))).ToList();
        return places.MinBy(place => moments.Select((moment, i) => (i + 1f) / Samples * Cost(place, moment.Ball, moment.Bodies)).Sum());
    }

    /// <returns>One of them who hides the target from the eye.</returns>
    public static PlayerManager? FindHider(IEnumerable<PlayerManager?> players, Vector3 eye, Vector3 target, float width, float height = PlayerManager.BodyHeight)
    {
        foreach (var view in players)
            if (view is { modelContainer.ActiveSelf: true } && view.StandsBetween(eye, target, width, height)) return view;
        return null;
    }

    private static float Cost(Vector3 eye, Vector3 ball, List<Vector3> bodies) =>
        MathF.Abs(Vector3.Distance(eye, ball) - Best) * Strain + bodies.Count(body => Covers(body, eye, ball, Width, Height, 0.97f)) + (IsBehindNet(eye, ball) ? NetCost : 0);

    /// <summary>In the goal, but not seen through its mouth: it would seem to fly through the side of the net.</summary>
    private static bool IsBehindNet(Vector3 eye, Vector3 ball)
    {
        var line = MatchDirector.rules.FieldLength / 2f;
        var depth = MathF.Abs(ball.Z) - line;
        if (depth <= 0) return false;
        var share = depth / Math.Max(MathF.Abs(ball.Z - eye.Z), depth);
        return MathF.Abs(float.Lerp(ball.X, eye.X, share)) > MatchDirector.rules.GoalWidth / 2f - 0.2f;
    }

    /// <summary>Somebody stands in the line of sight.</summary>
    /// <param name="body">Where he stands.</param>
    /// <param name="eye">The camera.</param>
    /// <param name="target">What it looks at.</param>
    /// <param name="width">What he covers to either side.</param>
    /// <param name="height">How tall he is.</param>
    /// <param name="end">The share of the way up to which he counts: who has the ball stands as near to it.</param>
    internal static bool Covers(Vector3 body, Vector3 eye, Vector3 target, float width, float height, float end = 1)
    {
        var (way, place) = ((target - eye) with { Y = 0 }, (body - eye) with { Y = 0 });
        var share = Vector3.Dot(place, way) / way.LengthSquared();
        return share > 0 && share < end && Vector3.Distance(way * share, place) < width && float.Lerp(eye.Y, target.Y, share) < height;
    }
}
