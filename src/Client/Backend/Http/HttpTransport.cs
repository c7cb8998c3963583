using System.Net;
using System.Net.Http.Headers;
using Zendria.Client.Backend.Failures;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Http;

/// <summary>The real network. A silent or endless answer ends as a network error after <c>patience</c>.</summary>
/// <param name="backend">Who answers on this machine; left out, the one that all games of this user share.</param>
public sealed class HttpTransport(TimeSpan patience, LocalBackendProcess? backend = null) : IHttpTransport, IDisposable
{
    private const int LongestReply = 16 * 1024 * 1024;

    private readonly HttpClient _client = new(new SocketsHttpHandler
    {
        UseCookies = false,
        UseProxy = false,
        AutomaticDecompression = DecompressionMethods.All,
        // A server could lead the game to other computers in the player's network.
        AllowAutoRedirect = false,
        ConnectTimeout = patience,
        ConnectCallback = (backend ?? LocalBackendProcess.Usual).Connect,
    })
    {
        Timeout = patience,
        MaxResponseContentBufferSize = LongestReply,
        DefaultRequestHeaders =
        {
            CacheControl = new() { MaxAge = TimeSpan.Zero, NoCache = true, NoStore = true },
            Pragma = { new NameValueHeaderValue("no-cache") },
        },
    };

    public HttpTransport() : this(TimeSpan.FromSeconds(30))
    {
    }

    public void Dispose() => _client.Dispose();

    // Building the request and opening the connection take their time, too.
    public Task<HttpReply> Send(HttpCall call, CancellationToken aborted) => Task.Run(() => Exchange(call, aborted), aborted);

    private static bool IsLocal(HttpRequestMessage request) => request.RequestUri?.Host == LocalBackendProcess.Host;

    private async Task<HttpReply> Exchange(HttpCall call, CancellationToken aborted)
    {
        using var request = new HttpRequestMessage(call.Post ? System.Net.Http.HttpMethod.Post : System.Net.Http.HttpMethod.Get, call.Url);
        if (call.Post) request.Content = call.Form is { } form ? new FormUrlEncodedContent(form) : new ByteArrayContent([]);
        if (call.AccessToken.Length > 0) request.Headers.Authorization = new("Bearer", call.AccessToken);
        try
        {
            using var reply = await _client.SendAsync(request, aborted);
            // The backend of this machine goes by the same clock. What its replies name is a second old, and wrong when the clock has just been put back.
            if (!IsLocal(request) && reply.Headers.Date is { } date) (CoreClock.Provider as ServerTime)?.Note(date);
            return new HttpReply((int)reply.StatusCode, await reply.Content.ReadAsStringAsync(aborted));
        }
        catch (Exception failure) when (IsLocal(request) && !aborted.IsCancellationRequested && BackendFaultException.Find(failure) is null)
        {
            throw new BackendFaultException(BackendFault.Interrupted, failure);
        }
    }
}
