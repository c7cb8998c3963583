using System.Text.RegularExpressions;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>
/// Stores beside the one in use, each named by its version. An older program puts the store of a newer one there, and begins anew;
/// the newer one finds it again.
/// </summary>
internal sealed partial class ShelvedStores(string file)
{
    /// <summary>Puts aside what this program doesn't understand. Where nobody plays, a shelved store that it does understand takes the place.</summary>
    /// <param name="isOpen">Friends play here, too: all of them would find new teams, without a word why.</param>
    /// <exception cref="IOException">A newer program has saved the open server's store. It stays as it is.</exception>
    public void Sort(bool isOpen)
    {
        if (File.Exists(file) && VersionOf(file) is var version && version > Database.LatestVersion)
        {
            if (isOpen)
            {
                throw new IOException(
                    $"The teams in {Path.GetDirectoryName(file)} were saved by a newer version of Zendria.\n" +
                    "Start that version, or put back a backup of the whole folder from before the update.");
            }
            Log.Error($"The store is of a newer version: it is kept as {PutAside(version)}.");
        }
        if (File.Exists(file) && HasUsers(file)) return;
        var shelved = Directory.GetFiles(Path.GetDirectoryName(file)!, Path.GetFileName(file) + ".*").Where(other => ShelfName().IsMatch(other[file.Length..]) && HasUsers(other));
        if (shelved.MaxBy(File.GetLastWriteTimeUtc) is not { } found) return;
        // The copy of a store in which nobody plays is worth as little, and would look newer than the other one.
        File.Delete(SpareStore.NameOf(file));
        if (File.Exists(file)) PutAside(VersionOf(file));
        StoreFiles.Move(found, file);
        Log.Warning($"The store that was kept as {found} is in use again.");
    }

    /// <returns>The new name, which no other store with a team had.</returns>
    private string PutAside(int version)
    {
        var aside = Enumerable.Range(1, int.MaxValue).Select(nr => $"{file}.{version}{(nr > 1 ? $"-{nr}" : "")}")
            .First(name => !File.Exists(name) || version <= Database.LatestVersion && !HasUsers(name));
        StoreFiles.Move(file, aside);
        return aside;
    }

    private static int VersionOf(string store)
    {
        using var connection = StoreFiles.Open(store);
        return connection.QuerySingle<int>("PRAGMA user_version");
    }

    private static bool HasUsers(string store)
    {
        try
        {
            var version = VersionOf(store);
            if (version == 0 || version > Database.LatestVersion) return false;
            using var connection = StoreFiles.Open(store);
            return connection.QuerySingle<bool>("SELECT EXISTS (SELECT 1 FROM accounts WHERE person = 0)");
        }
        catch (SqliteException failure) when (StoreFaults.Of(failure) == BackendFault.Damaged)
        {
            return false;
        }
    }

    [GeneratedRegex(@"^\.\d+(-\d+)?\z")]
    private static partial Regex ShelfName();
}
