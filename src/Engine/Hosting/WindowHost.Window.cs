using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    private bool _verticalSync = true;
    private bool _fullScreen;

    /// <summary>Shows the window before all others, for somebody who looks for it.</summary>
    public static void ComeForward()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>On Windows only the program that the user has just started may say whose window comes forward.</summary>
    public static void LetOthersComeForward()
    {
        const uint anybody = uint.MaxValue;
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(anybody);
    }

    private static void OpenWindow(WindowOptions options)
    {
        WindowLog.TakeOver();
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint
            | ConfigFlags.HiddenWindow);
        var (width, height) = options.Size ?? (540, 960);
        WindowLog.Opening = options.Title;
        Raylib.InitWindow(width, height, options.Title);
        WindowLog.Opening = null;
        if (options.Icon is { } icon && File.Exists(icon)) ShowIcon(icon);
        if (options.Size == null) FitScreen();
        Raylib.SetWindowMinSize(270, 480);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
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

    private static void FitScreen()
    {
        var area = WorkArea.Find();
        if (area.Width <= 0 || area.Height <= 0) return;
        var height = (int)Math.Min(area.Height * 0.88, area.Width * 0.9 * 16 / 9);
        var width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(area.Left + (area.Width - width) / 2, area.Top + (area.Height - height) / 2);
        // Until the system has done it, pictures are drawn at the old size.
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
        if (!App.IsPaused) display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (_verticalSync != display.VerticalSync)
        {
            _verticalSync = display.VerticalSync;
            if (_verticalSync) Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
        if (_fullScreen != display.IsFullScreen)
        {
            _fullScreen = display.IsFullScreen;
            Raylib.ToggleBorderlessWindowed();
        }
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);
}
