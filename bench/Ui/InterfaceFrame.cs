using System.Diagnostics.CodeAnalysis;
using BenchmarkDotNet.Attributes;
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Bench.Ui;

/// <summary>One frame of a busy screen at 720 x 1280 pixels, without a graphics card.</summary>
[MemoryDiagnoser]
[SuppressMessage("Design", "CA1001", Justification = "The cleanup disposes them.")]
public class InterfaceFrame
{
    private readonly HeadlessHost _host = new(720, 1280);
    private readonly SKBitmap _bitmap = new(FlatFormat.Of(720, 1280));
    private SKCanvas? _canvas;

    [GlobalSetup]
    public void Open()
    {
        _canvas = new SKCanvas(_bitmap);
        _host.App.Scenes.Load(BusyScreen.Build);
        // Over the list, where finding what was hit costs most.
        _host.App.Input.Move(new Vector2(360, 300));
        for (var i = 0; i < 600; i++) StepAndDraw();
    }

    [Benchmark]
    public void Step() => _host.Step();

    [Benchmark]
    public void StepAndDraw()
    {
        _host.Step();
        _host.App.Graphics.FlatLayers[0].Draw(_canvas!, 720, 1280);
    }

    [GlobalCleanup]
    public void Close()
    {
        _canvas?.Dispose();
        _bitmap.Dispose();
        _host.Dispose();
    }
}
