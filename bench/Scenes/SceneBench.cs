/*
 * Plays matches one after the other in a single headless process, so that memory which a match
 * leaves behind shows in the lines of the later ones. Play lets a scripted user act frame by
 * frame, times the frames of playback and returns to the client scene. Only then does Run describe
 * the times and measure the memory.
 */
using System.Diagnostics;
using Zendria.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Gallery.Match;

namespace Zendria.Bench.Scenes;

/// <summary>Plays short matches in a row, each in a match scene of its own, and tells what a frame and a match cost.</summary>
internal static class SceneBench
{
    /// <summary>
    /// Ends a match that never gets to its end by itself.
    /// </summary>
    private const int MostFrames = 60_000;

    public static void Run(int matches)
    {
        using var log = new SilentLog();
        using var host = new HeadlessHost();
        // Phones keep no log file, and neither does this.
        host.App.Platform.IsPhone = true;
        GameScenes.Register(host.App.Scenes);
        StaticData.launchRules = GameRules.LoadShipped();
        // After the load, which puts a new object in place of the rules.
        StaticData.launchRules.GameTime = 60;
        for (var match = 1; match <= matches; match++)
        {
            List<double> frames = [];
            ExhibitionMatch.Start(host.App.Scenes);
            Play(host, frames);
            log.Output.WriteLine($"match {match,2}: {Describe(frames)}, then {MeasureMemory()}");
        }
    }

    private static void Play(HeadlessHost host, List<double> frames)
    {
        var user = new ScriptedUser();
        // Relies on the order of the states: whatever comes before MatchOver is still play.
        for (var i = 0; i < MostFrames && MatchDirector.State < MatchState.MatchOver; i++)
        {
            user.Act();
            var start = Stopwatch.GetTimestamp();
            host.Step();
            // The state is read after the step, but the time covers the step alone, neither the
            // user's action nor the picture below.
            if (MatchDirector.State == MatchState.TurnPlayback) frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // What is drawn takes memory, too.
            if (i % 3 == 0) host.TakePicture().Dispose();
        }
        host.Step(120);
        MatchDirector.Current.OnManualLeave();
        // The scene has to be left before memory is measured, or the match just played would count
        // as still in use.
        host.StepUntil(() => host.App.Scenes.ActiveIndex == StaticData.CLIENT_SCENE_ID);
        host.Step(60);
    }

    private static string Describe(List<double> frames)
    {
        // Both figures are read by rank, so the order matters: of 200 frames they are those at
        // index 100 and 198. At least one frame is needed.
        frames.Sort();
        return $"{frames.Count} frames of playback, median {frames[frames.Count / 2]:0.00} ms, slowest of a hundred {frames[frames.Count * 99 / 100]:0.00} ms";
    }

    private static string MeasureMemory()
    {
        GC.Collect();
        // Finalizers may let go of further objects, which the second collection then frees.
        GC.WaitForPendingFinalizers();
        GC.Collect();
        using var process = Process.GetCurrentProcess();
        return $"{GC.GetTotalMemory(true) / 1e6:0} MB managed, {process.WorkingSet64 / 1e6:0} MB in all";
    }
}
