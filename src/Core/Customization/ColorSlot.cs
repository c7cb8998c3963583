/*
 * Links a colour channel to a palette, which JSON names only by tag. FromJSON reads the tag, and
 * bind later looks the palette up in the manager; until then Palette is null unless it has been
 * set directly.
 */
namespace Zendria.Core.Customization;

/// <summary>One colour choice of a slot. All customizations of a scheme share it, and with it the bound palette.</summary>
public sealed class ColorSlot
{
    private ColorPalette? _boundPalette;

    private ColorSlot(JObject json)
    {
        Tag = json.StrValue("tag");
        Name = json.StrOrEmpty("name");
        PaletteTag = json.StrValue("paletteTag");
        Channel = json.EnumValue<ColorChannel>("srcChannel");
    }

    public enum ColorChannel
    {
        None = 0,
        R = 1,
        G = 2,
        B = 3,
        A = 4,
    }

    public string Tag { get; }

    public string Name { get; }

    public string PaletteTag { get; private set; }

    public ColorChannel Channel { get; }

    public ColorPalette? Palette
    {
        get => _boundPalette;
        set
        {
            _boundPalette = value;
            // Keeps the tag that gets saved in line with the palette; null clears it.
            PaletteTag = value?.Tag ?? "";
        }
    }

    public static ColorSlot? FromJSON(JObject json) => JsonRecord.OrNone(() => new ColorSlot(json));

    public bool bind(CustomizationManager manager)
    {
        // Sets the field, not the property: for an unknown tag the property would clear
        // PaletteTag, while this way it survives for saving or another bind.
        _boundPalette = manager.getPalette(PaletteTag);
        return _boundPalette is not null;
    }

    public JObject serializeToJSON() => new()
    {
        ["tag"] = Tag, ["name"] = Name, ["paletteTag"] = PaletteTag, ["srcChannel"] = Channel.ToString(),
    };
}
