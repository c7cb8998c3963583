using System.Globalization;

namespace Zendria.Client.FrontEnd.Packs;

/// <summary>What is left of a time of waiting.</summary>
internal static class Countdown
{
    private const int MostDays = 100;

    /// <summary>So far away that it only stands for "never".</summary>
    public static bool IsEndless(DateTime target) => Left(target).Days > MostDays;

    /// <returns>Minutes and seconds, after hours and days if there are any.</returns>
    public static string To(DateTime target)
    {
        var left = Left(target);
        var format = left.Days >= 1 ? @"d\:hh\:mm\:ss" : left.Hours >= 1 ? @"hh\:mm\:ss" : @"mm\:ss";
        return left.ToString(format, CultureInfo.InvariantCulture);
    }

    /// <returns>A time of waiting that hasn't begun, in words.</returns>
    public static string Length(TimeSpan time) => (int)time.TotalHours switch
    {
        0 => $"{Math.Ceiling(time.TotalMinutes)} min",
        var hours when time.Minutes == 0 => $"{hours} h",
        var hours => $"{hours} h {time.Minutes} min",
    };

    private static TimeSpan Left(DateTime target) => target - CoreClock.UtcNow is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;
}
