using SkiaSharp;

namespace Zendria.Pictures.Masks;

/// <summary>What a mask's colours mean: red and green become the owner's two colours, blue becomes gold in crests.</summary>
internal static class Tone
{
    public static readonly SKColor First = new(255, 0, 0);
    public static readonly SKColor Second = new(0, 255, 0);
    public static readonly SKColor Gold = new(0, 0, 255);
    /// <summary>Nearly black, whatever the colours are.</summary>
    public static readonly SKColor Ink = new(22, 14, 10);

    /// <summary>The same colour in more or less light.</summary>
    public static SKColor Lit(this SKColor tone, float light) =>
        new((byte)(tone.Red * light), (byte)(tone.Green * light), (byte)(tone.Blue * light));
}
