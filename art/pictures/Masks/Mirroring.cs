using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Masks;

internal static class Mirroring
{
    /// <summary>Joins a shape with its mirror image on the other side of the box's middle.</summary>
    public static SKPath WithMirror(this SKPath path)
    {
        using var other = path.Mirrored();
        var meets = path.Bounds.Right > MaskPen.Box / 2 && IsClosed(path);
        if (meets && path.Op(other, SKPathOp.Union) is { } union) return union;
        return Shapes.Build(both =>
        {
            both.AddPath(path, 0, 0, SKPathAddMode.Append);
            both.AddPath(other, 0, 0, SKPathAddMode.Append);
        });
    }

    public static SKPath Mirrored(this SKPath path)
    {
        var mirror = new SKMatrix(-1, 0, MaskPen.Box, 0, 1, 0, 0, 0, 1);
        return Shapes.Build(copy => copy.AddPath(path, mirror, SKPathAddMode.Append));
    }

    // Open paths are lines: joining their areas would lose them.
    private static bool IsClosed(SKPath path) => path.ToSvgPathData().EndsWith('Z');
}
