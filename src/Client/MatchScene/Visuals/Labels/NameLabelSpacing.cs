using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>Gives every player's label a free place beside him: off the other players, their labels and the ball.</summary>
internal sealed partial class NameLabelSpacing : Component
{
    private const float Gap = 9, Calm = 8, Softness = 12;

    // From his feet down to his name, in metres. Across a wide line-up it would lie on the icon of the next tile.
    private const float Drop = 0.28f, WideFaceDrop = 0.13f;

    /// <summary>So far aside no part of a name is over or under its player.</summary>
    internal const float Beside = 1;

    private readonly List<PlayerNameLabelController> _labels = [];
    private readonly List<Rect> _taken = [];

    // About players.
    private readonly List<PopupController> _words = [];

    /// <summary>Puts the names under the players' feet, for when they look at the camera.</summary>
    public bool ShowsFaces { get; set; }

    // After the labels have followed their players.
    public override int Order => 11;

    private static bool IsPlanning => MatchDirector.Instance != null && MatchDirector.State == MatchState.TurnStaging;

    private static bool IsPlaying => MatchDirector.Instance != null && MatchDirector.State == MatchState.TurnPlayback;

    protected override void OnAfterFrame()
    {
        _labels.Clear();
        foreach (var child in Object.Children)
            if (child.GetComponent<PlayerNameLabelController>() is { IsRunning: true } label) _labels.Add(label);
        _labels.Sort(static (a, b) => RankOf(a) == RankOf(b) ? a.Feet.Y.CompareTo(b.Feet.Y) : RankOf(b) - RankOf(a));
        _taken.Clear();
        TakeBall();
        if (!IsPlanning) TakeEvents();
        var drop = ShowsFaces && App.Graphics.IsWide ? WideFaceDrop : Drop;
        foreach (var label in _labels) label.Drop = drop;
        var share = App.Clock.Ease(Softness);
        PlaceCaptions(share);
        if (IsPlanning) Plan();
        else
            foreach (var label in _labels) (label.IsBelow, label.Aside, label.IsBrief, label.PlannedStand, label.IsShown) = (true, 0, false, default, ShowsFaces || IsPlaying && IsFreeInPlay(label));
        foreach (var label in _labels) Place(label, share);
    }

    public PlayerInstance? FindAt(Vector2 pixel) => !Object.ActiveInHierarchy ? null
        : _labels.Find(label => label is { IsShown: true, IsDestroyed: false } && label.Covers(pixel))?.Player?.PlayerInstance;

    private static int RankOf(PlayerNameLabelController label) =>
        (label.Player is { IsSeenAsOwn: true } ? 2 : 0) + (label.Player?.PlayerInstance is { BallPossesion: true } ? 1 : 0);

    private static void Place(PlayerNameLabelController label, float share)
    {
        // What isn't seen yet has no way to go.
        var step = label.Opacity < 0.05f ? 1 : share;
        label.Opacity += ((label.IsShown ? 1 : 0) - label.Opacity) * share;
        var box = BoxOf(label);
        label.Lift += (box.Min.Y - label.Head.Y - label.Lift) * step;
        label.Slide += (label.Aside - label.Slide) * step;
        label.Place(new Vector2(box.Center.X + (label.Slide - label.Aside) * box.Width, label.Head.Y + label.Lift));
    }

    // Only those who matter, and always at their feet: names that jump draw the eye from the ball.
    private bool IsFreeInPlay(PlayerNameLabelController label)
    {
        // Words that are about somebody name him already.
        if (label.Player is not { PlaysBall: true, Duel: null } || _words.Exists(word => word.Frame?.Player == label.Player)) return false;
        var box = BoxOf(label);
        // A label that changed with every step would flicker.
        if (_taken.Exists(box.Grow(label.IsShown ? -Calm : 0).Overlaps)) return false;
        _taken.Add(box);
        return true;
    }

    private static Rect BoxOf(PlayerNameLabelController label)
    {
        var size = label.Size;
        var isBeside = Math.Abs(label.Aside) >= Beside;
        var bottom = isBeside ? (label.IsBelow ? label.Feet.Y : HeadOf(label).Min.Y + 0.3f * label.Metre) - size.Y / 2
            : label.IsBelow ? label.Feet.Y - size.Y - label.Drop * label.Metre : HeadOf(label).Max.Y;
        // Whoever is in the picture shows his name as a whole.
        var room = (label.CanvasSize.X - size.X) / 2 - Gap;
        var wanted = label.Head.X + (isBeside ? Math.Sign(label.Aside) * (size.X / 2 + 0.36f * label.Metre) : label.Aside * size.X);
        var middle = Math.Abs(label.Feet.X) < label.CanvasSize.X / 2 ? Math.Clamp(wanted, -room, room) : wanted;
        return new Rect(new Vector2(middle - size.X / 2, bottom), size);
    }

    private void TakeBall()
    {
        if (MatchDirector.Instance is not { } match || _labels.Count == 0) return;
        _taken.Add(new Rect(_labels[0].ToCanvas((match.ball.ballObject ?? match.ball.Object).Transform.Position), Vector2.Zero).Grow(0.25f * _labels[0].Metre));
    }

    // What happens matters more than who stands there.
    private void TakeEvents()
    {
        _words.Clear();
        if (MatchDirector.Instance is not { } match) return;
        foreach (var child in match.popupContainer.Children)
        {
            if (child.GetComponent<PopupController>() is not { IsRunning: true } popup) continue;
            if (popup.Frame is { Player: not null }) _words.Add(popup);
            _taken.Add(popup.Room);
        }
    }
}
