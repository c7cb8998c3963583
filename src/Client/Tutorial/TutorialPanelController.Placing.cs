using Zendria.Client.FrontEnd.Team;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Tutorial;

// The bubble covers neither what its message speaks of nor, in a wide window, what can be pressed. Places are in units
// from the middle of the canvas.
public sealed partial class TutorialPanelController
{
    // Between them lies what the message speaks of.
    private const float UpperEdge = 500, LowerEdge = -450;

    /// <summary>Just above the buttons at a tall window's lower edge.</summary>
    private const float Foot = -500;

    /// <summary>From a wide canvas's middle: below the boards that come in there, and before the players.</summary>
    private static readonly Vector2 s_aside = new(0.3f, -0.28f);

    // From a subject to a message right of it.
    private const float TailRoom = 80, TailRise = 40;

    /// <summary>Where a message stands that points at nothing. None while it does, and while it goes.</summary>
    private BubblePlace? _stand;

    // The place that the present message has found, as seen from its target, and what was in the way even there.
    private Vector2 _offset;
    private float _faults;
    private Vector2 _canvasSize;
    private float _tailWidth;

    /// <summary>An arrow leads from there to the target.</summary>
    private bool _hasWay;

    private Vector2 BesideHeading => new(0, (myCanvas.Size.Y - panelTransform.Rect.Size.Y) / 2 - Margin);

    /// <summary>From the middle towards the heading, as far as something lies right of it.</summary>
    private Vector2[] PlacesBesideHeading => [.. Enumerable.Range(0, 8).Select(step => BesideHeading - new Vector2(40 * step, 0))];

    // The button that closes it sticks out.
    private float Margin => IsFlat ? 12 : btnClose.Object.ActiveSelf ? 56 : 24;

    /// <summary>Moves the bubble to the middle of the screen, or next to what has to be seen there.</summary>
    public void center() => StandAside(BubblePlace.Middle);

    /// <summary>The same above or below the middle.</summary>
    public void StandAside(BubblePlace place)
    {
        _stand = place;
        Stand(place);
    }

    /// <summary>Right of what it points at, whatever lies there. Without room for that, above the middle.</summary>
    public void StandRightOf(Vector2 position, TargetMark mark)
    {
        var (target, bubble) = (ToUnits(position), panelTransform.Rect.Size);
        var (wish, most) = (target + new Vector2(mark.Size.X / 2 + TailRoom, TailRise) + bubble / 2, (myCanvas.Size - bubble) / 2 - new Vector2(Margin));
        var place = Vector2.Min(wish, most);
        if (place.X < wish.X - TailRoom)
        {
            hideArrow();
            StandAside(BubblePlace.Above);
            return;
        }
        _stand = null;
        panelTransform.LocalPosition = new Vector3(place, 0);
        arrowTransform.LocalPosition = Vector3.Zero;
        _tailWidth = new BubbleRoom(bubble, myCanvas.Size, []) { Target = (target, mark, false) }.FindTailWidth(place, Vector2.Zero);
        AimArrow(position);
        ShowPointer(true, false, mark.Reach(target - place, false));
    }

    private void Stand(BubblePlace place)
    {
        var half = panelTransform.Rect.Size.Y / 2;
        var wish = place switch
        {
            BubblePlace.Above => new Vector2(0, UpperEdge - half),
            BubblePlace.Below => new Vector2(0, LowerEdge + half),
            BubblePlace.Aside => App.Graphics.IsWide ? s_aside * myCanvas.Size : new Vector2(0, Foot + half),
            _ => Vector2.Zero,
        };
        Rect[] ring = imgRing.Enabled && Shade.Target is { } lit ? [new Rect(lit.Middle - lit.Mark.Size / 2, lit.Mark.Size)] : [];
        Settle(new BubbleRoom(panelTransform.Rect.Size, myCanvas.Size, [.. FindSpared(), .. ring]) { Margin = Margin }, Vector2.Zero, IsFlat ? PlacesBesideHeading : [wish]);
    }

    /// <returns>From where the arrow comes.</returns>
    private Vector2 PlaceBeside(Vector2 target, TargetMark mark, bool hasArrow, bool hasRing)
    {
        _stand = null;
        var room = new BubbleRoom(panelTransform.Rect.Size, myCanvas.Size, FindSpared())
        {
            Target = (target, mark, hasRing), HasArrow = hasArrow, MayTouchRing = IsFlat && !hasArrow, Bystanders = [.. (parentRunner?.Bystanders ?? []).Select(ToUnits)], Margin = Margin,
            Crossable = parentRunner?.Crossable is { } part ? ToUnits(part) : null,
        };
        var place = Settle(room, target, FindWishes(room, target, mark));
        var root = room.FindRoot(place);
        arrowTransform.LocalPosition = new Vector3(root, 0);
        _tailWidth = room.FindTailWidth(place, root);
        return place + root;
    }

