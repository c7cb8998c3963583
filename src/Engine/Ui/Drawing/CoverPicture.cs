namespace Zendria.Engine.Ui;

/// <summary>A picture from a file that fills the element, whatever its shape.</summary>
public sealed class CoverPicture : PaintedGraphic
{
    public string File { get; set; } = "";

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(CoverPicture), Width: context.Box.Width, Height: context.Box.Height, Text: File);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        using var picture = SKImage.FromEncodedData(File);
        if (picture != null) CoverPainter.Paint(canvas, picture, box);
    }
}
