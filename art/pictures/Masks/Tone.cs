using SkiaSharp;

namespace Zendria.Pictures.Masks;

/// <summary>What a mask's colours mean: red and green become the owner's two colours, blue becomes gold in crests.</summary>
internal static class Tone
{
    public static readonly SKColor First = new(255, 0, 0);
    public static readonly SKColor Second = new(0, 255, 0);
    public static readonly SKColor Gold = new(0, 0, 255);
    /// <summary>The outlines' dark blue, whatever the colours are.</summary>
    public static readonly SKColor Ink = new(0, 0, 0);

    /// <summary>The same colour in more or less light.</summary>
    public static SKColor Lit(this SKColor tone, float light) =>
        new((byte)(tone.Red * light), (byte)(tone.Green * light), (byte)(tone.Blue * light));

    /// <summary>The same colour with a share of white.</summary>
    public static SKColor Bright(this SKColor tone, float white) => new(
        (byte)(tone.Red + (255 - tone.Red) * white), (byte)(tone.Green + (255 - tone.Green) * white), (byte)(tone.Blue + (255 - tone.Blue) * white));
}
