namespace Zendria.Engine.Ui.Styling;

public static partial class Theme
{
    /// <summary>How things move: quickly, a little too far, and back.</summary>
    public static class Motions
    {
        /// <summary>Seconds in which a panel or badge pops in.</summary>
        public const float PopTime = 0.28f;

        /// <summary>Size of a button under the finger.</summary>
        public const float PressedScale = 0.94f;

        /// <summary>From 0 to 1 with an overshoot of a tenth.</summary>
        public static float Overshoot(float phase)
        {
            const float back = 1.70158f;
            var rest = Math.Clamp(phase, 0, 1) - 1;
            return 1 + rest * rest * ((back + 1) * rest + back);
        }

        /// <summary>From 0 to 1, starting fast and ending at rest.</summary>
        public static float Settle(float phase)
        {
            var rest = 1 - phase;
            return 1 - rest * rest;
        }

        /// <summary>From 0 to 1, starting and ending at rest.</summary>
        public static float Smooth(float phase)
        {
            var p = Math.Clamp(phase, 0, 1);
            return p * p * (3 - 2 * p);
        }
    }
}
