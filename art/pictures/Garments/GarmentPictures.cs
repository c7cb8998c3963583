/*
 * Draws shirts, shorts, socks and cleats, and writes two pictures for each. Draw describes a
 * garment as a Cut and a list of parts tied to places of the kit layout, and Save hands both to
 * PaintPlaces and GarmentMask. In either picture a later part covers an earlier one, so the order
 * of the parts must put details after the cloth they lie on. Both pictures use the same fit and
 * the same 256 box, so a pixel in one belongs to the same spot in the other.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Kits;

namespace Zendria.Pictures.Garments;

/// <summary>
/// Flat garments for lists: one picture tells which point of a kit shows where, the other holds outline, light and lines.
/// </summary>
internal sealed class GarmentPictures(KitLayout layout, string folder)
{
    /// <summary>
    /// The two sizes may differ, since both pictures are scaled from the 256 box on their own.
    /// </summary>
    private const int PlacesSize = 512, MaskSize = 512;

    public void Draw()
    {
        var shirt = layout["shirtFront"];
        var sleeve = layout["sleeve"];
        var shorts = layout["shortsFront"];
        var sock = layout["sock"];
        var boot = layout["boot"];
        // The body comes first and fills the whole box, then sleeves, cuffs and collar go over it.
        // The sleeves' corner points are mirrored, 46 against 210 and 6 against 250, so both show
        // the same part of the layout in mirrored form. The cuffs carry the sleeve mark too, or
        // green would stop short of the sleeve's end. The darker inner collar must stay last, as
        // it lies over the outer one.
        Save("jersey-shirts", new Cut("M90 30 Q128 42 166 30 C192 36 214 46 226 62 C238 82 244 102 247 118 L206 137 L189 110 C186 150 187 190 193 226 Q128 240 63 226 C69 190 70 150 67 110 L50 137 L9 118 C12 102 18 82 30 62 C42 46 64 36 90 30 Z")
            {
                Seams = "M78 33 C68 58 64 84 67 112 M178 33 C188 58 192 84 189 112 M16 102 L58 121 M240 102 L198 121 M66 212 Q128 226 190 212 M86 31 Q128 102 170 31",
                Folds = "M74 122 Q92 134 96 152 M182 122 Q166 136 160 158 M74 196 Q88 190 94 176 M170 200 Q160 192 156 180",
                Gloss = "M98 90 H118 L92 240 H72 Z M126 90 H132 L106 240 H100 Z",
            },
            new Part("M0 0 H256 V256 H0 Z", Inside(shirt), new(62, 28), new(194, 28), new(62, 230)),
            new Part("M78 24 C68 58 64 84 67 112 L50 150 L0 122 L28 50 Z", Middle(sleeve), new(46, 36), new(94, 60), new(6, 112), true, 0.97f),
            new Part("M178 24 C188 58 192 84 189 112 L206 150 L256 122 L228 50 Z", Middle(sleeve), new(210, 36), new(162, 60), new(250, 112), true, 0.90f),
            Plain("M16 102 L58 121 L50 146 L0 126 Z M240 102 L198 121 L206 146 L256 126 Z", "cuff", isSleeve: true),
            Plain("M84 20 H172 L170 31 Q128 102 86 31 Z", "collar"),
            Plain("M96 20 H160 L158 34 Q128 74 98 34 Z", "collar", light: 0.62f));
        // The second part, the leg openings, has the same place and corner points as the first.
        // The pattern therefore runs on across the edge, and just the light falls to 0.6.
        Save("jersey-shorts", new Cut("M50 38 Q128 28 206 38 L212 72 C222 116 236 156 244 192 Q202 226 146 216 L128 150 L110 216 Q54 226 12 192 C20 156 34 116 44 72 Z")
            {
                Seams = "M46 66 Q128 56 210 66 M128 62 V150 M12 192 C42 182 88 190 110 216 M244 192 C214 182 168 190 146 216",
                Folds = "M122 98 Q104 112 92 134 M134 98 Q152 112 164 134 M50 92 Q62 98 66 112 M206 92 Q194 98 190 112",
                Gloss = "M70 78 H92 L62 200 H38 Z M100 78 H106 L78 200 H70 Z",
                Laces = "M126 62 C112 70 110 84 114 96 M130 62 C144 70 148 82 142 92",
            },
            new Part("M0 0 H256 V256 H0 Z", Inside(shorts), new(14, 38), new(242, 38), new(14, 206)),
            new Part("M4 192 H12 C42 182 88 190 110 216 V240 H0 Z M252 192 H244 C214 182 168 190 146 216 V240 H256 Z", Inside(shorts), new(14, 38), new(242, 38), new(14, 206), Light: 0.6f));
        // Heel and toe repeat the place and corners of the leg with light 0.8, so they differ in
        // shade and not in pattern. The sock's top is plain, and its darker inside follows it to
        // lie above.
        Save("jersey-socks", new Cut("M66 26 Q122 10 178 26 L177 64 L170 70 C168 104 156 126 158 144 C168 162 206 166 226 188 C240 210 230 236 202 238 H122 C92 238 70 222 74 190 C78 160 74 110 73 70 L67 64 Z")
            {
                Seams = "M67 64 Q122 78 177 64 M66 27 Q122 42 178 27 M74 178 C100 174 118 200 112 240 M198 170 C184 188 184 216 194 240",
                Folds = "M156 142 Q132 158 108 150 M160 152 Q140 170 118 166 M82 128 Q98 134 112 130 M86 44 V62 M104 47 V65 M122 48 V66 M140 47 V65 M158 44 V62",
                Gloss = "M88 78 H104 V160 H90 Z M110 78 H115 V150 H110 Z",
            },
            new Part("M0 0 H256 V256 H0 Z", Middle(sock), new(72, 64), new(172, 64), new(72, 236)),
            new Part("M60 180 L74 178 C100 174 118 200 112 240 H60 Z M198 170 C184 188 184 216 194 240 H250 V160 Z", Middle(sock), new(72, 64), new(172, 64), new(72, 236), Light: 0.8f),
            Plain("M56 0 H190 L177 64 Q122 78 67 64 Z", "sockTop"),
            Plain("M56 0 H190 L178 27 Q122 42 66 27 Z", "sockTop", light: 0.62f));
        // The outline has five contours: the boot and four studs. The studs start at y 178, above
        // the sole's edge at 186, so no gap opens between them.
        Save("jersey-cleats", new Cut("M12 92 C18 78 34 74 44 84 C58 96 76 90 88 74 C96 62 116 62 126 74 C144 96 178 112 212 122 C240 131 252 146 250 166 C249 180 240 186 228 186 H28 C14 186 8 178 8 166 C8 140 14 120 12 92 Z "
            + "M24 178 H54 L50 201 H28 Z M70 178 H100 L96 201 H74 Z M156 178 H186 L182 201 H160 Z M202 178 H232 L226 201 H206 Z")
            {
                Seams = "M6 165 Q130 172 252 165 M12 94 C40 116 84 112 100 80",
                Folds = "M26 124 Q36 142 26 156 M212 130 Q198 144 206 156",
                Gloss = "M58 114 H78 L66 162 H46 Z M86 112 H93 L82 162 H75 Z",
                Laces = "M108 100 L138 82 M128 116 L160 98 M150 130 L184 112",
            },
            new Part("M0 0 H256 V256 H0 Z", Inside(boot), new(8, 66), new(252, 66), new(8, 192)),
            new Part("M0 70 H12 V94 C40 116 84 112 100 80 L88 50 Z", Inside(boot), new(8, 66), new(252, 66), new(8, 192), Light: 0.54f));
    }

    /// <summary>
    /// Keeps 6 away from the edges of the place: one of 100 by 60 shrinks to 88 by 48. A side must
    /// be longer than 12 for anything to remain.
    /// </summary>
    private static SKRect Inside(SKRect place) => SKRect.Inflate(place, -6, -6);

    // What goes round an arm or a leg shows a third of it at once.
    private static SKRect Middle(SKRect place) => SKRect.Inflate(place, -place.Width / 3, -6);

    /// <summary>Shows one spot of its place all over.</summary>
    private Part Plain(string outline, string place, bool isSleeve = false, float light = 1) => new(
        outline, SKRect.Create(layout[place].MidX, layout[place].MidY, 0.1f, 0.1f), new(0, 0), new(256, 0), new(0, 256), isSleeve, light);

    private void Save(string type, Cut cut, params Part[] parts)
    {
        // Both bitmaps belong to this method, which disposes them once they are written.
        using var places = PaintPlaces(parts);
        PictureFile.Save(places, Path.Combine(folder, type + "-uv.png"));
        using var mask = PictureFile.Paint(MaskSize, MaskSize, canvas =>
        {
            // The scale is set before GarmentMask adds its fit, so a point is fitted first and
            // scaled second, as in PaintPlaces.
            canvas.Scale(MaskSize / 256f);
            GarmentMask.Paint(canvas, cut, parts);
        });
        PictureFile.Save(mask, Path.Combine(folder, type + "-maps.png"));
    }

    private SKBitmap PaintPlaces(Part[] parts)
    {
        // Parsed once here, because the loop below tests them for 262144 pixels.
        var outlines = parts.Select(part => Shapes.Svg(part.Outline)).ToArray();
        // Opaque, because the three channels carry numbers that alpha must not change.
        var picture = new SKBitmap(new SKImageInfo(PlacesSize, PlacesSize, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // Turns a pixel back into a point of the garment's box by undoing first the scale, then
        // the fit.
        GarmentMask.Fit.PostConcat(SKMatrix.CreateScale(PlacesSize / 256f, PlacesSize / 256f)).TryInvert(out var unfit);
        for (var y = 0; y < PlacesSize; y++)
        for (var x = 0; x < PlacesSize; x++)
        {
            // Half a pixel is added to hit the pixel's middle. The first one maps to about -13.9,
            // outside the box.
            var point = unfit.MapPoint(x + 0.5f, y + 0.5f);
            // The last match wins, just as the part painted last covers the others in the mask.
            var top = Array.FindLastIndex(outlines, outline => outline.Contains(point.X, point.Y));
            // Outside all outlines the index is -1, and the first part steps in. Find clamps to
            // its place, so the margin repeats the colours of the place's edge.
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
        // Red and green take the upper eight bits, blue the lower four of both, with x in its
        // upper half. For 0.3 and 0.7 the numbers are 1228 and 2867, which gives 76, 179 and 195.
        // Inputs must be at least 0 and below 1, as 4096 no longer fits. Mixing neighbouring
        // colours would spoil the low bits.
        return new SKColor((byte)(left >> 4), (byte)(top >> 4), (byte)((left & 15) << 4 | top & 15));
    }
}
