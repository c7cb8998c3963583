using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
internal sealed class RenderTarget : IDisposable
{
    private readonly int _width;
    private readonly int _height;
    private readonly uint _depth;

    public RenderTarget(int width, int height, bool withDepth)
    {
        (_width, _height) = (width, height);
        TextureId = SceneTexture.Create(width, height, [], TextureMinFilter.Linear);
        Frame = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, TextureId, 0);
        if (withDepth) _depth = AddBuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, width, height);
    }

    ~RenderTarget() => Free();

    public uint Frame { get; private set; }

    public uint TextureId { get; }

    /// <summary>Gives the frame that is bound something to draw on that nobody reads as a texture.</summary>
    /// <param name="use">As what the frame has it.</param>
    /// <param name="format">Of each pixel.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="samples">Of each pixel; 0 for a plain one.</param>
    public static uint AddBuffer(FramebufferAttachment use, InternalFormat format, int width, int height, int samples = 0)
    {
        var buffer = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        Gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)width, (uint)height);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, use, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    public void Begin() => Begin(Frame, _width, _height);

    /// <summary>Leads what is drawn next into a frame; 0 is the window's.</summary>
    public static void Begin(uint frame, int width, int height)
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    public bool IsOfSize(int width, int height) => (_width, _height) == (width, height);

    /// <summary>Replaces what is on a canvas of this size.</summary>
    public void CopyTo(SKCanvas canvas)
    {
        Begin();
        CopyFrame(canvas, _width, _height, SKAlphaType.Premul);
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        if (Frame == 0) return;
        var (frame, texture, depth) = (Frame, TextureId, _depth);
        GpuGarbage.Add(() =>
        {
            Gl.DeleteFramebuffer(frame);
            Gl.DeleteTexture(texture);
            Gl.DeleteRenderbuffer(depth);
        });
        Frame = 0;
    }
}
