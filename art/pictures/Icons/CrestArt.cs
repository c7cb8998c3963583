using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Crests;

namespace Zendria.Pictures.Icons;

/// <summary>What crest views show around or in place of a crest.</summary>
internal static class CrestArt
{
    public static void NoLogo(SKCanvas canvas) => canvas.At(128, 125, 0.94f, () => DrawNoLogo(canvas));

    /// <summary>A soft shadow on which the crest stands: lines around it would cross some shapes.</summary>
    public static void Frame(SKCanvas canvas)
    {
        using var shadow = new SKPaint { Color = new SKColor(0x5A1B2352), IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5) };
        canvas.DrawOval(128, 243, 62, 5, shadow);
    }

    private static void DrawNoLogo(SKCanvas canvas)
    {
        using var shield = Shapes.Svg(Badges.Shield).Softened(9);
        canvas.Solid(shield, 0xFFC9D3E8, 0xFF8E9BBE);
        using var mark = Shapes.Svg("M92 96 C92 40 168 42 166 94 C166 126 128 122 128 156").Stroked(26);
        canvas.Face(mark, 0xFFFFFFFF, 0xFFE4EAF6);
        using var dot = Shapes.Circle(128, 192, 16);
        canvas.Face(dot, 0xFFFFFFFF, 0xFFE4EAF6);
    }
}
