using System.Text.RegularExpressions;
using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>What users write, and others read.</summary>
internal static partial class ChatText
{
    /// <summary>Refuses what nobody can say.</summary>
    public static string Check(string text)
    {
        text = OnOneLine(text);
        if (string.IsNullOrWhiteSpace(text)) throw new RefusedException("There is nothing to send.");
        if (text.Length > VorizaChatMessage.Longest) throw new RefusedException($"A message has at most {VorizaChatMessage.Longest} characters.");
        return text;
    }

    /// <summary>With blanks for all that would move or turn around the words of others.</summary>
    public static string OnOneLine(string text) => LayoutMarks().Replace(text, " ");

    /// <summary>Line breaks and other control characters, and marks that change the direction of reading.</summary>
    [GeneratedRegex(@"[\p{Cc}\u2028\u2029\u061C\u200E\u200F\u202A-\u202E\u2066-\u2069]")]
    private static partial Regex LayoutMarks();
}
