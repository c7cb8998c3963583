using System.Text.RegularExpressions;

namespace Zendria.Client.DevTools;

/// <summary>Names copies: "atk01" is followed by "atk02", and "keeper" by "keeper1".</summary>
public static class FreeTag
{
    /// <param name="format">Of the number at the tag's end.</param>
    public static string After(string tag, string format, Func<string, bool> isTaken)
    {
        var parts = Regex.Match(tag, @"^([a-z]+)([0-9]{1,9})\z");
        if (parts.Success) tag = FindFree(parts.Groups[1].Value, int.Parse(parts.Groups[2].Value) + 1, format, isTaken);
        else EngineLog.Warning("Regex doesn't match");
        return isTaken(tag) ? FindFree(tag, 1, "0", isTaken) : tag;
    }

    private static string FindFree(string letters, int number, string format, Func<string, bool> isTaken)
    {
        while (isTaken(letters + number.ToString(format))) number++;
        return letters + number.ToString(format);
    }
}
