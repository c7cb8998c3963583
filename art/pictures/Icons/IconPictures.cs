using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Every icon that the game finds by its path.</summary>
internal static class IconPictures
{
    private const int Size = 256;

    public static IReadOnlyDictionary<string, Action<SKCanvas>> All { get; } = new Dictionary<string, Action<SKCanvas>>
    {
        ["Pictures/crests/no-logo"] = CrestArt.NoLogo,
        ["Pictures/crests/frame"] = CrestArt.Frame,
    };

    public static void Draw(string assets)
    {
        foreach (var (path, draw) in All)
        {
            using var picture = Paint(draw, Size);
            PictureFile.Save(picture, Path.Combine(assets, path + ".png"));
        }
    }

    public static SKBitmap Paint(Action<SKCanvas> draw, int size) => PictureFile.Paint(size, size, canvas =>
    {
        canvas.Scale(size / IconBrush.Box);
        draw(canvas);
    });
}
