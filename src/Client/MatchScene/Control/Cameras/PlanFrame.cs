using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>
/// The part of the pitch that belongs in the picture while a turn is planned: the ball, all who wait for orders, then what counts
/// around them as long as it fits. It stands still, so that nothing moves away under the pointer: only when the selected player
/// could do much outside it grows, and stays so.
/// </summary>
internal sealed class PlanFrame
{
    private const float HeadHeight = 1.35f, GoalHeight = 1.7f, HalfWidth = 0.45f;

    // In units of the world, from the ball.
    private const float PlayerReach = 6, AttackReach = 11, DefenceReach = 5;

    // For opponents the picture needn't become as wide as for what the user must see.
    private const float LeastZoom = 0.63f, KeeperZoom = 0.95f, OpponentZoom = 1.12f, MostZoom = 1.6f;

    // Closer than for planning, with some grass around.
    private const float LeastPlayZoom = 1.2f, PastZoom = 1.62f, MostPlayZoom = 1.75f, PlayMargin = 0.85f, PlayStep = 0.25f;

    // A fight for the ball fills the picture, with room for the words above it.
    private const float MostDuelZoom = 2.5f, DuelMargin = 0.7f, DuelReach = 2.6f, WordHeight = 2.1f, BodyLength = 1.1f;

    // Between the scoreboard and the lower panels, in shares of the picture.
    private static readonly Vector2 s_low = new(0.005f, 0.17f), s_high = new(0.995f, 0.875f);

    // Of the panels that come with a selected player.
    private const float PanelHeight = 0.08f;

    private readonly List<(Weight Weight, float Distance, Part Part)> _parts = [];

    // What the picture holds now.
    private readonly List<Part> _frame = [];
    private (int Turn, Vector2 Window) _moment;
    private Vector3 _ball, _pivot;
    private readonly List<Part> _choices = [];
    private Quaternion _view;
    private Vector3 _eye;
    private Vector2 _scale;

    // What counts most comes first.
    private enum Weight
    {
        Ball,
        Own,
        Goal,
        Opponent,
        Keeper,
    }

    /// <summary>Nothing on the screen lies over it.</summary>
    public static bool Shows(Camera camera, Vector3 place)
    {
        var seen = camera.WorldToViewport(place);
        return new Rect(s_low, s_high - s_low).Contains(new Vector2(seen.X, seen.Y));
    }

    /// <returns>How much the lens narrows, and how far its picture moves then.</returns>
    public (float Zoom, Vector2 Shift) Fit(ZiZezoriDivodivova rig, Camera camera, Vector3 ball)
    {
        AimAtRest(rig, camera);
        var moment = (DoZiriVadeded.match.TurnID, rig.App.Graphics.Size);
        if (moment != _moment || Vector3.Distance(ball, _ball) > HalfWidth || Vector3.Distance(rig.Destination, _pivot) > HalfWidth)
        {
            (_moment, _ball, _pivot) = (moment, ball, rig.Destination);
            Gather(DoZiriVadeded.Current, ball);
            _frame.Clear();
            AddChoices(Fill(Box.None));
        }
        var box = MeasureAll(_frame);
        if (DoZiriVadeded.Current.playerSelection.SelectedPlayer is { } selected && !IsEnoughFor(selected, box.Shown)) box = Grow(box);
        var zoom = box.Zoom;
        return (NarrowingFor(zoom, rig.baseFOV), (s_low + s_high) / 2 - new Vector2(0.5f) - box.Middle * zoom);
    }

    // Of somebody far behind the ball, a few tiles may be missing: that is better than others that move away from the finger.
    private bool IsEnoughFor(PlayerManager selected, Box shown)
    {
        var (choices, missing) = (ChoicesOf(selected), 0);
        foreach (var part in choices)
            if (!shown.Contains(Measure(part.Place, part.Height))) missing++;
        return missing == 0 || selected.PlayerInstance is { BallPossesion: false } && missing < choices.Count / 2;
    }

    // The rig divides the lens's angle, not the size of what it sees.
    private static float NarrowingFor(float zoom, float degrees)
    {
        var half = degrees * MathF.PI / 360;
        return half / MathF.Atan(MathF.Tan(half) / zoom);
    }

