/*
 * Defines text styles from Palette colours in two families: light display letters that get their
 * outline from Outlined, and dark styles without one, built directly. ButtonStyles takes Strong
 * for its plain and row buttons.
 */
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Engine.Ui.Styling;

/// <summary>The game's text styles: outlined display letters on colour, plain ink on cream.</summary>
public static class TextStyles
{
    /// <summary>
    /// Differs from the other outlined styles by a second, lower colour as well as by size.
    /// </summary>
    public static readonly TextStyle Title = Outlined(62, 0.2f) with { LowerColor = Palette.Cream.Mix(Palette.Sun, 0.35f) };
    public static readonly TextStyle Heading = Outlined(42, 0.2f);
    public static readonly TextStyle Button = Outlined(38, 0.2f);
    public static readonly TextStyle Caption = Outlined(26, 0.22f);
    public static readonly TextStyle Number = Outlined(32, 0.22f);

    public static readonly TextStyle CardTitle = new(FontFace.Display, 34, Palette.Ink);
    public static readonly TextStyle Strong = new(FontFace.Strong, 26, Palette.Ink);
    public static readonly TextStyle Body = new(FontFace.Plain, 24, Palette.Ink.Mix(Palette.Bark, 0.25f)) { LineHeight = 1.3f };
    public static readonly TextStyle Hint = new(FontFace.Plain, 21, Palette.Bark);

    /// <summary>
    /// Holds what the outlined styles share, so a change to drop or spacing here reaches all five.
    /// </summary>
    private static TextStyle Outlined(float size, float outline) => new(FontFace.Display, size, Palette.Snow)
    {
        Outline = outline, OutlineColor = Palette.Ink, Drop = 0.07f, Spacing = 0.02f,
    };
}
