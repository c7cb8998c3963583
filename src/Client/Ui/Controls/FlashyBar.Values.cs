/*
 * Setting Value starts a run: it picks the colour and the kind of flash, writes the change and the
 * points, and enables the component so that OnFrame moves the slider.
 */
namespace Zendria.Client.Ui;

public sealed partial class FlashyBar
{
    private const float Tenths = 10;

    /// <summary>Reading gives the last value that was reached.</summary>
    public float Value
    {
        get => _value;
        set
        {
            Reinit();
            if (value == _targetVal) return;
            var gains = value > _value;
            (_flashColor, _flashing) = gains ? (gainColor, flashyGain) : (loseColor, flashyLose);
            _myText?.Text = Describe((int)(value - _value));
            // A run cut short goes on from the point shown. ShownValue reads _targetVal and
            // _phase, so this must come before both change.
            _value = Enabled ? ShownValue : _value;
            _targetVal = value;
            ptsDisplayText?.Text = $"{(int)(value / Tenths)}/{(int)(MaxValue / Tenths)}";
            _phase = 0;
            Enabled = true;
        }
    }

    public float MaxValue
    {
        get => _mySlider?.Max ?? startingMax;
        set
        {
            Reinit();
            _mySlider?.SetWithoutNotify(0, value, _mySlider.Value);
        }
    }

    /// <summary>
    /// Tenths is a float, so 25 gives "+2.5", while the points text cuts it to 2.
    /// </summary>
    private static string Describe(int change) => change switch
    {
        > 0 => $"+{change / Tenths}",
        < 0 => $"{change / Tenths}",
        _ => "",
    };
}
