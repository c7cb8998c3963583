using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The part of the pitch that belongs in the picture while a turn is watched: the ball, where it goes, who plays it; and then where it came from.</summary>
internal sealed class PlayFrame
{
    // Closer than for planning, with some grass around.
    private const float LeastZoom = 1.2f, PastZoom = 1.62f, MostZoom = 1.75f, Margin = 0.85f, TimeStep = 0.25f;

    // A fight for the ball fills the picture, with room for the words above it.
    private const float MostDuelZoom = 2.5f, DuelMargin = 0.7f, DuelReach = 2.6f, WordHeight = 2.1f, BodyLength = 1.1f;

    private readonly UnmovedLens _lens = new();

    /// <returns>How much the lens narrows, and how far its picture moves then.</returns>
    public (float Zoom, Vector2 Shift) Fit(CameraRig rig, Camera camera, BallController ball)
    {
        _lens.Aim(rig, camera);
        var box = _lens.Measure(ball.Transform.Position, UnmovedLens.HeadHeight);
        if (MatchDirector.Current.FindDuel() is { } duel) return FitDuel(duel, box);
        if (ball.AnimationTimeline is { } flight)
        {
            var now = ball.PlayedSeconds;
            for (var time = now; time <= flight.Length; time += TimeStep) Add(time, LeastZoom);
            for (var time = now; time >= 0; time -= TimeStep) Add(time, PastZoom);

            void Add(float time, float least)
            {
                if (flight.GetInterpolatedFrame(time, 1) is { } moment) Take(_lens.Measure(moment.position with { Y = 0 }, UnmovedLens.HeadHeight), least);
            }
        }
        foreach (var view in MatchDirector.Current.Views)
            if (view is { IsExtra: false } && Vector3.Distance(view.Transform.Position, ball.Transform.Position) < PlanFrame.PlayerReach)
                Take(_lens.Measure(view.Transform.Position, UnmovedLens.HeadHeight), view.PlaysBall ? LeastZoom : PastZoom);
        var zoom = Math.Clamp(box.Room * Margin, LeastZoom, MostZoom);
        return (zoom, box.ShiftFor(zoom));

        void Take(SeenBox part, float least)
        {
            if (box.With(part) is var larger && larger.Room * Margin >= least) box = larger;
        }
    }

    // From near: who has the ball, and who had it if he stands there.
    private (float Zoom, Vector2 Shift) FitDuel(Duel duel, SeenBox box)
    {
        var winner = PlaceOf(duel.Winner);
        box = box.With(_lens.Measure(winner, WordHeight));
        if (!duel.Loser.IsNone && PlaceOf(duel.Loser) is var loser && Vector3.Distance(winner, loser) < DuelReach)
        {
            box = box.With(_lens.Measure(loser, UnmovedLens.HeadHeight));
            // There he will lie.
            if (duel.IsClose && loser != winner) box = box.With(_lens.Measure(loser + Vector3.Normalize(loser - winner) * BodyLength, 0));
        }
        var zoom = Math.Clamp(box.Room * DuelMargin, LeastZoom, MostDuelZoom);
        return (zoom, box.ShiftFor(zoom));

        // Two on one cell are shown apart.
        static Vector3 PlaceOf(MatchCode player) =>
            MatchDirector.Current.playerWrangler.Get(player) is { } view ? view.Feet : default;
    }
}
