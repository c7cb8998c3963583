using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>
/// While a turn is watched, everybody makes room for whoever has the ball: a step aside, as the camera sees it. Only the
/// pictures move; the players stay where the match has them.
/// </summary>
internal sealed class ElbowRoom : Component
{
    /// <summary>What two players need beside each other, and what the ball needs of those who stand before it.</summary>
    private const float Shoulders = 0.8f, BallRoom = 0.72f;

    /// <summary>The same for somebody who falls over the other one's foot, and for a goalkeeper who lies in his goal.</summary>
    private const float FallRoom = 1.25f, DiveRoom = 1.35f;

    /// <summary>From that far behind each other they don't hide one another any more.</summary>
    private const float Behind = 1.5f;

    /// <summary>From the ball: who is further away may stand as he likes.</summary>
    private const float Crowd = 3.2f;

    private const float MostAside = 0.8f, Softness = 7;

    /// <summary>Whoever has no part in the play keeps that far from it, and seems further away than he is.</summary>
    private const float StageRoom = 1.25f, DuelRoom = 1.7f, ExtraRoom = 0.85f, MostBack = 1.5f, ExtraSize = 0.8f;

    /// <summary>Seen from above at a slant, heads hide more of what is behind them than of what is beside them.</summary>
    private const float Slant = 0.62f;

    /// <summary>He stays on his tile.</summary>
    private const float Peep = 0.42f, PeepReach = 1.6f;

    private const float LineRoom = 0.35f;

    private readonly Jostle _jostle = new();
    private Place[] _places = [];

    public PlayerWrangler? Wrangler { get; set; }

    // After the players, before the ball finds its place beside its carrier.
    public override int Order => 1;

