/*
 * Paints the pitch diagrams that go with tutorial messages, each a row of square fields on one
 * canvas. Roles and Plan work out the size and hand a painting callback to Paint, which makes a
 * sprite of the result. For each field they lay the grass, draw on it in cell coordinates with row
 * 0 at the attacking end, then move the canvas on by a field and a gap. Laying the grass may turn
 * the canvas, so callers save it before and restore it after.
 */
using SkiaSharp;
using Zendria.Client.Figures;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Tutorial;

/// <summary>What a message explains, seen from above. The own side attacks upwards, or to the right where the pitch lies so.</summary>
internal static class LessonPictures
{
    private const int Cell = 34, Space = 16;
    private const uint Gold = 0xFFFFC83A, White = 0xFFFFFFFF;

    private static readonly SKColor s_light = new(0xFF7CC24F), s_dark = new(0xFF6FB545);
    private static readonly TextStyle s_sign = Theme.Texts.Caption with { Size = 36 };

    /// <summary>How far the kinds of players run.</summary>
    public static Sprite Roles(GameRules rules, bool attacksRight)
    {
        // Seven cells a side, 7 * 34 = 238 pixels: four ahead of the player, his own, two behind.
        // The loop over x runs from -3 to 3 and the man stands in column 3, so these must change
        // together.
        const int ahead = 4, behind = 2, columns = ahead + behind + 1, head = 52, field = columns * Cell;
        PlayerType[] types = [.. rules.PlayerTypes.DistinctBy(static type => type.SymbolicName)];
        var (width, height) = (types.Length * (field + Space) - Space, head + field);
        return Paint("Roles", width, height, canvas =>
        {
            foreach (var type in types)
            {
                Write(canvas, LocMan.Get("PLAYER_SYM_" + type.SymbolicName), SKRect.Create(field / 2 - 56, 0, 112, head - 8), PlayerTypeColors.Of(type));
                canvas.Save();
                canvas.Translate(0, head);
                Lay(canvas, columns, attacksRight);
                for (var x = -3; x <= 3; x++)
                for (var y = -behind; y <= ahead; y++)
                {
                    // The mask has its rows ahead of the player at negative y: y = 4 asks for -4
                    // and lands in row 0, y = -2 lands in row 6. A type without a mask gets no
                    // tiles.
                    if (type.GetMovementMask(0)?.GetMaskValueC(x, -y, false) > 0) Tile(canvas, x + 3, ahead - y, White);
                }
                Man(canvas, 3, ahead, Gold);
                canvas.Restore();
                canvas.Translate(field + Space, 0);
            }
        });
    }

    /// <summary>Win the ball, pass it, shoot.</summary>
    public static Sprite Plan(Color own, Color theirs, bool attacksRight)
    {
        const int side = 5, field = side * Cell;
        var (we, they) = ((uint)own.ToSkia(), (uint)theirs.ToSkia());
        Action<SKCanvas>[] scenes = [canvas => PaintRobbery(canvas, we, they), canvas => PaintPass(canvas, we), canvas => PaintShot(canvas, we)];
        return Paint("Plan", scenes.Length * (field + Space) - Space, field, canvas =>
        {
            for (var i = 0; i < scenes.Length; i++)
            {
                canvas.Save();
                Lay(canvas, side, attacksRight);
                scenes[i](canvas);
                canvas.Restore();
                // Comes after the restore, so the number stays upright where the grass is turned.
                Write(canvas, $"{i + 1}", SKRect.Create(4, 4, 40, 40), Theme.Colors.Ink);
                canvas.Translate(field + Space, 0);
            }
        });
    }

    private static void PaintRobbery(SKCanvas canvas, uint own, uint theirs)
    {
        Arrow(canvas, (2, 1), (2, 4), theirs);
        Arrow(canvas, (0, 3), (4, 3), own);
        Man(canvas, 2, 1, theirs);
        Ball(canvas, 2.6f, 1.5f);
        Man(canvas, 0, 3, own);
    }

    private static void PaintPass(SKCanvas canvas, uint own)
    {
        // The pass ends in column 3, next to column 4 where the runner arrives. Men are painted
        // after the arrows to cover their blunt ends.
        Arrow(canvas, (1, 4), (3, 1), Gold);
        Arrow(canvas, (4, 4), (4, 1), own);
        Man(canvas, 1, 4, own);
        Ball(canvas, 1.7f, 3.4f);
        Man(canvas, 4, 4, own);
    }

