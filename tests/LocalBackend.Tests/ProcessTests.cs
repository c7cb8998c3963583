/*
 * Runs the backend as a separate process, through LocalBackendProcess, and talks to it over an
 * HttpTransport made by Connect. A request without a token is answered with 401, which the tests
 * take as the sign that the program is up and serving. Tests send a request first and only then
 * take hold of the process by its id, to kill it, signal it or watch it end. All backends from
 * Start share one folder, so a second one finds the program that the first has started. What a
 * test starts in another folder it has to end itself.
 */
using System.Diagnostics;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.LocalBackend.Store;

namespace Zendria.LocalBackend.Tests;

/// <summary>The real program behind its real socket, started as the game starts it.</summary>
public sealed class ProcessTests : IDisposable
{
    /// <summary>Where many tests run at once, everything takes its time.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(2);

    /// <summary>
    /// Holds everything that the tests write. It has to outlive the programs, which keep their
    /// store below it, so it is disposed of last.
    /// </summary>
    private readonly TempFolder _folder = new();
    private readonly LocalBackendProcess _backend;

    public ProcessTests() => _backend = Start();

    /// <summary>The program makes it.</summary>
    private string Folder => Path.Combine(_folder.Path, "own");

    /// <summary>
    /// The order matters. The process is looked up while the backend can still tell its id, and
    /// killed after the backend has let go of it, since the program may live on for a while without
    /// a game. Waiting for its end makes sure that it holds no files when the folder is removed.
    /// GetProcessById throws for an id that no longer runs, so this relies on ProcessId being null
    /// once the program has ended.
    /// </summary>
    public void Dispose()
    {
        using var program = _backend.ProcessId is { } id ? Process.GetProcessById(id) : null;
        _backend.Dispose();
        program?.Kill();
        program?.WaitForExit();
        _folder.Dispose();
    }

    [Fact]
    public async Task IsBackAtTheNextRequestAfterItWasKilled()
    {
        using var game = Connect(_backend);
        Assert.Equal(401, await Ask(game));
        // Taken before the kill, so that its id can be compared with that of the successor. The
        // same transport then has to get its answer from a new process.
        using var first = Program();
        first.Kill();
        await first.WaitForExitAsync();

        Assert.Equal(401, await Ask(game));
        Assert.NotEqual(first.Id, _backend.ProcessId);
    }

    [Fact]
    public async Task EndsWithTheGameUnlessAnotherOneUsesIt()
    {
        using var game = Connect(_backend);
        await Ask(game);
        using var otherBackend = Start();
        var other = Connect(otherBackend);
        await Ask(other);
        using var program = Program();

        // The first game hangs up, but the program has to be alive 1.5 seconds later because the
        // other game still uses it.
        game.Dispose();
        _backend.Dispose();
        Assert.False(program.WaitForExit(1500));
        Assert.Equal(401, await Ask(other));

        // Only the transport is closed here. The other backend object is disposed of when the
        // method ends, so the program must not wait for that.
        other.Dispose();
        Assert.True(program.WaitForExit(s_patience));
    }

    /// <summary>The signals of a terminal and of a desktop that ends reach the game, too: it still saves.</summary>
    [Fact]
    public async Task OutlivesTheGameThatIsToldToEnd()
    {
        if (OperatingSystem.IsWindows()) return;
        using var game = Connect(_backend);
        await Ask(game);
        using var program = Program();
        foreach (var signal in (ReadOnlySpan<string>)["-INT", "-TERM"])
        {
            // By the shell: small systems have no program for it.
            using var kill = Process.Start("sh", ["-c", $"kill {signal} {program.Id}"]);
            // Each signal is followed by 1.5 seconds in which the program has to stay alive.
            Assert.False(program.WaitForExit(1500));
        }
        // The game hasn't hung up yet, as it is disposed of at the end of the method. The program
        // has to end all the same.
        Assert.True(program.WaitForExit(s_patience));
    }

    [Fact]
    public async Task WaitsForWhoeverHasDiedInAMatch()
    {
        var game = Connect(_backend);
        var tokens = new[] { await LogIn(game), await LogIn(game) };
        // Three requests: the first guest, the second, then the first again, who thus asks once
        // more when the other is searching too.
        foreach (var token in tokens.Append(tokens[0])) await Ask(game, "game/find-match?arenaId=0", token);
        using var program = Program();
        game.Dispose();
        _backend.Dispose();
        // Nobody is connected any more, yet the match keeps the program running.
        Assert.False(program.WaitForExit(1500));

        using var nextBackend = Start();
        var next = Connect(nextBackend);
        foreach (var token in tokens) await Ask(next, "user/leave", token);
        // Null shows that this backend has started nothing and was served by the program that was
        // still there. Once both players have left, that one may end.
        Assert.Null(nextBackend.ProcessId);
        next.Dispose();
        Assert.True(program.WaitForExit(s_patience));
    }

