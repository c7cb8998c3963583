/*
 * Simulates 150 players on a real GameWorld with a temporary database and a clock that moves only
 * when told to. Run does this for 3 and for 10 matches a day. Live sets up the world, goes through
 * the days with LiveADay and closes each week, and Print turns what the players recorded into a
 * table and a verdict. Changes to the world are made inside a store transaction, one for each day.
 */
using Zendria.Engine.Time;
using Zendria.LocalBackend.Store;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Economy;

/// <summary>Lets many players live through weeks, to see what the world's figures do to them.</summary>
internal static class EconomyBench
{
    private const int Players = 150;

    /// <summary>Matches that make an evening.</summary>
    private const int Evening = 10;

    /// <summary>In percent. Some lose nearly everything.</summary>
    private const int MostPlayers = 90;

    private static readonly TimeSpan s_match = TimeSpan.FromMinutes(7);

    /// <returns>Whether everybody could always play and had something new each week, and most soon had what makes a beginner stay.</returns>
    public static bool Run(int days)
    {
        using var log = new SilentLog();
        // Both runs are wanted in the output, so & doesn't stop after a failed first one.
        return Live(days, 3, log.Output) & Live(days, 10, log.Output);
    }

    private static bool Live(int days, int matches, TextWriter output)
    {
        var folder = Directory.CreateTempSubdirectory("zb").FullName;
        try
        {
            var clock = new ManualTime();
            using var store = new Database(Path.Combine(folder, "world.db"));
            using var world = store.InTransaction(() => new GameWorld(store, new(folder), clock));
            // Read before anybody exists, as the zero point from which Print counts days.
            var start = world.Now;
            List<EconomyPlayer> players = [];
            store.InTransaction(() =>
            {
                world.Begin();
                // Creating a player also creates his guest account in the world, so it belongs in
                // the transaction. Habits are dealt out in turn, and the index as seed gives each
                // player his own chances.
                players.AddRange(Enumerable.Range(0, Players).Select(i => new EconomyPlayer(world, Habit.All[i % Habit.All.Length], seed: i)));
            });
            for (var day = 1; day <= days; day++)
            {
                store.InTransaction(() => LiveADay(players, matches, clock));
                // Only full weeks are judged: of 30 days, the last two belong to none.
                if (day % 7 == 0) players.ForEach(player => player.EndWeek());
            }
            return Print(output, players, days, matches, start);
        }
        finally
        {
            // The world and the store are declared inside the try, so they are disposed before
            // their folder is deleted.
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>All matches in a row, as on an evening.</summary>
    private static void LiveADay(List<EconomyPlayer> players, int matches, ManualTime clock)
    {
        for (var match = 0; match < matches; match++)
        {
            players.ForEach(player => player.LookAround());
            players.ForEach(player => player.Play());
            clock.Advance(s_match);
        }
        players.ForEach(player => player.LookAround());
        // Fills the day up to exactly 24 hours. Ten matches take 70 minutes, which leaves 22 hours
        // and 50 minutes.
        clock.Advance(TimeSpan.FromDays(1) - matches * s_match);
    }

    private static bool Print(TextWriter output, List<EconomyPlayer> players, int days, int matches, long start)
    {
        // Arena 0 is open from the start and is skipped. An arena that a player never opened
        // yields 0 and is filtered out, so the middle covers only those who got there.
        var arenas = Enumerable.Range(1, 4).Select(arena => players.Select(player => player.ArenaMatches.ElementAtOrDefault(arena)).Where(after => after > 0).ToList());
        output.WriteLine($"{matches} matches a day for {days} days, {Players} players");
        output.WriteLine($"  arenas opened after           {string.Join(", ", arenas.Select(after => $"{Middle(after):F0} ({after.Count * 100 / Players} %)"))} matches");
        // Again & instead of &&, or the second row would be missing whenever the first falls
        // short.
        var hasFirstThings = PrintDay("first thing to wear", player => player.FirstPart, 1) & PrintDay("first new player", player => player.FirstPlayer, 1);
        var hasBetterPlayer = PrintDay("first better player", player => player.FirstBetterPlayer, 7);
        output.WriteLine($"  coins from packs              {Middle(players.Select(player => player.PackCoins / days)):F0} a day");
        output.WriteLine($"  new things                    {Middle(players.Select(player => player.News * 7.0 / days)):F1} a week");
        output.WriteLine($"  coins at the end              {Middle(players.Select(player => (double)player.Account.Coins)):F0}");
        foreach (var habit in Habit.All)
        {
            output.WriteLine($"  matches not paid, {habit.Name,-12}{players.Where(player => player.Habit == habit).Sum(player => player.Unpaid)}");
        }
        output.WriteLine($"  weeks without anything new    {players.Sum(player => player.DullWeeks)} of {Players * (days / 7)}");
        // Things on the first day are demanded only of those who play a full evening: with 3
        // matches a day they may come later, with 10 they may not.
        return hasBetterPlayer && (hasFirstThings || matches < Evening) && players.TrueForAll(player => player is { DullWeeks: 0, Unpaid: 0 });

        bool PrintDay(string what, Func<EconomyPlayer, long?> time, int limit)
        {
            // Milliseconds become days counted from 1: a purchase after 25 hours is on day 2.
            // Players who never got there drop out of the list but still count in the percentage
            // below, which divides by all players. 135 of 150 just reach 90 %.
            var after = players.Select(time).OfType<long>().Select(time => 1 + (int)((time - start) / 86_400_000)).ToList();
            var inTime = after.Count(day => day <= limit) * 100 / Players;
            output.WriteLine($"  {what,-30}day {Middle(after)}, the last one day {after.DefaultIfEmpty().Max()}; {inTime} % by day {limit}");
            return inTime >= MostPlayers;
        }
    }

    private static double Middle(IEnumerable<int> values) => Middle(values.Select(value => (double)value));

    /// <summary>
    /// With an even number of values this takes the upper of the two in the middle, index 75 of
    /// 150. An empty list gives 0, as for an arena nobody opened.
    /// </summary>
    private static double Middle(IEnumerable<double> values) => values.Order().ToList() is { Count: > 0 } sorted ? sorted[sorted.Count / 2] : 0;
}
