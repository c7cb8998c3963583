/*
 * Runs the whole stress test and judges it. Run makes a world, invites the users and lets them
 * live in processes of their own while Harm disturbs them, all until the same end. Only when they
 * are done and the leftover backend is killed does it read the store: IsStoreRight recomputes
 * money and league tables, IsLeaguePlayed looks for a finished match between users and a collected
 * prize. The chronicle, filled during the run, adds the faults and the matches that somebody came
 * back into.
 */
using Zendria.Bench.Backend;
using Zendria.LocalBackend.Store;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Stress;

/// <summary>Several users play with and against each other while their games and their common backend come to harm.</summary>
internal static class StressBench
{
    private const int Users = 4;
    /// <summary>
    /// Users have person 0 and the backend's own teams a higher number, so the sum is 0 only if
    /// both sides are users: against a team with person 3 it is 3.
    /// </summary>
    private const string BetweenUsers = "0 = (SELECT sum(person) FROM accounts WHERE id IN (home, away))";
    /// <summary>
    /// Seconds. A visit takes 0.3 to 1 of it, thus 270 to 900, or less if the end is nearer; the
    /// user who stays long ignores it.
    /// </summary>
    private const double LongestVisit = 900;

    /// <summary>Long enough for a league, from the first who joins it to its prize.</summary>
    private const int MinutesForLeague = 15;

    /// <returns>
    /// Whether everybody could always go on, somebody also with the match in which his game was killed, all money is where it belongs,
    /// and two users have played a league to its prize.
    /// </returns>
    public static async Task<bool> Run(int minutes, double secondsBetweenHarm)
    {
        // Set before the users start their processes, which inherit it.
        Environment.SetEnvironmentVariable("ZENDRIA_SHORT_MATCHES", "1");
        // So short that some are renewed while nobody answers.
        Environment.SetEnvironmentVariable("ZENDRIA_TOKEN_SECONDS", "90");
        var folder = Directory.CreateTempSubdirectory("zs").FullName;
        var backend = Path.Combine(folder, "b");
        Console.WriteLine($"logs                {folder}");
        RichWorld.Make(backend);
        using var chronicle = new Chronicle(Path.Combine(folder, "chronicle"));
        var clock = new MachineClock(Path.Combine(folder, "clock"));
        // A list and not a lazy query: Harm, Live and the checks below must all see the same users
        // with their state.
        List<StressUser> users = [.. Enumerable.Range(0, Users).Select(number => Invite(number, folder, backend, clock, chronicle))];
        var end = DateTime.UtcNow.AddMinutes(minutes);
        await Task.WhenAll([new Harm(users, backend, clock, chronicle).Go(end, secondsBetweenHarm), .. users.Select(user => user.Live(end, LongestVisit))]);
        // A backend may outlive the games that started it. It is ended before the checks, so that
        // nothing changes the store while they read it.
        using (var rest = Killing.FindBackend(backend)) rest?.Kill();
        chronicle.Print();
        // The first figure comes after one minute, so indexes 4, 9 and 14 are minutes 5, 10 and
        // 15.
        Console.WriteLine($"a long visit's MB   {string.Join(" ", users[0].Footprints.Where(static (_, minute) => minute % 5 == 4))}");
        // OfType drops the nulls of curious users, and of those who never told their account.
        var isRight = IsStoreRight(backend, [.. users.Select(static user => user.ModestAccount).OfType<string>()]) && !chronicle.HasFaults;
        // The check comes first, so that its figures are printed in short runs too; below 15
        // minutes its result doesn't count.
        var isLeaguePlayed = IsLeaguePlayed(backend, chronicle) || minutes < MinutesForLeague;
        var isAllRight = isRight && isLeaguePlayed && chronicle.Count(StressUser.CameBack) > 0;
        Console.WriteLine(isAllRight ? "All is well." : "FAILED");
        return isAllRight;
    }

    /// <summary>
    /// The number decides the role: 0 stays for one long visit, 1 and 3 are curious and so left out
    /// of the money check, and 3 also gets the guided match.
    /// </summary>
    private static StressUser Invite(int number, string folder, string backend, MachineClock clock, Chronicle chronicle)
    {
        var files = Directory.CreateDirectory(Path.Combine(folder, $"u{number}")).FullName;
        // The last one begins with the guided match.
        if (number < Users - 1) File.WriteAllText(Path.Combine(files, "NO_TUTORIAL"), "");
        return new($"u{number}", files, backend, isCurious: number % 2 == 1, clock, chronicle) { StaysLong = number == 0 };
    }

