using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Gallery.Widgets;

/// <summary>Free grass, a step, the player himself and a kick.</summary>
internal static class ReachTiles
{
    public static Sprite[] All { get; } =
    [
        Paint(Color.Hex(0x7CC24F), null),
        Paint(Theme.Colors.Sky, Theme.Colors.Snow),
        Paint(Theme.Colors.Sun, Theme.Colors.SunDeep),
        Paint(Theme.Colors.Berry, Theme.Colors.Snow),
    ];

    private static Sprite Paint(Color ground, Color? dot)
    {
        var texture = new PaintedTexture(100, 100);
        texture.Paint(canvas =>
        {
            using var tile = Brush.Shade(0, 100, ground.ToSkia(), Color.Lerp(ground, Theme.Colors.Ink, 0.18f).ToSkia());
            canvas.DrawRoundRect(SKRect.Create(4, 4, 92, 92), 18, 18, tile);
            if (dot is not { } color) return;
            using var mark = Brush.Fill(color.ToSkia());
            canvas.DrawCircle(50, 50, 20, mark);
        });
        return new Sprite(texture);
    }
}
