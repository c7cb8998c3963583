/*
 * Holds a colour's tag, flags and channels, read from hexadecimal text and written back as such.
 * Text that ParseRgb can't read doesn't fail but becomes magenta (255, 0, 255), and
 * serializeToJSON then writes that magenta. Equality and hash code use the same fields.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Zendria.Core.Customization;

/// <summary>One named colour of a palette.</summary>
public sealed partial class PresetColor : IEquatable<PresetColor>
{
    public PresetColor()
    {
    }

    public PresetColor(JObject json)
    {
        Tag = json.StrValue("tag");
        Name = json.StrOrEmpty("name");
        Flags = json.StrOrEmpty("flags");
        (R, G, B) = ParseRgb(json.StrValue("rgb"));
    }

    /// <summary>
    /// Not part of the JSON, of equality or of the hash code, so setting it later doesn't disturb a
    /// set or dictionary that holds the colour.
    /// </summary>
    public string ParentPaletteTag { get; internal set; } = "";

    public string Tag { get; private init; } = "";

    public string Name { get; private init; } = "";

    public string Flags { get; private init; } = "";

    public int R { get; private init; } = 255;

    public int G { get; private init; } = 255;

    public int B { get; private init; } = 255;

    /// <summary>
    /// Two digits for each channel, padded with a zero: (26, 5, 255) gives "#1a05ff", which
    /// ParseRgb reads back to the same numbers.
    /// </summary>
    public string HexaColor => $"#{R:x2}{G:x2}{B:x2}";

    public JObject serializeToJSON() => new() { ["tag"] = Tag, ["name"] = Name, ["rgb"] = HexaColor, ["flags"] = Flags };

    /// <summary>
    /// Name is left out: colours that differ only in their display name are equal.
    /// </summary>
    public bool Equals(PresetColor? other) =>
        other is not null && (R, G, B, Tag, Flags) == (other.R, other.G, other.B, other.Tag, other.Flags);

    public override bool Equals(object? obj) => Equals(obj as PresetColor);

    public override int GetHashCode() => HashCode.Combine(R, G, B, Tag, Flags);

    /// <summary>A loud stand-in for palettes without colours.</summary>
    internal static PresetColor Bailout(string paletteTag) => new()
    {
        ParentPaletteTag = paletteTag, Tag = "bailout-color", Name = "Default color", Flags = "!", R = 255, G = 0, B = 255,
    };

    /// <summary>
    /// "#1a2b3c" and "1a2b3c" both give (26, 43, 60). The pattern has no anchors and only asks for
    /// six such digits in a row somewhere; the pairs are then taken from the start, and one bad
    /// pair gives magenta.
    /// </summary>
    private static (int R, int G, int B) ParseRgb(string text)
    {
        var digits = text.StartsWith('#') ? text[1..] : text;
        return SixHexDigits().IsMatch(text)
            && TryPair(digits, 0, out var r) && TryPair(digits, 2, out var g) && TryPair(digits, 4, out var b)
                ? (r, g, b)
                : (255, 0, 255);
    }

    private static bool TryPair(string digits, int start, out int value)
    {
        value = 0;
        // The length is tested first because AsSpan throws when the range leaves the text.
        // AllowHexSpecifier admits neither signs nor spaces.
        return digits.Length >= start + 2
            && int.TryParse(digits.AsSpan(start, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out value);
    }

    [GeneratedRegex("[0-9a-fA-F]{6}")]
    private static partial Regex SixHexDigits();
}
