using System.Diagnostics;
using Zendria.Support.Lines;

namespace Zendria.Bench.Lines;

/// <summary>Evenings of two people whose lines are bad: each seed is one.</summary>
internal static class LinesBench
{
    private const int LastSteps = 120;

    /// <param name="showsAll">Prints whole evenings, and not only what went before a failure.</param>
    /// <returns>Whether nothing was broken.</returns>
    public static bool Run(int first, int count, bool showsAll)
    {
        using var console = new SilentLog();
        var failures = 0;
        for (var seed = first; seed < first + count; seed++)
        {
            var start = Stopwatch.GetTimestamp();
            var plan = PlanMaker.Draw(seed);
            using var evening = new Evening(plan);
            var problems = evening.Run();
            if (problems.Count > 0) failures++;
            var entries = evening.Log.Entries.Where(static entry => entry.Kind is not "log").ToList();
            if (showsAll || problems.Count > 0)
            {
                foreach (var part in plan.Parts) console.Output.WriteLine(part);
                if (showsAll) entries.ForEach(console.Output.WriteLine);
                foreach (var problem in problems)
                {
                    if (!showsAll) foreach (var entry in entries.TakeWhile(entry => entry.Seconds <= problem.Seconds).TakeLast(LastSteps)) console.Output.WriteLine(entry);
                    console.Output.WriteLine(problem.Text);
                }
            }
            console.Output.WriteLine(FormattableString.Invariant(
                $"{seed}: {(problems.Count == 0 ? "well" : "BROKEN")}, {evening.Log.Seconds:0} s in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0}, {evening.Log.Hash:x}"));
        }
        console.Output.WriteLine($"{count} evenings, {failures} broken");
        return failures == 0;
    }
}