    // Whoever can be tapped now finds his tiles in the picture: it needn't move then. Goalkeepers come last.
    private void AddChoices(Box box)
    {
        foreach (var view in DoZiriVadeded.Current.Views)
        {
            if (view is not { IsSeenAsOwn: true, PlayerInstance: { } player } || !box.CanTap(Measure(view.Transform.Position, 0).Middle)) continue;
            _choices.Clear();
            foreach (var column in DoZiriVadeded.Current.tiles)
            foreach (var tile in column)
                if (CanUse(player, tile.Cell)) _choices.Add(new Part(tile.position, 0));
            if (box.With(MeasureAll(_choices)) is not { Room: >= LeastZoom } larger) continue;
            box = larger;
            _frame.AddRange(_choices);
        }
    }

    private static bool CanUse(PlayerInstance player, FPoint cell) =>
        player.GetMoveValueForField(cell.X, cell.Y, -1, true) > 0 || player.GetKickValueForField(cell.X, cell.Y, -1) > 0;

    // With the choices; if that is too much, around them.
    private Box Grow(Box box)
    {
        var choices = MeasureAll(_choices);
        var isRoom = box.With(choices).Room >= LeastZoom;
        if (!isRoom) _frame.Clear();
        _frame.AddRange(_choices);
        return isRoom ? box.With(choices) : Fill(choices);
    }

    /// <summary>For a turn that is watched: the ball, where it goes, who plays it; and then where it came from.</summary>
    public (float Zoom, Vector2 Shift) FitPlay(ZiZezoriDivodivova rig, Camera camera, BallController ball)
    {
        Aim(rig, camera);
        var box = Measure(ball.Transform.Position, HeadHeight);
        if (DoZiriVadeded.Current.FindDuel() is { } duel) return FitDuel(duel, box);
        if (ball.AnimationTimeline is { } flight)
        {
            var now = ball.PlayedSeconds;
            for (var time = now; time <= flight.Length; time += PlayStep) Add(time, LeastPlayZoom);
            for (var time = now; time >= 0; time -= PlayStep) Add(time, PastZoom);

            void Add(float time, float least)
            {
                if (flight.GetInterpolatedFrame(time, 1) is { } moment) Take(Measure(moment.position with { Y = 0 }, HeadHeight), least);
            }
        }
        foreach (var view in DoZiriVadeded.Current.Views)
            if (view is { IsExtra: false } && Vector3.Distance(view.Transform.Position, ball.Transform.Position) < PlayerReach) Take(Measure(view.Transform.Position, HeadHeight), view.PlaysBall ? LeastPlayZoom : PastZoom);
        var zoom = Math.Clamp(box.Room * PlayMargin, LeastPlayZoom, MostPlayZoom);
        return (zoom, (s_low + s_high) / 2 - new Vector2(0.5f) - box.Middle * zoom);

        void Take(Box part, float least)
        {
            if (box.With(part) is var larger && larger.Room * PlayMargin >= least) box = larger;
        }
    }

    // From near: who has the ball, and who had it if he stands there.
    private (float Zoom, Vector2 Shift) FitDuel(Duel duel, Box box)
    {
        var winner = PlaceOf(duel.Winner);
        box = box.With(Measure(winner, WordHeight));
        if (!duel.Loser.IsNone && PlaceOf(duel.Loser) is var loser && Vector3.Distance(winner, loser) < DuelReach)
        {
            box = box.With(Measure(loser, HeadHeight));
            // There he will lie.
            if (duel.IsClose && loser != winner) box = box.With(Measure(loser + Vector3.Normalize(loser - winner) * BodyLength, 0));
        }
        var zoom = Math.Clamp(box.Room * DuelMargin, LeastPlayZoom, MostDuelZoom);
        return (zoom, (s_low + s_high) / 2 - new Vector2(0.5f) - box.Middle * zoom);

        // Two on one cell are shown apart.
        static Vector3 PlaceOf(MatchCode player) =>
            DoZiriVadeded.Current.playerWrangler.Get(player) is { } view ? view.Transform.Position + view.Aside : default;
    }

    // As seen from where the rig rests: whoever turns the wheel wants to see it larger.
    private void Aim(ZiZezoriDivodivova rig, Camera camera) => Aim(rig, rig.Transform.Position, camera.Transform.Rotation);

    // What moves there still changes the picture, not what belongs in it.
    private void AimAtRest(ZiZezoriDivodivova rig, Camera camera) => Aim(
        rig, rig.Destination, Angles.About(Vector3.UnitY, rig.nextAngle) * Angles.About(-Vector3.UnitX, 90 - PlayLens.RestPitch) * camera.Transform.LocalRotation);

    private void Aim(ZiZezoriDivodivova rig, Vector3 pivot, Quaternion rotation)
    {
        _view = Quaternion.Conjugate(rotation);
        _eye = pivot - Vector3.Transform(Vector3.UnitZ, rotation) * PlayLens.RestDistance;
        var size = rig.App.Graphics.Size;
        var height = 2 * MathF.Tan(rig.baseFOV * MathF.PI / 360);
        _scale = new Vector2(1 / (height * size.X / size.Y), 1 / height);
    }

