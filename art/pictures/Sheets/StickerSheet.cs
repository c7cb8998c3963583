/*
 * Paints the full frame sheet of every sticker in the table, shrinks each into a cell of a grid
 * five columns wide and saves the grid as one picture.
 */
using SkiaSharp;
using Zendria.Pictures.Stickers;

namespace Zendria.Pictures.Sheets;

/// <summary>All stickers side by side, with all their frames.</summary>
internal static class StickerSheet
{
    private const int Columns = 5, Cell = 400;

    public static void Save(string file)
    {
        // Adding Columns - 1 rounds the rows up: 17 stickers give 21 / 5 = 4 rows, so 2000 by
        // 1600.
        using var sheet = new SKBitmap(Columns * Cell, (StickerPictures.All.Count + Columns - 1) / Columns * Cell);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFF5DA845));
        foreach (var (index, sticker) in StickerPictures.All.Values.Index())
        {
            using var picture = StickerPictures.PaintSheet(sticker);
            canvas.DrawReduced(picture, SKRect.Create(index % Columns * Cell, index / Columns * Cell, Cell - 8, Cell - 8));
        }
        PictureFile.Save(sheet, file);
    }
}
