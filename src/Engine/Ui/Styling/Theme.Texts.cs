/*
 * Defines the text styles that go with Theme.Colors. Outlined supplies the light display styles,
 * and the rest are built directly without an outline. ButtonStyle falls back on Button when no
 * text style is given, and Theme.Buttons takes Title and Strong for some of its buttons.
 */
namespace Zendria.Engine.Ui.Styling;

public static partial class Theme
{
    /// <summary>The game's text styles: outlined display letters on colour; bare, leaner ones on cream.</summary>
    public static class Texts
    {
        /// <summary>
        /// Buttons.Hero copies this style but clears LowerColor and turns on capitals.
        /// </summary>
        public static readonly TextStyle Title = Outlined(62, 0.2f) with { LowerColor = Colors.Cream.Mix(Colors.Sun, 0.35f) };
        public static readonly TextStyle Heading = Outlined(42, 0.2f);
        /// <summary>
        /// The default for each ButtonStyle, so a change here reaches all buttons that don't set
        /// Text.
        /// </summary>
        public static readonly TextStyle Button = Outlined(38, 0.2f) with { Capitals = true, Smallest = 20, MostLines = 2 };
        public static readonly TextStyle Caption = Outlined(26, 0.22f);
        public static readonly TextStyle Number = Outlined(32, 0.22f);

        public static readonly TextStyle CardTitle = new(FontFace.Ink, 34, Colors.Ink) { Smallest = 20, MostLines = 2 };
        public static readonly TextStyle CardNumber = new(FontFace.Ink, 32, Colors.Ink);
        public static readonly TextStyle Strong = new(FontFace.Strong, 26, Colors.Ink);
        public static readonly TextStyle Body = new(FontFace.Plain, 24, Colors.Ink.Mix(Colors.Bark, 0.25f)) { LineHeight = 1.3f };
        public static readonly TextStyle Hint = new(FontFace.Plain, 21, Colors.Bark);

        /// <summary>Running text on coloured or dark ground.</summary>
        public static readonly TextStyle OnColor = new(FontFace.Strong, 24, Colors.Snow) { LineHeight = 1.25f };

        /// <summary>
        /// Takes only size and outline. The smaller styles pass 0.22 instead of 0.2.
        /// </summary>
        private static TextStyle Outlined(float size, float outline) => new(FontFace.Display, size, Colors.Snow)
        {
            Outline = outline, OutlineColor = Colors.Ink, Drop = 0.07f, Spacing = 0.02f,
        };
    }
}
