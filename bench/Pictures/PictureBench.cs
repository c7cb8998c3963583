/*
 * Starts the benchmarks of two builds by turns, reads the screen costs they print, and sets the
 * medians against each other. Measure turns one process's output into Cost records, Run groups
 * them by screen, and Describe and MedianOf condense each group. Both builds must print the same
 * screen names in the same form, as a median needs at least one figure from each.
 */
using System.Diagnostics;
using System.Globalization;

namespace Zendria.Bench.Pictures;

/// <summary>Compares what the screens of two builds take of the processor. They run by turns, since other programs disturb both alike.</summary>
internal static class PictureBench
{
    /// <param name="earlier">The folder with the other build's benchmarks.</param>
    /// <param name="rounds">How often each build runs.</param>
    public static void Run(string earlier, int rounds)
    {
        List<Cost> costs = [];
        for (var round = 0; round < rounds; round++)
        {
            // Measure is lazy, but AddRange reads it to the end, so one process has exited before
            // the next begins.
            foreach (var folder in (string[])[earlier, AppContext.BaseDirectory]) costs.AddRange(Measure(folder, isEarlier: folder == earlier));
        }
        Console.WriteLine("processor's cores, in the middle (least to most); pictures a second, milliseconds of the processor for each");
        foreach (var screen in costs.GroupBy(static cost => cost.Screen))
        {
            var (before, now) = (screen.Where(static cost => cost.IsEarlier).ToList(), screen.Where(static cost => !cost.IsEarlier).ToList());
            // Below 1 the present build takes less: 0.30 cores after 0.40 gives 0.75.
            var ratio = MedianOf(now, static cost => cost.Cores) / MedianOf(before, static cost => cost.Cores);
            Console.WriteLine($"{screen.Key,-24} {Describe(before)} -> {Describe(now)}: {ratio:0.00}");
        }
    }

    private static IEnumerable<Cost> Measure(string folder, bool isEarlier)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(folder, "Bench.dll"), "screen-costs"]) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            // Other output of the child is passed over: only lines of exactly three parts are
            // costs.
            if (line.Split(ScreenCosts.Separator) is not [var screen, var cores, var pictures]) continue;
            Console.WriteLine($"{(isEarlier ? "before" : "now"),-7}{line}");
            yield return new(screen, isEarlier, double.Parse(cores, CultureInfo.InvariantCulture), double.Parse(pictures, CultureInfo.InvariantCulture));
        }
        game.WaitForExit();
        // Reached only once all lines are read, so costs already handed over don't hide a failed
        // run.
        if (game.ExitCode != 0) throw new InvalidOperationException($"The benchmarks in '{folder}' can't run.");
    }

    private static string Describe(List<Cost> costs) =>
        $"{MedianOf(costs, static cost => cost.Cores):0.00} ({costs.Min(static cost => cost.Cores):0.00} to {costs.Max(static cost => cost.Cores):0.00}); "
        + $"{MedianOf(costs, static cost => cost.Pictures):0}, {MedianOf(costs, static cost => cost.Cores / cost.Pictures * 1000):0}";

    /// <summary>
    /// For an even number this takes the upper of the two middle figures, the third of four, not
    /// their mean.
    /// </summary>
    private static double MedianOf(List<Cost> costs, Func<Cost, double> figure) => costs.Select(figure).Order().ElementAt(costs.Count / 2);

    private sealed record Cost(string Screen, bool IsEarlier, double Cores, double Pictures);
}
