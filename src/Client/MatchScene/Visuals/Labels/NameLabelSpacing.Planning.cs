using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Visuals.Labels;

// A turn is planned by pressing on players and their names: each name keeps its place as long as the picture stands still.
internal sealed partial class NameLabelSpacing
{
    // Two names in one place can't be read, and a face is worth more than a body.
    private const float Crowding = 5, Face = 2;

    // More than all else together: without a free place it isn't shown.
    private const float Hidden = 100000;

    // What a name hides counts less where it stands already.
    private const float Habit = 0.7f;

    // On the canvas. What moves less stands still.
    private const float Stillness = 1.5f;

    // From the middle of a tile, in metres: nearer to it a name is in the way.
    private const float TileReach = 0.3f;

    // Above him or below, and how far aside, as a share of the name's width. The best first.
    private static readonly (bool IsBelow, float Aside)[] s_places =
    [
        (false, 0), (false, -0.2f), (false, 0.2f), (true, 0), (true, -0.2f), (true, 0.2f),
        (false, -0.35f), (false, 0.35f), (true, -0.35f), (true, 0.35f),
        (false, -0.45f), (false, 0.45f), (true, -0.45f), (true, 0.45f),
    ];

    // Where all that would hide a face: beside his head or his feet.
    private static readonly (bool IsBelow, float Aside)[] s_besideHim = [(false, -Beside), (false, Beside), (true, -Beside), (true, Beside)];

    private static readonly (bool IsBelow, float Aside)[] s_allPlaces = [.. s_places, .. s_besideHim];

    // How far the badge of a hidden tile looks out over his hair, in metres.
    private const float BadgeReach = 0.24f;

    // On the canvas: the tiles that are offered. Vital are shots, and the only one that a lesson lets the user tap.
    private readonly List<(Vector2 Place, bool IsVital)> _aims = [];

    private Vector2 _ball;

    private void Plan()
    {
        if (HasMoved()) ChoosePlaces();
        FindArrows();
        FindAims();
        _taken.Clear();
        TakeEvents();
        foreach (var label in _labels.OrderByDescending(FocusOf)) label.IsShown = MakeRoom(label) && Claim(label);
    }

    // A name goes where it hides what matters more. Who is a defender, and whose power-up is ready, stays to be seen.
    private bool MakeRoom(PlayerNameLabelController label)
    {
        var isAimedAt = FocusOf(label) > 0;
        label.IsBrief = label.IsCrowded && !isAimedAt;
        label.IsBrief = label.IsBrief || HidesOrder(label) || HidesAim(label);
        return (isAimedAt || label.Top > HudGrowth.BarReach - label.CanvasSize.Y / 2) && !HidesAim(label);
    }

    private bool HasMoved()
    {
        var ball = _taken.Count > 0 ? _taken[0].Center : default;
        if (Vector2.Distance(ball, _ball) < Stillness && !_labels.Exists(static label => Vector3.Distance(label.Stand, label.PlannedStand) > Stillness)) return false;
        _ball = ball;
        foreach (var label in _labels) label.PlannedStand = label.Stand;
        return true;
    }

    private void ChoosePlaces()
    {
        var ball = _taken.Count;
        ChoosePlaces(null);
        // Everybody plans around whoever has the ball: the others make room for his name if they can.
        if (_labels.Find(static label => label.Player is { PlayerInstance.BallPossesion: true }) is not { IsCrowded: true } holder) return;
        _taken.RemoveRange(ball, _taken.Count - ball);
        ChoosePlaces(holder);
    }

    private void ChoosePlaces(PlayerNameLabelController? holder)
    {
        foreach (var label in _labels)
        {
            label.IsBrief = false;
            ChoosePlace(label, s_places, holder);
            if (label == holder && !label.IsFree) ChoosePlace(label, [(label.IsBelow, label.Aside), .. s_besideHim], holder);
            label.IsBrief = label.IsCrowded = !label.IsFree && (label != holder || label.Player is not { IsSeenAsOwn: true });
            if (label.IsCrowded) ChoosePlace(label, s_allPlaces, holder);
            _taken.Add(BoxOf(label).Grow(Gap));
        }
    }

    private void ChoosePlace(PlayerNameLabelController label, (bool IsBelow, float Aside)[] places, PlayerNameLabelController? holder)
    {
        var (stood, best, least) = ((label.IsBelow, label.Aside), places[0], float.MaxValue);
        foreach (var place in places)
        {
            (label.IsBelow, label.Aside) = place;
            var box = BoxOf(label);
            var harm = FindHarm(label, box) * (place == stood ? Habit : 1) + (IsFree(label, box) ? 0 : Hidden);
            if (holder != null && holder != label) harm += Crowding * box.FindCommonArea(BoxOf(holder).Grow(Gap));
            if (harm < least) (best, least) = (place, harm);
        }
        (label.IsBelow, label.Aside) = best;
        label.IsFree = IsFree(label, BoxOf(label));
    }

    private bool IsFree(PlayerNameLabelController label, Rect box) =>
        !_taken.Exists(box.Overlaps) && !_labels.Exists(other => HeadOf(other).Overlaps(box));

    private float FindHarm(PlayerNameLabelController label, Rect box) => box.Max.Y >= label.CanvasSize.Y / 2 - HudGrowth.BoardsReach ? float.MaxValue
        : Crowding * _taken.Sum(box.FindCommonArea) + _labels.Where(other => other != label).Sum(other => box.FindCommonArea(BodyOf(other)) + Face * box.FindCommonArea(HeadOf(other)));

    private bool Claim(PlayerNameLabelController label)
    {
        var box = BoxOf(label);
        if (_taken.Exists(box.Overlaps)) return false;
        _taken.Add(box);
        return true;
    }

    private static int FocusOf(PlayerNameLabelController label) => label.Player switch { { Selected: true } => 2, { Hovered: true } => 1, _ => 0 };

    private void FindAims()
    {
        _aims.Clear();
        if (_labels is not [var any, ..] || MatchDirector.Instance is not { tileManager: { } tiles }) return;
        foreach (var tile in tiles.Offered) _aims.Add((any.ToCanvas(tile.position), tile == tiles.Tinted || tile.Meaning == TileMeaning.Shot));
    }

    // In a tall window the chosen player's name lies on no tile behind him.
    private bool HidesAim(PlayerNameLabelController label)
    {
        var isVitalOnly = label.Player is { Hovered: true } || label.Player is { Selected: true } && !App.Graphics.IsWide;
        var box = BoxOf(label).Grow(TileReach * label.Metre);
        return _aims.Exists(aim => (aim.IsVital || !isVitalOnly) && box.Contains(aim.Place));
    }

    // With the room over his head: a name there would seem to be his.
    private static Rect BodyOf(PlayerNameLabelController label) =>
        new(label.Feet.X - 0.3f * label.Metre, label.Feet.Y, 0.6f * label.Metre, label.Top - label.Feet.Y + label.Size.Y);

    // With room for such a badge, also where there is none now: names would hop with each order.
    private static Rect HeadOf(PlayerNameLabelController label) =>
        new(label.Feet.X - 0.3f * label.Metre, label.Top - 0.6f * label.Metre, 0.6f * label.Metre, (0.6f + BadgeReach) * label.Metre);
}
