using System.Reflection;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>The one store of everything that outlives the program. Values are always bound, never part of the SQL.</summary>
public sealed class Database : IDisposable
{
    private readonly SqliteConnection _connection;
    private readonly Stack<Action> _undo = [];

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    /// <summary>Opens the store and brings it up to date. A newer program's store is put aside, not touched.</summary>
    public Database(string file)
    {
        var steps = ReadSteps();
        _connection = Open(file);
        if (Version > steps.Count)
        {
            var aside = $"{file}.{Version}";
            Log.Warning($"The store is of a newer version: it is kept as {aside}, and a new one begins.");
            _connection.Dispose();
            File.Move(file, aside, overwrite: true);
            _connection = Open(file);
        }
        for (var version = Version; version < steps.Count; version++)
        {
            InTransaction(() => Execute($"{steps[version]}; PRAGMA user_version = {version + 1}"));
        }
    }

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

    /// <returns>How many rows have changed.</returns>
    public int Execute(string sql, object? values = null) => _connection.Execute(sql, values);

    /// <summary>The only row; none or several are a failure.</summary>
    public T One<T>(string sql, object? values = null) => _connection.QuerySingle<T>(sql, values);

    public T? Find<T>(string sql, object? values = null) => _connection.QuerySingleOrDefault<T>(sql, values);

    public List<T> List<T>(string sql, object? values = null) => _connection.Query<T>(sql, values).AsList();

    public void Dispose() => _connection.Dispose();

    private static SqliteConnection Open(string file)
    {
        // Without a pool, closing really closes the file.
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, ForeignKeys = true }.ToString());
        connection.Open();
        // Every commit is on the disk before its reply leaves.
        connection.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        return connection;
    }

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
