using Zendria.LocalBackend.Store;

namespace Zendria.Bench.Stress;

/// <summary>
/// A backend's world in which newcomers have the money for the first arena that costs some, are let in, know each other, and
/// play in the same leagues, of which one ends every few minutes.
/// </summary>
internal static class RichWorld
{
    public const int Coins = 10_000;

    private const int Leagues = 8, MinutesOfOne = 8, Bots = 3;

    public static void Make(string folder)
    {
        using var log = new SilentLog();
        Directory.CreateDirectory(folder);
        new LocalBackend.Backend(new(folder), TimeProvider.System).Dispose();
        using var store = new Database(Path.Combine(folder, "world.db"));
        store.Execute(
            $"""
            CREATE TRIGGER newcomer AFTER INSERT ON accounts WHEN NEW.person = 0
            BEGIN UPDATE accounts SET coins = {Coins}, max_rating = 100 WHERE id = NEW.id;
                INSERT INTO friends (account, friend) SELECT NEW.id, id FROM accounts WHERE person = 0 AND id <> NEW.id;
                INSERT INTO friends (account, friend) SELECT id, NEW.id FROM accounts WHERE person = 0 AND id <> NEW.id;
                INSERT INTO league_members (league, account) SELECT id, NEW.id FROM leagues WHERE creator IS NOT NULL;
            END
            """);
        var bots = store.List<string>("SELECT id FROM accounts LIMIT @Bots", new { Bots });
        for (var i = 1; i <= Leagues; i++)
        {
            var now = DateTimeOffset.UtcNow;
            var league = new { Id = Ids.NewLeague(), Creator = bots[0], Name = $"League {i}", now = now.ToUnixTimeMilliseconds(), end = now.AddMinutes(i * MinutesOfOne).ToUnixTimeMilliseconds() };
            store.Execute(
                """
                INSERT INTO leagues (id, creator, name, texts, players, fee, cut, registration_from, registration_to, ends_at)
                VALUES (@Id, @Creator, @Name, '', 20, 0, 0, @now, @now, @end)
                """,
                league);
            foreach (var bot in bots) store.Execute("INSERT INTO league_members (league, account) VALUES (@Id, @bot)", new { league.Id, bot });
        }
    }
}
