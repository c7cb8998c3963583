/*
 * Lays crests out in a grid for checking by eye. Save shows every emblem on the shield badge and
 * then, from a new row, every badge with some emblem. SaveEmblems shows the emblems alone in
 * larger cells. Both paint masks first and let Recolor put them on the sheet in the wanted
 * colours.
 */
using SkiaSharp;
using Zendria.Pictures.Crests;
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Sheets;

/// <summary>All crests side by side, large and at list size, in changing colours.</summary>
internal static class CrestSheet
{
    private const int Columns = 8, Cell = 210;

    private static readonly (uint First, uint Second)[] s_colors =
    [
        (0xD62839, 0xFFFFFF), (0x2347C5, 0xFFD93B), (0x12603A, 0xFFFFFF), (0x1B1D21, 0xF77F1E), (0xFFD93B, 0x142450), (0x7446C9, 0xFFFFFF),
    ];

    public static void Save(string file)
    {
        var emblems = Emblems.All.ToList();
        var badges = Badges.All.ToList();
        // Rounds up, so a row that is only partly filled still counts: 17 emblems give 24 / 8 = 3
        // rows.
        var emblemRows = (emblems.Count + Columns - 1) / Columns;
        var badgeRows = (badges.Count + Columns - 1) / Columns;
        using var sheet = new SKBitmap(Columns * Cell, (emblemRows + badgeRows) * Cell);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFF3F62C8));
        for (var i = 0; i < emblems.Count; i++) Draw(canvas, i, Badges.All["shield"], emblems[i].Value);
        // Starting at emblemRows * Columns skips the empty cells of the last emblem row. The step
        // of 5 varies the emblems, and the remainder keeps the index inside the list.
        for (var i = 0; i < badges.Count; i++) Draw(canvas, emblemRows * Columns + i, badges[i].Value, emblems[i * 5 % emblems.Count].Value);
        PictureFile.Save(sheet, file);
    }

    /// <summary>Emblems alone, large enough to judge their lines.</summary>
    public static void SaveEmblems(string file)
    {
        const int columns = 6, cell = 320;
        // Division comes before the multiplication: 7 emblems give 12 / 6 = 2 rows, thus 640
        // pixels.
        using var sheet = new SKBitmap(columns * cell, (Emblems.All.Count + columns - 1) / columns * cell);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFF8FA4C8));
        foreach (var (index, draw) in Emblems.All.Values.Index())
        {
            using var mask = CrestPictures.Paint(draw, 300);
            Recolor.Draw(canvas, mask, SKRect.Create(index % columns * cell + 10, index / columns * cell + 10, 300, 300), 0xF7EED8, 0xD62839);
        }
        PictureFile.Save(sheet, file);
    }

    private static void Draw(SKCanvas canvas, int index, Action<MaskPen> badge, Action<MaskPen> emblem)
    {
        var (first, second) = s_colors[index % s_colors.Length];
        var (x, y) = (index % Columns * Cell, index / Columns * Cell);
        using var back = CrestPictures.Paint(badge, 256);
        using var front = CrestPictures.Paint(emblem, 256);
        // The large crest fills 8 to 168 and the small one sits to its right, from 168 to 208,
        // inside the cell of 210.
        foreach (var (left, top, size) in ((float, float, float)[])[(8, 8, 160), (168, 126, 40)])
        {
            Recolor.Draw(canvas, back, SKRect.Create(x + left, y + top, size, size), first, second);
            // The colours are swapped against the badge, so the emblem stands out from it. Shares
            // of 0.19, 0.62 and 0.19 centre it across the badge; at size 160 it is about 99 wide.
            Recolor.Draw(canvas, front, SKRect.Create(x + left + size * 0.19f, y + top + size * 0.16f, size * 0.62f, size * 0.62f), second, first);
        }
    }
}
