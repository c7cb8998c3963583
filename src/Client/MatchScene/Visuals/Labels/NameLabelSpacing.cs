using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>
/// Gives every player's label a free place beside him: off the other players, their labels and the orders on the grass.
/// Where there is little room, the less important ones lose their names, or go.
/// </summary>
internal sealed partial class NameLabelSpacing : Component
{
    /// <summary>How far the boards at the upper edge reach down during a match, with some room below them.</summary>
    public static float ScoreboardReach => 142 * HudGrowth.ScaleIn(DoZiriVadeded.Current.App.Graphics.Size);

    private const float Gap = 3, Calm = 8, Softness = 12, PathWidth = 8;
    // How far up the lower panels reach.
    private static float PanelReach => 110 * HudGrowth.ScaleIn(DoZiriVadeded.Current.App.Graphics.Size);

    // From the middle of a tile, in metres: nearer to it a name is in the way.
    private const float TileReach = 0.5f;

    // What a name hides counts less where it stands already: it mustn't hop.
    private const float Habit = 0.7f;

    // Two names in one place can't be read; a body behind a name is still seen.
    private const float Crowding = 5;

    private const int Hidden = -1, PathPoints = 16;

    private static readonly (bool IsShort, bool IsBelow)[] s_forms = [(false, false), (true, false), (false, true), (true, true)];

    // The best first: a name, wherever it stands, says more than a kind.
    private static readonly int[] s_choices = [0, 2, 1, 3];

    // The forms with and without a name, and how far it may stand aside in a crowd, as a share of its width.
    private static readonly int[] s_named = [0, 2], s_nameless = [1, 3];
    private static readonly float[] s_asides = [0, -0.2f, 0.2f, -0.35f, 0.35f];

    private readonly List<PlayerNameLabelController> _labels = [];
    private readonly List<Rect> _taken = [];
    private readonly List<Vector2> _paths = [];
    // About players.
    private readonly List<PopupController> _words = [];

    /// <summary>Puts the names under the players' feet, for when they look at the camera.</summary>
    public bool ShowsFaces { get; set; }

    // After the labels have followed their players.
    public override int Order => 11;

    private static bool IsPlanning => DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnStaging;

    private static bool IsPlaying => DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnPlayback;

    protected override void OnAfterFrame()
    {
        _labels.Clear();
        foreach (var child in Object.Children)
            if (child.GetComponent<PlayerNameLabelController>() is { IsRunning: true } label) _labels.Add(label);
        _labels.Sort(static (a, b) => RankOf(a) == RankOf(b) ? a.Feet.Y.CompareTo(b.Feet.Y) : RankOf(b) - RankOf(a));
        _taken.Clear();
        TakeBall();
        TakeEvents();
        FindPaths();
        var share = App.Clock.Ease(Softness);
        PlaceCaptions(share);
        // While an order is chosen, the tiles must be seen.
        var isChoosing = _labels.Exists(static label => label.Player is { Selected: true });
        foreach (var label in _labels)
        {
            var form = IsPlanning && !IsInFocus(label) && !IsThreat(label) && (isChoosing || !IsForPlanning(label)) ? Hidden : ChooseForm(label);
            if (form != Hidden)
            {
                label.IsShort = s_forms[form].IsShort;
                _taken.Add(BoxOf(label, form));
            }
            label.Form = form;
            var opacity = form == Hidden ? 0 : 1;
            label.Opacity += (opacity - label.Opacity) * share;
            Place(label, form, share);
        }
    }

    public PlayerInstance? FindAt(Vector2 pixel) => !Object.ActiveInHierarchy ? null
        : _labels.Find(label => label is { Form: not Hidden, IsDestroyed: false } && label.Covers(pixel))?.Player?.PlayerInstance;

    private static bool IsInFocus(PlayerNameLabelController label) => label.Player is { Selected: true } or { Hovered: true };

    // The names of those who take no orders only cover the grass.
    private static bool IsForPlanning(PlayerNameLabelController label) =>
        (DoZiriVadeded.SpectatorMode || label.Player is { IsSeenAsOwn: true }) && label.Top > PanelReach - label.CanvasSize.Y / 2;

    // Everybody plans around the opponent who has the ball.
    private static bool IsThreat(PlayerNameLabelController label) =>
        !DoZiriVadeded.SpectatorMode && label.Player is { IsSeenAsOwn: false, PlayerInstance.BallPossesion: true };

    private static int RankOf(PlayerNameLabelController label) =>
        IsInFocus(label) ? 3 : label.Player?.PlayerInstance is { BallPossesion: true } ? 2 : label.Player is { IsSeenAsOwn: true } ? 1 : 0;

    private static void Place(PlayerNameLabelController label, int form, float share)
    {
        var box = BoxOf(label, Math.Max(form, 0));
        if (form != Hidden) label.Lift += (box.Min.Y - label.Head.Y - label.Lift) * share;
        label.Slide += (label.Aside - label.Slide) * share;
        var middle = box.Center.X + (label.Slide - label.Aside) * box.Width;
        label.Place(new Vector2(middle, label.Head.Y + label.Lift));
    }

    private int ChooseForm(PlayerNameLabelController label)
    {
        var stood = (label.Form, label.Aside);
        label.Aside = 0;
        if (ShowsFaces) return 2;
        if (IsPlaying) return ChooseForPlay(label);
        // A name under the pointer stays there.
        if (label is { Form: not Hidden, Player.Hovered: true }) return label.Form & 2;
        if (IsInFocus(label)) return IsInView(label, BoxOf(label, 0)) && CostOf(label, 0) <= CostOf(label, 2) ? 0 : 2;
        var isHolder = IsPlanning && label.Player is { PlayerInstance.BallPossesion: true };
        foreach (var form in isHolder && !IsThreat(label) ? s_named : s_choices)
        {
            // A label that changed with every step would flicker.
            var box = BoxOf(label, form).Grow(label.Form == form ? 0 : Calm);
            if (IsInView(label, box) && IsFree(label, box)) return form;
        }
        if (!isHolder) return Hidden;
        return ChooseInCrowd(label, stood, IsThreat(label) ? s_nameless : s_named);
    }

