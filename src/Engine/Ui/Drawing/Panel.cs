/*
 * Paints a panel style in the graphic's colour. Alpha stays out of both key and painting, since
 * the base class applies it on showing.
 */
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>A slab in one of the theme's styles.</summary>
public sealed class Panel : PaintedGraphic
{
    public PanelStyle Style { get; set; } = Theme.Panels.Card;

    protected override float Spill => Style.Spill;

    protected override PictureKey Describe(DrawContext context) =>
        new(Style, Color: (uint)(ShownColor with { A = 1 }).ToSkia(), Width: context.Box.Width, Height: context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        var color = (ShownColor with { A = 1 }).ToSkia();
        if (color == SKColors.White)
        {
            Style.Paint(canvas, box);
            return;
        }
        using var tint = Brush.Tint(color);
        // The style draws into a layer, so the tint meets the finished slab at Restore and not
        // each shape.
        canvas.SaveLayer(tint);
        Style.Paint(canvas, box);
        canvas.Restore();
    }
}