    [Fact]
    public async Task TheGameLearnsWhyItDoesNotStart()
    {
        var file = Path.Combine(_folder.Path, "a file");
        await File.WriteAllTextAsync(file, "");
        // A file stands where the folder should be, so no folder can be made there.
        await Fails("[9011]", new(file));
        await Fails("[9014]", new(_folder.Path) { Program = file });
        using (var other = StoreFiles.Open(OwnFolder.StoreIn(_folder.Path)))
        {
            // The lock lasts until the connection is disposed of at the end of the block, so the
            // program can't get at its store meanwhile.
            Dapper.SqlMapper.Execute(other, "BEGIN EXCLUSIVE");
            await Fails("[9019]", new(_folder.Path) { PatienceWhileItRuns = s_patience });
        }
        if (OperatingSystem.IsWindows()) return;
        // As a ZIP file leaves it that forgets which files are programs.
        await File.WriteAllTextAsync(file + ".sh", "#!/bin/sh\nexit 12");
        // The script is written without the right to be executed. It has to be run nevertheless,
        // as the expected code ends in its exit status, 12.
        await Fails("[9012]", new(_folder.Path) { Program = file + ".sh" });

        // Passes if a request fails with an exception of whatever type in which Find discovers a
        // BackendFaultException whose message ends with the code. The game is disposed of before
        // its backend.
        async Task Fails(string code, LocalBackendProcess backend)
        {
            using (backend)
            using (var game = Connect(backend))
            {
                var failure = await Assert.ThrowsAnyAsync<Exception>(() => Ask(game));
                Assert.EndsWith(code, BackendFaultException.Find(failure)?.Message, StringComparison.Ordinal);
            }
        }
    }

    [Fact]
    public async Task AFolderThatCanHoldNoSocketIsAsGoodAsAnyOther()
    {
        // Unix allows only about a hundred bytes for the path of a socket, and the folder's last
        // name alone takes that many.
        var deep = Path.Combine(_folder.Path, new string('a', 100));
        using var backend = new LocalBackendProcess(deep) { PatienceWhileItRuns = s_patience };
        using var game = Connect(backend);
        using var second = new LocalBackendProcess(deep);
        using var secondGame = Connect(second);
        // The left request goes first and starts the program. The second backend has to find the
        // same one in spite of the long path, so its ProcessId stays null.
        Assert.Equal((401, 401), (await Ask(game), await Ask(secondGame)));
        Assert.Null(second.ProcessId);
        await Kill();
        Assert.Equal(401, await Ask(game));
        await Kill();

        // Reads the id anew at each call, so the second call ends the program that replaced the
        // first. Dispose only knows the one of _backend.
        async Task Kill()
        {
            using var program = Process.GetProcessById(backend.ProcessId!.Value);
            program.Kill();
            await program.WaitForExitAsync();
        }
    }

    /// <summary>As with HOME=folder. A backend that doesn't know it for the game's folder would open a server for everybody.</summary>
    [Fact]
    public async Task AFolderMayBeNamedFromWhereTheGameIsStarted()
    {
        using var backend = new LocalBackendProcess(Path.GetRelativePath(".", Folder)) { PatienceWhileItRuns = s_patience };
        using var game = Connect(backend);
        Assert.Equal(401, await Ask(game));
        using var program = Process.GetProcessById(backend.ProcessId!.Value);
        // Dispose ends only the program of _backend, and this one belongs to another object.
        program.Kill();
        await program.WaitForExitAsync();
    }

    [Fact]
    public async Task OnlyTheUserCanReadItsFolder()
    {
        using var game = Connect(_backend);
        await Ask(game);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Folder));
    }

    private static HttpTransport Connect(LocalBackendProcess backend) => new(s_patience, backend);

    private LocalBackendProcess Start() => new(Folder) { PatienceWhileItRuns = s_patience };

    private static async Task<int> Ask(HttpTransport game) => (await Ask(game, "user/events", "")).Status;

    /// <summary>
    /// Sends a POST if there is a form, even an empty one, and a GET otherwise.
    /// </summary>
    private static Task<HttpReply> Ask(HttpTransport game, string path, string token, Dictionary<string, string>? form = null) =>
        game.Send(new($"http://{LocalBackendProcess.Host}/api/v1/{path}", post: form != null, form, token), CancellationToken.None);

    /// <returns>The access token of a new guest.</returns>
    private static async Task<string> LogIn(HttpTransport game)
    {
        var reply = await Ask(game, "auth/register-guest", "", new() { ["client-v"] = $"{RecordJson.ProtocolVersion}" });
        return JsonText.ParseObject(reply.Body)["data"]!["tokens"]!["access_token"]!.StrValue();
    }

    /// <summary>
    /// Needs a program that _backend itself has started. Without one, ProcessId is null and Value
    /// throws.
    /// </summary>
    private Process Program() => Process.GetProcessById(_backend.ProcessId!.Value);
}
