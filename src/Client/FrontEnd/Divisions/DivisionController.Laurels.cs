/*
 * Moves the two laurel wings around a division's icon. AnimateClosing and AnimateOpening each hand
 * MoveLaurels a function that places the wings for a given phase, and it calls that once a frame.
 * The phase runs to 1.2 at 0.8 a second, so a run takes 1.5 seconds.
 */
using System.Collections;

namespace Zendria.Client.FrontEnd.Divisions;

// The right half of the wreath follows the left one.
public sealed partial class DivisionController
{
    private const float Closed = 115, Open = 15, WingScale = 1.43f, Delay = 0.2f, Speed = 0.8f, Tilt = 60;

    // Over gold.
    private static readonly Color s_wilted = new(0.46f, 0.5f, 0.78f);

    /// <summary>No gold for those who have come down.</summary>
    internal bool IsWilted
    {
        set => leftLaurel.Color = rightLaurel.Color = value ? s_wilted : Color.White;
    }

    public void AnimateClosing()
    {
        checkShutter.Show();
        StartRoutine(MoveLaurels(phase => PlaceLaurels(phase, laurelCloseCurve, Open, Closed, backwards: true), staysOpen: false));
    }

    /// <param name="good">Whether there is something to celebrate.</param>
    public void AnimateOpening(bool good)
    {
        checkShutter.Hide();
        IsWilted = !good;
        StartRoutine(MoveLaurels(
            phase =>
            {
                // A sad opening turns the wings the same way, but along the closing curve and
                // without tilting the icon.
                PlaceLaurels(phase, good ? laurelOpenCurve : laurelCloseCurve, Closed, Open, backwards: false);
                if (good) iconTransform.LocalAngles = new Vector3(0, 0, Tilt * tiltCurve.Evaluate(Math.Clamp(phase, 0, 1)));
            },
            staysOpen: true));
    }

    private IEnumerator MoveLaurels(Action<float> place, bool staysOpen)
    {
        ShowLaurels(true);
        for (var phase = 0f; phase < 1 + Delay; phase += Speed * App.Clock.Delta)
        {
            place(phase);
            yield return null;
        }
        // The loop stops short of the end, so this last step brings the right wing, which lags by
        // 0.2, to exactly 1.
        place(1 + Delay);
        ShowLaurels(staysOpen);
    }

    private void PlaceLaurels(float phase, Curve curve, float from, float to, bool backwards)
    {
        Place(leftLaurel, phase, -1);
        Place(rightLaurel, phase - Delay, 1);

        void Place(Image wing, float wingPhase, int side)
        {
            var p = Math.Clamp(wingPhase, 0, 1);
            // Backwards, the scaling curve is read from its end: a quarter of the way in, it is
            // taken at 0.75.
            var size = laurelScalingCurve.Evaluate(backwards ? 1 - p : p) * WingScale;
            // A negative X mirrors the left wing, and its angle changes sign to match. Closing
            // from 15 to 115, a curve value of 0.5 gives 65 degrees.
            wing.Transform.LocalScale = new Vector3(side * size, size, size);
            wing.Transform.LocalAngles = new Vector3(0, 0, side * (from + (to - from) * curve.Evaluate(p)));
        }
    }
}
