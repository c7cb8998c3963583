using System.Collections.Concurrent;
using Microsoft.AspNetCore.Connections;

namespace Zendria.LocalBackend.Http;

/// <summary>Knows whose connections are open: a second game may still need the backend when the one that started it has gone.</summary>
internal sealed class Visitors(TimeProvider clock)
{
    private static readonly TimeSpan s_silence = TimeSpan.FromSeconds(15);

    /// <summary>The kernel closes the connections of a killed game a moment after its standard input.</summary>
    private static readonly TimeSpan s_step = TimeSpan.FromMilliseconds(250);

    /// <summary>When each open connection has last asked something.</summary>
    private readonly ConcurrentDictionary<string, long> _lastRequests = [];

    public ConnectionDelegate Receive(ConnectionDelegate next) => async connection =>
    {
        try
        {
            await next(connection);
        }
        finally
        {
            _lastRequests.TryRemove(connection.ConnectionId, out _);
        }
    };

    public void Note(string connection) => _lastRequests[connection] = clock.GetTimestamp();

    /// <summary>Ends when the game that started this program has gone and no other one has asked anything for a while.</summary>
    /// <param name="input">Ends with that game.</param>
    /// <param name="canReturn">Whether somebody can still return into his match.</param>
    /// <param name="cancellation">Ends the wait at once.</param>
    public async Task WaitForEnd(Stream input, Func<bool> canReturn, CancellationToken cancellation)
    {
        try
        {
            await Task.Run(() => input.CopyTo(Stream.Null), cancellation).WaitAsync(cancellation);
            do await Task.Delay(s_step, cancellation);
            while (canReturn() || _lastRequests.Values.Any(last => clock.GetElapsedTime(last) < s_silence));
        }
        catch (OperationCanceledException)
        {
            // The machine is shut down, or the program was asked to end.
        }
    }
}
