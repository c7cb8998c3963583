namespace Zendria.Engine.Scenes;

/// <summary>
/// A rectangle in a flat tree, y up. Its anchors are fractions of the parent's rectangle; anchors that lie apart
/// stretch it with the parent. Below a plain transform the parent counts as a point.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100);
    private float _mostWidth = float.PositiveInfinity;
    private float _depth;
    private bool _laidOut;
    private Vector2 _size;
    private Vector2 _anchorPoint;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point that is placed, scaled about and turned about, as fractions of the rectangle.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>From the anchors' point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>The size beyond that between the anchors: the whole size where they coincide.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>However far apart its anchors lie, the rectangle gets no wider and stays in the middle of its room.</summary>
    public float MostWidth
    {
        get => _mostWidth;
        set => Set(ref _mostWidth, value);
    }

    /// <summary>From the lower anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in its own coordinates, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            LayOut();
            return new Rect(-_size * _pivot, _size);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            LayOut();
            return new Vector3(_anchorPoint + _anchoredPosition, _depth);
        }
        set
        {
            LayOut();
            Set(ref _depth, value.Z);
            AnchoredPosition = new Vector2(value.X, value.Y) - _anchorPoint;
        }
    }

    private protected override bool NeedsMark => _laidOut;

    /// <summary>Fills the parent, less the margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    /// <summary>Gives the rectangle a size, whatever its anchors.</summary>
    public void SetSize(Vector2 size) => SizeDelta += size - Rect.Size;

    /// <summary>World corners: lower left, upper left, upper right, lower right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.Min, 0));
        corners[1] = ToWorld(new Vector3(rect.Min.X, rect.Max.Y, 0));
        corners[2] = ToWorld(new Vector3(rect.Max, 0));
        corners[3] = ToWorld(new Vector3(rect.Max.X, rect.Min.Y, 0));
    }

    /// <summary>The upright rectangle that it takes of the world, even if it is turned: below a canvas, its pixels.</summary>
    public Rect WorldArea
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetCorners(corners);
            var (low, high) = (corners[0], corners[0]);
            foreach (var corner in corners) (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    private protected override void OnMoved() => _laidOut = false;

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    private void LayOut()
    {
        if (_laidOut) return;
        var parent = (Parent as RectTransform)?.Rect ?? default;
        _size = (_anchorMax - _anchorMin) * parent.Size + _sizeDelta;
        _anchorPoint = parent.Min + (_anchorMin + (_anchorMax - _anchorMin) * _pivot) * parent.Size;
        KeepNarrow();
        _laidOut = true;
    }

    private void KeepNarrow()
    {
        var surplus = _size.X - _mostWidth;
        if (surplus <= 0) return;
        _size.X = _mostWidth;
        _anchorPoint.X += surplus * (0.5f - _pivot.X);
    }
}
