using System.Diagnostics;
using System.Globalization;
using Zendria.LocalBackend.Store;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Stress;

/// <summary>Several users play in games of their own while their common backend is killed again and again.</summary>
internal static class StressBench
{
    private const int Users = 4;
    private const double LongestVisit = 900;

    /// <returns>Whether everybody could always go on, and all money is where it belongs.</returns>
    public static async Task<bool> Run(int minutes, double secondsBetweenKills)
    {
        Environment.SetEnvironmentVariable("ZENDRIA_SHORT_MATCHES", "1");
        // So short that some are renewed while nobody answers.
        Environment.SetEnvironmentVariable("ZENDRIA_TOKEN_SECONDS", "90");
        var folder = Directory.CreateTempSubdirectory("zs").FullName;
        Console.WriteLine($"logs                {folder}");
        RichWorld.Make(Path.Combine(folder, "b"));
        var end = DateTime.UtcNow.AddMinutes(minutes);
        var diaries = await Task.WhenAll(Enumerable.Range(0, Users).Select(user => Live(folder, user, end, secondsBetweenKills)));
        var diary = diaries.SelectMany(static lines => lines).GroupBy(static line => line.What).ToDictionary(static group => group.Key, static group => group.Sum(static line => line.Count));
        foreach (var (what, count) in diary.OrderBy(static line => line.Key, StringComparer.Ordinal)) Console.WriteLine($"{count,6} {what}");
        var modest = diary.Keys.Where(static what => what.StartsWith(Visit.LivesOnMatches, StringComparison.Ordinal));
        var isRight = IsStoreRight(Path.Combine(folder, "b"), [.. modest.Select(static what => what[Visit.LivesOnMatches.Length..])]);
        return isRight && !diary.Keys.Any(static what => what.StartsWith(Visit.Fault, StringComparison.Ordinal));
    }

    /// <summary>One visit after the other, with the same files.</summary>
    private static async Task<List<(int Count, string What)>> Live(string folder, int user, DateTime end, double secondsBetweenKills)
    {
        List<(int, string)> diary = [];
        var files = Directory.CreateDirectory(Path.Combine(folder, $"u{user}")).FullName;
        // Every other pair has played before.
        if (user >= Users / 2) File.WriteAllText(Path.Combine(files, "NO_TUTORIAL"), "");
        while ((end - DateTime.UtcNow).TotalSeconds is > 20 and var rest)
        {
            var seconds = Math.Min(rest, LongestVisit * (0.3 + 0.7 * Random.Shared.NextDouble()));
            string[] arguments = [typeof(StressBench).Assembly.Location, "visit", files, Path.Combine(folder, "b"),
                $"{user % 2 == 1}", seconds.ToString(CultureInfo.InvariantCulture), secondsBetweenKills.ToString(CultureInfo.InvariantCulture)];
            using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
            while (await process.StandardOutput.ReadLineAsync() is { } line)
                if (line.Split(' ', 2) is [var text, var what] && int.TryParse(text, out var count)) diary.Add((count, what));
            await process.WaitForExitAsync();
            diary.Add((1, process.ExitCode == 0 ? "visits" : $"{Visit.Fault}: a game has crashed"));
        }
        return diary;
    }

    /// <param name="folder">The backend's.</param>
    /// <param name="accounts">Those that have never bought anything: what they have comes from matches.</param>
    private static bool IsStoreRight(string folder, List<string> accounts)
    {
        using var store = new Database(Path.Combine(folder, "world.db"));
        var damage = store.One<string>("PRAGMA integrity_check");
        List<WorldData.ArenaData> arenas;
        using (new SilentLog()) arenas = WorldData.Load().Arenas;
        var wrong = store.List<string>(
            """
            SELECT name || ': ' || coins || ' in place of ' || due FROM (
                SELECT name, coins, @Coins + @first * tutorial_done + @Prize * (wins - tutorial_done) + @Prize / 3 * draws
                    - @Fee * (SELECT count(*) FROM matches WHERE state <> 'void' AND kind = 'arena' AND a.id IN (home, away)) AS due
                FROM accounts a WHERE id IN @accounts)
            WHERE coins <> due
            """,
            new { accounts, RichWorld.Coins, first = arenas[0].Prize, arenas[1].Prize, arenas[1].Fee });
        Console.WriteLine($"the store's check   {damage}");
        Console.WriteLine($"wrong sums          {wrong.Count}");
        foreach (var line in wrong) Console.WriteLine($"  {line}");
        return wrong.Count == 0 && damage == "ok";
    }
}
