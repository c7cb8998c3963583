namespace Zendria.Engine.Graphics3D;

/// <summary>
/// What a camera sees, as a picture for the interface or a material. Clear where nothing was drawn, if the camera's
/// background is. It keeps its last picture when the camera is switched off, which a portrait should do.
/// </summary>
public sealed class CameraTexture(int width, int height) : Texture
{
    private readonly byte[] _pixels = new byte[width * height * 4];

    public override int Width => width;

    public override int Height => height;

    public override void CopyPixels(Span<byte> rgba) => _pixels.CopyTo(rgba);

    internal RenderTarget OpenTarget()
    {
        if (SceneCopy is not RenderTarget target) SceneCopy = target = new RenderTarget(width, height, withDepth: false);
        return target;
    }

    /// <summary>Takes the pixels over at once: the interface draws at a time when the 3D side may not.</summary>
    internal void TakeOver(RenderTarget target)
    {
        target.ReadPixels(_pixels);
        MarkChanged();
    }
}
