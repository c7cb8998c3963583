/*
 * Fills the placeholders of a localised text. InstFormat looks the text up and has Fill replace
 * each match from left to right, either with another text or with the next argument. FillArgument
 * checks that argument against its type letter and hands it to FillText or FillNumber, which may
 * add a counted word through FindForm. A null from any of these leaves the placeholder as written;
 * only running out of arguments discards the whole result.
 */
using System.Text.RegularExpressions;

namespace Zendria.Client.Services.Localisation;

// Placeholders: ${KEY} is another text, ${|I} the next argument, ${KEY|I} the argument with the counted word KEY,
// ${|F|0.0} the argument in a number format.
public sealed partial class LocMan
{
    public string InstFormat(string key, params object?[] args)
    {
        // The marks tell failures apart on screen: !#! is an unknown key, !$! too few arguments.
        if (!_entries.TryGetValue(key, out var text)) return $"!#! {key} !#!";

        var arguments = new Arguments(args);
        var result = Placeholder().Replace(text, match => Fill(match.Value, arguments) ?? match.Value);
        // RanOut is settled only after Replace has run, so this check can't come earlier. Surplus
        // arguments are ignored.
        return arguments.RanOut ? $"!$! {key} !$!" : result;
    }

    /// <summary>
    /// A key in small letters doesn't match and stays in the text without a log entry. The last
    /// part may itself contain bars, which is why Fill still counts the parts.
    /// </summary>
    [GeneratedRegex(@"\$\{[A-Z0-9_]*(\|[^\}]+){0,2}\}")]
    private static partial Regex Placeholder();

    /// <returns>None when the placeholder has to stay as it is.</returns>
    private string? Fill(string placeholder, Arguments arguments)
    {
        // Keeps a shortage of arguments to one log entry per text.
        if (arguments.RanOut) return null;

        // Only ${} is this short, since the pattern allows an empty key.
        if (placeholder.Length < 4) return Refuse($"Localization formatting expression too short: '{placeholder}'");

        var parts = placeholder[2..^1].Split('|');
        if (parts.Length > 3) return Refuse($"Localization formatting expression has too many arguments, got '{placeholder}'");

        // The other text goes in as it is: Replace doesn't scan what it inserts, so placeholders
        // inside it stay unfilled.
        if (parts.Length == 1) return InstGet(parts[0]);

        return arguments.MoveNext() ? FillArgument(parts[0], parts[1], parts.ElementAtOrDefault(2) ?? "", arguments) : null;
    }

    private string? FillArgument(string key, string type, string format, Arguments arguments)
    {
        if (type.Length != 1) return RefuseType(type);

        var letter = type.ToUpperInvariant();
        // The match is exact: an int for L is refused rather than widened, and null matches no
        // letter.
        var (expected, isMatch) = letter switch
        {
            "I" => ("int", arguments.Current is int),
            "L" => ("long", arguments.Current is long),
            "F" => ("float", arguments.Current is float),
            "D" => ("double", arguments.Current is double),
            "S" => ("string", arguments.Current is string),
            _ => ("", false),
        };
        if (expected.Length == 0) return RefuseType(letter);

        if (!isMatch)
        {
            var got = arguments.Current?.GetType().Name ?? "none";
            return Refuse($"Type mismatch for argument #{arguments.Index}, expected {expected}, got {got}");
        }

        return arguments.Current is string text ? FillText(key, format, text) : FillNumber(key, format, arguments.Current);
    }

    private static string? FillText(string key, string format, string text)
    {
        if (key.Length > 0) return Refuse($"Strings can't be plural-formatted, key must be empty, got '{key}'");

        return format.Length > 0
            ? Refuse($"Strings can't be format-string formatted, format must be empty, got '{format}'")
            : text;
    }

    private string? FillNumber(string key, string format, object? number)
    {
        string text;
        try
        {
            // No provider means the current culture, in which Load has set the language's group
            // separator, so N0 groups digits the way the language does.
            text = ((IFormattable?)number)?.ToString(format, null) ?? "";
        }
        catch (FormatException)
        {
            return Refuse($"Number format '{format}' can't be used");
        }

        if (key.Length == 0) return text;

        // Only the whole part chooses the form: 1.9 counts as 1, though the text may still show
        // the fraction.
        var count = number switch { float f => (long)f, double d => (long)d, _ => Convert.ToInt64(number) };
        return FindForm(key, count) is { } word ? $"{text} {word}" : null;
    }

    private string? FindForm(string key, long count)
    {
        if (!_entries.TryGetValue(key, out var word)) return Refuse($"Couldn't find plural data for key '{key}'");

        var rule = _language?.PluralRules ?? default;
        var forms = word.Split('|');
        // The number of forms is checked before indexing, because FormFor relies on it. With
        // "goal|goals" and the Germanic rule, 1 picks "goal" and 3 picks "goals".
        return forms.Length == PluralFormsCountFor(rule)
            ? forms[PluralFormFor(count, rule)]
            : Refuse(
                $"Language of type {rule} must have {PluralFormsCountFor(rule)} plural forms, " +
                $"but {forms.Length} were found for key '{key}'");
    }

    private static string? RefuseType(string type) => Refuse(
        "Data type part in localization string must be I (Integer), L (Long), F (Float), D (Double) or S (String), " +
        $"got '{type}'");

    /// <summary>
    /// Returns null so that callers can log and give up in one expression.
    /// </summary>
    private static string? Refuse(string fault)
    {
        EngineLog.Error(fault);
        return null;
    }

    /// <summary>The arguments of one text. Every placeholder with a type takes the next one, even if it can't use it.</summary>
    private sealed class Arguments(object?[] values)
    {
        public int Index { get; private set; } = -1;

        public bool RanOut { get; private set; }

        /// <summary>
        /// Valid only after MoveNext has returned true; before that, or past the end, the index is
        /// out of range.
        /// </summary>
        public object? Current => values[Index];

        public bool MoveNext()
        {
            Index++;
            if (Index < values.Length) return true;

            RanOut = true;
            EngineLog.Error(
                $"Format string and function argument count mismatch (needs at least {Index + 1}, got {values.Length})");
            return false;
        }
    }
}
