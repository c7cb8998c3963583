using System.Globalization;

namespace Zendria.Bench.Lines;

/// <summary>Evenings of two people whose lines are bad: each seed is one.</summary>
internal sealed class LinesBench(bool showsAll)
{
    private const int ShownSeeds = 8;

    private readonly SortedDictionary<string, List<int>> _failures = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, int> _happened = new(StringComparer.Ordinal);
    private readonly Lock _gate = new();
    private int _next;

    /// <param name="args">As the read-me tells.</param>
    /// <returns>Whether nothing was broken.</returns>
    public static bool Run(string[] args)
    {
        var (first, count) = (Number(1, 1), Number(2, 1));
        var place = Array.IndexOf(args, "--processes");
        var processes = place < 0 ? Environment.ProcessorCount : Number(place + 1, 1);
        var bench = new LinesBench(args.Contains("--log")) { _next = first };
        Task.WaitAll(Enumerable.Range(0, Math.Min(processes, count)).Select(_ => bench.Play(first + count)));
        return bench.Sum(count);

        int Number(int place, int otherwise) => args.Length > place && int.TryParse(args[place], CultureInfo.InvariantCulture, out var number) ? number : otherwise;
    }

    private async Task Play(int end)
    {
        using var worker = new LinesWorker(showsAll);
        while (Interlocked.Increment(ref _next) - 1 is var seed && seed < end)
        {
            var outcome = await worker.Play(seed);
            lock (_gate) Take(outcome);
        }
    }

    /// <summary>Of each kind of failure, the first one tells how it came to it.</summary>
    private void Take(Outcome outcome)
    {
        var isNew = false;
        foreach (var kind in outcome.Problems.Select(static problem => problem.Kind).Distinct())
        {
            isNew |= _failures.TryAdd(kind, []);
            _failures[kind].Add(outcome.Seed);
        }
        if (isNew || showsAll) Console.WriteLine(string.Join('\n', outcome.Log));
        Console.WriteLine(outcome);
        foreach (var (what, times) in outcome.Happened) _happened[what] = _happened.GetValueOrDefault(what) + times;
    }

    private bool Sum(int count)
    {
        foreach (var (what, times) in _happened) Console.WriteLine($"{times,7} {what}");
        foreach (var (kind, seeds) in _failures.OrderByDescending(static pair => pair.Value.Count))
            Console.WriteLine($"{seeds.Count,7} {kind} {string.Join(' ', seeds.Order().Take(ShownSeeds))}");
        Console.WriteLine($"{count} evenings, {_failures.Values.SelectMany(static seeds => seeds).Distinct().Count()} broken");
        return _failures.Count == 0;
    }
}
