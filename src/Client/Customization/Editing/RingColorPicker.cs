using Zendria.Engine.Audio;

namespace Zendria.Client.Customization.Editing;

/// <summary>
/// A wheel of coloured dots. At rest it shows the chosen one; pressed, it opens and is turned by a drag, a flick, a tap
/// on a dot or the mouse wheel. All its motion is per frame, at 60 frames a second.
/// </summary>
public sealed partial class RingColorPicker : Component
{
    private SceneObject? _backdrop;
    private float _size;
    private float _closingStart;
    private float _offset;
    private float _momentum;
    private bool _dragging;
    private bool _drags;
    private bool _open;

    /// <summary>Makes a dot: a graphic with a <see cref="DotWrapper"/>.</summary>
    public Template dotTemplate { get => Need(field); set; }

    public SceneObject dotContainer { get => Need(field); set; }

    /// <summary>Lies above the dots and grows while the ring is open.</summary>
    public SceneObject dragField { get => Need(field); set; }

    /// <summary>Is heard at every step of the wheel.</summary>
    public AudioClip? clicker { get; set; }

    /// <summary>Never empty.</summary>
    public IReadOnlyList<Color> colorOptions { get; set; } = [Color.White];

    /// <summary>Dots on each side of the middle.</summary>
    public int dotSideCount { get; set; } = 4;

    /// <summary>Radius of the arc in dots. Positive, its ends bend to the left.</summary>
    public float circleCurve { get; set; } = 7;

    /// <summary>Seconds of rest before the ring closes.</summary>
    public float openTimeout { get; set; } = 2;

    public ValueListener? listener { get; set; }

    /// <summary>Index of the chosen colour; -1 for one that isn't offered.</summary>
    public int selection { get; private set; }

    public Color selectedColor { get; private set; } = new(1, 0, 0);

    public bool IsOpen => _open;

    public static int mod(int x, int m) => (x % m + m) % m;

    /// <summary>To be called when the options have changed.</summary>
    public void updateColors()
    {
        for (var i = 0; i < _dotColors.Length; i++)
            _dotColors[i] = colorOptions[mod(dotSideCount + selection - i, colorOptions.Count)].WithAlpha(_dotColors[i].A);
    }

    public void resetTo(int sel)
    {
        (selection, _offset, _dragging) = (sel, 0, false);
        updateColors();
    }

    public void closeRingPicker()
    {
        if (!_open) return;
        (_open, _momentum) = (false, 0);
        listener?.ColorEditingEnd(this, selection, selectedColor);
        dragField.Transform.LocalScale -= s_growth;
        _backdrop?.SetActive(false);
        LetDotsCatch(false);
    }

    protected override void OnCreated()
    {
        _size = Object.Rect.GetWidth();
        MakeDots();
    }

    protected override void OnFrame()
    {
        _pressPictures++;
        Step();
        if (_open && !_dragging) Coast();
        if (!_dragging) Settle();
        FadeDots(App.Clock.Delta);
        TurnByWheel(App.Input.Wheel);
        PlaceDots();
    }

    protected override void OnAfterFrame()
    {
        if (_open && _dragging && !_drags && MathF.Abs(_offset) < 0.33f * _size)
            listener?.ColorEditingValueChanged(this, selection, selectedColor);
        // Whoever holds the wheel still before he lets go doesn't flick it.
        if (_dragging && !_drags) Remember(0);
        _drags = false;
    }

    private void Step()
    {
        if (MathF.Abs(_offset) <= _size / 2) return;
        UIManager.GUIAudio?.PlayOnce(clicker);
        var way = MathF.Sign(_offset);
        Choose(selection + way);
        _offset -= way * _size;
    }

    private void Choose(int option)
    {
        selection = mod(option, colorOptions.Count);
        selectedColor = colorOptions[selection];
        updateColors();
    }

    private void Coast()
    {
        _offset += _momentum;
        _momentum *= 0.9f;
        if (App.Clock.RealTime > _closingStart + openTimeout && MathF.Abs(_momentum) < 0.05f) closeRingPicker();
    }

    private void Settle()
    {
        _offset *= 0.5f;
        if (MathF.Abs(_offset) < 0.05f * _size) listener?.ColorEditingValueChanged(this, selection, selectedColor);
    }
}
