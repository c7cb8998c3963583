namespace Zendria.Client.Services;

/// <summary>The end of the log, as reports to the backend take it.</summary>
internal static class LogTail
{
    /// <param name="entries">The newest last.</param>
    /// <param name="mostChars">Once they are reached, older entries are left out.</param>
    /// <returns>A line for each entry, whatever stands in it.</returns>
    public static IEnumerable<string> TakeNewest(IReadOnlyList<string> entries, int mostChars)
    {
        var (first, length) = (entries.Count, 0);
        while (first > 0 && length < mostChars) length += entries[--first].Length;
        return entries.Skip(first).Select(static entry => entry.Replace("\n", @"[\N]"));
    }
}
