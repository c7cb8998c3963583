using Raylib_cs;

namespace Zendria.Engine.Hosting;

// Where the window lies. Somebody may turn his screen, choose a smaller picture for it or unplug it while the game runs.
public sealed partial class WindowHost
{
    private const int TitleBar = 32;

    // Milliseconds. The system needs some to move the windows itself, or to give one its usual size back.
    private const long BetweenLooksAtScreens = 500;

    private long _lastLookAtScreens;
    private int _screens;
    private WorkArea _filled;
    private bool _isWide;

    private void OpenOnScreen(bool isWide)
    {
        _isWide = isWide;
        _screens = WorkArea.HashScreens();
        _shape = WindowShape.Load(App.Prefs);
        FitScreen();
    }

    private void FitScreen()
    {
        var area = WorkArea.Find();
        if (area.Width <= 0 || area.Height <= 0) return;
        _shape = _shape.Fit(area.Width, area.Height, _isWide);
        Raylib.SetWindowSize(_shape.Width, _shape.Height);
        var rest = area.Height - _shape.Height;
        Raylib.SetWindowPosition(area.Left + (area.Width - _shape.Width) / 2, area.Top + Math.Max(rest / 2, Math.Min(rest, TitleBar)));
        AwaitSize();
    }

    private void FollowScreens()
    {
        var now = Environment.TickCount64;
        // The system itself takes care of the largest window, but not of the usual one that it will be again.
        if (App.IsPaused || (_shape.IsMaximized && !_fullScreen)) _lastLookAtScreens = now;
        if (_shape.Width == 0 || now - _lastLookAtScreens < BetweenLooksAtScreens) return;
        _lastLookAtScreens = now;
        if (_fullScreen) FillScreen();
        else ReturnToScreen();
    }

    private void FillScreen()
    {
        // They may all be off.
        if (Raylib.GetMonitorCount() == 0) return;
        var screen = WorkArea.WholeScreen();
        // Once for each screen: some count a scaled one otherwise than its windows, and the picture would flicker for ever.
        if (screen == _filled) return;
        _filled = screen;
        if (screen.HasWindow && (Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) == (screen.Width, screen.Height)) return;
        Raylib.SetWindowPosition(screen.Left, screen.Top);
        Raylib.SetWindowSize(screen.Width, screen.Height);
    }

    // Only after a change: the user may drag the window over the edge.
    private void ReturnToScreen()
    {
        var screens = WorkArea.HashScreens();
        if (screens == _screens) return;
        _screens = screens;
        if (!WorkArea.Find().HasWindow) FitScreen();
    }
}
