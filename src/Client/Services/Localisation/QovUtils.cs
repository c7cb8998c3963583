/*
 * Turns the distance between two moments into a localised phrase: the exact span picks the unit,
 * then the rounded number picks the singular or the plural text.
 */
namespace Zendria.Client.Services.Localisation;

public static class QovUtils
{
    /// <summary>How long ago a moment was, in words.</summary>
    public static string GetTimespanDescription(DateTime reference, DateTime moment)
    {
        var span = reference - moment;
        var days = Round(span.TotalDays);
        // The first arm that fits wins, so a moment later than the reference, with its negative
        // span, is just now. Units are picked before rounding: 59.7 minutes gives 60 minutes, and
        // 59 days give one month (59 / 30 = 1).
        return span switch
        {
            { TotalMinutes: < 1 } => LocMan.Get("TIMESTAMP_JUST_NOW"),
            { TotalHours: < 1 } => Count(Round(span.TotalMinutes), "TIMESTAMP_A_MINUTE_AGO", "TIMESTAMP_MINUTES_AGO"),
            { TotalDays: < 1 } => Count(Round(span.TotalHours), "TIMESTAMP_AN_HOUR_AGO", "TIMESTAMP_HOURS_AGO"),
            { TotalDays: < 30 } => Count(days, "TIMESTAMP_A_DAY_AGO", "TIMESTAMP_DAYS_AGO"),
            { TotalDays: < 360 } => Count(days / 30, "TIMESTAMP_A_MONTH_AGO", "TIMESTAMP_MONTHS_AGO"),
            _ => LocMan.Get("TIMESTAMP_LONG_TIME_AGO"),
        };
    }

    private static int Round(double number) => (int)Math.Round(number, MidpointRounding.ToEven);

    private static string Count(int n, string one, string many) => n == 1 ? LocMan.Get(one) : LocMan.Format(many, n);
}
