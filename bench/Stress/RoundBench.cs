/*
 * Checks a single game for memory that it doesn't give back. Run prepares a folder with a rich
 * world, opens the window and adds the bench to the app as a frame system. After a frame,
 * AfterFrame either counts down a pause or takes one more step of the script in Play, which lets
 * the visitor play a match, walks through the screens and notes a footprint. When the script ends
 * or the visitor is stuck, the app quits, and Run compares the last footprint with an early one.
 */
using Zendria.Engine;

namespace Zendria.Bench.Stress;

/// <summary>One game in its window plays match after match, with a walk through the screens after each, and must not grow.</summary>
internal sealed class RoundBench : IFrameSystem
{
    private const int Warmup = 3, Settling = 60;

    private static readonly string[] s_screens =
        ["store", "team", "edit-team", "edit-kit", "edit-crest", "real-leagues", "create-league", "friends", "add-friends", "friendly-arena", "chat", "settings", "replays", "new-scores"];

    private readonly RunningGame _game;
    private readonly Visitor _visitor;
    private readonly IEnumerator<int> _script;
    private readonly List<Footprint> _footprints = [];
    private readonly TextWriter _output;
    /// <summary>
    /// Frames still to be skipped, and matches played since the start, counted by the visitor's
    /// callback.
    /// </summary>
    private int _pause, _played;

    private RoundBench(RunningGame game, int rounds, TextWriter output)
    {
        (_game, _output) = (game, output);
        // The fixed seed gives the visitor the same random numbers in each run, so that footprints
        // of two runs can be compared.
        _visitor = new(game, new Random(1), isCurious: false, what => _played += what == Visitor.PlayedMatch ? 1 : 0);
        _script = Play(rounds);
    }

    /// <returns>Whether the last round left no more behind than the third one.</returns>
    public static bool Run(int rounds)
    {
        Environment.SetEnvironmentVariable("ZENDRIA_SHORT_MATCHES", "1");
        var folder = Directory.CreateTempSubdirectory("zr").FullName;
        File.WriteAllText(Path.Combine(folder, "NO_TUTORIAL"), "");
        RichWorld.Make(Path.Combine(folder, "b"));
        using var log = new SilentLog();
        using var host = new WindowHost(new WindowOptions("Zendria") { DataFolder = folder });
        using var game = new RunningGame(host.App, Path.Combine(folder, "b"));
        var bench = host.App.System(_ => new RoundBench(game, rounds, log.Output));
        log.Output.WriteLine(Footprint.Heading);
        host.Run();
        log.Output.WriteLine(bench._footprints.Count == rounds ? "" : $"It ended at {bench._visitor.Situation}.");
        // With 5 rounds the fifth is compared with the third; with 3 or fewer the last is compared
        // with itself and only the count decides. At least one round is needed.
        return bench._footprints.Count == rounds && bench._footprints[^1].IsLike(bench._footprints[Math.Min(Warmup, rounds) - 1]);
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        // A step of 0 goes on in the next frame, one of 60 skips 60 frames and goes on in the
        // 61st.
        if (_pause-- > 0) return;
        if (_visitor.IsStuck || !_script.MoveNext()) _game.App.Quit();
        else _pause = _script.Current;
    }

    /// <summary>Each step tells for how many frames to wait.</summary>
    private IEnumerator<int> Play(int rounds)
    {
        for (var round = 1; round <= rounds; round++)
        {
            // The count is a total, so round 2 waits for the second match, and then until the
            // visitor is back home, where screens can be pushed.
            while (_played < round || !_visitor.IsHome)
            {
                _visitor.Act();
                yield return 0;
            }
            foreach (var screen in s_screens)
            {
                UIManager.PushPanel(screen);
                yield return Settling;
                // Whatever explains itself there.
                while (RunningGame.Hub.tutorialRunner.Running || UIManager.DialogMgr.HasDialogs)
                {
                    _visitor.Act();
                    yield return 0;
                }
                UIManager.PopPanel();
                yield return Settling;
            }
            // What finalizers leave is freed with the next picture.
            for (var i = 0; i < 3; i++)
            {
                // An object with a finalizer outlives the collection that finds it and is freed by
                // a later one, so a single pass would count it as growth.
                GC.Collect();
                GC.WaitForPendingFinalizers();
                yield return 10;
            }
            _footprints.Add(Footprint.Take());
            _output.WriteLine($"{round,5} {_footprints[^1]}");
        }
    }
}
