using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>
/// The part of the pitch that belongs in the picture while a turn is planned: the ball, all who wait for orders, then what counts
/// around them as long as it fits. It stands still, so that nothing moves away under the pointer: only when the selected player
/// could do much outside it grows, and stays so.
/// Whoever turns a number here looks at the gallery's pages "Match/Whom to choose", "Where to kick", "A shot at goal" and "Far away", at
/// 540 x 960, 900 x 1200, 1280 x 720 and 1600 x 900.
/// </summary>
internal sealed class PlanFrame
{
    /// <summary>In units of the world, from the ball.</summary>
    public const float PlayerReach = 6;

    public const float GoalHeight = 1.35f;

    private const float AttackReach = 11, DefenceReach = 5, NetDepth = 0.85f;

    // Whoever has the ball leads it beside him, and his name is wider than he is.
    private const float BallRoom = 1;

    // Opponents and the own goal belong in it only where that costs little.
    private const float LeastZoom = 0.46f, UsualZoom = 0.63f, OwnGoalZoom = 0.95f, OpponentZoom = 1.12f, MostZoom = 1.6f;

    private readonly List<(Weight Weight, float Distance, Part Part)> _parts = [];

    // What the picture holds now.
    private readonly List<Part> _frame = [];
    private (int Turn, Vector2 Window) _moment;
    private Vector3 _ball, _pivot;

    // The ball is near the own goal: nothing on that side may leave the picture for the other one.
    private bool _isAtOwnGoal;
    private readonly List<Part> _choices = [];
    private readonly UnmovedLens _lens = new();

    // What counts most comes first.
    private enum Weight
    {
        Ball,
        Own,
        Goal,
        Opponent,

        /// <summary>The own goalkeeper and the goal to attack, when they are at the other end.</summary>
        Far,

        /// <summary>While it is safe.</summary>
        OwnGoal,
    }

    /// <summary>Nothing on the screen lies over it.</summary>
    public static bool Shows(Camera camera, Vector3 place) => SeenBox.IsFree(camera.WorldToViewport(place));

    /// <param name="distance">How much further away than usual the camera comes to stand.</param>
    /// <returns>How much the lens narrows, how far its picture moves then, how much further to either side it could, and how far up at most.</returns>
    public (float Zoom, Vector2 Shift, float Slack, float Highest) Fit(CameraRig rig, Camera camera, Vector3 ball, float distance)
    {
        _lens.AimAtRest(rig, camera, distance);
        var moment = (MatchDirector.match.TurnID, rig.App.Graphics.Size);
        if (moment != _moment || Vector3.Distance(ball, _ball) > UnmovedLens.HalfWidth || Vector3.Distance(rig.Destination, _pivot) > UnmovedLens.HalfWidth)
        {
            (_moment, _ball, _pivot) = (moment, ball, rig.Destination);
            Gather(MatchDirector.Current, ball);
            _frame.Clear();
            AddChoices(Fill(SeenBox.None));
        }
        var box = MeasureAll(_frame);
        if (MatchDirector.Current.playerSelection.SelectedPlayer is { } selected && !IsEnoughFor(selected, box.ShownAt(ZoomFor(box)))) box = Grow(box);
        var zoom = ZoomFor(box);
        var (shift, slack) = ShowNet(box.ShiftFor(zoom), box.SlackAt(zoom), zoom, rig.App.Graphics.IsWide);
        return (rig.NarrowingFor(zoom * distance), shift, slack, FreeHeads(rig.App.Graphics, zoom, shift, slack));
    }

