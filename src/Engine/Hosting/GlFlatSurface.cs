using Silk.NET.OpenGL;
using Zendria.Engine.Graphics3D;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>Draws straight into the window with the graphics card.</summary>
internal sealed class GlFlatSurface : IFlatSurface
{
    // Without a graphics card each takes the driver a megabyte. So many are enough for the screens shown last.
    private const int KeptPrograms = 32;
    // Milliseconds.
    private const long Unused = 3_000, BetweenPurges = 2_000;

    private readonly GRGlInterface _gl;
    private readonly GRContext _context;
    private readonly int _samples;
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;
    private long _lastPurge = Environment.TickCount64;

    private GlFlatSurface()
    {
        _samples = OpenGl.Gl.GetInteger(GetPName.Samples);
        _gl = GRGlInterface.CreateOpenGl(Find) ?? throw new NotSupportedException("OpenGL lacks functions.");
        _context = GRContext.CreateGl(_gl, new GRContextOptions { RuntimeProgramCacheSize = KeptPrograms }) ?? throw new NotSupportedException("The OpenGL context doesn't suit.");
    }

    /// <summary>Null where the graphics card can't do it.</summary>
    public static GlFlatSurface? TryCreate()
    {
        GlFlatSurface? surface = null;
        try
        {
            surface = new GlFlatSurface();
            surface.Begin(64, 64);
            surface.End();
            return surface;
        }
        catch (NotSupportedException failure)
        {
            surface?.Dispose();
            EngineLog.Warning($"The interface is drawn without the graphics card: {failure.Message}");
            return null;
        }
    }

    public SKCanvas Begin(int width, int height)
    {
        _context.ResetContext();
        if (_surface == null || _target?.Width != width || _target.Height != height) Resize(width, height);
        return _surface?.Canvas ?? throw new NotSupportedException("The window's surface can't be drawn on.");
    }

    public void End()
    {
        _context.Flush();
        // The card would keep what it doesn't need any more until a quarter of a gigabyte is full.
        // What may be shown again has an owner, such as the cache of painted pictures, and stays.
        if (Environment.TickCount64 - _lastPurge > BetweenPurges)
        {
            _lastPurge = Environment.TickCount64;
            _context.PurgeUnusedResources(Unused);
        }
    }

    public void Dispose()
    {
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        _gl.Dispose();
    }

    // Some drivers lead to these, but break when they are called.
    private static nint Find(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);

    private void Resize(int width, int height)
    {
        _surface?.Dispose();
        _target?.Dispose();
        _target = new GRBackendRenderTarget(width, height, _samples, 8, new GRGlFramebufferInfo(0, (uint)InternalFormat.Rgba8));
        _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
