using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Layout;

namespace Zendria.Client.MatchScene.Visuals.Labels;

// What ended a turn is still read while the next one is planned: then it stands where it hides neither ball nor players, nor a goal if it can.
public sealed partial class PopupController
{
    private const float Step = 16, Air = 6, AsideSpeed = 9, BallWidth = 0.3f;

    // Further from its player it would seem to be about somebody else.
    private const float Near = 150;

    private static readonly Vector2[] s_ways = [.. Enumerable.Range(0, 16).Select(static way => new Vector2(MathF.Sin(way * MathF.Tau / 16), MathF.Cos(way * MathF.Tau / 16)))];

    // With how much each counts.
    private readonly List<(Rect Area, int Weight)> _seen = [];

    // Whom the words have to stay beside in a wide window.
    private Rect? _hero;

    // Where it is free, and how far it has come: both from the place that it is about.
    private Vector2 _free, _way;

    private bool _isAside;

    // There it does so at once: all that matters lies in the goal.
    private static bool IsPenalty => MatchDirector.match.PenaltyMode;

    private Vector2 StepAside(Vector2 place, Vector2 canvas)
    {
        if (!_tellsOfPlay || MatchDirector.State != (IsPenalty ? MatchState.TurnPlayback : MatchState.TurnStaging) || myCamera is not { } camera) return place;
        ListSeen(camera, canvas);
        _free = FindFree(place, canvas);
        _isAside |= _free != Vector2.Zero;
        _way += (_free - _way) * (IsPenalty ? 1 : App.Clock.Ease(AsideSpeed));
        return place + _way;
    }

    private Vector2 FindFree(Vector2 place, Vector2 canvas)
    {
        var (width, below, above) = Reach;
        // There it has no tip.
        if (Told != null) below -= Callout.TipSize;
        var scale = IsPenalty ? weight : PlanningWeight;
        var (low, size) = (new Vector2(-width / 2, -below) * scale, new Vector2(width, below + above) * scale);
        var most = canvas / 2 - new Vector2(Margin, HudGrowth.BoardsReach);
        var least = new Vector2(Margin, HudGrowth.BarReach) - canvas / 2;
        // It stays where it is as long as it can.
        var (best, fewest) = (_free, CountHidden(_free));
        for (var reach = 0f; reach < canvas.X / 2 && fewest > 0; reach += Step)
            foreach (var way in s_ways)
                if (CountHidden(way * reach) is var hidden && hidden < fewest) (best, fewest) = (way * reach, hidden);
        // Better nothing than words on somebody, or far from whom they are about. By then the camera has settled.
        if (_hero != null && fewest > 0 && weight <= PlanningWeight) Leave();
        return best;

        int CountHidden(Vector2 aside)
        {
            var area = new Rect(place + aside + low, size);
            var isInside = area.Min.X >= least.X && area.Min.Y >= least.Y && area.Max.X <= most.X && area.Max.Y <= most.Y;
            return isInside && IsNear(area) ? _seen.Sum(part => part.Area.Overlaps(area) ? part.Weight : 0) : int.MaxValue;
        }
    }

    private bool IsNear(Rect area) =>
        _hero is not { } hero || Vector2.Max(Vector2.Max(area.Min - hero.Max, hero.Min - area.Max), Vector2.Zero).Length() < Near;

    private void ListSeen(Camera camera, Vector2 canvas)
    {
        _seen.Clear();
        var (scene, goal, line) = (MatchDirector.Current, MatchDirector.rules.GoalWidth / 2f, MatchDirector.rules.FieldLength / 2f);
        _hero = App.Graphics.IsWide && Told?.Player is { } player ? Find(camera.SeeFigure(player.Feet)) : null;
        foreach (var view in scene.Views) Add(camera.SeeFigure(view.Feet), 1);
        Add(camera.See(scene.ball.Transform.Position, BallWidth, BallWidth), 3);
        // Near a goalkeeper there is often room only over his goal.
        foreach (var end in _hero is null || IsPenalty ? (ReadOnlySpan<float>)[-line, line] : [])
            Add(camera.See(new(-goal, 0, end), new(goal, 0, end), new(-goal, PlanFrame.GoalHeight, end), new(goal, PlanFrame.GoalHeight, end)), 3);

        void Add(Rect pixels, int weight) => _seen.Add((Find(pixels).Grow(Air), weight));

        Rect Find(Rect pixels)
        {
            var scale = canvas / App.Graphics.Size;
            return new Rect(pixels.Min * scale - canvas / 2, pixels.Size * scale);
        }
    }
}
