using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Crests;

namespace Zendria.Pictures.Icons;

/// <summary>What crest views show around or in place of a crest.</summary>
internal static class CrestArt
{
    public static void NoLogo(SKCanvas canvas) => canvas.At(128, 125, 0.94f, () => DrawNoLogo(canvas));

    /// <summary>Thin corners that leave the crest free.</summary>
    public static void Frame(SKCanvas canvas)
    {
        using var corners = Shapes.Svg(
            "M8 44 V26 Q8 8 26 8 H44 M212 8 H230 Q248 8 248 26 V44 M248 212 V230 Q248 248 230 248 H212 M44 248 H26 Q8 248 8 230 V212");
        canvas.Line(corners, 0xFFD8BC8C, 8);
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
