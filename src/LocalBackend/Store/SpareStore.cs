using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>A second store beside the first, a few minutes old at most. It takes over when the first one is damaged.</summary>
internal sealed class SpareStore(string file)
{
    // A killed program may leave these beside its store.
    private static readonly string[] s_sideFiles = ["", "-wal", "-shm"];

    private readonly string _spare = file + ".copy";

    public void Renew(Database store)
    {
        var draft = _spare + ".new";
        File.Delete(draft);
        try
        {
            store.Execute("VACUUM INTO @draft", new { draft });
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
        if (IsWhole(file) ?? !File.Exists(_spare)) return null;
        var damaged = file + ".damaged";
        foreach (var part in s_sideFiles)
        {
            File.Delete(damaged + part);
            if (File.Exists(file + part)) File.Move(file + part, damaged + part);
        }
        Log.Error($"The store is damaged or gone. What there is of it is kept as {damaged}.");
        if (IsWhole(_spare) != true)
        {
            Log.Error("There is no copy. A new store begins.");
            return new(Since: null);
        }
        File.Copy(_spare, file);
        var since = File.GetLastWriteTimeUtc(_spare);
        Log.Warning($"Its copy of {since:yyyy-MM-dd HH:mm:ss} takes its place.");
        return new(since);
    }

    /// <returns>None for a store that isn't there, or that nothing was ever written into: a lost side file may have held it all.</returns>
    private static bool? IsWhole(string store)
    {
        if (!File.Exists(store) || new FileInfo(store).Length == 0) return null;
        try
        {
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = store, Pooling = false }.ToString());
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA user_version";
            if (command.ExecuteScalar() is 0L) return null;
            // Only the file's own order counts here, not what another version thinks of the values.
            command.CommandText = "PRAGMA ignore_check_constraints = ON; PRAGMA integrity_check(1)";
            return command.ExecuteScalar() is "ok";
        }
        catch (SqliteException failure) when (StoreFaults.Of(failure) == BackendFault.Damaged)
        {
            return false;
        }
    }
}