    private void Gather(DoZiriVadeded scene, Vector3 ball)
    {
        _parts.Clear();
        Add(Weight.Ball, ball, 0);
        foreach (var view in scene.playerWrangler.allMgrs)
        {
            if (view?.PlayerInstance is not { } player) continue;
            var isNear = Vector3.Distance(view.Transform.Position, ball) < PlayerReach;
            // A goalkeeper can wait at the other end.
            if (view.IsSeenAsOwn) Add(isNear || !player.IsGoalkeeper ? Weight.Own : Weight.Keeper, view.Transform.Position, HeadHeight);
            else if (isNear) Add(Weight.Opponent, view.Transform.Position, HeadHeight);
        }
        AddGoal();
        _parts.Sort(static (a, b) => a.Weight == b.Weight ? a.Distance.CompareTo(b.Distance) : a.Weight.CompareTo(b.Weight));

        void Add(Weight weight, Vector3 place, float height) => _parts.Add((weight, Vector3.Distance(place, ball), new Part(place, height)));

        // The one to attack, if a few kicks lead there; the own one only when it is in danger.
        void AddGoal()
        {
            var ahead = DoZiriVadeded.EffectiveHomeSide ? 1 : -1;
            var line = (DoZiriVadeded.rules.FieldLength - 1) / 2f;
            if (line - ball.Z * ahead < AttackReach) Add(Weight.Goal, new Vector3(0, 0, line * ahead), GoalHeight);
            else if (line + ball.Z * ahead < DefenceReach) Add(Weight.Goal, new Vector3(0, 0, -line * ahead), GoalHeight);
        }
    }

    private List<Part> ChoicesOf(PlayerManager selected)
    {
        _choices.Clear();
        _choices.Add(new Part(selected.Transform.Position, HeadHeight));
        foreach (var column in DoZiriVadeded.Current.tiles)
        foreach (var tile in column)
            if (tile.GetMainIcon() >= 0) _choices.Add(new Part(tile.position, 0));
        return _choices;
    }

    private Box Fill(Box box)
    {
        foreach (var (weight, _, part) in _parts)
        {
            var least = weight switch { Weight.Opponent => OpponentZoom, Weight.Keeper => KeeperZoom, _ => LeastZoom };
            var larger = box.With(Measure(part.Place, part.Height));
            if (larger.Room < least) continue;
            box = larger;
            _frame.Add(part);
        }
        return box;
    }

    private Box MeasureAll(List<Part> parts)
    {
        var box = Box.None;
        foreach (var part in parts) box = box.With(Measure(part.Place, part.Height));
        return box;
    }

    // In shares of the picture, from the middle of the unmoved lens.
    private Box Measure(Vector3 place, float height)
    {
        var box = Box.None;
        foreach (var corner in (ReadOnlySpan<Vector3>)
                 [new(-HalfWidth, 0, -HalfWidth), new(HalfWidth, 0, -HalfWidth), new(-HalfWidth, 0, HalfWidth), new(HalfWidth, 0, HalfWidth), new(0, height, 0)])
        {
            var seen = Vector3.Transform(place + corner - _eye, _view);
            var point = new Vector2(seen.X, seen.Y) / seen.Z * _scale;
            box = box.With(new Box(point, point));
        }
        return box;
    }

    private readonly record struct Part(Vector3 Place, float Height);

    private readonly record struct Box(Vector2 Low, Vector2 High)
    {
        public static Box None => new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

        public Vector2 Middle => (Low + High) / 2;

        /// <summary>How much larger it could be shown.</summary>
        public float Room => Math.Min((s_high.X - s_low.X) / (High.X - Low.X), (s_high.Y - s_low.Y) / (High.Y - Low.Y));

        public float Zoom => Math.Clamp(Room, LeastZoom, MostZoom);

        /// <summary>All that is in the picture with it.</summary>
        public Box Shown => new(Middle - (s_high - s_low) / 2 / Zoom, Middle + (s_high - s_low) / 2 / Zoom);

        /// <summary>Also where the lower panels come only when somebody is selected.</summary>
        public bool CanTap(Vector2 point) => Math.Abs(point.X - Middle.X) < 0.5f / Zoom && point.Y < Shown.High.Y && point.Y > Shown.Low.Y - PanelHeight / Zoom;

        public Box With(Box other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

        public bool Contains(Box other) => With(other) == this;
    }
}
