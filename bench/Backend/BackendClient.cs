/*
 * Runs a backend in a temporary folder and sends it requests through the process's own connection.
 * Ask turns each reply into JSON data, LogInAsGuest uses it to register a guest, and Kill ends the
 * process while the client stays usable, so that a later request can start it again. Transport
 * offers the same process to the game's session. Dispose removes the folder with everything in it.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using HttpMethod = System.Net.Http.HttpMethod;

namespace Zendria.Bench.Backend;

/// <summary>Talks to a real backend over its socket, in a folder of its own.</summary>
internal sealed class BackendClient : IDisposable
{
    private readonly LocalBackendProcess _process;
    private readonly HttpClient _http;
    private HttpTransport? _transport;

    public BackendClient()
    {
        _process = new(Folder);
        _http = new(new SocketsHttpHandler { UseProxy = false, ConnectCallback = _process.Connect });
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("zb").FullName;

    /// <summary>For the game's own session.</summary>
    public HttpTransport Transport => _transport ??= new(TimeSpan.FromSeconds(20), _process);

    /// <returns>The reply's data; none when there was none in time.</returns>
    public async Task<JObject?> Ask(string path, string token, Dictionary<string, string>? form = null, CancellationToken end = default)
    {
        // No form means GET, while an empty one still makes a POST, which LogInAsGuest relies on.
        using var request = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, $"http://{LocalBackendProcess.Host}/api/v1/{path}");
        if (form != null) request.Content = new FormUrlEncodedContent(form);
        if (token.Length > 0) request.Headers.Authorization = new("Bearer", token);
        try
        {
            using var reply = await _http.SendAsync(request, end);
            var json = JsonText.ParseObject(await reply.Content.ReadAsStringAsync(end));
            // Status 1 is a refusal and throws, past the catch below; a failed request, a timeout
            // or a cancellation gives null instead.
            return json.IntValue("status") != 1 ? json.ObjectValue("data") : throw new InvalidOperationException($"{path}: {json["errors"]}");
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException)
        {
            return null;
        }
    }

    public Task<JObject?> LogInAsGuest(CancellationToken end = default) => Ask($"auth/register-guest?client-v={RecordJson.ProtocolVersion}", "", [], end);

    public void Kill() => _process.Kill();

    public void Dispose()
    {
        _http.Dispose();
        _transport?.Dispose();
        // Ends the process before the folder it works in is deleted.
        Kill();
        _process.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
