using System.IO.Pipes;
using System.Text;
using Zendria.Client.Backend;
using Zendria.Engine.Hosting;

namespace Zendria.Client;

/// <summary>
/// Each user has one running game: a second one would log in as him too, and lead him into the same match. Whoever starts it again sees
/// the window of the first.
/// </summary>
public sealed class OnlyGame : IFrameSystem, IDisposable
{
    // A game that is just starting or closing doesn't listen.
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan s_betweenCalls = TimeSpan.FromMilliseconds(100);

    private readonly Action _comeForward;
    private readonly CancellationTokenSource _end = new();

    /// <summary>The server that somebody wants who has started the game again; empty for home.</summary>
    private volatile string? _called;

    private OnlyGame(string folder, Action comeForward)
    {
        _comeForward = comeForward;
        _ = Listen(OwnFolder.PipeName(folder));
    }

    /// <param name="folder">Where the user's files stay.</param>
    /// <param name="own">What keeps the folder until it is disposed. Who can't write there plays without.</param>
    /// <returns>False when his game is running already; its window has come forward.</returns>
    public static bool TryBegin(string folder, out IDisposable? own)
    {
        own = null;
        try
        {
            for (var end = DateTime.UtcNow + s_patience; DateTime.UtcNow < end; Thread.Sleep(s_betweenCalls))
            {
                own = OwnFolder.TryTake(folder);
                if (own != null) return true;
                if (Call(OwnFolder.PipeName(folder))) return false;
            }
            return false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>From now on the window comes forward when the game is started again.</summary>
    public static void ListenFor(GameApp app, string folder, Action comeForward) => app.System(_ => new OnlyGame(folder, comeForward));

    public void BeforeFrame()
    {
        // Whoever starts the game while its last window is saying goodbye wants a new one.
        if (StaticData.killingTime) _end.Cancel();
        // Between two scenes nothing could be said.
        if (_called is not { } server || UIManager.instance is null) return;
        _called = null;
        _comeForward();
        if (server != NamedServer.Name) UIManager.DialogMgr.ShowMessageBox(LocMan.Format("SERVER_STILL_HERE", NamedServer.Name, server));
    }

    public void AfterFrame() { }

    public void Dispose()
    {
        _end.Cancel();
        _end.Dispose();
    }

    private static bool Call(string name)
    {
        WindowHost.LetOthersComeForward();
        using var pipe = new NamedPipeClientStream(".", name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
        try
        {
            pipe.Connect(TimeSpan.Zero);
            pipe.Write(Encoding.UTF8.GetBytes(NamedServer.Name));
            return true;
        }
        catch (Exception failure) when (failure is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private async Task Listen(string name)
    {
        while (!_end.IsCancellationRequested)
        {
            try
            {
                await using var pipe = new NamedPipeServerStream(name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(_end.Token).ConfigureAwait(false);
                using var reader = new StreamReader(pipe);
                _called = await reader.ReadToEndAsync(_end.Token).ConfigureAwait(false);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // Whoever called has gone already, or the last game's pipe still is there.
                await Task.Delay(s_betweenCalls, _end.Token).ConfigureAwait(false);
            }
        }
    }
}
