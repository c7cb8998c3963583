using SkiaSharp;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>Beams of light behind a player. Its colour comes on top.</summary>
public static class PortraitGround
{
    private const int Width = 256, Height = 320;

    private static readonly Lazy<PaintedTexture> s_picture = new(static () => PaintedTexture.Create("Portrait ground", Width, Height, Paint));

    public static RawImage Add(SceneObject parent) => parent.AddGroup("Ground").AddComponent<RawImage>(static image =>
        (image.Texture, image.Color, image.CatchesPointer) = (s_picture.Value, Theme.Colors.Sky, false));

    private static void Paint(SKCanvas canvas)
    {
        using var edge = new SKRoundRect(SKRect.Create(Width, Height), 26);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        Sunburst.Paint(canvas, SKRect.Create(Width, Height), Color.Hex(0xEEEEEE), Color.Hex(0xA8A8A8));
    }
}
