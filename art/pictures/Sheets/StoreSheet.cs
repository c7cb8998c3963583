/*
 * Paints every store picture once and places it twice in its own column, large above and small
 * below, then saves the strip.
 */
using SkiaSharp;
using Zendria.Pictures.Store;

namespace Zendria.Pictures.Sheets;

/// <summary>All pictures of money, large and as on a tile.</summary>
internal static class StoreSheet
{
    private const int Cell = 400;

    public static void Save(string file)
    {
        // The extra 160 hold the small copy: 10 above it, 130 for the picture and 20 below.
        using var sheet = new SKBitmap(StorePictures.All.Count * Cell, Cell + 160);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFFFFF3D8));
        foreach (var (i, draw) in StorePictures.All.Values.Index())
        {
            using var picture = StorePictures.Paint(draw);
            canvas.DrawReduced(picture, SKRect.Create(i * Cell + 8, 8, 384, 384));
            canvas.DrawReduced(picture, SKRect.Create(i * Cell + 130, Cell + 10, 130, 130));
        }
        PictureFile.Save(sheet, file);
    }
}
