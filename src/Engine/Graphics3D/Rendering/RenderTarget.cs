using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
internal sealed unsafe class RenderTarget : IDisposable
{
    private readonly int _width;
    private readonly int _height;
    private readonly uint _depth;
    private uint _frame;

    public RenderTarget(int width, int height, bool withDepth)
    {
        (_width, _height) = (width, height);
        _frame = Rlgl.LoadFramebuffer();
        TextureId = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(TextureId, GlCode.WhenEnlarged, GlCode.Linear);
        Rlgl.TextureParameters(TextureId, GlCode.WhenReduced, GlCode.Linear);
        Rlgl.FramebufferAttach(_frame, TextureId, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!withDepth) return;
        _depth = Rlgl.LoadTextureDepth(width, height, true);
        Rlgl.FramebufferAttach(_frame, _depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    ~RenderTarget() => Free();

    public uint TextureId { get; }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, _width, _height);
    }

    public static void End(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <summary>Red, green, blue and straight alpha, from the top row down.</summary>
    public void ReadPixels(Span<byte> rgba)
    {
        var source = (byte*)Rlgl.ReadTexturePixels(TextureId, _width, _height, PixelFormat.UncompressedR8G8B8A8);
        var row = _width * 4;
        for (var y = 0; y < _height; y++)
            new ReadOnlySpan<byte>(source + (_height - 1 - y) * row, row).CopyTo(rgba[(y * row)..]);
        Raylib.MemFree(source);
        for (var i = 0; i < rgba.Length; i += 4)
        {
            var alpha = rgba[i + 3];
            if (alpha is 0 or 255) continue;
            for (var channel = i; channel < i + 3; channel++) rgba[channel] = (byte)Math.Min(rgba[channel] * 255 / alpha, 255);
        }
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        if (_frame == 0) return;
        var (frame, texture) = (_frame, TextureId);
        // Unloading the frame also unloads the depth that hangs on it.
        GpuGarbage.Add(() =>
        {
            Rlgl.UnloadFramebuffer(frame);
            Rlgl.UnloadTexture(texture);
        });
        _frame = 0;
    }
}
