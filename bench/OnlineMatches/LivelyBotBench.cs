/*
 * Measures how often bots agree to a shoot-out and to a rematch, over many short meetings in one
 * world. Each SessionMatch plays itself to the end in its constructor, rematches included, so the
 * loop merely collects finished ones. The percentages and error counts are then taken from them.
 */
using System.Diagnostics;

namespace Zendria.Bench.OnlineMatches;

/// <summary>Short matches against opponents who play like users. After each, the user would like a shoot-out and a rematch.</summary>
internal static class LivelyBotBench
{
    /// <returns>Whether the opponents say yes as often as they should, and game and backend always agree.</returns>
    public static bool Run(int matches)
    {
        var watch = Stopwatch.StartNew();
        List<SessionMatch> played = [];
        List<string> errors;
        using (new SilentLog())
        using (var world = new OnlineWorld())
        {
            world.Backend.KeepBots(lively: true);
            world.Backend.Backend.World.Rules.GameTime = 60;
            for (var i = 0; i < matches; i++) played.Add(new SessionMatch(world, world.LogIn(i)));
            // Copied while the world still exists, as the figures are worked out after it is
            // disposed.
            errors = [.. world.Errors];
        }

        // A match with a shoot-out counts as a draw whether or not IsDraw still says so
        // afterwards.
        var draws = played.SelectMany(static match => match.Played).Where(static match => match.Snapshot.PenaltyShootoutMode || match.IsDraw(match.MySide)).ToList();
        // Whole percent, rounded down: 17 of 21 gives 80. Without any draw the divisor is 1 and
        // the result 0, which fails the bench.
        var shootouts = 100 * draws.Count(static match => match.Snapshot.PenaltyShootoutMode) / Math.Max(draws.Count, 1);
        var rematches = 100 * played.Count(static match => match.Played.Count > 1) / matches;
        var (differences, wrong) = (played.Sum(static match => match.Differences), played.Sum(static match => match.WrongAccounts));
        Console.WriteLine($"meetings            {matches} in {watch.Elapsed.TotalSeconds:F1} s");
        Console.WriteLine($"draws               {draws.Count}, with a shoot-out {shootouts} %");
        Console.WriteLine($"rematches           {rematches} %, one after another at most {played.Max(static match => match.Played.Count) - 1}");
        Console.WriteLine($"turns               {played.Sum(static match => match.Turns)}, different on a side {differences}");
        Console.WriteLine($"wrong accounts      {wrong}");
        Console.WriteLine($"errors in the log   {errors.Count}");
        foreach (var line in errors.Take(10)) Console.WriteLine($"  {line}");
        return shootouts is >= 70 and <= 90 && rematches is >= 45 and <= 75 && differences + wrong + errors.Count == 0;
    }
}