    protected override void OnFrame()
    {
        if (Wrangler?.allMgrs is not { Length: > 0 } views || DoZiriVadeded.Instance is not { } scene || scene.currentCamera.OrNone() is not { } camera) return;
        if (_places.Length != views.Length) _places = [.. views.Select(static _ => new Place { Size = 1 })];
        var sight = new PitchSight(camera);
        // Before a fight there is no time to lose, however slowly it is shown.
        var ease = App.Clock.Ease(Softness * (DoZiriVadeded.State == MatchState.TurnPlayback ? 1 : scene.Timescale));
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { } view) continue;
            ShowSize(view, ref _places[i].Size, ease);
            if (view.Stage is { } stage) view.Aside = stage - view.Transform.Position;
            else if (view is { Save: { } save, TimelineAnimating: true }) view.Aside = save.Shift(view.TimelineTime);
            else view.Aside = sight.Find(_places[i].Aside += (FindRoom(views, i, sight) - _places[i].Aside) * ease);
        }
        _jostle.KeepApart(views, sight, App.Clock.Ease(Jostle.Softness * scene.Timescale));
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { Stage: null, Match.PenaltyMode: false } view) _places[i].Way = default;
            else view.Aside = _places[i].Way.Follow(scene, KeepOnPitch(view.Transform.Position + view.Aside, view.Rules), App.Clock.Delta) - view.Transform.Position;
        }
    }

    private static void ShowSize(PlayerManager view, ref float size, float ease)
    {
        size += ((StandsBack(view) ? ExtraSize : 1) - size) * ease;
        // From near, everybody is as tall as he is.
        view.shown?.Transform.LocalScale = new Vector3(view.Stage == null ? size : 1);
    }

    /// <summary>Where somebody would like to stand, seen from his place in the match.</summary>
    private static Vector2 FindRoom(PlayerManager?[] views, int self, PitchSight sight)
    {
        if (views[self] is not { } view) return Vector2.Zero;
        if (StandsBack(view)) return FindRetreat(views, self, sight);
        return new Vector2(view.IsWatched ? Math.Clamp(FindWay(views, self, sight), -MostAside, MostAside) : FindPeep(views, view, sight), 0);
    }

    private static bool StandsBack(PlayerManager view) =>
        view is { IsExtra: true, Stage: null } && view.IsWatched && DoZiriVadeded.State == MatchState.TurnPlayback;

    /// <summary>Nobody plays from within the net, nor from beside the side line.</summary>
    private static Vector3 KeepOnPitch(Vector3 place, GameRules rules)
    {
        var edge = new Vector3(rules.FieldWidth, 0, rules.FieldLength) / 2 - new Vector3(LineRoom, 0, LineRoom);
        return place with { X = Math.Clamp(place.X, -edge.X, edge.X), Z = Math.Clamp(place.Z, -edge.Z, edge.Z) };
    }

    /// <summary>While a turn is planned, an opponent who stands right behind one of the user's own players looks out beside him.</summary>
    private static float FindPeep(PlayerManager?[] views, PlayerManager view, PitchSight sight)
    {
        if (DoZiriVadeded.State != MatchState.TurnStaging || view.IsSeenAsOwn || view.Match is not { PenaltyMode: false }) return 0;
        foreach (var other in views)
        {
            if (other is not { IsSeenAsOwn: true }) continue;
            var gap = view.Transform.Position - other.Transform.Position;
            if (sight.See(gap) is { Y: > 0.5f and < PeepReach, X: > -0.4f and < 0.4f }) return -Peep;
        }
        return 0;
    }

    private static Vector2 FindRetreat(PlayerManager?[] views, int self, PitchSight sight)
    {
        if (views[self] is not { } view || DoZiriVadeded.Instance is not { ball: { } ball }) return Vector2.Zero;
        var room = view.Duel == null ? StageRoom : DuelRoom;
        var way = Leave(ball.Transform.Position, room, 1);
        for (var i = 0; i < views.Length; i++)
            if (i != self && views[i] is { } other) way += other.IsExtra ? Leave(other.Transform.Position, ExtraRoom, 0.5f) : Leave(other.Transform.Position + other.Aside, room, 1);
        return way.Length() > MostBack ? Vector2.Normalize(way) * MostBack : way;

        Vector2 Leave(Vector3 place, float room, float share)
        {
            var seen = sight.See(view.Transform.Position - place, Slant);
            var distance = seen.Length();
            if (distance >= room) return Vector2.Zero;
            var push = (distance < 0.05f ? new Vector2(self % 2 == 0 ? 1 : -1, 0) : seen / distance) * ((room - distance) * share);
            return push with { Y = push.Y / Slant };
        }
    }

    private static float FindWay(PlayerManager?[] views, int self, PitchSight sight)
    {
        if (views[self] is not { } view || DoZiriVadeded.Instance is not { ball: { } ball }) return 0;
        var place = view.Transform.Position;
        var toBall = place - ball.Transform.Position;
        var nearness = Math.Clamp(Crowd - toBall.Length(), 0, 1);
        var carrier = ball.FindCarrier();
        // Whoever kicks a ball or waits for it must be where it is.
        if (nearness == 0 || view == carrier || carrier == null && view.PlaysBall) return 0;
        var way = 0f;
        for (var i = 0; i < views.Length; i++)
        {
            if (i == self || views[i] is not { } other) continue;
            var (middle, width) = (other.Transform.Position, view.PlaysBall && other == carrier ? FallRoom : Shoulders);
            if (other.Save != null) (middle, width) = (middle + other.Dive, DiveRoom);
            var push = FindGap(sight.See(place - middle), width, self > i);
            way += other == carrier || other.PlaysBall ? push : push / 2;
        }

        // Only who stands nearer to the camera hides it.
        if (sight.See(toBall) is { Y: < 0.1f } seen) way += FindGap(seen, BallRoom, true);
        return way * nearness;
    }

    /// <summary>How far to go aside so that a gap of some width opens.</summary>
    private static float FindGap(Vector2 seen, float width, bool goesRight)
    {
        var hides = Math.Clamp((Behind - MathF.Abs(seen.Y)) / (Behind - 0.8f), 0, 1);
        var lack = Math.Max(width * hides - MathF.Abs(seen.X), 0);
        return MathF.Abs(seen.X) < 0.04f ? goesRight ? lack : -lack : MathF.CopySign(lack, seen.X);
    }

    private struct Place
    {
        /// <summary>The room that he makes, as the camera sees it from his place in the match.</summary>
        public Vector2 Aside;

        public float Size;
        public SeenWay Way;
    }
}
