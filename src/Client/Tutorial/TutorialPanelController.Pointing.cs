namespace Zendria.Client.Tutorial;

// Places are in units from the middle of the canvas, but for the targets, which come in pixels.
public sealed partial class TutorialPanelController
{
    private const float TextRoom = 36, ButtonRoom = 104, LeastHeight = 150, PictureGap = 20, MostWidth = 100, Overhang = 10, LeastArrow = 84;

    /// <summary>Half of what a player takes.</summary>
    private const float Around = 40;

    // Between them lies what the message speaks of.
    private const float UpperEdge = 500, LowerEdge = -450;

    // From the target, first towards the middle of the screen.
    private static readonly Vector2[] s_ways = [new(1, 1), new(1, -1), new(1, 0), new(-1, 1), new(-1, 0), new(-1, -1), new(0, 1), new(0, -1)];

    // The one that the present message has taken; none yet for a new one.
    private Vector2 _way;

    /// <summary>Moves the bubble to the middle of the screen.</summary>
    public void center() => panelTransform.LocalPosition = Vector3.Zero;

    /// <summary>Moves the bubble out of the middle, where the players are.</summary>
    public void StandAside(BubblePlace place)
    {
        var half = panelTransform.Rect.Size.Y / 2;
        panelTransform.LocalPosition = new Vector3(0, place == BubblePlace.Above ? UpperEdge - half : LowerEdge + half, 0);
    }

    public void hideArrow()
    {
        ShowPointer(false, false);
        Shade.Target = null;
    }

    /// <summary>A ring for something that the message doesn't point at.</summary>
    public void Encircle(Vector2 position, TargetMark mark)
    {
        PlaceRing(ToUnits(position), mark);
        imgRing.Enabled = true;
        imgRing.Object.SetActive(true);
    }

    /// <param name="position">The target, in pixels.</param>
    /// <param name="showArrow">From the bubble to the target.</param>
    /// <param name="showRing">Around the target.</param>
    /// <param name="mark">Of a player, unless told otherwise.</param>
    /// <param name="spare">What else, in pixels, the bubble shouldn't cover if it can help it.</param>
    public void completePointTo(Vector2 position, bool showArrow, bool showRing, TargetMark? mark = null, ReadOnlySpan<Vector2> spare = default)
    {
        mark ??= TargetMark.Player;
        var target = ToUnits(position);
        var place = App.Graphics.IsWide ? FindWidePlace(target, mark, spare) : FindPlace(target, mark, spare);
        panelTransform.LocalPosition = new Vector3(place, 0);
        AimArrow(position);
        PlaceRing(target, mark);
        ShowPointer(showArrow, showRing, mark.Reach(target - new Vector2(place.X, place.Y), showRing));
    }

    private Vector2 ToUnits(Vector2 pixels) => pixels / myCanvas.ScaleFactor - myCanvas.Size / 2;

    /// <summary>Beside the target, on the side that has more room; elsewhere only if it covers less there.</summary>
    private Vector2 FindPlace(Vector2 target, TargetMark mark, ReadOnlySpan<Vector2> spare)
    {
        var (height, side) = (panelTransform.Rect.Size.Y, new Vector2(target.X < 0 ? 1 : -1, target.Y < 0 ? 1 : -1));
        var best = PlaceBeside(target, mark, side);
        var least = CountCovered(best, spare);
        foreach (var place in (ReadOnlySpan<Vector2>)[PlaceBeside(target, mark, side with { Y = -side.Y }), best with { Y = LowerEdge + height / 2 }, best with { Y = UpperEdge - height / 2 }])
        {
            // Too near, it would lie on what surrounds the target.
            if (Math.Abs(place.Y - target.Y) < height * 1.15f || CountCovered(place, spare) is var count && count >= least) continue;
            (best, least) = (place, count);
        }
        return best;
    }

