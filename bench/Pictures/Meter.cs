using System.Diagnostics;
using SkiaSharp;
using Zendria.Engine.Graphics;

namespace Zendria.Bench.Pictures;

/// <summary>Counts the pictures that are drawn, and what the process takes meanwhile.</summary>
internal sealed class Meter : IFlatLayer
{
    private readonly Stopwatch _watch = new();
    private TimeSpan _processor;
    private int _pictures;

    public void Start()
    {
        _processor -= Environment.CpuUsage.TotalTime;
        _watch.Start();
    }

    public void Stop()
    {
        _watch.Stop();
        _processor += Environment.CpuUsage.TotalTime;
    }

    /// <summary>Begins anew.</summary>
    public (double Cores, double PicturesASecond) Take()
    {
        if (_watch.IsRunning) Stop();
        var result = (_processor / _watch.Elapsed, _pictures / _watch.Elapsed.TotalSeconds);
        _watch.Reset();
        (_processor, _pictures) = (default, 0);
        return result;
    }

    public void Draw(SKCanvas canvas, int width, int height) => _pictures += _watch.IsRunning ? 1 : 0;
}