    // No place is free: the one where his name hides least, still over his head or under his feet.
    private int ChooseInCrowd(PlayerNameLabelController label, (int Form, float Aside) stood, int[] forms)
    {
        var (best, least) = ((Form: forms[0], Aside: 0f), float.MaxValue);
        foreach (var form in forms)
            foreach (var aside in s_asides)
            {
                label.Aside = aside;
                var harm = HarmOf(label, BoxOf(label, form)) * ((form, aside) == stood ? Habit : 1);
                if (harm < least) (best, least) = ((form, aside), harm);
            }
        label.Aside = best.Aside;
        return best.Form;
    }

    private float HarmOf(PlayerNameLabelController label, Rect box) => !IsInView(label, box) ? float.MaxValue
        : Crowding * _taken.Sum(box.FindCommonArea) + _labels.Where(other => other != label).Sum(other => box.FindCommonArea(BodyOf(other)));

    // Only those who matter, and always at their feet: names that jump draw the eye from the ball.
    private int ChooseForPlay(PlayerNameLabelController label)
    {
        // Words that are about somebody name him already.
        if (label.Player is not { PlaysBall: true, Duel: null } || _words.Exists(word => word.Frame?.Player == label.Player)) return Hidden;
        var box = BoxOf(label, 2).Grow(label.Form == 2 ? -Calm : 0);
        return _taken.Exists(taken => taken.Overlaps(box)) ? Hidden : 2;
    }

    private static Rect BoxOf(PlayerNameLabelController label, int form)
    {
        var size = label.SizeOf(s_forms[form].IsShort);
        var bottom = s_forms[form].IsBelow ? label.Feet.Y - size.Y - 0.28f * label.Metre : label.Top + Gap;
        // Whoever is in the picture shows his name as a whole.
        var room = (label.CanvasSize.X - size.X) / 2 - Gap;
        var wanted = label.Head.X + label.Aside * size.X;
        var middle = Math.Abs(label.Feet.X) < label.CanvasSize.X / 2 ? Math.Clamp(wanted, -room, room) : wanted;
        return new Rect(new Vector2(middle - size.X / 2, bottom), size);
    }

    private static bool IsInView(PlayerNameLabelController label, Rect box) =>
        box.Max.Y < label.CanvasSize.Y / 2 - ScoreboardReach;

    private int CostOf(PlayerNameLabelController label, int form) =>
        CountCovered(label, form) + (_taken.Exists(BoxOf(label, form).Overlaps) ? 1000 : 0);

    // Tiles to tap. A shot counts more than all others, and more than that the only one that a lesson lets the user tap.
    private int CountCovered(PlayerNameLabelController label, int form)
    {
        if (DoZiriVadeded.Instance is not { tileManager: { } tiles }) return 0;
        var box = BoxOf(label, form).Grow(TileReach * label.Metre);
        return tiles.Offered.Where(tile => box.Contains(label.ToCanvas(tile.position)))
            .Sum(tile => tile == tiles.Tinted ? 10_000 : tile.Meaning == TileMeaning.Shot ? 100 : 1);
    }

    private bool IsFree(PlayerNameLabelController label, Rect box)
    {
        foreach (var taken in _taken)
            if (taken.Grow(Gap).Overlaps(box)) return false;
        foreach (var other in _labels)
            if (other != label && BodyOf(other).Overlaps(box)) return false;
        foreach (var point in _paths)
            if (box.Grow(PathWidth).Contains(point)) return false;
        return true;
    }

    private static Rect BodyOf(PlayerNameLabelController label)
    {
        // With the ball beside him he is broader.
        var half = (label.Player?.PlayerInstance is { BallPossesion: true } ? 0.5f : 0.3f) * label.Metre;
        return new Rect(label.Feet.X - half, label.Feet.Y, 2 * half, label.Top - label.Feet.Y);
    }

    private void TakeBall()
    {
        if (DoZiriVadeded.Instance is not { } match || _labels.Count == 0) return;
        _taken.Add(new Rect(_labels[0].ToCanvas(match.ball.Transform.Position), Vector2.Zero).Grow(0.2f * _labels[0].Metre));
    }

    // What happens matters more than who stands there.
    private void TakeEvents()
    {
        _words.Clear();
        if (DoZiriVadeded.Instance is not { } match || IsPlanning) return;
        foreach (var child in match.popupContainer.Children)
        {
            if (child.GetComponent<PopupController>() is not { IsRunning: true } popup) continue;
            if (popup.Frame is { Player: not null }) _words.Add(popup);
            _taken.Add(popup.Room);
        }
    }

    private void FindPaths()
    {
        _paths.Clear();
        if (!IsPlanning) return;
        foreach (var label in _labels)
        {
            if (label.Player is not { PlayerInstance: { } player } view || !view.IsOwn && !DoZiriVadeded.SpectatorMode) continue;
            if (player.IsMoving) AddPath(label, player.MoveTarget);
            if (player.Action.IsKicking) AddPath(label, player.KickTarget);
        }
    }

    private void AddPath(PlayerNameLabelController label, FPoint target)
    {
        var end = label.ToCanvas(DoZiriVadeded.Current.FieldToWorldCoords(target));
        for (var i = 1; i <= PathPoints; i++) _paths.Add(Vector2.Lerp(label.Feet, end, (float)i / PathPoints));
    }
}
