namespace Zendria.Client.Tutorial;

// Places are in units from the middle of the canvas, but for the targets, which come in pixels.
public sealed partial class TutorialPanelController
{
    /// <summary>From the target to the drawn tip: the arrow mustn't hide what it shows, nor lie on the ring.</summary>
    internal const float TipGap = 24;

    private const float RingGap = 66;

    /// <summary>Tiles lie close together: the tip has to be on the one that is meant.</summary>
    internal const float TileGap = 4;

    private const float TextRoom = 36, ButtonRoom = 104, LeastHeight = 150;

    /// <summary>Moves the bubble to the middle of the screen.</summary>
    public void center() => panelTransform.LocalPosition = Vector3.Zero;

    public void hideArrow() => ShowPointer(false, false);

    /// <param name="position">The target, in pixels.</param>
    /// <param name="showArrow">From the bubble to the target.</param>
    /// <param name="showRing">Around the target.</param>
    /// <param name="gap">From the target to the tip, where there is no ring.</param>
    public void completePointTo(Vector2 position, bool showArrow, bool showRing, float gap = TipGap)
    {
        var (canvas, bubble) = (myCanvas.Size, panelTransform.Rect.Size);
        var target = position / myCanvas.ScaleFactor - canvas / 2;
        // Beside the target, on the side that has more room.
        var side = new Vector2(target.X < 0 ? 1 : -1, target.Y < 0 ? 1 : -1);
        var place = target + bubble * side * new Vector2(0.5f, 1.2f);
        var most = canvas / 2 - bubble * new Vector2(0.6f, 0.7f);
        place = Vector2.Max(Vector2.Min(place, most), -most);
        panelTransform.LocalPosition = new Vector3(place, 0);
        AimArrow(position);
        ShowPointer(showArrow, showRing, gap);
    }

    private void AimArrow(Vector2 target)
    {
        var way = new Vector2(arrowTransform.Position.X, arrowTransform.Position.Y) - target;
        var length = way.Length() / myCanvas.ScaleFactor;
        arrowTransform.LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90);
        arrowTransform.SetSize(new Vector2(length / 2, length));
    }

    private void ShowPointer(bool arrow, bool ring, float gap = TipGap)
    {
        imgArrow.Enabled = arrow;
        imgArrow.Object.SetActive(arrow);
        imgArrow.Object.Rect.OffsetMax = new Vector2(0, ring ? -RingGap : -gap);
        imgRing.Enabled = ring;
        imgRing.Object.SetActive(ring);
    }

    /// <summary>Short messages get a small bubble.</summary>
    private void FitText()
    {
        var button = btnNext.Object.ActiveSelf ? ButtonRoom : 0;
        txtMessage.Object.Rect.OffsetMin = txtMessage.Object.Rect.OffsetMin with { Y = TextRoom + button };
        panelTransform.SetSize(panelTransform.Rect.Size with { Y = Math.Max(LeastHeight, txtMessage.PreferredHeight + 2 * TextRoom) + button });
    }
}
