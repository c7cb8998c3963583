using System.Runtime.InteropServices;

namespace Zendria.LocalBackend.Http;

/// <summary>
/// Ctrl+C in a terminal and the end of the desktop's session reach this program at the same time as its games, which still save what is
/// being edited. It ends after them.
/// </summary>
internal sealed class LastToLeave(IHostApplicationLifetime app) : IHostLifetime, IDisposable
{
    /// <summary>A little more than games take. The system doesn't wait much longer, either.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(4);

    /// <summary>Windows ends one program after the other, the highest first. Games have 0x280, as has everybody who doesn't ask.</summary>
    private const uint AfterGames = 0x27F;

    private PosixSignalRegistration[] _signals = [];

    public Task WaitForStartAsync(CancellationToken cancellationToken)
    {
        // The terminal is that of one game. Another one may go on.
        _signals = [PosixSignalRegistration.Create(PosixSignal.SIGINT, static signal => signal.Cancel = true), PosixSignalRegistration.Create(PosixSignal.SIGTERM, End)];
        if (OperatingSystem.IsWindows()) _ = SetProcessShutdownParameters(AfterGames, 0);
        return Task.CompletedTask;
    }

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public void Dispose()
    {
        foreach (var signal in _signals) signal.Dispose();
    }

    private void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Task.Delay(s_patience).ContinueWith(_ => app.StopApplication(), TaskScheduler.Default);
    }

    [DllImport("kernel32")]
    private static extern int SetProcessShutdownParameters(uint level, uint flags);
}
