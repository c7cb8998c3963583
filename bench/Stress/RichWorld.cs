/*
 * Prepares a backend's folder so that its database keeps the world going by itself. Make lets a
 * backend create its store and closes it, then opens the same world.db and adds triggers and a
 * first league, whose SQL comes from Open. From then on the rules run inside SQLite: a new account
 * gets coins and friends, a new league gets its first members, and a settled one is followed by
 * the next. Make has to finish before a game uses the folder.
 */
using Zendria.LocalBackend.Store;

namespace Zendria.Bench.Stress;

/// <summary>
/// A backend's world in which newcomers have the money for the first arena that costs some, are let in and know each other. There
/// is always a short league: after each the next one opens.
/// </summary>
internal static class RichWorld
{
    public const int Coins = 10_000;

    public const string League = "Ten minutes";

    /// <summary>
    /// Milliseconds, as the store's times are: 180,000 + 420,000 = 600,000, the ten minutes of the
    /// league's name.
    /// </summary>
    private const int Registration = 3 * 60_000, Play = 7 * 60_000, Gift = 1000, Fee = 100, Bots = 3;

    /// <summary>
    /// Once per folder only: the triggers are created without IF NOT EXISTS, so a second call on
    /// the same store fails.
    /// </summary>
    public static void Make(string folder)
    {
        using var log = new SilentLog();
        Directory.CreateDirectory(folder);
        new LocalBackend.Backend(new(folder), TimeProvider.System).Dispose();
        using var store = new Database(Path.Combine(folder, "world.db"));
        // The first league comes last, so that first_members already exists and fires for it.
        // RAISE(IGNORE) skips the deletion of that row without an error for the backend.
        store.Execute(
            $"""
            CREATE TRIGGER newcomer AFTER INSERT ON accounts WHEN NEW.person = 0
            BEGIN UPDATE accounts SET coins = {Coins}, max_rating = 100 WHERE id = NEW.id;
                INSERT INTO friends (account, friend) SELECT NEW.id, id FROM accounts WHERE person = 0 AND id <> NEW.id;
                INSERT INTO friends (account, friend) SELECT id, NEW.id FROM accounts WHERE person = 0 AND id <> NEW.id;
            END;
            CREATE TRIGGER first_members AFTER INSERT ON leagues WHEN NEW.name = '{League}'
            BEGIN INSERT INTO league_members (league, account) SELECT NEW.id, id FROM accounts WHERE person > 0 LIMIT {Bots};
            END;
            CREATE TRIGGER next_league AFTER UPDATE OF settled ON leagues WHEN NEW.name = '{League}' AND NEW.settled AND NOT OLD.settled
            BEGIN {Open("unixepoch() * 1000")};
            END;
            -- The backend forgets leagues that all users have left. Here their books are checked at the end.
            CREATE TRIGGER keep_members BEFORE DELETE ON league_members
                WHEN EXISTS (SELECT 1 FROM leagues WHERE id = OLD.league AND creator IS NOT NULL AND settled)
            BEGIN SELECT RAISE(IGNORE);
            END;
            CREATE TRIGGER keep_leagues BEFORE DELETE ON leagues WHEN OLD.creator IS NOT NULL
            BEGIN SELECT RAISE(IGNORE);
            END;
            {Open("unixepoch() * 1000")};
            """);
    }

    /// <summary>
    /// The start is SQL text, not a time: within the trigger it is worked out when the trigger
    /// fires, so the next league counts from the settling of the last.
    /// </summary>
    private static string Open(string start) =>
        $"""
        INSERT INTO leagues (id, creator, name, texts, players, fee, pot, cut, registration_from, registration_to, ends_at)
        SELECT 'l' || lower(hex(randomblob(8))), (SELECT id FROM accounts WHERE person > 0 LIMIT 1), '{League}', '', 20, {Fee}, {Gift}, 0,
            {start}, {start} + {Registration}, {start} + {Registration + Play}
        """;
}
