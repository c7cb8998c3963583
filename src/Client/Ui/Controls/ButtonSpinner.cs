/*
 * Crossfades between a button's content and its spinner by one value, _phase, from 0 for the
 * content to 1 for the spinner. StartSpinning and StopSpinning only set flags, and OnFrame does
 * the rest. At 5 changes per second a full change takes 0.2 seconds.
 */
namespace Zendria.Client.Ui.Controls;

/// <summary>Puts a spinning picture in the place of a button's text and icon while something is under way.</summary>
public sealed class ButtonSpinner : Component
{
    private const float ChangesPerSecond = 5;

    private bool _spinning;
    private bool _opening;
    private bool _closing;
    private float _phase;
    private float _angle;

    public Image? spinnerImage { get; set; }

    public Label? buttonText { get; set; }

    public Image? buttonIcon { get; set; }

    /// <summary>In degrees per second.</summary>
    public float spinSpeed { get; set; } = 1000;

    /// <summary>
    /// False as soon as a stop is asked for, though the picture still turns while it shrinks.
    /// </summary>
    public bool IsSpinning => _spinning && !_closing;

    public void StartSpinning() => (_spinning, _opening, _closing) = (true, true, false);

    public void StopSpinning() => _closing = true;

    /// <summary>The text comes back as another one.</summary>
    public void StopSpinning(string newText)
    {
        StopSpinning();
        buttonText?.Text = newText;
    }

    protected override void OnFirstFrame()
    {
        buttonText ??= Object.GetComponentInChildren<Label>();
        if (spinnerImage is null) EngineLog.Error($"No spinner image for button named '{Object.Name}'");
        Show(spinnerImage, 0);
    }

    protected override void OnFrame()
    {
        var seconds = App.Clock.Delta;
        if (_spinning) Turn(seconds);
        // Opening goes first: a stop that comes meanwhile waits until the spinner is fully shown.
        if (_opening)
        {
            _phase = Math.Min(1, _phase + ChangesPerSecond * seconds);
            _opening = _phase < 1;
        }
        else if (_closing)
        {
            _phase = Math.Max(0, _phase - ChangesPerSecond * seconds);
            if (_phase <= 0) _closing = _spinning = false;
        }
        else
        {
            // At rest the graphics are left alone. The frame that ends a change still gets past
            // here and shows the final 0 or 1.
            return;
        }
        Show(spinnerImage, _phase);
        Show(buttonText, 1 - _phase);
        Show(buttonIcon, 1 - _phase);
    }

    private void Turn(float seconds)
    {
        _angle = (_angle + spinSpeed * seconds) % 360;
        if (spinnerImage is { } image) image.Transform.LocalAngles = new Vector3(0, 0, -_angle);
    }

    /// <summary>
    /// The share replaces scale and alpha, so the graphics should rest at scale 1 and fully opaque.
    /// </summary>
    private static void Show(Graphic? graphic, float share)
    {
        if (graphic is null) return;
        graphic.Transform.LocalScale = new Vector3(share);
        graphic.Color = graphic.Color.WithAlpha(share);
    }
}
