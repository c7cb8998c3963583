/*
 * Plays evenings by seed on a crew of processes and sums up what broke. Run reads the arguments
 * and hands each outcome to Take, which files its seed under the kinds of failure and prints it;
 * Sum then prints the totals and decides the result. The crew calls Take under its lock, so the
 * dictionaries need none of their own.
 */
using System.Globalization;

namespace Zendria.Bench.Lines;

/// <summary>Evenings of two people whose lines are bad: each seed is one.</summary>
internal sealed class LinesBench(bool showsAll)
{
    private const int ShownSeeds = 8;

    private readonly SortedDictionary<string, List<int>> _failures = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, int> _happened = new(StringComparer.Ordinal);

    /// <param name="args">As the read-me tells.</param>
    /// <returns>Whether nothing was broken.</returns>
    public static bool Run(string[] args)
    {
        // Missing or unreadable numbers become 1; with 100 and 50 at places 1 and 2, seeds 100 to
        // 149 are played.
        var (first, count, place, showsAll) = (Number(1), Number(2), Array.IndexOf(args, "--processes"), args.Contains("--log"));
        using var crew = new Crew(place < 0 ? Environment.ProcessorCount : Number(place + 1), showsAll);
        var bench = new LinesBench(showsAll);
        // Shortening works on the first seed alone and ignores the count.
        if (args.Contains("--shorten")) bench.Take(new Shortener(crew, first).Run());
        else crew.Play(Enumerable.Range(first, count).Select(static seed => new Crew.Order(seed, [])), (_, outcome) => bench.Take(outcome));
        return bench.Sum();

        int Number(int place) => args.Length > place && int.TryParse(args[place], CultureInfo.InvariantCulture, out var number) ? number : 1;
    }

    /// <summary>Of each kind of failure, the first one tells how it came to it.</summary>
    private void Take(Outcome outcome)
    {
        // Outcomes come in the order they finish, so the log shown for a kind isn't necessarily
        // that of its lowest seed.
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

    private bool Sum()
    {
        foreach (var (what, times) in _happened) Console.WriteLine($"{times,7} {what}");
        foreach (var (kind, seeds) in _failures.OrderByDescending(static pair => pair.Value.Count))
            Console.WriteLine($"{seeds.Count,7} {kind} {string.Join(' ', seeds.Order().Take(ShownSeeds))}");
        // A seed with two kinds of failure stands in two rows above, but counts once here.
        Console.WriteLine($"{_happened.GetValueOrDefault("moment Start")} evenings, {_failures.Values.SelectMany(static seeds => seeds).Distinct().Count()} broken");
        return _failures.Count == 0;
    }
}
