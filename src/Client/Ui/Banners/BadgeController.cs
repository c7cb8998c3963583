/*
 * Setting Number writes the text and drives the shutter: below 1 it hides, otherwise it shows, and
 * pulses if pulseAnimation is set.
 */
namespace Zendria.Client.Ui;

/// <summary>A number in a bubble, which shows itself while there is something to count.</summary>
public sealed class BadgeController : Component
{
    private int _number;
    private bool _firstTime = true;

    public Label? numberText { get; set; }

    public Shutter? shutterAnimator { get; set; }

    public int startingNumber { get; set; }

    public bool pulseAnimation { get; set; } = true;

    public int Number
    {
        get => _number;
        set
        {
            // The first value passes even if it is 0, which _number already holds; otherwise
            // neither text nor shutter would be set for it.
            if (value == _number && !_firstTime) return;
            (_number, _firstTime) = (value, false);
            numberText?.Text = value.ToString();
            if (shutterAnimator is { } shutter) ShowOrHide(shutter);
        }
    }

    protected override void OnFirstFrame()
    {
        // A number set before the first frame wins over startingNumber.
        if (_firstTime) Number = startingNumber;
    }

    private void ShowOrHide(Shutter shutter)
    {
        if (_number < 1)
        {
            shutter.periodicPulse = false;
            shutter.Hide();
            return;
        }
        if (pulseAnimation) shutter.periodicPulse = true;
        shutter.Show();
    }
}
