namespace Zendria.Engine.Ui;

/// <summary>Moves content that is larger than its viewport. A flick lets it coast; its ends give way and pull back.</summary>
public sealed partial class ScrollView : Component, IPointerDrag, IPointerWheel, IPointerPress
{
    private const float WheelStep = 110;

    private Vector2 _wheelRest;
    private bool _dragging;

    /// <summary>Raised with the new <see cref="NormalizedPosition"/> whenever the content moves.</summary>
    public event Action<Vector2>? ValueChanged;

    public RectTransform Content { get; set; } = null!;

    public RectTransform Viewport { get; set; } = null!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content coasts after a flick.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Canvas units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 to 1 from left to right, and from the bottom (0) to the top (1).</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => Hidden.X > 0 ? Math.Clamp(-Offset.X / Hidden.X, 0, 1) : 0;
        set => MoveTo(Offset with { X = -value * Hidden.X });
    }

    public float VerticalPosition
    {
        get => Hidden.Y > 0 ? Math.Clamp(1 - Offset.Y / Hidden.Y, 0, 1) : 1;
        set => MoveTo(Offset with { Y = (1 - value) * Hidden.Y });
    }

    /// <summary>How much of the content doesn't fit.</summary>
    internal Vector2 Hidden => Vector2.Max(Vector2.Zero, Content.Rect.Size - Viewport.Rect.Size);

    // From "upper left corners coincide" to where the content is: x to the left is negative, y up positive.
    private Vector2 Offset
    {
        get
        {
            var (content, view) = (Content.Rect, Viewport.Rect);
            var place = new Vector2(Content.LocalPosition.X, Content.LocalPosition.Y);
            return new Vector2(place.X + content.Min.X - view.Min.X, place.Y + content.Max.Y - view.Max.Y);
        }
    }

    public void OnPointerDown(PointerEvent press) => (Velocity, _wheelRest) = (Vector2.Zero, Vector2.Zero);

    public void OnPointerUp(PointerEvent release) { }

    public void OnBeginDrag(PointerEvent drag) => (_dragging, Velocity, _wheelRest) = (true, Vector2.Zero, Vector2.Zero);

    public void OnDrag(PointerEvent drag) => _dragged += Free(drag.Delta / Math.Max(0.01f, Viewport.Scale.X));

    public void OnEndDrag(PointerEvent drag) => _dragging = false;

    public void OnWheel(PointerEvent wheel)
    {
        Velocity = Vector2.Zero;
        _wheelRest += Free(Vertical ? new Vector2(0, -wheel.Wheel * WheelStep) : new Vector2(wheel.Wheel * WheelStep, 0));
    }

    /// <summary>For a content that comes to rest by itself: shows a part of it, or answers false and leaves that to the view.</summary>
    public Func<RectTransform, bool>? Revealer { get; set; }

    /// <summary>Moves the content until a part of it can be seen.</summary>
    internal void Reveal(RectTransform part)
    {
        if (Revealer?.Invoke(part) == true) return;
        Span<Vector3> corners = stackalloc Vector3[4];
        part.GetCorners(corners);
        var (low, high, view) = (Viewport.ToLocal(corners[0]), Viewport.ToLocal(corners[2]), Viewport.Rect);
        Velocity = Vector2.Zero;
        _wheelRest = Free(new Vector2(WayInto(low.X, high.X, view.Min.X, view.Max.X), WayInto(low.Y, high.Y, view.Min.Y, view.Max.Y)));
    }

    // What lies beside it shows, too: the keys go on there, past a title.
    private static float WayInto(float low, float high, float least, float most)
    {
        var margin = Math.Clamp((most - least - high + low) / 2, 0, 150);
        return low - margin < least ? least - low + margin : high + margin > most ? most - high - margin : 0;
    }

    private Vector2 Free(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    private void MoveTo(Vector2 offset)
    {
        var way = offset - Offset;
        if (way == Vector2.Zero) return;
        Content.AnchoredPosition += way;
        ValueChanged?.Invoke(NormalizedPosition);
    }
}
