/*
 * Draws one rounded box in the resting or lit ground of its style, then its text; ToolGui draws
 * these shapes in list order, so later ones cover earlier ones.
 */
namespace Zendria.Engine.Ui.Tools;

/// <summary>One control of the last pass, as it is drawn.</summary>
internal readonly record struct ToolShape(Rect Place, string Text, ToolStyle Style, bool IsLit)
{
    private const float SmallestText = 9;

    public void Draw(SKCanvas canvas)
    {
        var box = SKRect.Create(Place.Min.X, Place.Min.Y, Place.Width, Place.Height);
        using (var ground = Brush.Fill((IsLit ? Style.LitGround : Style.Ground).ToSkia())) canvas.DrawRoundRect(box, 3, 3, ground);
        if (Text.Length == 0) return;
        // The padding narrows the text's box at both sides only; its height stays whole.
        box.Inflate(-Style.Padding, 0);
        var block = new TextBlock();
        block.Fit(Text, Style.Text, box.Width, box.Height, wrap: false, SmallestText);
        TextPainter.Paint(canvas, block, Style.Text, box, Style.Align);
    }
}
