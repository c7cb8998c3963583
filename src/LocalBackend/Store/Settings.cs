/*
 * Keeps single values by name in the store's meta table, where the first insert wins, so that
 * later calls and restarts read the same value.
 */
using System.Security.Cryptography;

namespace Zendria.LocalBackend.Store;

/// <summary>What was settled once, when the store was made.</summary>
internal static class Settings
{
    public static byte[] TokenKey(this Database store) => store.Drawn("token-key");

    /// <summary>
    /// Only the first 4 of the 32 drawn bytes make the number.
    /// </summary>
    public static int WorldSeed(this Database store) => BitConverter.ToInt32(store.Drawn("world-seed"));

    /// <summary>An earlier store was damaged: accounts may be lost.</summary>
    public static void NoteLoss(this Database store) => store.Execute("INSERT OR IGNORE INTO meta VALUES ('lost', 1)");

    public static bool HasLostOne(this Database store) => store.One<bool>("SELECT EXISTS (SELECT 1 FROM meta WHERE name = 'lost')");

    private static byte[] Drawn(this Database store, string name)
    {
        // Fresh bytes are drawn at each call, but ignored once the name has a row; hence the value
        // is read back.
        store.Execute("INSERT OR IGNORE INTO meta VALUES (@name, @value)", new { name, value = RandomNumberGenerator.GetBytes(32) });
        return store.One<byte[]>("SELECT value FROM meta WHERE name = @name", new { name });
    }
}