    // Across a wide window the scoreboard lies before the pitch's upper edge: the picture moves down if it hides somebody's head there, as far as
    // all that belongs in it stays above the turn's bar.
    private float FreeHeads(Display graphics, float zoom, Vector2 shift, float slack)
    {
        if (!graphics.IsWide) return float.PositiveInfinity;
        var canvas = Canvas.SizeOn(graphics.Size);
        var side = ScoreboardLayout.Side * HudGrowth.Scale / canvas.X + slack;
        var highest = float.PositiveInfinity;
        foreach (var view in MatchDirector.Current.Views)
        {
            var figure = _lens.Measure(view.Transform.Position, UnmovedLens.HeadHeight);
            if (figure.Low.X * zoom + shift.X > side || figure.High.X * zoom + shift.X < -side) continue;
            highest = Math.Min(highest, 0.5f - HudGrowth.BoardsReach / canvas.Y - figure.High.Y * zoom);
        }
        return Math.Max(highest, shift.Y - SeenBox.RoomBelow);
    }

    // Across a wide window the goal to attack is seen as a whole if its posts are. That costs some margin behind the own one, and no tile gets smaller.
    private (Vector2 Shift, float Slack) ShowNet(Vector2 shift, float slack, float zoom, bool isWide)
    {
        if (!isWide || _isAtOwnGoal) return (shift, slack);
        var posts = MeasureGoal(0, GoalHeight);
        var goal = posts.With(MeasureGoal(NetDepth / 2, GoalHeight)).With(MeasureGoal(NetDepth, 0));
        if (!IsInside(posts.Low.X) || !IsInside(posts.High.X)) return (shift, slack);
        shift.X -= Math.Max(0, SeenAt(goal.High.X) - 1) + Math.Min(0, SeenAt(goal.Low.X));
        return (shift, Math.Max(0, Math.Min(slack, Math.Min(SeenAt(goal.Low.X), 1 - SeenAt(goal.High.X)))));

        float SeenAt(float x) => x * zoom + shift.X + 0.5f;

        bool IsInside(float x) => SeenAt(x) is >= 0 and <= 1;
    }

    // At its posts, or so far behind them.
    private SeenBox MeasureGoal(float depth, float height)
    {
        var post = new Vector3(MatchDirector.rules.GoalWidth / 2f, 0, (MatchDirector.rules.FieldLength / 2f + depth) * Ahead);
        return _lens.Measure(post, height, 0).With(_lens.Measure(post with { X = -post.X }, height, 0));
    }

    private static int Ahead => MatchDirector.EffectiveHomeSide ? 1 : -1;

    private static float ZoomFor(SeenBox box) => Math.Clamp(box.Room, LeastZoom, MostZoom);

    // Of somebody far behind the ball, a few tiles may be missing: that is better than others that move away from the finger.
    private bool IsEnoughFor(PlayerManager selected, SeenBox shown)
    {
        var (choices, missing) = (ChoicesOf(selected), 0);
        foreach (var part in choices)
            if (!shown.Contains(Measure(part))) missing++;
        return missing == 0 || selected.PlayerInstance is { BallPossesion: false } && missing < choices.Count / 2;
    }

    // Whoever can be tapped now finds his tiles in the picture: it needn't move then. Goalkeepers come last.
    private void AddChoices(SeenBox box)
    {
        foreach (var view in MatchDirector.Current.Views)
        {
            if (view is not { IsSeenAsOwn: true, PlayerInstance: { } player } || !box.CanTap(_lens.Measure(view.Transform.Position, 0).Middle, ZoomFor(box))) continue;
            _choices.Clear();
            foreach (var column in MatchDirector.Current.tiles)
            foreach (var tile in column)
                if (player.CanUse(tile.Cell, -1)) _choices.Add(new Part(tile.position, 0));
            var choices = MeasureAll(_choices);
            if (!HasRoomFor(choices, box)) continue;
            box = box.With(choices);
            _frame.AddRange(_choices);
        }
    }

    private static bool HasRoomFor(SeenBox choices, SeenBox box) => box.With(choices).Room >= Math.Min(UsualZoom, box.Room);

    // With the choices; if that is too much, around them.
    private SeenBox Grow(SeenBox box)
    {
        var choices = MeasureAll(_choices);
        var isRoom = HasRoomFor(choices, box);
        if (!isRoom) _frame.Clear();
        _frame.AddRange(_choices);
        return isRoom ? box.With(choices) : Fill(choices);
    }

