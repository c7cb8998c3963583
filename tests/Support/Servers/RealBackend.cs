using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Support.Servers;

/// <summary>The program that the game delivers, in a folder of its own, with access tokens of ten minutes.</summary>
public sealed class RealBackend : IDisposable
{
    public const string Server = """{"dev-local":{"prefix":"dev","url":"http://zendria.localhost/","region":"local","display-name":"This computer"}}""";

    /// <summary>Where many tests run at once, the program alone can take half a minute to start.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    // The path of a socket must be short.
    private readonly string _folder = Directory.CreateTempSubdirectory("zt").FullName;
    private readonly LocalBackendProcess _process;

    public RealBackend()
    {
        Environment.SetEnvironmentVariable("ZENDRIA_TOKEN_SECONDS", "600");
        _process = new(_folder) { PatienceWhileItRuns = Patience };
        Transport = new(Patience, _process);
        // The game waits for it by its own clock, which runs faster in tests than the program can start on a busy machine.
        Transport.Send(new HttpCall("http://zendria.localhost/server-list.json", post: false, form: null, accessToken: ""), default).GetAwaiter().GetResult();
    }

    public HttpTransport Transport { get; }

    /// <summary>The clock of the game, which a test turns as fast as it can, stands still until the answer is there.</summary>
    public Task<HttpReply> Answer(HttpCall call)
    {
        var reply = Transport.Send(call, default);
        ((IAsyncResult)reply).AsyncWaitHandle.WaitOne();
        return reply;
    }

    /// <summary>Lets an account have at once what takes weeks of play.</summary>
    public void Change(string sql, params (string Name, object Value)[] values)
    {
        using var store = new SqliteConnection($"Data Source={Path.Combine(_folder, "world.db")};Pooling=False");
        store.Open();
        using var command = store.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    public void Kill()
    {
        if (_process.ProcessId is not { } id) return;
        using var process = Process.GetProcessById(id);
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("ZENDRIA_TOKEN_SECONDS", null);
        Transport.Dispose();
        Kill();
        _process.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
