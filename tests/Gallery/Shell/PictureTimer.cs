using SkiaSharp;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>
/// Measures how long pictures take, steps included, and ends the app. Other work on the machine only ever slows
/// pictures down, so the faster half tells most. Below a step's 17 ms the window waits, and so does the figure.
/// </summary>
internal sealed class PictureTimer(WindowHost host, int count, float after) : IFlatLayer
{
    private const int Warmup = 10;
    private readonly List<double> _milliseconds = [];
    private float _last;
    private readonly List<double> _processor = [];
    private TimeSpan _lastProcessor;
    private long _allocated;

    public void Draw(SKCanvas canvas, int width, int height)
    {
        // As many as can be drawn.
        (host.App.Graphics.VerticalSync, host.App.Graphics.IsDrawnByProcessor) = (false, false);
        if (host.App.Clock.Time < after) return;
        var now = host.App.Clock.RealTime;
        _milliseconds.Add((now - _last) * 1000);
        _last = now;
        var processor = Environment.CpuUsage.TotalTime;
        _processor.Add((processor - _lastProcessor).TotalMilliseconds);
        _lastProcessor = processor;
        if (_milliseconds.Count == Warmup) _allocated = GC.GetTotalAllocatedBytes();
        if (_milliseconds.Count == count + Warmup) Report();
    }

    private void Report()
    {
        var sorted = _milliseconds.Skip(Warmup).Order().ToArray();
        Console.WriteLine($"{count} pictures: median of the faster half {sorted[count / 4]:0.0} ms, median {sorted[count / 2]:0.0} ms");
        // The least disturbed pictures are best for comparing two versions on a busy machine.
        var processor = _processor.Skip(Warmup).Order().ToArray();
        Console.WriteLine(
            $"processor time {processor[count / 10]:0.0} ms in the least tenth of the pictures, median {processor[count / 2]:0.0} ms, over all threads, "
            + $"allocated {(GC.GetTotalAllocatedBytes() - _allocated) / 1024.0 / count:0.0} KB, "
            + $"memory {Environment.WorkingSet >> 20} MB");
        host.App.Quit();
    }
}
