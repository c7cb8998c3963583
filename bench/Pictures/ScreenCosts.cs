/*
 * Runs the game in a real window on a throwaway data folder and prints one line of cost for each
 * place it visits. LookRound is a script whose yielded numbers are seconds to wait, and AfterFrame
 * resumes it when that time is over, so the game's own loop drives the whole tour. One meter
 * measures screens at rest and the planning of turns, the other the turns being played. Tell
 * empties a meter into a line on the real console, which SilentLog has set aside. When the script
 * ends the app quits, and Run goes on to remove the folder.
 */
using Zendria.Bench.Stress;
using Zendria.Client.FrontEnd.Home;
using Zendria.Engine;

namespace Zendria.Bench.Pictures;

/// <summary>The game in its window: somebody looks at one screen after the other, then plays some turns. It tells what each takes of the processor.</summary>
internal sealed class ScreenCosts : IFrameSystem
{
    /// <summary>Between a screen's name, the processor's cores and the pictures a second.</summary>
    public const char Separator = '\t';

    /// <summary>
    /// The match is left once both meters count this many, or earlier when it is over.
    /// </summary>
    private const int Turns = 2;

    // Seconds until a screen is at rest, and how long it is measured.
    private const float Settling = 3, Stay = 3;

    private readonly WindowHost _host;
    private readonly RunningGame _game;
    private readonly Visitor _visitor;
    private readonly TextWriter _output;
    private readonly Meter _meter = new();
    private readonly Meter _played = new();
    private readonly IEnumerator<float> _script;
    /// <summary>
    /// The reading of the game's clock before which the script isn't resumed.
    /// </summary>
    private float _next;

    private ScreenCosts(WindowHost host, RunningGame game, TextWriter output)
    {
        (_host, _game, _output) = (host, game, output);
        // A fixed seed, so that the visitor draws the same random numbers in every run.
        _visitor = new(game, new Random(1), isCurious: false, static _ => { });
        // An iterator: nothing in it runs before the first MoveNext in AfterFrame.
        _script = LookRound();
        game.App.Graphics.FlatLayers.Add(_meter);
        game.App.Graphics.FlatLayers.Add(_played);
    }

    /// <summary>What the process does.</summary>
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("zp").FullName;
        File.WriteAllText(Path.Combine(folder, "NO_TUTORIAL"), "");
        // RunningGame gets the same path below, so the world has to be made before it.
        RichWorld.Make(Path.Combine(folder, "b"));
        // First of the three, so it is disposed last, and whatever the game writes while it closes
        // stays off the console, too.
        using (var log = new SilentLog())
        using (var host = new WindowHost(new WindowOptions("Zendria") { DataFolder = folder, Size = (1280, 720) }))
        using (var game = new RunningGame(host.App, Path.Combine(folder, "b")))
        {
            host.App.System(_ => new ScreenCosts(host, game, log.Output));
            host.Run();
        }
        Directory.Delete(folder, recursive: true);
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        // A step that yields 3 at 12.5 s is followed by the next at the first frame from 15.5 s
        // on. After a 0 it is the very next frame.
        if (_game.App.Clock.RealTime < _next) return;
        if (!_script.MoveNext()) _game.App.Quit();
        else _next = _game.App.Clock.RealTime + _script.Current;
    }

    /// <summary>Each step tells how many seconds to wait.</summary>
    private IEnumerator<float> LookRound()
    {
        while (!_visitor.IsHome) yield return Act();
        // The play panel comes last because the steps after the loop need it: it is measured again
        // without the focus, and practice starts from there.
        foreach (var screen in (string[])["team", "store", "play"])
        {
            UIManager.SwitchToPanel(screen);
            yield return 1;
            // Whatever explains itself there.
            while (RunningGame.Hub.tutorialRunner.Running || UIManager.DialogMgr.HasDialogs) yield return Act();
            foreach (var pause in Watch()) yield return pause;
            Tell(screen, _meter);
        }
        Attention.Leave();
        foreach (var pause in Watch()) yield return pause;
        Tell("play, without the focus", _meter);
        _host.ComeForward();

        PlayPanel.OnPractice();
        while (_game.Place != "match TurnStaging" || RunningGame.Hub.tutorialRunner.Running) yield return Act();
        while (_game.Place != "match MatchOver" && (_meter.Count < Turns || _played.Count < Turns))
        {
            if (_game.Place == "match TurnStaging")
            {
                yield return Settling;
                _meter.Start();
                yield return Stay;
                _meter.Stop();
            }
            while (_game.Place is not ("match TurnPlayback" or "match MatchOver")) yield return Act();
            _played.Start();
            while (_game.Place == "match TurnPlayback") yield return 0;
            _played.Stop();
            while (_game.Place is not ("match TurnStaging" or "match MatchOver")) yield return Act();
        }
        Tell("planning", _meter);
        Tell("a turn being played", _played);
    }

    private IEnumerable<float> Watch()
    {
        yield return Settling;
        // Measures again until the meter has counted something. It must be back at zero when this
        // begins, or nothing is measured, so Tell has to come between two watches.
        while (_meter.Count == 0)
        {
            _meter.Start();
            yield return Stay;
            _meter.Stop();
        }
    }

    private float Act()
    {
        _visitor.Act();
        if (_visitor.IsStuck) _game.App.Quit();
        return 0;
    }

    private void Tell(string place, Meter meter)
    {
        var (cores, pictures) = meter.Take();
        // Invariant, so 0.1254 cores are written as 0.125 whatever the machine's language.
        _output.WriteLine(FormattableString.Invariant($"{place}{Separator}{cores:0.000}{Separator}{pictures:0.0}"));
    }
}
