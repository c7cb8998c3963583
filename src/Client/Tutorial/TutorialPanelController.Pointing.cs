namespace Zendria.Client.Tutorial;

// Places are in units from the middle of the canvas, but for the targets, which come in pixels.
public sealed partial class TutorialPanelController
{
    private const float TextRoom = 36, FlatRoom = 24, ButtonRoom = 104, LeastHeight = 152, FlatHeight = 128, PictureGap = 20, MostWidth = 100, Overhang = 10, Padding = 8, FrameWidth = 26;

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
    public void completePointTo(Vector2 position, bool showArrow, bool showRing, TargetMark? mark = null)
    {
        mark ??= TargetMark.Player;
        var target = ToUnits(position);
        var root = PlaceBeside(target, mark, showArrow, showRing);
        if (showArrow && !_hasWay) (showArrow, showRing) = (false, true);
        // In a wide window much stands beside a framed element: a tail that aims at its middle would lie on its neighbour.
        var endsAtFrame = showRing && IsNextOffered && App.Graphics.IsWide;
        var half = mark.Size / 2 - new Vector2(FrameWidth);
        AimArrow(endsAtFrame ? ToPixels(Vector2.Clamp(root, target - half, target + half)) : position);
        PlaceRing(target, mark);
        ShowPointer(showArrow, showRing, endsAtFrame ? 0 : mark.Reach(target - root, showRing));
    }

    private Vector2 ToPixels(Vector2 units) => (units + myCanvas.Size / 2) * myCanvas.ScaleFactor;

    private Vector2 ToUnits(Vector2 pixels) => pixels / myCanvas.ScaleFactor - myCanvas.Size / 2;

    private Rect ToUnits(Rect pixels) => new(ToUnits(pixels.Min), pixels.Size / myCanvas.ScaleFactor);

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
        // What lies at the edge itself must still be seen.
        var edge = Vector2.Max(myCanvas.Size / 2 - new Vector2(Padding), Vector2.Abs(target) + mark.Element / 2 + new Vector2(Overhang));
        var (low, high) = (Vector2.Max(target - mark.Size / 2, -edge), Vector2.Min(target + mark.Size / 2, edge));
        return ((low + high) / 2, mark with { Size = high - low });
    }

    private void AimArrow(Vector2 target)
    {
        var way = new Vector2(arrowTransform.Position.X, arrowTransform.Position.Y) - target;
        var length = way.Length() / myCanvas.ScaleFactor;
        arrowTransform.LocalAngles = new Vector3(0, 0, Util.RadToDeg(MathF.Atan2(way.Y, way.X)) + 90);
        arrowTransform.SetSize(new Vector2(IsNextOffered ? _tailWidth : Math.Min(length / 2, MostWidth), length));
    }

    private void ShowPointer(bool arrow, bool ring, float gap = 0)
    {
        // What is to be pressed and what is only shown differ at a glance.
        if (arrow) imgArrow.Sprite = IsNextOffered ? TutorialArt.Tail : TutorialArt.GetArrow(arrowTransform.Rect.Size - new Vector2(0, gap));
        imgArrow.Enabled = arrow;
        imgArrow.Object.SetActive(arrow);
        imgArrow.Object.Rect.OffsetMax = new Vector2(0, -gap);
        imgRing.Enabled = ring;
        imgRing.Object.SetActive(ring);
    }

    /// <summary>A few words stand on one line. More take two of about the same length, or as many as they need.</summary>
    private float FindWidth()
    {
        const float step = 20;
        var line = txtMessage.PreferredWidth + 2 * TextRoom;
        if (line < TutorialLayout.LineWidth) return Math.Max(line + 1, TutorialLayout.LeastWidth);
        var height = Math.Max(FindHeight(TutorialLayout.Width), LeastHeight - 2 * TextRoom);
        var width = TutorialLayout.LeastWidth;
        while (width < TutorialLayout.Width && FindHeight(width) > height) width += step;
        return width;

        float FindHeight(float bubble)
        {
            panelTransform.SetSize(panelTransform.Rect.Size with { X = bubble });
            return txtMessage.PreferredHeight;
        }
    }

    /// <summary>Short messages get a small bubble.</summary>
    private void FitText()
    {
        var (room, button) = IsFlat ? (FlatRoom, 0) : (TextRoom, btnNext.Object.ActiveSelf ? ButtonRoom : 0);
        var picture = imgPicture.Object.ActiveSelf ? imgPicture.Object.Rect.Rect.Size.Y + PictureGap : 0;
        var text = txtMessage.Object.Rect;
        var beside = IsFlat && btnNext.Object.ActiveSelf ? TutorialLayout.ButtonWidth + FlatRoom : 0;
        (text.OffsetMin, text.OffsetMax) = (text.OffsetMin with { Y = room + button }, new Vector2(-TextRoom - beside, -room - picture));
        var width = IsFlat ? TutorialLayout.FlatWidth + beside : picture > 0 ? TutorialLayout.Width : IsSlim ? TutorialLayout.LeastWidth : FindWidth();
        panelTransform.SetSize(panelTransform.Rect.Size with { X = width });
        // A long text gets smaller in a flat bubble.
        var height = IsFlat ? FlatHeight : Math.Max(LeastHeight, txtMessage.PreferredHeight + 2 * TextRoom);
        panelTransform.SetSize(panelTransform.Rect.Size with { Y = height + picture + button });
    }
}
