using Zendria.Client.Ui.Controls;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Planning;

public sealed partial class PitchPointer : IPointerPress, IPointerDrag, IPointerClick
{
    // Seconds. However far the finger slipped, such a short press is a tap.
    private const float ShortPress = 0.15f;

    // Seconds and pixels between the two presses of a double click.
    private const float SecondPress = 0.6f, SecondSlip = 6;

    private bool _pointerDown;
    private float _pointerDownTime;
    private float _askedAt;

    // Where an order was given, and who is under the pointer there by chance.
    private Vector2? _restsAt;
    private PlayerInstance? _unasked;

    // Pixels. That far a resting pointer may slip, and what it points at may sway.
    private const float Rests = 2, Sways = 4;

    private static readonly Vector2[] s_around = [new(Sways, 0), new(-Sways, 0), new(0, Sways), new(0, -Sways)];

    // What was highlighted last: a press there takes it.
    private (Vector2 Pixel, Selection What)? _aimed;

    private (Vector2 Pixel, float Time, Selection What) _tapped = (default, float.NegativeInfinity, default);

    public void OnPointerDown(PointerEvent press)
    {
        _pointerDownTime = App.Clock.Time;
        if (checkOnDown && selectionListener is { } listener)
        {
            var found = Find(press.Position);
            listener.ProcessPointerDown(found.Player, found.IsTile, found.Tile.X, found.Tile.Y);
        }
        if (press.Button != MouseButton.Left) return;
        _pointerDown = true;
        PrepareSpecialDrag(press.Position);
    }

    public void OnDrag(PointerEvent drag)
    {
        if (camController is { pinchZooming: > 0 }) return;
        // Before the view moves with it.
        if (drag.Button == MouseButton.Left && StartsAtOnce && CanStartSpecialDrag) StartSpecialDrag();
        if (drag.Button == MouseButton.Middle) camController?.FreeRotate(TurnOf(drag.Delta));
        else if (drag.Button == MouseButton.Left && _specialDragging) DragOverTiles(drag.Position);
        else if (drag.Button == MouseButton.Left) camController?.TouchScroll(drag.Position - drag.Delta, drag.Position);
        _scrollTicks = Math.Min(_scrollTicks + 10, 15);
        _specialMileage += drag.Delta.Length();
    }

    public void OnPointerUp(PointerEvent release)
    {
        if (release.Button != MouseButton.Left) return;
        (_pointerDown, _specialDraggingCanceled) = (false, false);
        if (App.Clock.Time - _pointerDownTime < ShortPress) _scrollTicks = 0;
        // Who has moved the view and rests before he lets go gives no order.
        else if (_specialMileage > LongestSlip) _scrollTicks = Math.Max(_scrollTicks, 1);
        if (_specialDragging) EndSpecialDrag(release.Position);
        else if (_scrollTicks == 0 && _pointerDownTime >= _askedAt && camController is not { pinchZooming: > 0 }) Tap(release.Position);
    }

    public void OnPointerClick(PointerEvent click)
    {
        if (click.Button == MouseButton.Right) selectionListener?.ProcessRightClick();
    }

    /// <summary>A tap can't be taken back from now on: one that has begun already, or comes at once, was meant for what was there before.</summary>
    public void AskAnew() => _askedAt = App.Clock.Time + PressShield.UsualLength;

    /// <summary>An order has been given: whoever the pointer lies on now isn't hovered before it comes back to him, or presses him.</summary>
    public void Rest() => _restsAt = App.Input.PointerPosition;

    private PlayerInstance? Notice(PlayerInstance? player, Vector2 pixel)
    {
        if (pixel == _restsAt)
        {
            _unasked = player;
            return null;
        }
        _restsAt = null;
        if (player != _unasked) _unasked = null;
        return _unasked == null ? player : null;
    }

    private Selection? FindAimed(Vector2 pixel) => _aimed is { } aimed && Vector2.Distance(pixel, aimed.Pixel) <= Rests ? aimed.What : null;

    private Selection Find(Vector2 pixel) => FindAimed(pixel) ?? Select(pixel, selectionPriority);

    // At a border, a resting pointer keeps what it points at as long as that is near.
    private Selection Aim(Vector2 pixel, List<RayHit> hits)
    {
        var found = Select(pixel, hits, selectionPriority);
        return FindAimed(pixel) is { } last && last != found && Array.Exists(s_around, way => Select(pixel + way, selectionPriority) == last) ? last : found;
    }

    private void Tap(Vector2 pixel)
    {
        (_restsAt, _unasked) = (null, null);
        if (selectionListener is not { } listener) return;
        var now = App.Clock.RealTime;
        // Whoever was chosen by his name has moved it away: a double click still means him, not the tile that it hid.
        var isSecond = now - _tapped.Time < SecondPress && Vector2.Distance(pixel, _tapped.Pixel) < SecondSlip;
        var found = isSecond ? _tapped.What : Find(pixel);
        _tapped = (pixel, now, found);
        listener.ProcessSelection(found.Player, found.IsTile, found.Tile.X, found.Tile.Y);
    }

    // In degrees: about a hundred across the screen.
    private float TurnOf(Vector2 delta)
    {
        var screen = App.Graphics.Size;
        return delta.X / ((screen.X + screen.Y) * 0.5f) * 100;
    }
}