    /// <param name="folder">The backend's.</param>
    /// <param name="accounts">Those that have never bought anything: what they have comes from matches and leagues.</param>
    private static bool IsStoreRight(string folder, List<string> accounts)
    {
        using var store = new Database(Path.Combine(folder, "world.db"));
        var damage = store.One<string>("PRAGMA integrity_check");
        List<WorldData.ArenaData> arenas;
        using (new SilentLog()) arenas = WorldData.Load().Arenas;
        // Rebuilds each balance from its sources. The guided match is among the wins but has a
        // prize of its own, so it is taken out of the ordinary ones. A league costs its fee and
        // pays only once collected: second place in a pot of 1400 gives 350 - 100 = 250, or -100
        // until then. Void matches cost nothing, and coalesce gives 0 to those without a league.
        var wrong = store.List<string>(
            """
            SELECT name || ': ' || coins || ' in place of ' || due FROM (
                SELECT name, coins, @Coins + @first * tutorial_done + @Prize * (wins - tutorial_done) + @Prize / 3 * draws
                    - @Fee * (SELECT count(*) FROM matches WHERE state <> 'void' AND kind = 'arena' AND a.id IN (home, away))
                    + (SELECT coalesce(sum(CASE WHEN collected THEN pot * CASE place WHEN 1 THEN 60 WHEN 2 THEN 25 WHEN 3 THEN 15 ELSE 0 END / 100 ELSE 0 END - leagues.fee), 0)
                        FROM league_members JOIN leagues ON leagues.id = league WHERE account = a.id) AS due
                FROM accounts a WHERE id IN @accounts)
            WHERE coins <> due
            """,
            new { accounts, RichWorld.Coins, first = arenas[0].Prize, arenas[1].Prize, arenas[1].Fee });
        // AND binds before OR: more games in the table than settled matches is wrong at any time,
        // fewer only while the league isn't settled. With 5 matches settled and 4 in the table, an
        // open league is reported and a settled one is not.
        wrong.AddRange(store.List<string>(
            """
            SELECT leagues.name || ': ' || accounts.name || ' has played ' || played || ' in place of ' || due FROM (
                SELECT league, account, wins + draws + losses AS played,
                    (SELECT count(*) FROM matches WHERE state = 'settled' AND kind = 'league' AND origin_id = league AND account IN (home, away)) AS due
                FROM league_members)
            JOIN leagues ON leagues.id = league JOIN accounts ON accounts.id = account WHERE played > due OR settled = 0 AND played < due
            """));
        // For the report only; the result doesn't depend on it.
        var met = store.List<string>($"SELECT state FROM matches WHERE {BetweenUsers}");
        Console.WriteLine($"between two users   {met.Count} of {store.One<long>("SELECT count(*) FROM matches")} matches, {met.Count(static state => state == "settled")} of them counted");
        Console.WriteLine($"the store's check   {damage}");
        Console.WriteLine($"wrong sums          {wrong.Count}");
        foreach (var line in wrong) Console.WriteLine($"  {line}");
        // SQLite answers an integrity check with the single row "ok" if it finds no damage.
        return wrong.Count == 0 && damage == "ok";
    }

    private static bool IsLeaguePlayed(string folder, Chronicle chronicle)
    {
        using var store = new Database(Path.Combine(folder, "world.db"));
        // The first figure counts rows in the store, whatever their state; the second counts what
        // the users' games reported to the chronicle.
        var (met, played) = (store.One<int>($"SELECT count(*) FROM matches WHERE kind = 'league' AND {BetweenUsers}"), chronicle.Count(Visitor.PlayedDerby));
        // Places without a prize, and members who have no place yet, drop out, since a comparison
        // with NULL isn't true.
        var prizes = store.List<bool>("SELECT collected FROM league_members JOIN accounts ON id = account WHERE person = 0 AND place <= 3");
        var collected = prizes.Count(static isCollected => isCollected);
        Console.WriteLine($"league matches between two users   {met}, {played} of them played to their end");
        Console.WriteLine($"prizes collected    {collected} of {prizes.Count}");
        // One of each is enough: a prize that nobody collected before the end doesn't fail the
        // run.
        return played > 0 && collected > 0;
    }
}
