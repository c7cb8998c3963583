using SkiaSharp;
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Crests;

internal static class CrestPictures
{
    private const int Size = 512, ThumbSize = 128;

    public static void Draw(string resources)
    {
        Draw(Path.Combine(resources, "team-crests"), Emblems.All);
        Draw(Path.Combine(resources, "team-crest-backgrounds"), Badges.All);
    }

    public static SKBitmap Paint(Action<MaskPen> draw, int size) => PictureFile.Paint(size, size, canvas =>
    {
        canvas.Scale(size / MaskPen.Box);
        // Shapes reach to the edge of their box, and their outlines beyond it.
        canvas.Scale(0.96f, 0.96f, MaskPen.Box / 2, MaskPen.Box / 2);
        draw(new MaskPen(canvas));
    });

    private static void Draw(string folder, IReadOnlyDictionary<string, Action<MaskPen>> pictures)
    {
        foreach (var (tag, draw) in pictures)
        {
            using var large = Paint(draw, Size);
            using var thumb = PictureFile.Resize(large, ThumbSize, ThumbSize);
            PictureFile.Save(large, Path.Combine(folder, tag + ".png"));
            PictureFile.Save(thumb, Path.Combine(folder, tag + "-thumb.png"));
        }
    }
}
