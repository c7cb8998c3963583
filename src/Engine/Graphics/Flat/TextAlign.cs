/*
 * Nine anchors whose order matters: TextPainter.Origin divides the value by 3 for row and column.
 */
namespace Zendria.Engine.Graphics.Flat;

public enum TextAlign
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
