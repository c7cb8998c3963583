/*
 * Draws pictures of money in the icon box, from back to front, out of shapes and a few helpers.
 * Heap and Stack place their coins through Coin, which draws a single one lying flat, and Shadow
 * sets a soft oval under the whole. The pouch and the chest have parts behind and in front of the
 * coins, so that the coins seem to lie inside. Coin restores the canvas after moving it, so the
 * caller's coordinates stay as they were.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Icons;

namespace Zendria.Pictures.Store;

/// <summary>What money is sold in, from a pouch to a vault. Each is fuller than the one before.</summary>
internal static class MoneyArt
{
    public static void Pouch(SKCanvas canvas)
    {
        canvas.Shadow(128, 232, 96);
        canvas.Heap(128, 84, 44, 4);
        using var sack = Shapes.Svg("M72 92 C36 120 18 166 28 204 C34 230 70 236 128 236 C186 236 222 230 228 204 C238 166 220 120 184 92 Z").Softened(8);
        canvas.Solid(sack, 0xFFE08A52, 0xFF8C3F1E);
        using var folds = Shapes.Svg("M86 106 C70 132 62 158 64 186 M170 106 C186 132 194 158 192 186 M128 108 V126");
        canvas.Line(folds, 0x40401408, 7);
        using var rim = Shapes.Svg("M66 84 C90 104 166 104 190 84 L194 102 C166 122 90 122 62 102 Z").Softened(7);
        canvas.Solid(rim, 0xFFF6B07A, 0xFFB4622E);
        using var ties = Shapes.Svg("M176 112 C198 128 190 146 206 158 M176 112 C184 136 168 146 174 166").Stroked(9);
        canvas.Solid(ties, 0xFFFFF1D0, 0xFFE0B870);
        IconSet.Coin.Paint(canvas, SKRect.Create(82, 126, 92, 92));
        canvas.Coin(44, 222, 34, -8);
        canvas.Coin(214, 226, 30, 10);
    }

    public static void Chest(SKCanvas canvas)
    {
        canvas.Shadow(128, 234, 116);
        using var lid = Shapes.Svg("M26 104 L38 44 C42 22 58 16 76 16 H180 C198 16 214 22 218 44 L230 104 Z").Softened(8);
        canvas.Solid(lid, 0xFFB46A34, 0xFF6E3416);
        using var lining = Shapes.Svg("M46 104 L56 52 C58 38 68 34 80 34 H176 C188 34 198 38 200 52 L210 104 Z").Softened(6);
        canvas.Face(lining, 0xFF7A1F3C, 0xFFB83A5C);
        // Between the lining and the body, so that the coins stand before the lid and sink behind
        // the front wall.
        canvas.Heap(128, 98, 82, 7);
        using var body = Shapes.Round(22, 124, 212, 106, 14);
        canvas.Solid(body, 0xFFD98A48, 0xFF85421C);
        using var boards = Shapes.Svg("M26 158 H230 M26 194 H230");
        canvas.Line(boards, 0x50401408, 5);
        using var bands = Shapes.Svg("M46 118 H74 V236 H46 Z M182 118 H210 V236 H182 Z M16 118 H240 V138 H16 Z");
        // The bands reach beyond the body, from x 16 to 240; the intersection trims them to it,
        // round corners included.
        using var iron = bands.Op(body, SKPathOp.Intersect);
        canvas.Face(iron, 0xFFFFE36B, 0xFFE48A14);
        using var clasp = Shapes.Round(100, 116, 56, 62, 13);
        canvas.Solid(clasp, 0xFFFFF3B0, 0xFFF0A020);
        using var hole = Shapes.Svg("M128 138 V156");
        canvas.Line(hole, Glyphs.Ink, 12);
        canvas.Coin(30, 230, 36, -12);
        canvas.Coin(224, 234, 34, 8);
    }

    public static void Vault(SKCanvas canvas)
    {
        canvas.Shadow(124, 236, 118);
        using var feet = Shapes.Svg("M40 214 H76 V238 H40 Z M156 214 H192 V238 H156 Z").Softened(5);
        canvas.Solid(feet, 0xFF8E9BBE, 0xFF47537C);
        using var safe = Shapes.Round(16, 20, 198, 204, 24);
        canvas.Solid(safe, 0xFFC6D3EE, 0xFF6A7BAA);
        using var room = Shapes.Round(38, 42, 154, 160, 14);
        canvas.Line(room, Glyphs.Ink, 9);
        canvas.Face(room, 0xFF2A2450, 0xFF55307A);
        canvas.Save();
        // Keeps the stacks inside the room, whose lower edge at y 202 cuts the lowest coins.
        canvas.ClipPath(room, SKClipOperation.Intersect, true);
        canvas.Stack(66, 196, 44, 6);
        canvas.Stack(110, 198, 46, 9);
        canvas.Stack(154, 198, 44, 7);
        canvas.Restore();
        using var hinges = Shapes.Svg("M196 62 H222 V86 H196 Z M196 158 H222 V182 H196 Z").Softened(5);
        canvas.Solid(hinges, 0xFFFFE36B, 0xFFE48A14);
        using var door = Shapes.Svg("M206 34 L242 18 C248 16 250 20 250 26 V218 C250 226 248 228 242 226 L206 210 Z").Softened(6);
        canvas.Solid(door, 0xFFE6EDFB, 0xFF8C9CC8);
        canvas.Save();
        canvas.Translate(228, 122);
        // Squeezes the wheel from 60 to about 25 units in width, as the open door is seen from the
        // side.
        canvas.Scale(0.42f, 1);
        using var wheel = Shapes.Circle(0, 0, 30);
        canvas.Solid(wheel, 0xFFFFE36B, 0xFFE48A14);
        using var hub = Shapes.Circle(0, 0, 11);
        canvas.Face(hub, 0xFFFFFFFF, 0xFFFFCB45);
        canvas.Restore();
        canvas.Heap(106, 216, 78, 6);
        canvas.Coin(196, 236, 36, 10);
    }

    public static void Bonds(SKCanvas canvas)
    {
        canvas.Shadow(128, 222, 104);
        // Later bonds cover earlier ones, so the largest, at the end, lies in front. Its size of
        // 118 gives the scale 0.59.
        foreach (var (x, y, size, turn) in new (float, float, float, float)[] { (128, 66, 84, 4), (70, 102, 90, -18), (188, 104, 90, 20), (128, 118, 100, -4), (52, 172, 94, -30), (206, 174, 92, 28), (128, 178, 118, 6) })
            canvas.At(x, y, size / 200, () => IconSet.Bond.Paint(canvas, SKRect.Create(IconBrush.Box, IconBrush.Box)), turn);
    }

    private static void Shadow(this SKCanvas canvas, float x, float y, float width)
    {
        using var shade = Brush.Fill(new SKColor(0x60101838), 7);
        canvas.DrawOval(x, y, width, 14, shade);
    }

    /// <summary>A flat mound of coins, from the back to the front.</summary>
    private static void Heap(this SKCanvas canvas, float x, float y, float reach, int coins)
    {
        // The front row has as many coins as the argument says, the rows behind it one and two
        // fewer: 4 gives 2 + 3 + 4 = 9 coins.
        for (var row = 0; row < 3; row++)
        {
            var count = coins - 2 + row;
            for (var i = 0; i < count; i++)
            {
                // Runs from -1 at the left to 1 at the right: -1, -1/3, 1/3, 1 for four coins. A
                // single coin goes to the middle, since count - 1 would be 0.
                var side = count == 1 ? 0 : 2f * i / (count - 1) - 1;
                // The square of side lowers the ends by 12 against the middle and makes a mound;
                // the alternating 7 degrees break up the regular tilt.
                canvas.Coin(x + side * reach * (0.55f + 0.22f * row), y - 30 + row * 17 + side * side * 12, 42, side * 22 + (i % 2 * 14 - 7));
            }
        }
    }

    private static void Stack(this SKCanvas canvas, float x, float y, float size, int coins)
    {
        // From the bottom up, so that a coin covers part of the one below; the sideways steps of
        // -2, 0 and 2 repeat after three coins.
        for (var i = 0; i < coins; i++) canvas.Coin(x + i % 3 * 2 - 2, y - i * 12, size, 0);
    }

    /// <summary>A coin that lies, seen from obliquely above.</summary>
    private static void Coin(this SKCanvas canvas, float x, float y, float size, float turn)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        // The disc is 100 units across, so size is the coin's width: 42 gives 42 by about 26. The
        // flattening follows the turn in the code and so acts along the coin's own axes, without
        // skewing it.
        canvas.Scale(size / 100, size / 100 * 0.62f);
        // The rim reaches about 20 units below the disc, which covers the rest of it and so must
        // come later.
        using var edge = Shapes.Svg("M-50 0 V20 C-50 86 50 86 50 20 V0 Z");
        canvas.Line(edge, Glyphs.Ink, 16);
        canvas.Flat(edge, 0xFFC96F0C);
        using var disc = Shapes.Circle(0, 0, 50);
        canvas.Line(disc, Glyphs.Ink, 16);
        canvas.Face(disc, 0xFFFFEC8A, 0xFFF7A826);
        using var inner = Shapes.Circle(0, 0, 31);
        canvas.Line(inner, 0xFFD98414, 7);
        canvas.Restore();
    }
}
