/*
 * Checks that the backend's store survives sudden death. Each round logs in, which starts the
 * backend, lets Work register guests and finish tutorials, and kills the process after a random
 * delay. The IDs go into two lists once their replies have arrived; at the end the lists are held
 * against the database in the same folder, which is also searched for incomplete accounts.
 */
using Zendria.LocalBackend.Store;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Backend;

/// <summary>Kills the backend at random moments of its work, and looks whether it has lost or halved anything.</summary>
internal static class BackendKills
{
    private const string Tutorial = "user/finish-tutorial";

    /// <returns>Whether everything that was answered is there, and nothing is there by half.</returns>
    public static async Task<bool> Run(int kills)
    {
        using var backend = new BackendClient();
        List<string> confirmed = [], paid = [];
        for (var i = 0; i < kills; i++)
        {
            // Starts the backend again.
            var first = await backend.LogInAsGuest();
            confirmed.Add((string)first!["user"]!["ID"]!);
            using var end = new CancellationTokenSource();
            var work = Work(backend, confirmed, paid, end.Token);
            // From 1 to 199 milliseconds, as the upper bound is left out.
            await Task.Delay(Random.Shared.Next(1, 200));
            backend.Kill();
            // Else a request that is sent again would start the next one.
            await end.CancelAsync();
            // Run and Work share the lists without a lock, so Work has to end before the next
            // round adds to them.
            await work;
        }

        using var store = new Database(Path.Combine(backend.Folder, "world.db"));
        var damage = store.One<string>("PRAGMA integrity_check");
        var accounts = store.List<string>("SELECT id FROM accounts WHERE person = 0").ToHashSet();
        // An account is whole if it has as many items as the fullest one, 3 friends, 3 packs and
        // 150 coins; a finished tutorial makes that 4 packs and 150 coins plus the first arena's
        // prize.
        var halfMade = store.One<int>(
            """
            SELECT count(*) FROM accounts a WHERE person = 0 AND (
                (SELECT count(*) FROM items WHERE account = a.id) <> (SELECT max(n) FROM (SELECT count(*) AS n FROM items GROUP BY account))
                OR (SELECT count(*) FROM packs WHERE account = a.id) <> 3 + tutorial_done
                OR (SELECT count(*) FROM friends WHERE account = a.id) <> 3
                OR coins <> 150 + @Prize * tutorial_done)
            """,
            new { WorldData.Load().Arenas[0].Prize });
        var unpaid = paid.Except(store.List<string>("SELECT id FROM accounts WHERE tutorial_done = 1")).Count();
        var lost = confirmed.Count(id => !accounts.Contains(id));
        Console.WriteLine($"kills                    {kills}");
        Console.WriteLine($"answered changes         {confirmed.Count + paid.Count}, lost {lost + unpaid}");
        Console.WriteLine($"accounts in the store    {accounts.Count}, half made {halfMade}");
        Console.WriteLine($"the store's own check    {damage}");
        return lost + unpaid + halfMade == 0 && damage == "ok";
    }

    /// <summary>Writes until the backend dies.</summary>
    private static async Task Work(BackendClient backend, List<string> confirmed, List<string> paid, CancellationToken end)
    {
        while (await backend.LogInAsGuest(end) is { } guest)
        {
            var id = (string)guest["user"]!["ID"]!;
            confirmed.Add(id);
            // Without an answer the tutorial may or may not be stored, so it isn't added to paid
            // and can't count as lost.
            if (await backend.Ask(Tutorial, (string)guest["tokens"]!["access_token"]!, [], end) is null) return;
            paid.Add(id);
        }
    }
}