    /// <summary>A wide window has room all around the target: the bubble goes where it covers least, and stays there.</summary>
    private Vector2 FindWidePlace(Vector2 target, TargetMark mark, ReadOnlySpan<Vector2> spare)
    {
        Vector2[] seen = [.. spare, .. parentRunner?.Bystanders ?? []];
        var inwards = new Vector2(target.X < 0 ? 1 : -1, target.Y < 0 ? 1 : -1);
        if (_way == Vector2.Zero) _way = inwards;
        var best = PlaceBeside(target, mark, _way);
        // At the window's edge it may lie on the target.
        var least = Covers(best, target, mark.Size / 2) ? int.MaxValue : CountCovered(best, seen);
        foreach (var way in s_ways)
        {
            var place = PlaceBeside(target, mark, way * inwards);
            if (Covers(place, target, mark.Size / 2) || CountCovered(place, seen) is var count && count >= least) continue;
            (_way, best, least) = (way * inwards, place, count);
        }
        return best;
    }

    private int CountCovered(Vector2 place, ReadOnlySpan<Vector2> points)
    {
        var count = 0;
        foreach (var point in points) count += Covers(place, ToUnits(point), new Vector2(Around)) ? 1 : 0;
        return count;
    }

    private Vector2 PlaceBeside(Vector2 target, TargetMark mark, Vector2 side)
    {
        var bubble = panelTransform.Rect.Size;
        var most = myCanvas.Size / 2 - bubble * new Vector2(0.6f, 0.7f);
        // Between a small bubble and a large button there must still be room for the arrow.
        var distance = Math.Max(bubble.Y * 1.2f, mark.IsBox ? (bubble.Y + mark.Size.Y) / 2 + LeastArrow : 0);
        var aside = side.Y == 0 ? (bubble.X + mark.Size.X) / 2 + LeastArrow : bubble.X / 2;
        return Vector2.Max(Vector2.Min(target + new Vector2(aside, distance) * side, most), -most);
    }

    private bool Covers(Vector2 place, Vector2 point, Vector2 around)
    {
        var way = Vector2.Abs(place - point) - panelTransform.Rect.Size / 2;
        return way.X < around.X && way.Y < around.Y;
    }

    private void PlaceRing(Vector2 target, TargetMark mark)
    {
        if (mark.IsBox) (target, mark) = KeepOnScreen(target, mark);
        imgRing.Object.Rect.LocalPosition = new Vector3(target, 0);
        imgRing.Object.Rect.SetSize(mark.Size);
        Shade.Target = (target, mark);
        (imgRing.Sprite, imgRing.Slice) = mark.IsBox ? (TutorialArt.Frame, TutorialArt.FrameSlice) : (TutorialArt.Ring, 0);
    }

    private (Vector2 Middle, TargetMark Mark) KeepOnScreen(Vector2 target, TargetMark mark)
    {
        var edge = myCanvas.Size / 2 + new Vector2(Overhang);
        var (low, high) = (Vector2.Max(target - mark.Size / 2, -edge), Vector2.Min(target + mark.Size / 2, edge));
        return ((low + high) / 2, mark with { Size = high - low });
    }

    private void AimArrow(Vector2 target)
    {
        var way = new Vector2(arrowTransform.Position.X, arrowTransform.Position.Y) - target;
        var length = way.Length() / myCanvas.ScaleFactor;
        arrowTransform.LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90);
        arrowTransform.SetSize(new Vector2(Math.Min(length / 2, MostWidth), length));
    }

    private void ShowPointer(bool arrow, bool ring, float gap = 0)
    {
        imgArrow.Enabled = arrow;
        // Gold is what the user has to press.
        imgArrow.Sprite = ring ? TutorialArt.Arrow : TutorialArt.Pointer;
        imgArrow.Object.SetActive(arrow);
        imgArrow.Object.Rect.OffsetMax = new Vector2(0, -gap);
        imgRing.Enabled = ring;
        imgRing.Object.SetActive(ring);
    }

    /// <summary>Short messages get a small bubble.</summary>
    private void FitText()
    {
        var button = btnNext.Object.ActiveSelf ? ButtonRoom : 0;
        var picture = imgPicture.Object.ActiveSelf ? imgPicture.Object.Rect.Rect.Size.Y + PictureGap : 0;
        var text = txtMessage.Object.Rect;
        (text.OffsetMin, text.OffsetMax) = (text.OffsetMin with { Y = TextRoom + button }, text.OffsetMax with { Y = -TextRoom - picture });
        panelTransform.SetSize(panelTransform.Rect.Size with { Y = Math.Max(LeastHeight, txtMessage.PreferredHeight + 2 * TextRoom) + picture + button });
    }
}
