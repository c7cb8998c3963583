using System.Diagnostics;
using System.Net;
using System.Net.Http;
using Zendria.Client.Backend;

namespace Zendria.LocalBackend.Tests;

/// <summary>The real program behind its real socket, started as the game starts it.</summary>
public sealed class ProcessTests : IDisposable
{
    private static readonly TimeSpan _soon = TimeSpan.FromSeconds(5);

    private readonly TempFolder _folder = new();
    private readonly LocalBackendProcess _backend;

    public ProcessTests() => _backend = new(_folder.Path);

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
        Assert.Equal(HttpStatusCode.Unauthorized, await Ask(game));
        using var first = Program();
        first.Kill();
        await first.WaitForExitAsync();

        Assert.Equal(HttpStatusCode.Unauthorized, await Ask(game));
        Assert.NotEqual(first.Id, _backend.ProcessId);
    }

    [Fact]
    public async Task EndsWithTheGameUnlessAnotherOneUsesIt()
    {
        using var game = Connect(_backend);
        await Ask(game);
        using var otherBackend = new LocalBackendProcess(_folder.Path);
        var other = Connect(otherBackend);
        await Ask(other);
        using var program = Program();

        game.Dispose();
        _backend.Dispose();
        Assert.False(program.WaitForExit(1500));
        Assert.Equal(HttpStatusCode.Unauthorized, await Ask(other));

        other.Dispose();
        Assert.True(program.WaitForExit(_soon));
    }

    [Fact]
    public async Task OnlyTheUserCanReadItsFolder()
    {
        using var game = Connect(_backend);
        await Ask(game);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(_folder.Path));
    }

    private static HttpClient Connect(LocalBackendProcess backend) => new(new SocketsHttpHandler
    {
        UseProxy = false,
        ConnectCallback = backend.Connect,
    });

    private static async Task<HttpStatusCode> Ask(HttpClient game)
    {
        using var reply = await game.GetAsync(new Uri($"http://{LocalBackendProcess.Host}/api/v1/user/events"));
        return reply.StatusCode;
    }

    private Process Program() => Process.GetProcessById(_backend.ProcessId!.Value);
}
