/*
 * Paints each icon once at 256 and reduces that picture to two sizes in its cell of a grid.
 */
using SkiaSharp;
using Zendria.Pictures.Icons;

namespace Zendria.Pictures.Sheets;

/// <summary>All icons side by side on grass, large and at the size of a button.</summary>
internal static class IconSheet
{
    private const int Columns = 8, Cell = 220;

    public static void Save(string file)
    {
        // Adds Columns, not Columns - 1, because the ribbon is appended to the icons: 16 icons
        // make 17 pictures and need 24 / 8 = 3 rows.
        var rows = (IconPictures.All.Count + Columns) / Columns;
        using var sheet = new SKBitmap(Columns * Cell, rows * Cell);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFF5DA845));
        foreach (var (index, draw) in IconPictures.All.Values.Append(PitchArt.Ribbon).Index())
        {
            using var picture = IconPictures.Paint(draw, 256);
            var (x, y) = (index % Columns * Cell, index / Columns * Cell);
            // The small copy ends at 216 and 208, inside the cell of 220.
            foreach (var (left, top, size) in ((float, float, float)[])[(4, 4, 164), (172, 164, 44)])
                canvas.DrawReduced(picture, SKRect.Create(x + left, y + top, size, size));
        }
        PictureFile.Save(sheet, file);
    }
}
