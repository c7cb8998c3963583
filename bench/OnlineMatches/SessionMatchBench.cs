using System.Diagnostics;

namespace Zendria.Bench.OnlineMatches;

internal static class SessionMatchBench
{
    /// <returns>Whether all sides always had the same match, game and backend agree on every account, and nobody complained.</returns>
    public static bool Run(int matches)
    {
        var watch = Stopwatch.StartNew();
        List<SessionMatch> played = [];
        List<string> errors = [];
        using (new SilentLog())
        using (var world = new OnlineWorld())
        {
            for (var i = 0; i < matches; i++)
            {
                // Every third match has a line that loses every third reply.
                world.Line.LosesEvery = i % 3 == 0 ? 3 : 0;
                played.Add(new SessionMatch(world, i));
                // Whoever gets no reply complains of it.
                if (world.Line.LosesEvery == 0) errors.AddRange(world.Errors);
                world.Errors.Clear();
            }
        }

        var (differences, wrong) = (played.Sum(static match => match.Differences), played.Sum(static match => match.WrongAccounts));
        Console.WriteLine($"meetings            {matches} in {watch.Elapsed.TotalSeconds:F1} s");
        Console.WriteLine($"turns               {played.Sum(static match => match.Turns)}, different on a side {differences}");
        foreach (var group in played.SelectMany(static match => match.Ends).CountBy(static end => end)) Console.WriteLine($"{group.Key,-20}{group.Value}");
        Console.WriteLine($"wrong accounts      {wrong}");
        Console.WriteLine($"errors in the log   {errors.Count}");
        foreach (var line in errors.Take(10)) Console.WriteLine($"  {line}");
        return differences + wrong + errors.Count == 0;
    }
}
