/*
 * A frame whose colour and depth hold several samples a pixel. After checking IsUsable, a caller
 * draws between Begin and CopyTo, which averages the samples into a plain frame. Its names on the
 * graphics card are freed through GpuGarbage, because the finalizer runs on another thread.
 */
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>Something to draw into that takes four samples of each pixel, for smooth outlines.</summary>
internal sealed class SampledTarget : IDisposable
{
    private const int Samples = 4;

    private readonly int _width;
    private readonly int _height;
    private readonly uint _color;
    private readonly uint _depth;
    private uint _frame;

    public SampledTarget(int width, int height)
    {
        (_width, _height) = (width, height);
        _frame = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        // AddBuffer attaches to whichever frame is bound, so the binding above must come first.
        _color = RenderTarget.AddBuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, width, height, Samples);
        _depth = RenderTarget.AddBuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, width, height, Samples);
        IsUsable = Gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
    }

    ~SampledTarget() => Free();

    /// <summary>False where the graphics card takes only one sample.</summary>
    public bool IsUsable { get; }

    public void Begin() => RenderTarget.Begin(_frame, _width, _height);

    /// <summary>Copies the mean of the samples into another target of this size.</summary>
    public void CopyTo(uint frame)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        // Averaging needs equal sizes on both sides. The two frames stay bound for reading and
        // drawing, so whoever draws next must call Begin on a target.
        Gl.BlitFramebuffer(0, 0, _width, _height, 0, 0, _width, _height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        if (_frame == 0) return;
        // Copies, so that the waiting work doesn't hold on to this object.
        var (frame, color, depth) = (_frame, _color, _depth);
        GpuGarbage.Add(() =>
        {
            Gl.DeleteFramebuffer(frame);
            Gl.DeleteRenderbuffer(color);
            Gl.DeleteRenderbuffer(depth);
        });
        // Makes a second call do nothing.
        _frame = 0;
    }
}
