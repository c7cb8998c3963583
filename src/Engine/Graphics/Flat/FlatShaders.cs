namespace Zendria.Engine.Graphics.Flat;

/// <summary>What a material's named shader does to a flat picture.</summary>
public static class FlatShaders
{
    /// <summary>A mask whose red, green and blue pick three colours.</summary>
    public const string Remap = "remap";
    /// <summary>The same for drawings with light of their own: white stays white, less light deepens a colour, black is ink.</summary>
    public const string Drawn = "drawn";
    /// <summary>Fades the picture to white.</summary>
    public const string Flash = "flash";
    /// <summary>Adds the picture's light to what lies below.</summary>
    public const string Glow = "glow";

    /// <summary>Such masks laid onto a shape by a picture of places.</summary>
    public const string Mapped = "mapped";

    public const string Red = "_RemapR";
    public const string Green = "_RemapG";
    public const string Blue = "_RemapB";

    /// <summary>How much lighter (below 0: darker) than its colour a remapped picture's green is: shows the pattern of what has one colour alone.</summary>
    public const string Relief = "_Relief";
    public const string FlashFactor = "_FlashFactor";

    /// <summary>
    /// Prepares the paint for a picture shown in this rectangle, whose units take <paramref name="scale"/> pixels.
    /// A paint with a shader replaces the picture.
    /// </summary>
    private delegate void Effect(SKPaint paint, Material material, SKRect target, float scale);

    private static readonly Dictionary<string, Effect> s_effects = new()
    {
        [Remap] = (paint, material, _, _) => paint.ColorFilter =
            RemapFilter(material.GetColor(Red), material.GetColor(Green) + Color.White * material.GetFloat(Relief), material.GetColor(Blue)),
        [Drawn] = (paint, material, _, _) => paint.ColorFilter =
            Shading.Filter(material.GetColor(Red), material.GetColor(Green), material.GetColor(Blue)),
        [Mapped] = MappedPicture.Apply,
        [Flash] = (paint, material, _, _) => paint.ColorFilter = FlashFilter(material.GetFloat(FlashFactor)),
        [Glow] = (paint, _, _, _) => paint.BlendMode = SKBlendMode.Plus,
    };

    /// <summary>Turns a mask's red, green and blue into these colours.</summary>
    public static SKColorFilter RemapFilter(Color r, Color g, Color b) => SKColorFilter.CreateColorMatrix(
    [
        r.R, g.R, b.R, 0, 0,
        r.G, g.G, b.G, 0, 0,
        r.B, g.B, b.B, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    internal static void Apply(SKPaint paint, Material? material, SKRect target, float scale)
    {
        if (material != null && s_effects.TryGetValue(material.Shader, out var effect)) effect(paint, material, target, scale);
    }

    private static SKColorFilter FlashFilter(float amount)
    {
        var rest = 1 - amount;
        return SKColorFilter.CreateColorMatrix(
        [
            rest, 0, 0, 0, amount,
            0, rest, 0, 0, amount,
            0, 0, rest, 0, amount,
            0, 0, 0, 1, 0,
        ]);
    }
}
