using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    private bool _verticalSync = true;
    private bool _fullScreen;

    // Empty where the size is given.
    private WindowShape _shape;

    /// <summary>Shows the window before all others, for somebody who looks for it.</summary>
    public static void ComeForward()
    {
        if (Raylib.IsWindowMinimized())
        {
            // Restoring forgets that it fills the screen.
            var isMaximized = Raylib.IsWindowMaximized();
            Raylib.RestoreWindow();
            if (isMaximized) Raylib.MaximizeWindow();
        }
        Raylib.SetWindowFocused();
    }

    /// <summary>On Windows only the program that the user has just started may say whose window comes forward.</summary>
    public static void LetOthersComeForward()
    {
        const uint anybody = uint.MaxValue;
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(anybody);
    }

    private void OpenWindow(WindowOptions options)
    {
        WindowLog.TakeOver();
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint
            | ConfigFlags.HiddenWindow);
        var (width, height) = options.Size ?? (540, 960);
        WindowLog.Opening = options.TellFailure;
        Raylib.InitWindow(width, height, options.Title);
        WindowLog.Opening = null;
        if (options.Icon is { } icon && File.Exists(icon)) ShowIcon(icon);
        if (options.Size == null) OpenOnScreen(options.IsWide);
        Raylib.SetWindowMinSize(WindowShape.LeastWidth, WindowShape.LeastHeight);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (_shape.IsMaximized) Resize(Raylib.MaximizeWindow);
        // Escape is the game's way back, not the way out.
        Raylib.SetExitKey(KeyboardKey.Null);
    }

    private static void ShowIcon(string file)
    {
        // Not by its path: the library doesn't find folders with letters of other languages on Windows.
        var picture = Raylib.LoadImageFromMemory(Path.GetExtension(file), File.ReadAllBytes(file));
        Raylib.ImageFormat(ref picture, PixelFormat.UncompressedR8G8B8A8);
        Raylib.SetWindowIcon(picture);
        Raylib.UnloadImage(picture);
    }

    private static void Resize(Action change)
    {
        // Or the last change of size would pass for this one.
        Raylib.PollInputEvents();
        change();
        AwaitSize();
    }

    // Until the system has done it, pictures are drawn at the old size.
    private static void AwaitSize()
    {
        for (var i = 0; i < 20 && !Raylib.IsWindowResized(); i++)
        {
            Thread.Sleep(5);
            Raylib.PollInputEvents();
        }
    }

    /// <summary>Takes over what the user did to the window, and does what the app asked of it.</summary>
    private void FollowWindow()
    {
        var display = App.Graphics;
        App.SetPaused(Raylib.IsWindowMinimized());
        App.HasFocus = Raylib.IsWindowFocused();
        if (!App.IsPaused) display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (_shape.Width > 0 && !App.IsPaused && !_fullScreen) FollowShape();
        FollowScreens();
        if (_verticalSync != display.VerticalSync)
        {
            _verticalSync = display.VerticalSync;
            if (_verticalSync) Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
        if (_fullScreen != display.IsFullScreen)
        {
            _fullScreen = display.IsFullScreen;
            ToggleFullScreen();
        }
    }

    private void ToggleFullScreen()
    {
        // From the largest window the taskbar would stay, and its size would be taken for that of the usual one.
        if (_fullScreen && _shape.IsMaximized) Resize(Raylib.RestoreWindow);
        if (!_fullScreen) XFullScreen.Tell(false);
        Raylib.ToggleBorderlessWindowed();
        // Or other programs would open behind it.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        if (_fullScreen) XFullScreen.Tell(true);
        if (!_fullScreen && _shape.IsMaximized) Resize(Raylib.MaximizeWindow);
        (_lastLookAtScreens, _filled) = (Environment.TickCount64, default);
    }

    private void FollowShape()
    {
        var isMaximized = Raylib.IsWindowMaximized();
        _shape = isMaximized ? _shape with { IsMaximized = true } : new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), false);
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);
}
