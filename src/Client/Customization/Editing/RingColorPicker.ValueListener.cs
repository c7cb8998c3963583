namespace Zendria.Client.Customization.Editing;

public sealed partial class RingColorPicker
{
    /// <summary>Hears of the index of the chosen colour among the options.</summary>
    public interface ValueListener
    {
        void ColorEditingStart(RingColorPicker sender, int value, Color color);

        void ColorEditingEnd(RingColorPicker sender, int value, Color color);

        /// <summary>Comes whenever the wheel is at rest, also without a change.</summary>
        void ColorEditingValueChanged(RingColorPicker sender, int value, Color color);
    }
}
