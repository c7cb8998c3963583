using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Kits;

namespace Zendria.Pictures.Garments;

/// <summary>
/// Flat garments for lists: one picture tells which point of a kit shows where, the other holds outline, light and lines.
/// </summary>
internal sealed class GarmentPictures(KitLayout layout, string folder)
{
    private const int Size = 256;

    public void Draw()
    {
        var shirt = layout["shirtFront"];
        var sleeve = layout["sleeve"];
        var shorts = layout["shortsFront"];
        var sock = layout["sock"];
        var boot = layout["boot"];
        Save("jersey-shirts",
            "M92 34 Q128 68 164 34 L238 78 L208 134 L184 120 V226 H72 V120 L48 134 L18 78 Z",
            "M70 62 L72 120 M186 62 L184 120 M74 214 H182",
            new Part("M60 30 H196 V230 H60 Z", Inside(shirt), new(64, 30), new(192, 30), new(64, 228)),
            new Part("M72 40 L14 74 L46 140 L72 124 Z", Middle(sleeve), new(66, 44), new(76, 126), new(8, 78), true, 0.94f),
            new Part("M184 40 L242 74 L210 140 L184 124 Z", Middle(sleeve), new(190, 44), new(180, 126), new(248, 78), true, 0.94f),
            new Part("M28 64 L10 78 L46 144 L62 134 Z M228 64 L246 78 L210 144 L194 134 Z", Dot(layout["cuff"]), new(0, 0), new(256, 0), new(0, 256), true),
            new Part("M80 26 L92 34 Q128 68 164 34 L176 26 L180 42 Q128 90 76 42 Z", Dot(layout["collar"]), new(0, 0), new(256, 0), new(0, 256)));
        Save("jersey-shorts", "M52 46 H204 L232 206 H142 L128 134 L114 206 H24 Z", "M50 66 H206 M128 68 V132",
            new Part("M0 0 H256 V256 H0 Z", Inside(shorts), new(16, 46), new(240, 46), new(16, 208)));
        Save("jersey-socks", "M84 24 H172 V150 C176 176 214 178 222 204 C226 226 214 234 196 234 H112 C92 234 84 224 84 204 Z", "M84 58 H172 M96 206 C112 214 124 212 132 202",
            new Part("M0 0 H256 V256 H0 Z", Middle(sock), new(80, 56), new(226, 56), new(80, 236)),
            new Part("M70 10 H186 V58 H70 Z", Dot(layout["sockTop"]), new(0, 0), new(256, 0), new(0, 256)));
        Save("jersey-cleats", "M34 58 C62 74 90 74 110 62 C116 98 144 118 184 128 C222 138 240 158 238 198 H226 V220 H200 V198 H176 V220 H150 V198 H104 V220 H78 V198 H62 V220 H36 V198 H28 C18 150 26 100 34 58 Z", "M112 108 L136 90 M132 124 L156 106",
            new Part("M0 0 H256 V256 H0 Z", Inside(boot), new(24, 50), new(240, 50), new(24, 206)));
    }

    private static SKRect Inside(SKRect place) => SKRect.Inflate(place, -6, -6);

    // What goes round an arm or a leg shows a third of it at once.
    private static SKRect Middle(SKRect place) => SKRect.Inflate(place, -place.Width / 3, -6);

    private static SKRect Dot(SKRect place) => SKRect.Create(place.MidX, place.MidY, 0.1f, 0.1f);

    private void Save(string type, string outline, string seams, params Part[] parts)
    {
        using var shape = Shapes.Svg(outline).Softened(8);
        using var places = PaintPlaces(parts);
        PictureFile.Save(places, Path.Combine(folder, type + "-uv.png"));
        using var mask = PictureFile.Paint(Size, Size, canvas => PaintMask(canvas, shape, seams, parts));
        PictureFile.Save(mask, Path.Combine(folder, type + "-maps.png"));
    }

    private SKBitmap PaintPlaces(Part[] parts)
    {
        var outlines = parts.Select(part => Shapes.Svg(part.Outline)).ToArray();
        var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var y = 0; y < Size; y++)
        for (var x = 0; x < Size; x++)
        {
            var point = new SKPoint(x + 0.5f, y + 0.5f);
            var top = Array.FindLastIndex(outlines, outline => outline.Contains(point.X, point.Y));
            var at = parts[Math.Max(top, 0)].Find(point);
            picture.SetPixel(x, y, Encode(at.X / layout.Size, at.Y / layout.Size));
        }
        foreach (var path in outlines) path.Dispose();
        return picture;
    }

    private static SKColor Encode(float x, float y)
    {
        // Eight bits, and four more for what lies between.
        var (left, top) = ((int)(x * 4096), (int)(y * 4096));
        return new SKColor((byte)(left >> 4), (byte)(top >> 4), (byte)((left & 15) << 4 | top & 15));
    }

    private static void PaintMask(SKCanvas canvas, SKPath shape, string seams, Part[] parts)
    {
        using (var outline = Brush.Stroke(new SKColor(0, 0, 255), 16)) canvas.DrawPath(shape, outline);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        foreach (var part in parts)
        {
            using var piece = Shapes.Svg(part.Outline);
            var sleeve = (byte)(part.IsSleeve ? 255 : 0);
            using var paint = Brush.Shade(30, 230, Light(part.Light, sleeve), Light(part.Light * 0.84f, sleeve));
            paint.IsAntialias = false;
            canvas.DrawPath(piece, paint);
        }
        canvas.Restore();
        using var lines = Shapes.Svg(seams);
        using var thin = Brush.Stroke(new SKColor(0, 0, 255, 120), 4);
        canvas.DrawPath(lines, thin);
    }

    private static SKColor Light(float light, byte sleeve) => new((byte)(light * 255), sleeve, 0);
}
