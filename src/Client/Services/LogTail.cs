namespace Zendria.Client.Services;

/// <summary>The end of the log, as reports to the backend take it.</summary>
internal static class LogTail
{
    /// <summary>Its name is mostly that of a person, who hasn't agreed to tell it.</summary>
    private static readonly string s_home = Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));

    /// <param name="entries">The newest last.</param>
    /// <param name="mostChars">Once they are reached, older entries are left out.</param>
    /// <returns>A line for each entry, whatever stands in it.</returns>
    public static IEnumerable<string> TakeNewest(IReadOnlyList<string> entries, int mostChars)
    {
        var (first, length) = (entries.Count, 0);
        while (first > 0 && length < mostChars) length += entries[--first].Length;
        return entries.Skip(first).Select(static entry => HideHome(entry).Replace("\n", @"[\N]"));
    }

    /// <returns>The text with ~ in place of the folder that belongs to this computer's user.</returns>
    // A service may have none, or the root of all.
    public static string HideHome(string text) => s_home.Length > 1 ? text.Replace(s_home, "~", StringComparison.OrdinalIgnoreCase) : text;
}
