using System.Reflection;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>The one store of everything that outlives the program. Values are always bound, never part of the SQL.</summary>
public sealed class Database : IDisposable
{
    private static readonly List<string> s_steps = ReadSteps();

    private readonly SqliteConnection _connection;
    private readonly Stack<Action> _undo = [];

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    /// <summary>Opens the store and brings it up to date.</summary>
    public Database(string file)
    {
        _connection = StoreFiles.Open(file);
        // All chance here has one source.
        _connection.CreateFunction("random", Random.Shared.NextInt64);
        // Every commit is on the disk before its reply leaves.
        _connection.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        for (var version = Version; version < LatestVersion; version++)
        {
            InTransaction(() => Execute($"{s_steps[version]}; PRAGMA user_version = {version + 1}"));
        }
    }

    /// <summary>What this program makes of each store, and the newest that it understands.</summary>
    internal static int LatestVersion => s_steps.Count;

    /// <summary>How many rows have changed since the store was opened.</summary>
    public long Changes => One<long>("SELECT total_changes()");

    private int Version => One<int>("PRAGMA user_version");

    /// <summary>All or nothing: a failure leaves the store as it was.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        _undo.Clear();
        using var transaction = _connection.BeginTransaction();
        try
        {
            var result = work();
            transaction.Commit();
            return result;
        }
        catch
        {
            while (_undo.TryPop(out var undo)) undo();
            throw;
        }
    }

    /// <summary>Puts back what has changed in memory along with the store, should the current transaction fail.</summary>
    public void OnFailure(Action undo) => _undo.Push(undo);

    public void InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return true;
    });

    /// <summary>Undoes only this part of the transaction when it fails. A trouble of the disk concerns the whole, and is thrown.</summary>
    /// <returns>The failure, if any.</returns>
    public Exception? Try(Action work)
    {
        var undoBefore = _undo.Count;
        Execute("SAVEPOINT part");
        try
        {
            work();
            Execute("RELEASE part");
            return null;
        }
        catch (Exception failure) when (StoreFaults.Of(failure) is null)
        {
            while (_undo.Count > undoBefore) _undo.Pop()();
            Execute("ROLLBACK TO part; RELEASE part");
            return failure;
        }
    }

    /// <returns>How many rows have changed.</returns>
    public int Execute(string sql, object? values = null) => _connection.Execute(sql, values);

    /// <summary>The only row; none or several are a failure.</summary>
    public T One<T>(string sql, object? values = null) => _connection.QuerySingle<T>(sql, values);

    public T? Find<T>(string sql, object? values = null) => _connection.QuerySingleOrDefault<T>(sql, values);

    public List<T> List<T>(string sql, object? values = null) => _connection.Query<T>(sql, values).AsList();

    public void Dispose() => _connection.Dispose();

    /// <summary>Each file takes the store one version further. Those that were shipped never change.</summary>
    private static List<string> ReadSteps()
    {
        var program = Assembly.GetExecutingAssembly();
        return [.. program.GetManifestResourceNames().Where(name => name.EndsWith(".sql", StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(Read)];

        string Read(string name)
        {
            using var reader = new StreamReader(program.GetManifestResourceStream(name)!);
            return reader.ReadToEnd();
        }
    }
}
