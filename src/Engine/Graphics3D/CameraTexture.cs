using Zendria.Engine.Graphics;

namespace Zendria.Engine.Graphics3D;

/// <summary>What a camera sees, as a picture for a material or the interface. Clear where nothing was drawn.</summary>
public sealed class CameraTexture(int width, int height) : Texture
{
    public override int Width => width;

    public override int Height => height;

    public override void CopyPixels(Span<byte> rgba)
    {
        if (SceneCopy is RenderTarget target) target.ReadPixels(rgba);
        else rgba.Clear();
    }

    internal RenderTarget OpenTarget()
    {
        if (SceneCopy is not RenderTarget target) SceneCopy = target = new RenderTarget(width, height, withDepth: true);
        return target;
    }

    internal void MarkDrawn() => MarkChanged();
}
