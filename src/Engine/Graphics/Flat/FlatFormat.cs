namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// The one pixel format of everything flat. In memory, pictures of the platform's own format are copied
/// fifteen times as fast as others.
/// </summary>
public static class FlatFormat
{
    // Until it is told to look, the painter takes every processor for one of twenty years ago.
    static FlatFormat() => SKGraphics.Init();

    public static SKImageInfo Of(int width, int height) => new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
}
