using System.Security.Cryptography;
using Dapper;

namespace Zendria.LocalBackend.Store;

/// <summary>Single values: what was drawn when the store was made, and what it has to remember since.</summary>
internal static class MetaTable
{
    public static byte[] TokenKey(this Database store) => store.Drawn("token-key");

    public static int WorldSeed(this Database store) => BitConverter.ToInt32(store.Drawn("world-seed"));

    /// <summary>An earlier store was damaged: accounts may be lost.</summary>
    public static void NoteLoss(this Database store) => store.Execute("INSERT OR IGNORE INTO meta VALUES ('lost', 1)");

    public static bool HasLostOne(this Database store) => store.One<bool>("SELECT EXISTS (SELECT 1 FROM meta WHERE name = 'lost')");

    /// <returns>True for the first time.</returns>
    public static bool BeginOnce(this Database store, string repair) => store.Execute("INSERT OR IGNORE INTO meta VALUES (@repair, 1)", new { repair }) > 0;

    /// <summary>The best user's, as it was when somebody first asked for it on this day.</summary>
    public static int BestRating(this Database store, long day)
    {
        var name = $"best-rating-{day}";
        store.Execute("DELETE FROM meta WHERE name LIKE 'best-rating-%' AND name <> @name", new { name });
        store.Execute("INSERT OR IGNORE INTO meta SELECT @name, coalesce(max(rating), 0) FROM accounts WHERE person = 0", new { name });
        return store.One<int>("SELECT value FROM meta WHERE name = @name", new { name });
    }

    public static void CountCopy(this Database store) =>
        store.Execute("INSERT INTO meta VALUES ('copies', 1) ON CONFLICT (name) DO UPDATE SET value = value + 1");

    /// <summary>Which world a store holds, and how many copies were made of it.</summary>
    public static (byte[]? World, long Copies) ReadCopies(string file)
    {
        using var store = StoreFiles.Open(file);
        // The game waits for its start.
        store.DefaultTimeout = 1;
        return (
            store.QuerySingleOrDefault<byte[]>("SELECT value FROM meta WHERE name = 'world-seed'"),
            store.QuerySingleOrDefault<long>("SELECT value FROM meta WHERE name = 'copies'"));
    }

    private static byte[] Drawn(this Database store, string name)
    {
        store.Execute("INSERT OR IGNORE INTO meta VALUES (@name, @value)", new { name, value = RandomNumberGenerator.GetBytes(32) });
        return store.One<byte[]>("SELECT value FROM meta WHERE name = @name", new { name });
    }
}
