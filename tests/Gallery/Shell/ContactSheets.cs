/*
 * Renders the scenes whose names match and lays their pictures out on numbered PNG sheets. Save
 * works out the grid, splits the scenes into groups that fill a sheet and draws each picture under
 * its name. Take runs each scene in a fresh headless host and hands back an image that Save
 * disposes of.
 */
using SkiaSharp;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>Pictures of many scenes side by side, without a window and its 3D world.</summary>
internal sealed class ContactSheets(string file, GalleryOptions options)
{
    private const int Width = 1860, Height = 1380, Gap = 8, Caption = 22;

    private static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly (int Width, int Height) _size = options.Size ?? (640, 360);

    public void Save()
    {
        var scenes = GalleryScenes.All.Where(scene => scene.Name.Contains(options.Scene ?? "", StringComparison.OrdinalIgnoreCase));
        // Wide pictures are shown smaller, so that a sheet holds a dozen of them.
        var scale = Math.Min(1, 450f / _size.Width);
        // A 640x360 picture is scaled by 450/640 to 450x253.
        var (width, height) = ((int)(_size.Width * scale), (int)(_size.Height * scale));
        // Here (1860 - 8) / (450 + 8) gives 4 columns, and 1380 / (253 + 8 + 22) below gives 4
        // rows.
        var columns = Math.Max(1, (Width - Gap) / (width + Gap));
        var rows = Math.Max(1, Height / (height + Gap + Caption));
        var number = 0;
        foreach (var group in scenes.Chunk(columns * rows))
        {
            // The last sheet is only as high as it needs: 5 pictures in 4 columns take (5 + 3) / 4
            // = 2 rows.
            using var sheet = new SKBitmap(columns * (width + Gap) + Gap, Math.Min(rows, (group.Length + columns - 1) / columns) * (height + Gap + Caption));
            using var canvas = new SKCanvas(sheet);
            canvas.Clear(new SKColor(0x30, 0x30, 0x30));
            for (var i = 0; i < group.Length; i++)
            {
                var place = SKRect.Create(Gap + i % columns * (width + Gap), Caption + i / columns * (height + Gap + Caption), width, height);
                PlainText.Draw(canvas, group[i].Name, place.Left, place.Top - 6, 14);
                using var picture = Take(group[i]);
                canvas.DrawImage(picture, place, s_smooth);
            }
            // With sheets.png this gives sheets.1.png, then sheets.2.png.
            var name = Path.ChangeExtension(file, $"{++number}.png");
            using var stream = File.Create(name);
            sheet.Encode(stream, SKEncodedImageFormat.Png, 90);
            Console.WriteLine(name);
        }
    }

    private SKImage Take(IGalleryScene scene)
    {
        using var host = new HeadlessHost(_size.Width, _size.Height);
        GalleryTexts.Load(host.App, options.Language);
        host.App.Scenes.Load(scene.Build);
        // Counts 60 steps to a second.
        host.Step((int)(options.After * 60));
        foreach (var error in host.Errors) Console.Error.WriteLine($"{scene.Name}: {error.Text}");
        using var picture = host.TakePicture();
        return SKImage.FromBitmap(picture);
    }
}
