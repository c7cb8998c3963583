using System.Text.RegularExpressions;

namespace Zendria.Client.Services.Localisation;

// What the backend says comes in English: names of things, what they are good for, why something isn't possible. So do a
// few titles of the game's own. A language's phrase book holds it all in English and in its own words. "#" stands for any
// number, time or name in quotes.
public sealed partial class LocMan
{
    private Dictionary<string, string> _phrases = [];

    /// <summary>The backend's text in the user's language. What the phrase book lacks stays as it is.</summary>
    public static string Translate(string? phrase) => Instance?.FindPhrase(phrase ?? "") ?? phrase ?? "";

    /// <summary>
    /// What somebody says in a chat. The book has the lines of the backend's bots, with a dash before them: what
    /// people write stays in their own words.
    /// </summary>
    public static string TranslateChat(string? line) => Instance?.FindPhrase("- " + line) ?? line ?? "";

    private string? FindPhrase(string phrase)
    {
        if (_phrases.Count == 0 || phrase.Length == 0) return null;
        if (_phrases.TryGetValue(phrase, out var text)) return text;
        var variables = Variable().Matches(phrase);
        if (variables.Count == 0 || !_phrases.TryGetValue(Variable().Replace(phrase, "#"), out text)) return null;
        var next = 0;
        return Gap().Replace(text, gap => next < variables.Count ? ReadVariable(variables[next++].Value) : gap.Value);
    }

    // Also a name may have its own words, and a number its own separator.
    private string ReadVariable(string value) => value is ['"', .. var name, '"']
        ? _language?.Quotes.Insert(1, FindPhrase(name) ?? name) ?? value
        : value.Replace(",", _language?.GroupSeparator);

    private static Dictionary<string, string> ReadPhrases(LanguageEntry language) =>
        language.PhraseBook is { } file && TextAssets.Source.Find(file) is { } book
            ? JsonText.ParseObject(book.Text).Properties().ToDictionary(static phrase => phrase.Name, static phrase => phrase.Value.StrValue())
            : [];

    [GeneratedRegex("""
        ".+"|\d(?:[\d,:-]|\x20(?=\d))*
        """)]
    private static partial Regex Variable();

    [GeneratedRegex("#")]
    private static partial Regex Gap();
}
