using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>Picks a number by dragging, a click on the track, or the arrow keys.</summary>
public sealed class Slider : Control, IPointerDrag
{
    private float _value;
    private float _min;
    private float _max = 1;

    /// <summary>Raised for every change, by the player or by code.</summary>
    public event Action<float>? ValueChanged;

    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetWithoutNotify(value);
            if (_value != before) ValueChanged?.Invoke(_value);
        }
    }

    public float Min
    {
        get => _min;
        set => SetRange(value, _max);
    }

    public float Max
    {
        get => _max;
        set => SetRange(_min, value);
    }

    public bool WholeNumbers { get; set; }

    /// <summary>Where the value lies between the ends, 0 to 1.</summary>
    public float Share => _max > _min ? (_value - _min) / (_max - _min) : 0;

    public Panel? Track { get; set; }

    /// <summary>Stretches from the left end to the value.</summary>
    public RectTransform? Fill { get; set; }

    public RectTransform? Handle { get; set; }

    protected internal override bool TakesArrows => true;

    public void SetWithoutNotify(float value)
    {
        if (WholeNumbers) value = MathF.Round(value);
        _value = Math.Max(_min, Math.Min(value, _max));
        Show();
    }

    /// <summary>Sets both ends and the value, and raises no event: the value isn't pressed into an earlier range.</summary>
    public void SetWithoutNotify(float min, float max, float value)
    {
        (_min, _max) = (min, max);
        SetWithoutNotify(value);
    }

    public override void OnPointerDown(PointerEvent press)
    {
        base.OnPointerDown(press);
        Follow(press);
    }

    public void OnDrag(PointerEvent drag) => Follow(drag);

    protected override void OnFirstFrame() => Show();

    protected override void OnFrame()
    {
        if (Track is { } track) track.Style = SwitchStyles.Track(false, State, ShowsFocus);
        if (!IsSelected || !Events.SendsNavigation || !IsInteractable) return;
        var step = WholeNumbers ? 1 : (_max - _min) / 20;
        if (App.Input.WasTyped(Key.Left)) Value -= step;
        if (App.Input.WasTyped(Key.Right)) Value += step;
    }

    private void SetRange(float min, float max)
    {
        (_min, _max) = (min, max);
        Value = _value;
    }

    private void Follow(PointerEvent pointer)
    {
        if (!IsPressed || pointer.Button != MouseButton.Left) return;
        var rect = Object.Rect.Rect;
        var inset = Math.Min(rect.Height, rect.Width) / 2;
        var x = Transform.ToLocal(new Vector3(pointer.Position, 0)).X - rect.Min.X - inset;
        Value = _min + (_max - _min) * Math.Clamp(x / Math.Max(1, rect.Width - inset * 2), 0, 1);
    }

    private void Show()
    {
        if (Handle is { } handle) handle.AnchorMin = handle.AnchorMax = new Vector2(Share, 0.5f);
        if (Fill is { } fill) fill.AnchorMax = fill.AnchorMax with { X = Share };
    }
}
