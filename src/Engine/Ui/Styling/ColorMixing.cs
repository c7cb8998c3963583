/*
 * Blends colours through Color.Lerp: an amount of 0.25 goes a quarter of the way from the first to
 * the second.
 */
namespace Zendria.Engine.Ui.Styling;

internal static class ColorMixing
{
    public static Color Mix(this Color from, Color to, float amount) => Color.Lerp(from, to, amount);
}
