/*
 * Plays many scripted matches one after another on a single backend and gathers faults, differing
 * turns and logged errors. Each match takes its number as seed, so a failing one can be repeated,
 * and even numbers bring a bot while odd ones bring two accounts.
 */
using System.Diagnostics;

namespace Zendria.Bench.OnlineMatches;

internal static class OnlineMatchBench
{
    /// <returns>Whether every match came to its end, all money and ratings add up, and the backend had nothing to complain about.</returns>
    public static bool Run(int matches)
    {
        var watch = Stopwatch.StartNew();
        // Installed before the backend is created, so that errors from its start count as well.
        // The former sink is kept and put back after the matches.
        var log = new ErrorLog();
        (var sink, Log.Sink) = (Log.Sink, log);
        List<OnlineMatch> played = [];
        using (var silence = new SilentLog())
        using (var backend = new TestBackend())
        {
            for (var i = 0; i < matches; i++)
            {
                var match = new OnlineMatch(backend, i);
                match.Play();
                played.Add(match);
            }
        }
        Log.Sink = sink;

        var wrong = played.Where(match => match.Fault != null).ToList();
        Console.WriteLine($"matches             {matches} in {watch.Elapsed.TotalSeconds:F1} s");
        Console.WriteLine($"turns               {played.Sum(match => match.Turns)}, different on a side {played.Sum(match => match.Differences)}");
        foreach (var group in played.CountBy(match => match.End)) Console.WriteLine($"{group.Key,-20}{group.Value}");
        Console.WriteLine($"wrong accounts      {wrong.Count}");
        Console.WriteLine($"errors in the log   {log.Lines.Count}");
        // Log errors come first, then the faults, ten lines altogether.
        foreach (var line in log.Lines.Concat(wrong.Select(match => match.Fault!)).Take(10)) Console.WriteLine($"  {line}");
        return wrong.Count == 0 && log.Lines.Count == 0 && played.TrueForAll(match => match.Differences == 0);
    }

    /// <summary>
    /// Keeps errors only; information and warnings don't affect the result.
    /// </summary>
    private sealed class ErrorLog : ILogSink
    {
        public List<string> Lines { get; } = [];

        public void Info(string message)
        {
        }

        public void Warning(string message)
        {
        }

        public void Error(string message) => Lines.Add(message);
    }
}
