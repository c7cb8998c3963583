namespace Zendria.Client.Services.Localisation;

/// <summary>The times of <see cref="Util"/> that need words.</summary>
public static class TimeUtil
{
    extension(Util)
    {
        /// <summary>Days if there are any and they are wanted, else hours, minutes and seconds.</summary>
        /// <param name="span">What is left.</param>
        /// <param name="useDays">Whether a day or more is told in whole days.</param>
        /// <param name="locDays">The text for days, which gets their number; empty for plain English.</param>
        public static string FormatTimespan(TimeSpan span, bool useDays, string? locDays)
        {
            if (!useDays || span.TotalDays < 1) return $"{(int)span.TotalHours}:{span.Minutes:D2}:{span.Seconds:D2}";
            if (!string.IsNullOrEmpty(locDays)) return LocMan.Format(locDays, span.Days);
            return span.Days == 1 ? "1 day" : $"{span.Days} days";
        }
    }
}
