/*
 * Runs the bar from _value to _targetVal while the component is enabled. The Value setter starts a
 * run; OnFrame moves the slider, paints fill, glow and text, and at the end stores the target and
 * disables the component again. Reinit looks up the elements once, at the first frame or when
 * Value or MaxValue is first set, whichever comes earlier.
 */
namespace Zendria.Client.Ui;

/// <summary>A slider that runs to each new value, flashes, and tells the change. Values are tenths of the points shown.</summary>
public sealed partial class FlashyBar : Component
{
    private Slider? _mySlider;
    private Graphic? _myFill;
    private Graphic? _myGlow;
    private Label? _myText;
    private Color _flashColor;
    private bool _flashing;
    private bool _triedReinit;
    /// <summary>
    /// Where the current run starts; at rest it equals _targetVal.
    /// </summary>
    private float _value;
    private float _targetVal;
    private float _phase;

    public Label? ptsDisplayText { get; set; }

    public Color baseColor { get; set; } = Theme.Colors.Sun;

    public Color gainColor { get; set; } = Theme.Colors.Grass;

    public Color loseColor { get; set; } = Theme.Colors.BerryDeep;

    public float baseAlpha { get; set; } = 0.75f;

    public float transitionAlpha { get; set; } = 1;

    public float transitionLength { get; set; } = 0.5f;

    /// <summary>Length of one blink, as a share of the animation.</summary>
    public float flashLength { get; set; } = 0.05f;

    /// <summary>Blinks on a gain instead of changing its colour softly.</summary>
    public bool flashyGain { get; set; } = true;

    public bool flashyLose { get; set; }

    public float startingValue { get; set; }

    public float startingMax { get; set; } = 1;

    private float ShownValue => _value + (_targetVal - _value) * Theme.Motions.Smooth(_phase);

    private Color BaseColor => baseColor.WithAlpha(baseAlpha);

    protected override void OnFirstFrame() => Reinit();

    protected override void OnFrame()
    {
        // With a length of 0.5 s, a frame of 0.02 s adds 0.04; the cap lets the run end exactly on
        // the target.
        _phase = Math.Min(1, _phase + App.Clock.Delta / transitionLength);
        _mySlider?.SetWithoutNotify(ShownValue);
        // The sine is 0 at both ends of a half turn and 1 in its middle, so the flash swells and
        // dies away again.
        Paint(MathF.Sin(MathF.PI * Theme.Motions.Smooth(Theme.Motions.Settle(_phase))));
        if (_phase < 1) return;
        _value = _targetVal;
        // The last blink can leave the flash colour on the fill, and no later frame would repaint
        // it.
        _myFill?.Color = BaseColor;
        Enabled = false;
    }

    private void Paint(float bump)
    {
        var color = FillColor(bump);
        _myFill?.Color = color;
        _myGlow?.Color = color.WithAlpha(bump);
        if (_myText is not { } text) return;
        // Rises faster than the bump itself: 0.5 gives 0.75.
        var size = 1 - (1 - bump) * (1 - bump);
        text.Color = _flashColor.WithAlpha(size);
        text.Transform.LocalScale = new Vector3(size);
    }

    private Color FillColor(float bump)
    {
        var flash = _flashColor.WithAlpha(transitionAlpha);
        if (!_flashing) return Color.Lerp(BaseColor, flash, bump);
        // Odd blinks show the flash: with a length of 0.05, phase 0.07 is blink 1 and phase 0.12
        // is blink 2.
        return (int)(_phase / flashLength) % 2 == 1 ? flash : BaseColor;
    }

    private void Reinit()
    {
        // If Value was set before the first frame, a second pass would reset it and stop its run.
        if (_triedReinit) return;
        _triedReinit = true;
        _mySlider = Object.GetComponent<Slider>();
        _myFill = _mySlider?.Fill?.Object.GetComponent<Graphic>();
        _myGlow = _myFill?.Object.Children.LastOrDefault(static child => child.Name.Contains("glow", StringComparison.OrdinalIgnoreCase))?.GetComponent<Graphic>();
        _myText = Object.GetComponentInChildren<Label>(includeInactive: true);
        _value = _targetVal = startingValue;
        _mySlider?.SetWithoutNotify(0, startingMax, startingValue);
        _myFill?.Color = BaseColor;
        Enabled = false;
    }
}
