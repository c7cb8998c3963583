/*
 * Converts between seconds and clock texts, packs a moment into a sortable number, and reads a
 * date text, all independent of the machine's culture when parsing.
 */
using System.Globalization;

namespace Zendria.Core.Foundation;

public static partial class Util
{
    /// <summary>Seconds of a text like "1:02:05", "2:05" or "45"; -1 for anything else.</summary>
    public static int HMStoSeconds(string text)
    {
        var parts = text.Split(':');
        if (parts.Length > 3)
            return -1;
        int total = 0, unit = 1;
        // Goes from the seconds upwards, so a missing hour or minute needs no special case:
        // "1:02:05" gives 5 + 2 * 60 + 1 * 3600 = 3725.
        foreach (var part in parts.Reverse())
        {
            // Only the hours may reach 99, so "90" is refused rather than read as a minute and a
            // half.
            var highest = unit == 3600 ? 99 : 59;
            if (!int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) || value < 0 || value > highest)
                return -1;
            total += value * unit;
            unit *= 60;
        }
        return total;
    }

    /// <summary>
    /// Gives 3725 as "1:02:05"; a negative number falls into the first case and is written as it
    /// is.
    /// </summary>
    public static string SecondsToHMS(int seconds) => seconds switch
    {
        < 60 => $"{seconds}",
        < 3600 => $"{seconds / 60}:{seconds % 60:D2}",
        _ => $"{seconds / 3600}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}",
    };

    /// <summary>The moment as the digits yyMMddHHmm.</summary>
    public static long BuildNumberFromTime(DateTime time) =>
        time.Year % 100 * 100000000L + time.Month * 1000000 + time.Day * 10000 + time.Hour * 100 + time.Minute;

    /// <summary>
    /// Takes UTC: 3 May 2018, 12:34 gives 1805031234.
    /// </summary>
    public static long BuildNumberFromTime() => BuildNumberFromTime(CoreClock.UtcNow);

    /// <summary>Reads "2018-05-03 12:34:56" or the same with a "T"; the minimum date for a text of another shape.</summary>
    public static DateTime DateFromUTCString(string text)
    {
        var parts = text.Split('-', 'T', ':', 'Z', ' ');
        var values = new int[6];
        if (parts.Length != values.Length)
            return DateTime.MinValue;
        for (var i = 0; i < values.Length; i++)
        {
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out values[i]))
                return DateTime.MinValue;
        }
        // Only the shape was checked so far: a month of 13 throws here. The result's Kind is
        // Unspecified.
        return new DateTime(values[0], values[1], values[2], values[3], values[4], values[5]);
    }
}
