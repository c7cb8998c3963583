/*
 * Paint runs the same line loop up to three times, from back to front: the borders shifted down by
 * the drop, the borders in place, then the letters' faces. Origin places each line in the box from
 * the block's measured widths, and Lines walks its runes from there. The block must have been laid
 * out with the same style, or advances and line widths disagree.
 */
namespace Zendria.Engine.Graphics.Flat;

/// <summary>Draws a laid-out text: all borders first, so that no letter's border covers its neighbour.</summary>
public static class TextPainter
{
    public static void Paint(SKCanvas canvas, TextBlock block, TextStyle style, SKRect box, TextAlign align)
    {
        // The drop is made of borders, so a style without an outline shows none.
        if (style.Outline > 0)
        {
            using var border = Brush.Fill(style.OutlineColor.ToSkia());
            if (style.Drop > 0)
                Lines(canvas, block, style, box, align, style.Outline, style.Drop * block.Size, border);
            Lines(canvas, block, style, box, align, style.Outline, 0, border);
        }
        using var fill = Face(style);
        Lines(canvas, block, style, box, align, 0, 0, fill);
    }

    /// <summary>Left end of a line's base line.</summary>
    public static SKPoint Origin(TextBlock block, TextStyle style, SKRect box, TextAlign align, int line)
    {
        var (column, row) = ((int)align % 3, (int)align / 3);
        // Column 0, 1 or 2 takes none, half or all of the free width: a line of 60 in a box of 100
        // starts at 0, 20 or 40. Rows share out the height likewise.
        var x = box.Left + (box.Width - block.Lines[line].Width) * column / 2;
        var top = box.Top + (box.Height - block.Height) * row / 2;
        // Capitals, not ascenders, are centred in their line: that is what the eye measures.
        var baseline = (block.LineHeight + style.Face.CapHeight * block.Size) / 2;
        // With a line height of 46 and capitals 28 tall, the base line lies 37 down, which leaves
        // 9 above and 9 below the letters.
        return new SKPoint(x, top + line * block.LineHeight + baseline);
    }

    private static SKPaint Face(TextStyle style) => style.LowerColor is { } lower
        ? Brush.Shade(-0.72f * 64, 0, style.Color.ToSkia(), lower.ToSkia())
        : Brush.Fill(style.Color.ToSkia());

    private static void Lines(
        SKCanvas canvas, TextBlock block, TextStyle style, SKRect box, TextAlign align, float border, float drop, SKPaint paint)
    {
        // Outlines are drawn through this scale, so steps measured in final units are divided by
        // it below: at 0.5, an advance of 20 needs a translation of 40.
        var scale = FontFace.ScaleFor(block.Size);
        for (var i = 0; i < block.Lines.Count; i++)
        {
            var line = block.Lines[i];
            var origin = Origin(block, style, box, align, i);
            canvas.Save();
            canvas.Translate(origin.X, origin.Y + drop);
            canvas.Scale(scale);
            var index = line.Start;
            foreach (var rune in block.Text.AsSpan(line.Start, line.End - line.Start).EnumerateRunes())
            {
                canvas.DrawPath(style.Face.Outline(rune, border), paint);
                // Moves on before the step is worked out, so that Kerning sees the pair of this
                // rune and the next; at the end of the text it gives 0.
                index += rune.Utf16SequenceLength;
                canvas.Translate((block.Advance(style, rune) + block.Kerning(style, index)) / scale, 0);
            }
            canvas.Restore();
        }
    }
}
