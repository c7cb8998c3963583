using Dapper;
using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>A second store beside the first, a few minutes old at most. It takes over when the first one is damaged.</summary>
internal sealed class SpareStore(string file)
{
    private readonly string _spare = NameOf(file);
    private readonly Lock _copying = new();

    public static string NameOf(string store) => store + ".copy";

    /// <summary>Reads the store on a connection of its own, so that nobody who uses it has to wait.</summary>
    public void Renew()
    {
        lock (_copying) Copy(_spare + ".new");
    }

    private void Copy(string draft)
    {
        File.Delete(draft);
        try
        {
            using (var store = StoreFiles.Open(file)) store.Execute("VACUUM INTO @draft", new { draft });
            using (var written = new FileStream(draft, FileMode.Open, FileAccess.ReadWrite)) written.Flush(flushToDisk: true);
            File.Move(draft, _spare, overwrite: true);
        }
        finally
        {
            // On a full disk it would take the store's last room.
            File.Delete(draft);
        }
    }

    /// <summary>Puts a damaged store aside, and the spare one in its place.</summary>
    /// <returns>What is lost; none when all is well.</returns>
    public StoreLoss? Mend()
    {
        if ((IsWhole(file) ?? !File.Exists(_spare)) && !IsBehind()) return null;
        var damaged = file + ".damaged";
        StoreFiles.Move(file, damaged);
        Log.Error($"The store is damaged or gone. What there is of it is kept as {damaged}.");
        if (IsWhole(_spare) != true)
        {
            Log.Error("There is no copy. A new store begins.");
            return new(Since: null);
        }
        File.Copy(_spare, file);
        var since = File.GetLastWriteTimeUtc(_spare);
        Log.Error($"Its copy of {since:yyyy-MM-dd HH:mm:ss} takes its place.");
        return new(since);
    }

    /// <summary>A side file that got lost has taken the last changes with it, and what remains looks whole.</summary>
    private bool IsBehind()
    {
        if (!File.Exists(file) || !File.Exists(_spare)) return false;
        try
        {
            var (own, copy) = (MetaTable.ReadCopies(file), MetaTable.ReadCopies(_spare));
            return own.Copies < copy.Copies && own.World.AsSpan().SequenceEqual(copy.World) && IsWhole(_spare) == true;
        }
        catch (SqliteException failure)
        {
            // Whatever is wrong with the copy, the store is whole.
            Log.Warning($"The store can't be compared with its copy: {failure.Message}");
            return false;
        }
    }

    /// <returns>None for a store that isn't there, or that nothing was ever written into: a lost side file may have held it all.</returns>
    private static bool? IsWhole(string store)
    {
        if (!File.Exists(store) || new FileInfo(store).Length == 0) return null;
        try
        {
            using var connection = StoreFiles.Open(store);
            if (connection.QuerySingle<int>("PRAGMA user_version") == 0) return null;
            // Only the file's own order counts here, not what another version thinks of the values.
            return connection.QuerySingle<string>("PRAGMA ignore_check_constraints = ON; PRAGMA integrity_check(1)") == "ok";
        }
        catch (SqliteException failure) when (StoreFaults.Of(failure) == BackendFault.Damaged)
        {
            return false;
        }
    }
}
