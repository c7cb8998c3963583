/*
 * Runs evenings in a child process, with one line of JSON for each order and one for each outcome.
 * In the parent, the constructor starts this assembly again with Command, Play sends an order and
 * waits for the answer, and Dispose ends the child. In the child, Run reads orders until its input
 * closes, plays each plan and writes back the outcome.
 */
using System.Diagnostics;
using Newtonsoft.Json;
using Zendria.Support.Lines;

namespace Zendria.Bench.Lines;

/// <summary>A process that plays one evening after the other. Its parent writes their seeds, and reads what has become of them.</summary>
internal sealed class LinesWorker : IDisposable
{
    public const string Command = "lines-worker";

    private const int LastSteps = 150;

    /// <summary>
    /// LinesBench takes its number of evenings from the count of "moment Start", so "moment" has to
    /// stay among these.
    /// </summary>
    private static readonly HashSet<string> s_counted = ["does", "line", "match", "moment", "skips", "box", "banner", "answer", "rematch"];

    private readonly Process _process;

    public LinesWorker(bool showsAll)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(LinesWorker).Assembly.Location, Command, $"{showsAll}"]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        // All cores have work already.
        start.Environment["DOTNET_gcConcurrent"] = "0";
        // Hexadecimal, 16 MB: new objects stay in the core's cache.
        start.Environment["DOTNET_GCGen0MaxBudget"] = "1000000";
        _process = Process.Start(start)!;
    }

    /// <summary>
    /// Only one call at a time: the next line that comes is taken for the answer to this order. If
    /// the output has ended instead, the call throws.
    /// </summary>
    public async Task<Outcome> Play(Crew.Order order)
    {
        await _process.StandardInput.WriteLineAsync(JsonConvert.SerializeObject(order));
        return JsonConvert.DeserializeObject<Outcome>(await _process.StandardOutput.ReadLineAsync() ?? throw new InvalidOperationException($"The process of evening {order.Seed} has died."))!;
    }

    public void Dispose()
    {
        // The closed input ends the loop in Run; waiting before that would never end.
        _process.StandardInput.Close();
        _process.WaitForExit();
        _process.Dispose();
    }

    /// <summary>What the process does.</summary>
    public static void Run(bool showsAll)
    {
        using var console = new SilentLog();
        while (Console.In.ReadLine() is { } line)
        {
            var order = JsonConvert.DeserializeObject<Crew.Order>(line)!;
            var plan = PlanMaker.Draw(order.Seed);
            // LeftOut holds positions in the plan, so a seed must draw the same parts in the same
            // order each time: without 0 and 2, five parts leave 1, 3 and 4.
            console.Output.WriteLine(JsonConvert.SerializeObject(Play(plan with { Parts = [.. plan.Parts.Where((_, i) => !order.LeftOut.Contains(i))] }, showsAll)));
        }
    }

    private static Outcome Play(EveningPlan plan, bool showsAll)
    {
        var start = Stopwatch.GetTimestamp();
        using var evening = new Evening(plan);
        IReadOnlyList<Problem> problems;
        try
        {
            problems = evening.Run();
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // What an evening throws becomes its problem, so the process lives on for the next
            // seed.
            problems = [new(evening.Log.Seconds, $"The instrument has thrown: {failure.Message}", $"{failure}")];
        }
        var log = evening.Log;
        var happened = log.Entries.Where(static entry => s_counted.Contains(entry.Kind)).CountBy(static entry => $"{entry.Kind} {entry.Gist}").ToDictionary();
        return new(plan.Seed, (log.Seconds, Stopwatch.GetElapsedTime(start).TotalSeconds), log.Hash, problems, happened, [.. Tell(plan, log, problems, showsAll)]);
    }

    private static IEnumerable<string> Tell(EveningPlan plan, EveningLog log, IReadOnlyList<Problem> problems, bool showsAll)
    {
        if (!showsAll && problems.Count == 0) return [];
        // Unless everything is shown, only the last 150 steps up to the first problem stay; the
        // polls are dropped before that cut, so they don't use up the room.
        var steps = log.Entries.Where(static entry => entry.Kind != "log").ToList();
        // Both ask for news all the time.
        if (!showsAll) steps = [.. steps.TakeWhile(entry => entry.Seconds <= problems[0].Seconds).Where(static entry => !entry.Text.Contains("user/events", StringComparison.Ordinal)).TakeLast(LastSteps)];
        return [.. plan.Parts.Select(static part => $"{part}"), .. steps.Select(static step => $"{step}"), .. problems.Select(static problem => $"{problem}")];
    }
}
