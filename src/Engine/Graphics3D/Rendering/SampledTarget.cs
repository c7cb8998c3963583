using Raylib_cs;
using Zendria.Engine.Hosting;

namespace Zendria.Engine.Graphics3D;

/// <summary>Something to draw into that takes four samples of each pixel, for smooth outlines. The graphics library knows no such thing.</summary>
internal sealed unsafe class SampledTarget : IDisposable
{
    private const int Samples = 4;
    private const int Renderbuffer = 0x8D41, ReadFrame = 0x8CA8, DrawFrame = 0x8CA9;
    private const int Rgba8 = 0x8058, Depth24 = 0x81A6;
    private const int ColorBit = 0x4000, Nearest = 0x2600;

    private static readonly delegate* unmanaged<int, uint*, void> s_create = (delegate* unmanaged<int, uint*, void>)GlFunctions.Find("glGenRenderbuffers");
    private static readonly delegate* unmanaged<int, uint*, void> s_delete = (delegate* unmanaged<int, uint*, void>)GlFunctions.Find("glDeleteRenderbuffers");
    private static readonly delegate* unmanaged<int, uint, void> s_bind = (delegate* unmanaged<int, uint, void>)GlFunctions.Find("glBindRenderbuffer");
    private static readonly delegate* unmanaged<int, int, int, int, int, void> s_store =
        (delegate* unmanaged<int, int, int, int, int, void>)GlFunctions.Find("glRenderbufferStorageMultisample");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> s_copy =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)GlFunctions.Find("glBlitFramebuffer");

    private readonly int _width;
    private readonly int _height;
    private readonly uint _color;
    private uint _frame;

    public SampledTarget(int width, int height)
    {
        (_width, _height) = (width, height);
        if (s_create == null || s_delete == null || s_bind == null || s_store == null || s_copy == null) return;
        _frame = Rlgl.LoadFramebuffer();
        _color = CreateBuffer(Rgba8);
        Rlgl.FramebufferAttach(_frame, _color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.FramebufferAttach(_frame, CreateBuffer(Depth24), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        IsUsable = Rlgl.FramebufferComplete(_frame);
    }

    ~SampledTarget() => Free();

    /// <summary>False where the graphics card takes only one sample.</summary>
    public bool IsUsable { get; }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, _width, _height);
    }

    /// <summary>Copies the mean of the samples into another target of this size.</summary>
    public void CopyTo(uint frame)
    {
        Rlgl.BindFramebuffer(ReadFrame, _frame);
        Rlgl.BindFramebuffer(DrawFrame, frame);
        s_copy(0, 0, _width, _height, 0, 0, _width, _height, ColorBit, Nearest);
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private uint CreateBuffer(int format)
    {
        uint buffer;
        s_create(1, &buffer);
        s_bind(Renderbuffer, buffer);
        s_store(Renderbuffer, Samples, format, _width, _height);
        s_bind(Renderbuffer, 0);
        return buffer;
    }

    private void Free()
    {
        if (_frame == 0) return;
        var (frame, color) = (_frame, _color);
        // Unloading the frame also unloads the depth that hangs on it.
        GpuGarbage.Add(() =>
        {
            Rlgl.UnloadFramebuffer(frame);
            var buffer = color;
            s_delete(1, &buffer);
        });
        _frame = 0;
    }
}
