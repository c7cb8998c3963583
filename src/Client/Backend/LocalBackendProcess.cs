using System.ComponentModel;
using System.Diagnostics;
using System.IO.Pipes;
using System.Net;
using System.Net.Sockets;
using Zendria.Client.Backend.Failures;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>
/// The backend of this machine, a program of its own. Whoever needs a connection gets one: where nothing answers,
/// because the backend was never started, has ended or was killed, it is started first.
/// </summary>
/// <param name="folder">Where the backend keeps its data. Games that share it share the backend.</param>
public sealed class LocalBackendProcess(string folder) : IDisposable
{
    /// <summary>The name that stands for this backend in addresses. There is no port: the address never changes.</summary>
    public const string Host = "zendria.localhost";

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan s_betweenTries = TimeSpan.FromMilliseconds(50);
    private static readonly TimeSpan s_betweenStarts = TimeSpan.FromSeconds(1);

    // What .NET's own starter says when a runtime, or all of .NET, is missing.
    private const int NoFramework = unchecked((int)0x80008096);
    private const int NoHost = unchecked((int)0x80008083);

    // What Linux says of a file that may not run.
    private const int Forbidden = 13;

    private readonly BackendAddress _address = new(folder);
    private readonly Lock _gate = new();
    private Process? _process;
    private long _lastStart;

    /// <summary>The program's file: the build puts it beside the game.</summary>
    public string Program { get; init; } = Path.Combine(
        AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Zendria.LocalBackend.exe" : "Zendria.LocalBackend");

    /// <summary>Where the backend keeps all that is saved.</summary>
    public string Store => OwnFolder.StoreIn(folder);

    /// <summary>On a busy computer a program that runs may take long to answer.</summary>
    public TimeSpan PatienceWhileItRuns { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>The program that this object has started, while it runs.</summary>
    public int? ProcessId
    {
        get { lock (_gate) return _process is { HasExited: false } process ? process.Id : null; }
    }

    /// <summary>The program runs, or has found another one at work and left it to that.</summary>
    private bool IsAtWork
    {
        get { lock (_gate) return _process is { HasExited: false } or { ExitCode: 0 }; }
    }

    /// <summary>Of the program that runs, or else of the next one.</summary>
    private long TimeOfStart
    {
        get { lock (_gate) return _process is { HasExited: false } ? _lastStart : Stopwatch.GetTimestamp(); }
    }

    /// <summary>The one that all games of this user share, whatever settings they have.</summary>
    public static LocalBackendProcess Usual { get; } = new(Path.Combine(UserFolder, "backend"));

    /// <summary>Where this user's games keep their data.</summary>
    public static string UserFolder => OwnFolder.OfUser;

    /// <summary>Begins to start the program, so that the first request doesn't wait for it.</summary>
    public void WakeUp() => Task.Run(async () =>
    {
        try
        {
            await using var connection = await Connect();
        }
        catch (Exception failure)
        {
            Log.Warning($"The backend of this machine doesn't start: {failure.Message}");
        }
    });

    /// <summary>For the callback of an HTTP handler: addresses of this machine's backend lead to it, all others into the network.</summary>
    public async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        if (context.DnsEndPoint.Host == Host) return await Connect(cancellation).ConfigureAwait(false);
        return await Open(new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true }, context.DnsEndPoint, cancellation).ConfigureAwait(false);
    }

    /// <summary>A connection to the backend. Fails when the program can't start, or doesn't answer for long.</summary>
    public async ValueTask<Stream> Connect(CancellationToken cancellation = default)
    {
        var (begin, start) = (Stopwatch.GetTimestamp(), TimeOfStart);
        while (true)
        {
            try
            {
                return await (_address.Pipe is { } pipe ? Open(pipe, cancellation) : OpenSocket(cancellation)).ConfigureAwait(false);
            }
            // An argument is wrong when the path is too long for a socket, and the backend has yet to name another.
            catch (Exception failure) when (failure is SocketException or TimeoutException or IOException or ArgumentException)
            {
                ThrowFault(start);
                if (Stopwatch.GetElapsedTime(begin) > (IsAtWork ? PatienceWhileItRuns : s_patience)) throw new BackendFaultException(BackendFault.NotStarting, failure);
                Start();
            }
            await Task.Delay(s_betweenTries, cancellation).ConfigureAwait(false);
        }
    }

    /// <summary>Lets the backend end, unless another game needs it. The end of this program does the same.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            _process?.Dispose();
            _process = null;
        }
    }

    private Task<Stream> OpenSocket(CancellationToken cancellation) =>
        Open(new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified), new UnixDomainSocketEndPoint(_address.Socket), cancellation);

    private static async Task<Stream> Open(Socket socket, EndPoint end, CancellationToken cancellation)
    {
        try
        {
            await socket.ConnectAsync(end, cancellation).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    private static async Task<Stream> Open(string pipe, CancellationToken cancellation)
    {
        // Another user of the machine could have made a pipe of this name, to learn our tokens.
        var stream = new NamedPipeClientStream(".", pipe, PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        try
        {
            await stream.ConnectAsync(TimeSpan.Zero, cancellation).ConfigureAwait(false);
            return stream;
        }
        catch
        {
            await stream.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    /// <param name="start">The first that mattered to whoever wants a connection: a program that has failed since then fails again.</param>
    private void ThrowFault(long start)
    {
        lock (_gate)
            if (_process is { HasExited: true } && _lastStart >= start && FaultOf(_process.ExitCode) is { } fault) throw new BackendFaultException(fault);
    }

    private void Start()
    {
        lock (_gate)
        {
            // One that ends at once has found another backend, which may be ending too: then it takes a second start.
            if (_process is { HasExited: false } || (_process != null && Stopwatch.GetElapsedTime(_lastStart) < s_betweenStarts)) return;
            _lastStart = Stopwatch.GetTimestamp();
            _process?.Dispose();
            AllowToRun();
            // It lives as long as its standard input, which also ends with a game that is killed.
            try
            {
                _process = Process.Start(new ProcessStartInfo(Program, [Path.GetFullPath(folder)]) { RedirectStandardInput = true, CreateNoWindow = true });
            }
            catch (Win32Exception failure)
            {
                throw new BackendFaultException(failure.NativeErrorCode == Forbidden ? BackendFault.NoRightToRun : BackendFault.NotStarting, failure);
            }
        }
    }

    // Some ZIP files forget which of their files are programs.
    private void AllowToRun()
    {
        if (OperatingSystem.IsWindows()) return;
        try
        {
            var rights = File.GetUnixFileMode(Program);
            if (!rights.HasFlag(UnixFileMode.UserExecute)) File.SetUnixFileMode(Program, rights | UnixFileMode.UserExecute);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Then it doesn't start, and the player learns which file it is.
        }
    }

    /// <returns>None for a program that was killed, or has found another one at work.</returns>
    private static BackendFault? FaultOf(int exitCode) => exitCode switch
    {
        // Linux keeps the last byte only.
        NoFramework or NoFramework & 0xFF or NoHost or NoHost & 0xFF => BackendFault.NoRuntime,
        _ when Enum.IsDefined((BackendFault)exitCode) => (BackendFault)exitCode,
        _ => null,
    };
}
