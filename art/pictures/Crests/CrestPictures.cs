/*
 * Renders the drawings of Emblems and Badges to PNG files, each as a large picture and a thumbnail
 * named after its tag. Paint draws into a bitmap of its own first, because DrawOutline needs the
 * finished silhouette to stamp an ink edge before the picture goes on top.
 */
using SkiaSharp;
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Crests;

internal static class CrestPictures
{
    private const int Size = 512, ThumbSize = 128;
    private const float Fit = 0.92f, Outline = 5;

    public static void Draw(string resources)
    {
        Draw(Path.Combine(resources, "team-crests"), Emblems.All);
        Draw(Path.Combine(resources, "team-crest-backgrounds"), Badges.All);
    }

    public static SKBitmap Paint(Action<MaskPen> draw, int size) => PictureFile.Paint(size, size, canvas =>
    {
        using var inside = PictureFile.Paint(size, size, drawing =>
        {
            // Calls on the canvas take effect from the inside out: the drawing is first shrunk to
            // 92 percent about its middle, then scaled to pixels. That leaves 4 percent free on
            // each side, about 20 pixels of 512, for the outline.
            drawing.Scale(size / MaskPen.Box);
            // Shapes reach to the edge of their box, and their outlines beyond it.
            drawing.Scale(Fit, Fit, MaskPen.Box / 2, MaskPen.Box / 2);
            draw(new MaskPen(drawing));
        });
        DrawOutline(canvas, inside, Outline * size / MaskPen.Box);
        canvas.DrawBitmap(inside, 0, 0, default(SKSamplingOptions));
    });

    /// <summary>Lines within a picture stay fine; round the whole of it they get as thick as those of clothes.</summary>
    private static void DrawOutline(SKCanvas canvas, SKBitmap picture, float width)
    {
        const int directions = 32;
        // SrcIn keeps the picture's alpha but replaces its colours with ink, so 32 copies shifted
        // round a circle merge into an even edge.
        using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Tone.Ink, SKBlendMode.SrcIn) };
        for (var i = 0; i < directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / directions);
            canvas.DrawBitmap(picture, width * sin, width * cos, new SKSamplingOptions(SKFilterMode.Linear), ink);
        }
    }

    private static void Draw(string folder, IReadOnlyDictionary<string, Action<MaskPen>> pictures)
    {
        foreach (var (tag, draw) in pictures)
        {
            using var large = Paint(draw, Size);
            // The thumbnail is scaled down from the large picture, so its lines and outline shrink
            // in proportion.
            using var thumb = PictureFile.Resize(large, ThumbSize, ThumbSize);
            PictureFile.Save(large, Path.Combine(folder, tag + ".png"));
            PictureFile.Save(thumb, Path.Combine(folder, tag + "-thumb.png"));
        }
    }
}
