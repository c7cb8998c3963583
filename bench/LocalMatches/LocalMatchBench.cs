/*
 * Plays the given number of matches one after the other on a single LocalMatchHost, then sums up
 * their reports on the console. The host and the SilentLog are both disposed before the first line
 * is printed, and the result is true only if every report is good.
 */
using System.Diagnostics;

namespace Zendria.Bench.LocalMatches;

internal static class LocalMatchBench
{
    /// <returns>Whether every match came to its end with equal states everywhere.</returns>
    public static bool Run(int matches)
    {
        var watch = Stopwatch.StartNew();
        List<MatchReport> reports = [];
        using (new SilentLog())
        using (var host = new LocalMatchHost())
        {
            // AddRange plays the matches here, while the host is still open; a query kept for
            // later would run after its disposal.
            reports.AddRange(Enumerable.Range(0, matches).Select(host.Play));
        }

        var good = reports.Count(report => report.IsGood);
        Console.WriteLine($"matches             {matches} in {watch.Elapsed.TotalSeconds:F1} s");
        Console.WriteLine($"good ends           {good}");
        Console.WriteLine($"turns               {reports.Sum(report => report.Turns)}, compared {reports.Sum(report => report.ComparedTurns)}, different {reports.Sum(report => report.Differences)}");
        Console.WriteLine($"goals               home {reports.Sum(report => report.HomeScore)}, away {reports.Sum(report => report.AwayScore)}");
        foreach (var group in reports.CountBy(report => report.End))
        {
            Console.WriteLine($"{group.Key,-20}{group.Value}");
        }

        return good == matches;
    }
}
