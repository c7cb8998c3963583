/*
 * Holds a palette's colours in the order of its JSON entries and finds them by tag. FromJSON and
 * Bailout fill a palette through Add, which keeps the list and the dictionary in step; from
 * outside it can't be extended. serializeToJSON writes the keys that FromJSON reads.
 */
namespace Zendria.Core.Customization;

public sealed class ColorPalette
{
    private readonly List<PresetColor> _colors = [];
    private readonly Dictionary<string, PresetColor> _colorsByTag = [];
    private PresetColor? _bailoutColor;

    private ColorPalette(string tag) => Tag = tag;

    public string Tag { get; }

    public IReadOnlyList<PresetColor> Colors => _colors;

    public int ColorCount => _colors.Count;

    /// <summary>None for another kind of record; a palette with a broken or repeated colour raises an error.</summary>
    public static ColorPalette? FromJSON(JObject json)
    {
        if (json.StrOrEmpty("type") != "palette" || !json.ContainsKey("entries"))
            return null;
        var palette = new ColorPalette(json.StrOrEmpty("tag"));
        foreach (var entry in json.ArrayValue("entries").Objects())
            palette.Add(new PresetColor(entry));
        return palette;
    }

    /// <summary>
    /// Null for an unknown tag; the caller chooses the fallback, for example getDefaultColor.
    /// </summary>
    public PresetColor? getColorByTag(string tag) => _colorsByTag.GetValueOrDefault(tag);

    /// <summary>
    /// The first entry is the default. An empty palette makes a substitute once and keeps it
    /// outside Colors, so ColorCount stays 0.
    /// </summary>
    public PresetColor getDefaultColor() =>
        _colors.Count > 0 ? _colors[0] : _bailoutColor ??= PresetColor.Bailout(Tag);

    public JObject serializeToJSON() => new()
    {
        ["type"] = "palette", ["tag"] = Tag, ["entries"] = new JArray(_colors.Select(color => color.serializeToJSON())),
    };

    internal static ColorPalette Bailout()
    {
        var palette = new ColorPalette("bailout-palette");
        palette.Add(PresetColor.Bailout(palette.Tag));
        return palette;
    }

    private void Add(PresetColor color)
    {
        color.ParentPaletteTag = Tag;
        // Throws on a repeated tag, before the list has taken the colour.
        _colorsByTag.Add(color.Tag, color);
        _colors.Add(color);
    }
}
