/*
 * Builds one database file under the fixed seed 0, keeps its bytes, and starts each test backend
 * from them with the thread's random numbers seeded anew.
 */
using System.Globalization;
using Zendria.Engine.Time;
using Zendria.LocalBackend.Store;

namespace Zendria.Support.Lines;

/// <summary>Makes worlds that are the same whenever <see cref="Random.Shared"/> is.</summary>
internal static class SeededBackend
{
    private static readonly Lazy<byte[]> s_freshStore = new(static () =>
    {
        SeededChance.Begin(0);
        using var folder = new TempFolder();
        var file = OwnFolder.StoreIn(folder.Path);
        using (var store = new Database(file)) store.Execute("INSERT INTO meta VALUES ('world-seed', @seed), ('token-key', @seed)", new { seed = new byte[32] });
        new Backend(new BackendOptions(folder.Path), new ManualTime()).Dispose();
        return File.ReadAllBytes(file);
    });

    public static TestBackend Open(long seed)
    {
        Ids.Draw = static length => string.Concat(Enumerable.Range(0, length).Select(static _ => Random.Shared.Next(16).ToString("x", CultureInfo.InvariantCulture)));
        var store = s_freshStore.Value;
        // Has to come after the store is read: building it seeds with 0 and may draw, so the first
        // world would else differ from later ones.
        SeededChance.Begin(seed);
        return new(store: store);
    }
}
