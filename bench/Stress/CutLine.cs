using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Bench.Stress;

/// <summary>A line that can be cut for a while. Then some requests get lost, and of others the answer.</summary>
internal sealed class CutLine(IHttpTransport line) : IHttpTransport
{
    private long _end;

    private bool IsCut => Environment.TickCount64 < _end;

    public void Cut(double seconds) => _end = Environment.TickCount64 + (long)(seconds * 1000);

    public async Task<HttpReply> Send(HttpCall call, CancellationToken aborted)
    {
        if (IsCut && Random.Shared.Next(2) == 0) throw new IOException("No connection");
        var reply = await line.Send(call, aborted);
        return IsCut ? throw new BackendFaultException(BackendFault.Interrupted) : reply;
    }
}