    /// <summary>Beside the target, on the side that has more room. A narrow window has none to its left and right, but above and below.</summary>
    private Vector2[] FindWishes(BubbleRoom room, Vector2 target, TargetMark mark)
    {
        var (bubble, side) = (panelTransform.Rect.Size, new Vector2(target.X < 0 ? 1 : -1, target.Y < 0 ? 1 : -1));
        // Only right beside its target a ring says enough.
        if (IsFlat && !room.HasArrow) return [room.KeepFound(target - new Vector2(0, (bubble.Y + mark.Size.Y) / 2)), .. PlacesBesideHeading];
        if (IsFlat) return [BesideHeading with { X = target.X + side.X * ((bubble.X + mark.Size.X) / 2 + BubbleRoom.LeastArrow) }];
        // Between a small bubble and its target there must still be room for the arrow.
        var way = new Vector2(bubble.X / 2, Math.Max(bubble.Y * 1.2f, (bubble.Y + mark.Size.Y) / 2 + BubbleRoom.LeastArrow)) * side;
        var first = room.Keep(target + way);
        if (App.Graphics.IsWide) return [first];
        var second = room.Keep(target + way with { Y = -way.Y });
        // Around players there is more to see than around a button.
        return mark.IsBox ? [first, second] : [first, second, first with { Y = LowerEdge + bubble.Y / 2 }, first with { Y = UpperEdge - bubble.Y / 2 }];
    }

    /// <summary>The bubble looks for its place as it comes, and stays there unless something gets under it; while it goes, whatever does.</summary>
    private Vector2 Settle(BubbleRoom room, Vector2 target, Vector2[] wishes)
    {
        const float little = 0.5f;
        var place = room.KeepFound(target + _offset);
        if (!_isGoing && (_canvasSize != myCanvas.Size || room.CountFaults(place) > _faults + little))
        {
            room.Controls = FindControls(hasLegs: App.Graphics.IsWide && room.Target == null);
            room.Lettering = FindLettering();
            // In a wide window there is nearly always a place beside all that can be pressed. Above it all, a message leaps away from nobody who jumps.
            var free = App.Graphics.IsWide && !IsFlat ? -1 : Array.FindIndex(wishes, wish => room.CountFaults(wish) + (IsFlat ? 0 : room.CountHidden(wish)) == 0);
            place = free >= 0 ? wishes[free] : room.Find(wishes[0]);
            (_offset, _faults, _canvasSize) = (place - target, room.CountFaults(place), myCanvas.Size);
            _hasWay = room.Target is not { Mark.IsBox: true } || room.HasWay(place, room.FindRoot(place));
        }
        panelTransform.LocalPosition = new Vector3(place, 0);
        return place;
    }

    private Rect[] FindSpared() => [.. (parentRunner?.Spared ?? []).Select(ToUnits)];

    /// <summary>All texts, and the pictures that stand for one on a button. A player who can be pressed is none.</summary>
    private Rect[] FindLettering()
    {
        // Shirts and crests are painted out of sight, on objects without a canvas.
        var parts = Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<Canvas>())
            .SelectMany(static canvas => canvas.Object.GetComponentsInChildren<Component>())
            .Where(static part => part is Label or CustomButton && part.IsRunning && part.Object.GetComponentInParent<TutorialPanelController>() == null && IsSeen(part.Object)).ToArray();
        return
        [
            .. parts.OfType<Label>().Where(static text => text.Text.Length > 0).Select(LettersOf),
            .. parts.OfType<CustomButton>().Where(static button => button.Object.GetComponentInChildren<Label>() == null && button.Object.GetComponent<Hopping>() == null)
                .Select(static button => button.Object.Rect.WorldArea).Select(ToUnits),
        ];
    }

    /// <summary>A line is higher than its letters: in a narrow window, a message often has no more room than between two of them.</summary>
    private Rect LettersOf(Label text)
    {
        const float share = 0.2f, most = 9, plateEdge = 8;
        var line = ToUnits(text.WrittenArea);
        var blank = Math.Min(share * line.Height, most);
        if (text.Object.GetComponentInParent<PlayerNameLabelController>() is { } name)
        {
            // Right of the name, the plate has a sign. That is to be seen, too, where there is room for it.
            var letters = line.Grow(plateEdge);
            if (!App.Graphics.IsBroad || text != name.txtPlayerName) return letters;
            var plate = ToUnits(name.backgroundPanel.Object.Rect.WorldArea);
            return new Rect(letters.Min.X, plate.Min.Y, plate.Max.X - plateEdge - letters.Min.X, plate.Height);
        }
        return new Rect(line.Min + new Vector2(0, blank), line.Size - new Vector2(0, 2 * blank));
    }

    /// <returns>Whether it has neither faded out nor shrunk away.</returns>
    private static bool IsSeen(SceneObject part)
    {
        const float leastAlpha = 0.1f, leastHeight = 2;
        for (var node = part; node != null; node = node.Parent)
            if (node.GetComponent<CanvasGroup>() is { Alpha: < leastAlpha }) return false;
        return part.Rect.WorldArea.Height > leastHeight;
    }

    /// <summary>What can be pressed, and the faces of the team beside it.</summary>
    /// <param name="hasLegs">False where there is no better room than before the team's legs: in a tall window, and beside a target.</param>
    private Rect[] FindControls(bool hasLegs) =>
    [
        .. Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<OwnTeamPhoto>())
            .Where(static photo => photo.IsRunning).SelectMany(static photo => photo.Faces).Select(ToUnits),
        .. Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<IPointerPress>()).OfType<Component>()
            .Where(part => part is { IsRunning: true, Transform: RectTransform } and not Pokable && part.Object.GetComponentInParent<TutorialPanelController>() == null)
            .Where(part => hasLegs || part.Object.GetComponent<Hopping>() == null)
            .Select(part => ToUnits(part.Object.Rect.WorldArea)),
    ];
}
