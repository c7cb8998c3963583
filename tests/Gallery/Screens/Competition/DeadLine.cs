/*
 * Gives each call a task of its own that never completes, even when cancelled.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>A network that never answers.</summary>
internal sealed class DeadLine : IHttpTransport
{
    public Task<HttpReply> Send(HttpCall call, CancellationToken aborted) => new TaskCompletionSource<HttpReply>().Task;
}
