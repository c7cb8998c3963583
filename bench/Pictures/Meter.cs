using System.Diagnostics;
using System.Globalization;
using SkiaSharp;
using Zendria.Engine.Graphics;

namespace Zendria.Bench.Pictures;

/// <summary>
/// Counts the pictures that are drawn, and what the process takes meanwhile. It waits a while for times in which the computer has something
/// to spare: otherwise fewer pictures are drawn, and a build that wants many looks better than it is.
/// </summary>
internal sealed class Meter : IFlatLayer
{
    private const double LeastSpare = 0.15;
    private const int Patience = 3;

    private readonly Stopwatch _watch = new();
    private readonly List<(TimeSpan Processor, TimeSpan Time, int Pictures)> _counted = [];
    private TimeSpan _processor;
    private (double Idle, double All) _machine;
    private int _pictures, _disturbed;

    /// <summary>How many times count.</summary>
    public int Count => _counted.Count;

    public void Start()
    {
        (_processor, _machine, _pictures) = (Environment.CpuUsage.TotalTime, ReadMachine(), 0);
        _watch.Restart();
    }

    public void Stop()
    {
        _watch.Stop();
        var (idle, all) = ReadMachine();
        if (idle - _machine.Idle < LeastSpare * (all - _machine.All) && _disturbed++ < Patience) return;
        _counted.Add((Environment.CpuUsage.TotalTime - _processor, _watch.Elapsed, _pictures));
    }

    /// <summary>The processor's cores and the pictures a second. Begins anew.</summary>
    public (double Cores, double Pictures) Take()
    {
        var seconds = _counted.Sum(static part => part.Time.TotalSeconds);
        var result = (_counted.Sum(static part => part.Processor.TotalSeconds) / seconds, _counted.Sum(static part => part.Pictures) / seconds);
        _counted.Clear();
        _disturbed = 0;
        return result;
    }

    public void Draw(SKCanvas canvas, int width, int height) => _pictures++;

    // Linux counts what all processors have done since the start, the fourth figure when they had nothing to do.
    private static (double Idle, double All) ReadMachine()
    {
        var times = File.ReadLines("/proc/stat").First().Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..9];
        var figures = Array.ConvertAll(times, static time => double.Parse(time, CultureInfo.InvariantCulture));
        return (figures[3], figures.Sum());
    }
}
