using Zendria.LocalBackend.Matches;
using Zendria.LocalBackend.Store;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Backend;

/// <summary>Kills the backend at random moments of arena matches, and looks whether a fee is lost or anything was paid twice.</summary>
internal static class MatchKills
{
    // The first one that costs something.
    private const int Arena = 1;

    /// <returns>Whether every match has either counted for both sides or for none.</returns>
    public static async Task<bool> Run(int kills)
    {
        using var backend = new BackendClient();
        var answered = 0;
        for (var i = 0; i < kills; i++)
        {
            // Starts the backend again, which gives the fees of the killed match back.
            await backend.LogInAsGuest();
            using var end = new CancellationTokenSource();
            var work = Task.Run(() => PlayOn(backend, end.Token));
            await Task.Delay(Random.Shared.Next(1, 1000));
            backend.Kill();
            // Else a request that is sent again would start the next one.
            await end.CancelAsync();
            answered += await work;
        }
        await backend.LogInAsGuest();
        backend.Kill();

        using var store = new Database(Path.Combine(backend.Folder, "world.db"));
        var matches = store.List<string>("SELECT state FROM matches").CountBy(state => state).ToDictionary();
        var world = WorldData.Load();
        var arena = world.Arenas[Arena];
        var wrong = store.One<int>(
            $"""
            SELECT count(*) FROM accounts a WHERE person = 0 AND (
                coins <> {world.Start.Coins} + {arena.Prize} * wins - {arena.Fee} * (SELECT count(*) FROM matches WHERE state = 'settled' AND a.id IN (home, away))
                OR wins + losses <> (SELECT count(*) FROM matches WHERE state = 'settled' AND a.id IN (home, away)))
            """);
        var (settled, open) = (matches.GetValueOrDefault("settled"), matches.GetValueOrDefault("open"));
        Console.WriteLine($"kills                    {kills}");
        Console.WriteLine($"matches that count       {settled}, of them answered {answered}");
        Console.WriteLine($"void matches             {matches.GetValueOrDefault("void")}, left open {open}");
        Console.WriteLine($"accounts with a wrong sum {wrong}");
        return wrong + open == 0 && settled >= answered;
    }

    /// <summary>Two play each other as often as they may, then two others, until the backend dies.</summary>
    /// <returns>How many matches were answered.</returns>
    private static async Task<int> PlayOn(BackendClient backend, CancellationToken end)
    {
        var answered = 0;
        while (await FindPair(backend, end) is { } tokens)
        {
            for (var i = 0; i < Pairings.MostArenasAnHour; i++, answered++)
                if (!await Play(backend, tokens, end)) return answered;
        }
        return answered;
    }

    /// <summary>From the search through one turn until a side gives up.</summary>
    /// <returns>False when the backend has died on the way.</returns>
    private static async Task<bool> Play(BackendClient backend, string[] tokens, CancellationToken end)
    {
        string? id = null;
        for (var i = 0; i < 3; i++)
        {
            if (await backend.Ask($"game/find-match?arenaId={Arena}", tokens[i % 2], end: end) is not { } found) return false;
            id = (string?)found["match"]?["Id"];
        }
        foreach (var (path, state) in new[] { ("start", 0), ("skip", 1), ("skip", 2), ("submit-turn", 4) })
        {
            foreach (var token in tokens)
            {
                var form = new Dictionary<string, string> { ["matchId"] = id!, ["stateNumber"] = $"{state}", ["turnId"] = "1", ["turn"] = "[]" };
                if (await backend.Ask($"match/{path}", token, form, end) is null) return false;
            }
        }
        // They take turns, so that nobody runs out of money.
        Array.Reverse(tokens);
        return await backend.Ask($"match/leave?matchId={id}", tokens[0], end: end) is not null;
    }

    /// <returns>Two who haven't met yet and may play in the first arena that costs something; none when the backend has died.</returns>
    private static async Task<string[]?> FindPair(BackendClient backend, CancellationToken end)
    {
        if (await LogIn(backend, end) is not { } one || await LogIn(backend, end) is not { } other) return null;
        using var store = new Database(Path.Combine(backend.Folder, "world.db"));
        store.Execute($"UPDATE accounts SET max_rating = max(max_rating, {WorldData.Load().Arenas[Arena].Rating}) WHERE person = 0");
        return [one, other];
    }

    private static async Task<string?> LogIn(BackendClient backend, CancellationToken end) =>
        (string?)(await backend.LogInAsGuest(end))?["tokens"]?["access_token"];
}
