/*
 * Holds the base colours from which Theme's panels, texts and buttons, and SwitchStyles, mix their
 * own. Those styles read them once, while their static fields are set up, so a change here spreads
 * to every shade mixed from that colour.
 */
namespace Zendria.Engine.Ui.Styling;

public static partial class Theme
{
    /// <summary>The game's colours. Screens take theirs from here.</summary>
    public static class Colors
    {
        /// <summary>Dark blue of every outline and of text on light ground.</summary>
        public static readonly Color Ink = Color.Hex(0x1B2145);
        /// <summary>
        /// Also used with lowered alpha, for Glass and Tile.
        /// </summary>
        public static readonly Color Night = Color.Hex(0x2C3778);
        public static readonly Color Snow = Color.Hex(0xFFFFFF);
        public static readonly Color Cream = Color.Hex(0xFFF7E4);
        /// <summary>
        /// Doubles as the flat face of disabled rows and fields.
        /// </summary>
        public static readonly Color Sand = Color.Hex(0xF4DFB8);
        public static readonly Color Bark = Color.Hex(0x8A6A4A);
        /// <summary>
        /// The grey behind disabled buttons and switches.
        /// </summary>
        public static readonly Color Stone = Color.Hex(0xB4BACD);

        /// <summary>
        /// From here on colours come in pairs: buttons take the first as the upper colour and the
        /// Deep one as the lower.
        /// </summary>
        public static readonly Color Grass = Color.Hex(0x8BE85A);
        public static readonly Color GrassDeep = Color.Hex(0x2FA83A);
        /// <summary>
        /// Also the colour of the focus ring.
        /// </summary>
        public static readonly Color Sun = Color.Hex(0xFFD95A);
        public static readonly Color SunDeep = Color.Hex(0xF2901C);
        public static readonly Color Sky = Color.Hex(0x6FC4FF);
        public static readonly Color SkyDeep = Color.Hex(0x2868E0);
        public static readonly Color Berry = Color.Hex(0xFF8A73);
        public static readonly Color BerryDeep = Color.Hex(0xDB3340);
        public static readonly Color Grape = Color.Hex(0xB78BFF);
        public static readonly Color GrapeDeep = Color.Hex(0x6A3AD6);
    }
}
