namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    // Milliseconds.
    private const long BetweenLooks = 50;

    private SKImage? _opening;
    private long _lastLook;

    // The first scene takes its time, and nobody wants to look at a black window meanwhile.
    private void ShowOpening(string file)
    {
        if (!File.Exists(file)) return;
        // The first scene shows it, too: with a damaged one it would stay black.
        _opening = SKImage.FromEncodedData(file) ?? throw new InvalidDataException($"'{file}' is no picture.");
        PaintOpening(_opening);
        App.Lifecycle.Building = KeepOpening;
    }

    // In a window that is stretched meanwhile, the picture would stay in a corner.
    private void KeepOpening()
    {
        if (_opening == null || Environment.TickCount64 - _lastLook < BetweenLooks) return;
        _lastLook = Environment.TickCount64;
        _input.Listen();
        if (!_window.IsMinimized && _window.TakeExposure()) PaintOpening(_opening);
    }

    private void EndOpening()
    {
        App.Lifecycle.Building = null;
        _opening?.Dispose();
        _opening = null;
    }

    private void PaintOpening(SKImage picture)
    {
        var (width, height) = _window.PixelSize;
        // Some drivers take over the window's new size only with its first picture.
        for (var i = 0; i < 2; i++)
        {
            CoverPainter.Paint(_flat.Begin(width, height), picture, SKRect.Create(width, height));
            _flat.End();
            _window.Present();
        }
    }
}