    private static void PaintShot(SKCanvas canvas, uint own)
    {
        for (var x = 1; x <= 3; x++) Tile(canvas, x, 0, Gold);
        Arrow(canvas, (3, 4), (2, 0), Gold);
        Man(canvas, 3, 4, own);
        Ball(canvas, 2.7f, 3.2f);
    }

    private static Sprite Paint(string name, int width, int height, Action<SKCanvas> paint) => new(PaintedTexture.Create(name, width, height, paint));

    // All that is painted on the grass turns with it.
    private static void Lay(SKCanvas canvas, int side, bool attacksRight)
    {
        // Turns about the field's own centre, so it still fills the same square. This stands
        // before the save below and outlasts its restore, which only lifts the clip.
        if (attacksRight) canvas.RotateDegrees(90, side * Cell / 2f, side * Cell / 2f);
        using var edge = new SKRoundRect(SKRect.Create(side * Cell, side * Cell), 14);
        canvas.Save();
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        canvas.Clear(s_light);
        using var dark = Brush.Fill(s_dark);
        // Every second cell gives a chequerboard only while the side is odd: with 5, cell 1 is
        // column 1 of row 0 and cell 5 is column 0 of row 1. An even side would give stripes.
        for (var i = 1; i < side * side; i += 2) canvas.DrawRect(i % side * Cell, i / side * Cell, Cell, Cell, dark);
        canvas.Restore();
    }

    private static void Tile(SKCanvas canvas, int x, int y, uint color)
    {
        using var tile = Shapes.Round(x * Cell + 3, y * Cell + 3, Cell - 6, Cell - 6, 7);
        canvas.Flat(tile, color);
    }

    /// <summary>
    /// Takes the corner of a cell-sized square, not the ball's centre: x = 2.6 puts the centre at
    /// 3.1 cells.
    /// </summary>
    private static void Ball(SKCanvas canvas, float x, float y) => IconSet.Ball.Paint(canvas, SKRect.Create((x + 0.15f) * Cell, (y + 0.15f) * Cell, Cell * 0.7f, Cell * 0.7f));

    private static void Man(SKCanvas canvas, int x, int y, uint color)
    {
        using var disc = Shapes.Circle((x + 0.5f) * Cell, (y + 0.5f) * Cell, Cell * 0.46f);
        canvas.Line(disc, (uint)IconBrush.Ink, 6);
        canvas.Flat(disc, color);
    }

    /// <summary>
    /// Runs from centre to centre of two cells, which must differ, as a zero vector has no
    /// direction.
    /// </summary>
    private static void Arrow(SKCanvas canvas, (int X, int Y) from, (int X, int Y) to, uint color)
    {
        var (start, end) = (new Vector2(from.X + 0.5f, from.Y + 0.5f) * Cell, new Vector2(to.X + 0.5f, to.Y + 0.5f) * Cell);
        var (along, length) = (Vector2.Normalize(end - start), Vector2.Distance(start, end));
        // Drawn along the x axis, then turned. Three cells are 102 pixels: the shaft ends at 90,
        // the tip at 110. Rounding to whole numbers keeps a culture's decimal comma out of the
        // path.
        using var arrow = Shapes.Svg($"M0 -5 H{length - 12:0} V-15 L{length + 8:0} 0 L{length - 12:0} 15 V5 H0 Z");
        canvas.Save();
        canvas.Translate(start.X, start.Y);
        canvas.RotateRadians(MathF.Atan2(along.Y, along.X));
        canvas.Line(arrow, (uint)IconBrush.Ink, 6);
        canvas.Flat(arrow, color);
        canvas.Restore();
    }

    private static void Write(SKCanvas canvas, string text, SKRect box, Color back)
    {
        using var plate = Shapes.Round(box.Left, box.Top, box.Width, box.Height, 12);
        canvas.Flat(plate, (uint)back.ToSkia());
        var block = new TextBlock();
        block.Fit(text, s_sign, box.Width, box.Height, false, 12);
        TextPainter.Paint(canvas, block, s_sign, box, TextAlign.Center);
    }
}
