using Zendria.Client.Backend.Http;
using HttpReply = Zendria.Client.Backend.Http.HttpReply;

namespace Zendria.Support.Lines;

/// <summary>The game's end of its line to the backend.</summary>
internal sealed class GameLine(
    Func<string, bool, IReadOnlyDictionary<string, string>?, string, CancellationToken, Task<(int Status, string Body)>> send) : IHttpTransport
{
    public async Task<HttpReply> Send(HttpCall call, CancellationToken aborted)
    {
        // Nothing changes the thread: whoever delivers an answer also lets the game read it.
        var (status, body) = await send(call.Url, call.Post, call.Form, call.AccessToken, aborted).ConfigureAwait(false);
        return new(status, body);
    }
}
