using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>A store on the disk: one file, and two beside it while it is open or after its program was killed.</summary>
internal static class StoreFiles
{
    /// <summary>In seconds, for a file that another program has locked. The game waits meanwhile.</summary>
    private const int Patience = 5;

    private static readonly string[] s_parts = ["", "-wal", "-shm"];

    /// <summary>Looks into a store as it is, whoever has written it.</summary>
    public static SqliteConnection Open(string file)
    {
        // Without a pool, closing really closes the file.
        var options = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, ForeignKeys = true, DefaultTimeout = Patience };
        var connection = new SqliteConnection(options.ToString());
        try
        {
            connection.Open();
        }
        catch (SqliteException) when (OperatingSystem.IsWindows() && File.Exists(file))
        {
            // SQLite doesn't say that another program has the file. The system does.
            using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite)) throw;
        }
        return connection;
    }

    public static void Move(string from, string to)
    {
        foreach (var part in s_parts)
        {
            File.Delete(to + part);
            if (File.Exists(from + part)) File.Move(from + part, to + part);
        }
    }
}
