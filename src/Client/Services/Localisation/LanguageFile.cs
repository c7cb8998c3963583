using System.Text.RegularExpressions;

namespace Zendria.Client.Services.Localisation;

/// <summary>
/// Reads a language file: one text a line, a key in capitals, a comma and the text in double quotes,
/// in which \n stands for a line break and \" for a quote.
/// </summary>
internal static partial class LanguageFile
{
    /// <summary>Bad lines are logged and left out.</summary>
    public static Dictionary<string, string> Read(string name, string content)
    {
        var texts = new Dictionary<string, string>();
        var number = 0;
        foreach (var line in content.Split('\n'))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line)) continue;

            if (ReadLine(line) is not var (key, text))
            {
                EngineLog.Error($"Malformated entry in language file '{name}' on line {number}");
                continue;
            }

            if (!ProperKey().IsMatch(key))
            {
                EngineLog.Warning(
                    $"Language key '{key}' in '{name}' does not comply with formatting (all caps, digits and underscore)");
            }

            if (!texts.TryAdd(key, text.Replace("\\n", "\n").Replace("\\\"", "\"")))
                EngineLog.Error($"Language file '{name}' has duplicate key '{key}' on line {number}");
        }

        return texts;
    }

    private static (string Key, string Text)? ReadLine(string line)
    {
        var start = 0;
        return ReadField(line, ref start) is { Length: > 0 } key
            && ReadField(line, ref start) is { Length: > 0 } text
            ? (key, text)
            : null;
    }

    /// <returns>None when the line has no such field, or its closing quote is missing.</returns>
    private static string? ReadField(string line, ref int start)
    {
        if (start > line.Length) return null;

        var isQuoted = start < line.Length && line[start] == '"';
        var end = isQuoted ? FindClosingQuote(line, start) + 1 : FindComma(line, start);
        if (isQuoted && end == 0) return null;

        var field = line[start..end];
        start = FindComma(line, end) + 1;
        return isQuoted ? TrimQuotes(field) : field;
    }

    private static int FindComma(string line, int from) =>
        line.IndexOf(',', from) is >= 0 and var found ? found : line.Length;

    private static int FindClosingQuote(string line, int opening)
    {
        for (var i = opening + 1; i < line.Length; i++)
        {
            var isBeforeQuote = i + 1 < line.Length && line[i + 1] == '"';
            if (isBeforeQuote && line[i] is ('"' or '\\')) i++;
            else if (line[i] == '"') return i;
        }

        return -1;
    }

    // An escaped quote belongs to the text, even at its end.
    private static string TrimQuotes(string field)
    {
        var text = field.TrimStart('"');
        while (text.EndsWith('"') && !text.EndsWith("\\\"", StringComparison.Ordinal)) text = text[..^1];

        return text;
    }

    [GeneratedRegex(@"^[A-Z0-9_]+\z")]
    private static partial Regex ProperKey();
}
