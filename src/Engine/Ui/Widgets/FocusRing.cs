/*
 * Strokes a rounded frame on the edge of its box; a button without a style creates it at its first
 * focus and then switches it on and off.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>Marks what the keys have chosen where no face can show it.</summary>
internal sealed class FocusRing : PaintedGraphic
{
    private const float Line = 6, Radius = 24;

    /// <summary>
    /// Half of the stroke falls outside the box.
    /// </summary>
    protected override float Spill => Line / 2;

    protected override PictureKey Describe(DrawContext context) => new(nameof(FocusRing), Width: context.Box.Width, Height: context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        using var line = Brush.Stroke(Theme.Colors.Sun.ToSkia(), Line);
        canvas.DrawRoundRect(box, Radius, Radius, line);
    }
}
