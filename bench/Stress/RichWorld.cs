using Zendria.LocalBackend.Store;

namespace Zendria.Bench.Stress;

/// <summary>A backend's world in which newcomers have the money for the first arena that costs some, are let in, and know each other.</summary>
internal static class RichWorld
{
    public const int Coins = 10_000;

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
            END
            """);
    }
}
