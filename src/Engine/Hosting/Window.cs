using SDL;
using Silk.NET.OpenGL;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Storage;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>The game's window, with its OpenGL. It stays as large as the user has made it, and where he can see it.</summary>
internal sealed unsafe partial class Window : IDisposable
{
    private const int TitleBar = 32;

    // Milliseconds. When a screen has changed, the system moves the windows itself first.
    private const long Settling = 500;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly bool _isWide;

    // Empty where the size is given.
    private KeptWindowSize _kept;
    private long _screensChanged;
    private bool _closeWish;
    private bool _isExposed;

    public Window(WindowOptions options, PrefStore prefs)
    {
        _isWide = options.IsWide;
        WindowHints.Set(options);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) FailedWindow.End(options, SDL_GetError());
        IsSeen = SDL_GetCurrentVideoDriver() != WindowHints.Unseen;
        var area = FindFreeArea(SDL_GetPrimaryDisplay());
        // All screens may be off, and without one pictures are taken as on a usual one.
        if (!IsSeen || area.w == 0) area = new SDL_Rect { w = 1600, h = 1000 };
        if (options.Size == null) _kept = KeptWindowSize.Load(prefs).Fit(area.w, area.h, _isWide);
        var (width, height) = options.Size ?? (_kept.Width, _kept.Height);
        ChooseOpenGl();
        _window = SDL_CreateWindow(options.Title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | (_kept.IsMaximized ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0));
        _context = _window == null ? null : SDL_GL_CreateContext(_window);
        if (_context == null) FailedWindow.End(options, SDL_GetError());
        LoadOpenGl(options);
        if (options.Icon is { } icon && File.Exists(icon)) ShowIcon(icon);
        if (options.Size == null) Place(area);
        Open();
    }

    /// <summary>False where there is no screen, and everything is drawn into memory.</summary>
    public bool IsSeen { get; }

    public bool IsMinimized => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public bool HasFocus => Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    /// <summary>The pointer is over the window, whichever has the focus.</summary>
    public bool IsPointedAt => Is(SDL_WindowFlags.SDL_WINDOW_MOUSE_FOCUS);

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (width, height);
        }
    }

    public bool IsFullScreen
    {
        get => Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            // Or it comes back as it was when the library itself last filled the screen, not the desktop.
            if (!value && _kept.Width > 0) _ = _kept.IsMaximized ? SDL_MaximizeWindow(_window) : SDL_RestoreWindow(_window);
            SDL_SetWindowFullscreen(_window, value);
            SDL_SyncWindow(_window);
        }
    }

    /// <summary>Whether a picture waits until the screen takes it.</summary>
    public bool VerticalSync
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    }

    /// <summary>Whether the screen stays lit although nobody touches keys or mouse.</summary>
    public static void KeepScreenLit(bool isLit) => _ = isLit ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();

    /// <summary>From the system's places, which begin at the window's upper left corner, to pixels from the lower left one.</summary>
    public Vector2 FindPixel(float x, float y) => FromTop(new Vector2(x, y) * SDL_GetWindowPixelDensity(_window), PixelSize.Height);

    /// <summary>Where the pointer is now: it may rest while the window changes below it.</summary>
    public Vector2 FindPointer()
    {
        float x, y;
        int left, top;
        SDL_GetGlobalMouseState(&x, &y);
        SDL_GetWindowPosition(_window, &left, &top);
        return FindPixel(x - left, y - top);
    }

    // A pixel's own height is taken off, too.
    internal static Vector2 FromTop(Vector2 pixel, int height) => new(pixel.X, height - 1 - pixel.Y);

    /// <summary>Takes in what has happened to the window or to the screens.</summary>
    public void Take(SDL_EventType happened)
    {
        if (happened == SDL_EventType.SDL_EVENT_QUIT) _closeWish = true;
        if (happened is SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED) _isExposed = true;
        if (happened is < SDL_EventType.SDL_EVENT_DISPLAY_FIRST or > SDL_EventType.SDL_EVENT_DISPLAY_LAST) return;
        // A taskbar that comes or goes moves no window: its user may have dragged it over the edge. A screen that was switched off tells no more, but takes it along.
        // Whoever fills the screen fills the next one then, and his usual place shows only afterwards.
        if (happened != SDL_EventType.SDL_EVENT_DISPLAY_USABLE_BOUNDS_CHANGED || IsFullScreen || !IsInside(FindFreeArea(SDL_GetDisplayForWindow(_window)), 0.25f))
            _screensChanged = Environment.TickCount64;
    }

    /// <summary>True once after the user has asked to close the window.</summary>
    public bool TakeCloseWish()
    {
        var wish = _closeWish;
        _closeWish = false;
        return wish;
    }

    /// <summary>True once after the window has changed so that its last picture may not fill it any more.</summary>
    public bool TakeExposure()
    {
        var isExposed = _isExposed;
        _isExposed = false;
        return isExposed;
    }

    /// <summary>Remembers how large the user has made it, and fetches it back from a screen that has become smaller or has gone.</summary>
    public void FollowSize()
    {
        if (_kept.Width == 0 || Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) return;
        if (Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
        {
            _kept = _kept with { IsMaximized = true };
            return;
        }
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        _kept = new(width, height, false);
        if (_screensChanged == 0 || Environment.TickCount64 - _screensChanged < Settling) return;
        _screensChanged = 0;
        var area = FindFreeArea(SDL_GetDisplayForWindow(_window));
        if (area.w == 0 || IsInside(area)) return;
        _kept = _kept.Fit(area.w, area.h, _isWide);
        SDL_SetWindowSize(_window, _kept.Width, _kept.Height);
        Place(area);
    }

    public void SaveSize(PrefStore prefs)
    {
        if (_kept.Width > 0 && IsSeen) _kept.Save(prefs);
    }

    public void Present() => SDL_GL_SwapWindow(_window);

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private bool Is(SDL_WindowFlags state) => (SDL_GetWindowFlags(_window) & state) != 0;

    // The library forgets it whenever it begins, and without a word gives a window whatever its driver likes best.
    private static void ChooseOpenGl()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        // The interface is cut out with it.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    private static void LoadOpenGl(WindowOptions options)
    {
        OpenGl.Load(static name => SDL_GL_GetProcAddress(name));
        // Some drivers give what they have instead of what was asked for. Those before version 3 don't know the question.
        var (major, minor) = (OpenGl.Gl.GetInteger(GetPName.MajorVersion), OpenGl.Gl.GetInteger(GetPName.MinorVersion));
        if (major * 10 + minor < 33) FailedWindow.End(options, $"OpenGL {OpenGl.Gl.GetStringS(StringName.Version)}");
    }

    private void Open()
    {
        SDL_SetWindowMinimumSize(_window, KeptWindowSize.LeastWidth, KeptWindowSize.LeastHeight);
        SDL_ShowWindow(_window);
        SDL_SyncWindow(_window);
        // Always, so that whoever clicks a field and types at once loses no letter.
        SDL_StartTextInput(_window);
    }

    /// <summary>Into the middle of its screen, with the title bar in sight.</summary>
    private void Place(SDL_Rect area)
    {
        var rest = area.h - _kept.Height;
        SDL_SetWindowPosition(_window, area.x + (area.w - _kept.Width) / 2, area.y + Math.Max(rest / 2, Math.Min(rest, TitleBar)));
    }

    /// <returns>The part of a screen that is free for windows, or of another one if it is off; empty while all are.</returns>
    private static SDL_Rect FindFreeArea(SDL_DisplayID screen)
    {
        SDL_Rect area;
        if (SDL_GetDisplayUsableBounds(screen, &area) && area.w > 0) return area;
        using var screens = SDL_GetDisplays();
        for (var i = 0; i < screens?.Count; i++)
        {
            if (SDL_GetDisplayUsableBounds(screens[i], &area) && area.w > 0) return area;
        }
        return default;
    }

    /// <param name="share">How much of its width and height has to be.</param>
    private bool IsInside(SDL_Rect area, float share = 1)
    {
        SDL_Rect common, window = new() { w = _kept.Width, h = _kept.Height };
        SDL_GetWindowPosition(_window, &window.x, &window.y);
        return SDL_GetRectIntersection(&window, &area, &common) && common.w >= window.w * share && common.h >= window.h * share;
    }

    private void ShowIcon(string file)
    {
        using var picture = SKBitmap.Decode(file, SKBitmap.DecodeBounds(file).WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
        var icon = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(_window, icon);
        SDL_DestroySurface(icon);
    }
}
