namespace Zendria.Client.Ui.Lists;

// All motion here is per frame, at 60 frames a second.
public partial class QovListContainer<T>
{
    private const float Friction = 0.9f;
    private const float Pull = 0.1f;

    private bool _dragging;
    private bool _snapping;
    private float _notches;
    private Vector2 _coastVelocity;
    private float _snapHor;
    private float _snapVer = 1;

    public bool snapHorizontal { get; set; }

    public bool snapVertical { get; set; }

    /// <summary>Below this speed, in units per second, the list comes to rest at the nearest cell. 0 leaves it to the scroll view.</summary>
    public float velocityCutoff { get; set; } = 500;

    public void ScrollTo(int index)
    {
        if (myScroller is not { } scroller) return;
        _snapping = false;
        if (rows != 1) scroller.VerticalPosition = columns > 1 ? GridPosition(index) : CalculateNormalizedVerticalPosition(index);
        if (columns != 1) scroller.HorizontalPosition = CalculateNormalizedHorizontalPosition(index);
        scroller.Velocity = Vector2.Zero;
    }

    public void ScrollTo(QovListItem<T> row) => ScrollToFound(_existingItems.IndexOf(row));

    public void ScrollTo(T item) => ScrollToFound(_dataItems.IndexOf(item));

    /// <summary>Lets a cell glide into the middle.</summary>
    public void SnapTo(int index)
    {
        (_snapHor, _snapVer) = (CalculateNormalizedHorizontalPosition(index), CalculateNormalizedVerticalPosition(index));
        (_coastVelocity, _snapping) = (Vector2.Zero, true);
        myScroller?.Velocity = Vector2.Zero;
    }

    public void StopSnapping()
    {
        _snapping = false;
        myScroller?.Velocity = Vector2.Zero;
    }

    /// <summary>Puts the nearest cell in the middle at once.</summary>
    public void InstantSnap()
    {
        StopSnapping();
        if (myScroller is not { } scroller) return;
        var index = GetClosestItemIndexForCurrentPosition();
        scroller.NormalizedPosition = new Vector2(
            CalculateNormalizedHorizontalPosition(index), CalculateNormalizedVerticalPosition(index));
    }

    public virtual void OnBeginDrag(PointerEvent drag) => (_dragging, _snapping) = (true, false);

    public virtual void OnEndDrag(PointerEvent drag) => _dragging = false;

    /// <summary>A notch goes one cell on, since less would be pulled back. Touchpads tell of one in many small parts.</summary>
    public void OnWheel(PointerEvent wheel)
    {
        if (!_snapping || !snapHorizontal && !snapVertical) return;
        _notches += wheel.Wheel;
        var step = -(int)_notches;
        if (step == 0) return;
        _notches += step;
        _coastVelocity = Vector2.Zero;
        _snapHor = CalculateNormalizedHorizontalPosition(Limit(GetClosestColumnForHorizontalPosition(_snapHor) + step, ColumnCount));
        _snapVer = CalculateNormalizedVerticalPosition(Limit(GetClosestRowForVerticalPosition(_snapVer) + step, RowCount));
    }

    private bool TrySnapTo(RectTransform part)
    {
        if (!snapHorizontal && !snapVertical || part.Object.GetComponentInParent<QovListItem<T>>() is not { } row) return false;
        SnapTo(row.MyIndex);
        return true;
    }

    private void ScrollToFound(int index)
    {
        if (index >= 0) ScrollTo(index);
    }

    private void Settle(ScrollView scroller, float seconds)
    {
        if (!_dragging && !_snapping && scroller.Velocity.LengthSquared() < velocityCutoff * velocityCutoff) StartSnapping(scroller);
        if (_snapping) Snap(scroller, seconds);
    }

    private void StartSnapping(ScrollView scroller)
    {
        var (position, speed) = (scroller.NormalizedPosition, scroller.Velocity / velocityCutoff);
        var column = Aim(GetClosestColumnForHorizontalPositionF(position.X), -speed.X);
        var row = Aim(GetClosestRowForVerticalPositionF(position.Y), speed.Y);
        _snapHor = CalculateNormalizedHorizontalPosition(Limit(column, ColumnCount));
        _snapVer = CalculateNormalizedVerticalPosition(Limit(row, RowCount));
        // From here on the speed fades here and not in the scroll view.
        (_coastVelocity, scroller.Velocity) = (scroller.Velocity, Vector2.Zero);
        _snapping = true;
    }

    /// <summary>The nearest cell, or the next one if a flick has left the nearest behind.</summary>
    private static int Aim(float cell, float speed)
    {
        var nearest = MathF.Round(cell);
        var past = cell - nearest;
        if (past > 0.2f && speed > 0.25f) nearest++;
        if (past < -0.2f && speed < -0.25f) nearest--;
        return (int)nearest;
    }

    private void Snap(ScrollView scroller, float seconds)
    {
        _coastVelocity *= Friction;
        var (from, size) = (scroller.NormalizedPosition, contentPanel.Rect.Size);
        var to = from - _coastVelocity * seconds / Vector2.Max(size, Vector2.One);
        if (snapHorizontal) to.X += (_snapHor - to.X) * Pull;
        if (snapVertical) to.Y += (_snapVer - to.Y) * Pull;
        to = Vector2.Clamp(to, Vector2.Zero, Vector2.One);
        // A content that was pulled past its end springs back by itself.
        if (to.X != from.X) scroller.HorizontalPosition = to.X;
        if (to.Y != from.Y) scroller.VerticalPosition = to.Y;
    }
}
