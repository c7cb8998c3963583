using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
internal sealed unsafe class RenderTarget : IDisposable
{
    private readonly int _width;
    private readonly int _height;
    private readonly uint _depth;

    public RenderTarget(int width, int height, bool withDepth)
    {
        (_width, _height) = (width, height);
        Frame = Rlgl.LoadFramebuffer();
        TextureId = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(TextureId, GlCode.WhenEnlarged, GlCode.Linear);
        Rlgl.TextureParameters(TextureId, GlCode.WhenReduced, GlCode.Linear);
        Rlgl.FramebufferAttach(Frame, TextureId, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!withDepth) return;
        _depth = Rlgl.LoadTextureDepth(width, height, true);
        Rlgl.FramebufferAttach(Frame, _depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    ~RenderTarget() => Free();

    public uint Frame { get; private set; }

    public uint TextureId { get; }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(Frame);
        Rlgl.Viewport(0, 0, _width, _height);
    }

    public static void End(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }

    public bool IsOfSize(int width, int height) => (_width, _height) == (width, height);

    /// <summary>Replaces what is on a canvas of this size.</summary>
    public void CopyTo(SKCanvas canvas)
    {
        var pixels = Rlgl.ReadTexturePixels(TextureId, _width, _height, PixelFormat.UncompressedR8G8B8A8);
        using (var image = SKImage.FromPixels(new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels))
        {
            canvas.Clear();
            // The graphics card begins at the bottom.
            canvas.Scale(1, -1, 0, _height / 2f);
            canvas.DrawImage(image, 0, 0, default(SKSamplingOptions));
        }
        Raylib.MemFree(pixels);
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        if (Frame == 0) return;
        var (frame, texture) = (Frame, TextureId);
        // Unloading the frame also unloads the depth that hangs on it.
        GpuGarbage.Add(() =>
        {
            Rlgl.UnloadFramebuffer(frame);
            Rlgl.UnloadTexture(texture);
        });
        Frame = 0;
    }
}
