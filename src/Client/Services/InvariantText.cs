using System.Globalization;

namespace Zendria.Client.Services;

/// <summary>Values as texts that read the same on every machine.</summary>
internal static class InvariantText
{
    public static string Of(int value) => value.ToString(CultureInfo.InvariantCulture);

    public static string Of(long value) => value.ToString(CultureInfo.InvariantCulture);

    public static string Of(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    public static string Of(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    public static string Of(bool value) => value ? bool.TrueString : bool.FalseString;

    /// <returns>None for a text that says neither yes nor no.</returns>
    public static bool? ParseBool(string text)
    {
        if (bool.TryParse(text, out var flag)) return flag;

        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) return number != 0;

        return text.Trim().ToLowerInvariant() switch
        {
            "yes" => true,
            "no" => false,
            _ => null,
        };
    }
}
