using System.Diagnostics;
using System.Globalization;
using Zendria.Engine;
using Zendria.Engine.Input;

namespace Zendria.Bench.Ui;

/// <summary>Clicks into a real window, some of them shorter than a picture takes, and tells how many the game has noticed.</summary>
internal sealed class ClickBench : IFrameSystem
{
    // Milliseconds for which the button is held. No tap on a touchpad is shorter, and nobody thinks about a longer one.
    private const int Shortest = 5, Longest = 80;

    private readonly GameApp _app;
    private readonly Process _hand;
    private float? _end;
    private int _seen;

    private ClickBench(GameApp app, int count)
    {
        _app = app;
        var random = new Random(1);
        var clicks = Enumerable.Range(0, count).Select(_ => $"mousedown 1 sleep {Seconds(random.Next(Shortest, Longest))} mouseup 1 sleep 0.05");
        _hand = Process.Start("xdotool", $"search --sync --onlyvisible --name Clicks mousemove --window %1 200 200 sleep 1 {string.Join(' ', clicks)}");
    }

    public static bool Run(int count)
    {
        using var host = new WindowHost(new WindowOptions("Clicks") { Size = (400, 400) });
        var bench = host.App.System(app => new ClickBench(app, count));
        host.Run();
        Console.WriteLine($"{count} clicks, {bench._seen} seen");
        return bench._seen == count;
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_app.Input.WasPressed(MouseButton.Left)) _seen++;
        if (!_hand.HasExited) return;
        // The last ones may still wait for their steps.
        _end ??= _app.Clock.RealTime + 2;
        if (_app.Clock.RealTime > _end) _app.Quit();
    }

    private static string Seconds(int milliseconds) => (milliseconds / 1000.0).ToString(CultureInfo.InvariantCulture);
}