    private void Gather(MatchDirector scene, Vector3 ball)
    {
        _parts.Clear();
        Add(Weight.Ball, ball, 0, BallRoom);
        foreach (var view in scene.playerWrangler.allMgrs)
        {
            if (view?.PlayerInstance is not { } player) continue;
            var isNear = Vector3.Distance(view.Transform.Position, ball) < PlayerReach;
            // A goalkeeper can wait at the other end.
            if (view.IsSeenAsOwn) Add(isNear || !player.IsGoalkeeper ? Weight.Own : Weight.Far, view.Transform.Position, UnmovedLens.HeadHeight);
            else if (isNear) Add(Weight.Opponent, view.Transform.Position, UnmovedLens.HeadHeight);
        }
        AddGoals();
        _parts.Sort(static (a, b) => a.Weight == b.Weight ? a.Distance.CompareTo(b.Distance) : a.Weight.CompareTo(b.Weight));

        void Add(Weight weight, Vector3 place, float height, float halfWidth = UnmovedLens.HalfWidth) =>
            _parts.Add((weight, Vector3.Distance(place, ball), new Part(place, height, halfWidth)));

        // The one to attack, first of all if a few kicks lead there; the own one counts as much only when it is in danger.
        void AddGoals()
        {
            var line = (MatchDirector.rules.FieldLength - 1) / 2f;
            AddPosts(line - ball.Z * Ahead < AttackReach ? Weight.Goal : Weight.Far, Ahead);
            _isAtOwnGoal = line + ball.Z * Ahead < DefenceReach;
            AddPosts(_isAtOwnGoal ? Weight.Goal : Weight.OwnGoal, -Ahead);

            // The own goalkeeper has the ball: he and the whole goal behind him are seen.
            if (scene.App.Graphics.IsWide && MatchDirector.match.PlayerWithBall is { IsGoalkeeper: true, IsInOwnGoalArea: true } keeper
                && scene.playerWrangler.Get(keeper) is { IsSeenAsOwn: true }) AddPosts(Weight.Ball, -Ahead, NetDepth);
        }

        // Whoever sees them and the ball also sees the gold tiles.
        void AddPosts(Weight weight, int end, float depth = 0)
        {
            var post = new Vector3(MatchDirector.rules.GoalWidth, 0, (MatchDirector.rules.FieldLength + 2 * depth) * end) / 2;
            Add(weight, post, GoalHeight, 0);
            Add(weight, post with { X = -post.X }, GoalHeight, 0);
        }
    }

    private List<Part> ChoicesOf(PlayerManager selected)
    {
        _choices.Clear();
        _choices.Add(new Part(selected.Transform.Position, UnmovedLens.HeadHeight));
        foreach (var column in MatchDirector.Current.tiles)
        foreach (var tile in column)
            if (tile.GetMainIcon() >= 0) _choices.Add(new Part(tile.position, 0));
        return _choices;
    }

    private SeenBox Fill(SeenBox box)
    {
        foreach (var (weight, _, part) in _parts)
        {
            var larger = box.With(Measure(part));
            if (larger.Room < LeastZoomFor(weight)) continue;
            box = larger;
            _frame.Add(part);
        }
        return box;
    }

    private static float LeastZoomFor(Weight weight) => weight switch
    {
        Weight.Opponent => OpponentZoom,
        Weight.OwnGoal => OwnGoalZoom,
        _ => LeastZoom,
    };

    private SeenBox Measure(Part part) => _lens.Measure(part.Place, part.Height, part.HalfWidth);

    private SeenBox MeasureAll(List<Part> parts)
    {
        var box = SeenBox.None;
        foreach (var part in parts) box = box.With(Measure(part));
        return box;
    }

    private readonly record struct Part(Vector3 Place, float Height, float HalfWidth = UnmovedLens.HalfWidth);
}
