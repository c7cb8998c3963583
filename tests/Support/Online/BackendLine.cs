using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using HttpReply = Zendria.Client.Backend.Http.HttpReply;

namespace Zendria.Support.Online;

/// <summary>The line between the game's sessions and a backend in this process. It can be slow, break, stand still, and lose replies.</summary>
public sealed class BackendLine(TestBackend backend) : IHttpTransport
{
    private const string Api = "/api/v1/";

    private static readonly string[] s_repeatable = ["match/start", "match/skip", "match/submit-turn"];

    private readonly List<(DateTimeOffset Due, Action Deliver)> _onTheWay = [];
    private readonly List<Action> _held = [];
    private int _repeatables;

    public TimeSpan Delay { get; set; }

    /// <summary>Of the requests that the client sends again, every so many gets no reply, or loses the connection. 0 for none.</summary>
    public int LosesEvery { get; set; }

    /// <summary>Requests whose path begins so don't reach the backend: their connection breaks.</summary>
    public string? Cuts { get; set; }

    /// <summary>Requests whose path begins so stand still, and nobody hears that. <see cref="Release"/> brings them to the backend after all.</summary>
    public string? Holds { get; set; }

    /// <summary>Requests whose path begins so reach the backend, but their answers get lost without a word.</summary>
    public string? Swallows { get; set; }

    /// <summary>Whose requests are cut, held and swallowed; none for everybody's.</summary>
    public MasterClient? Victim { get; set; }

    private static Task<HttpReply> NoConnection => Task.FromException<HttpReply>(new IOException("No connection"));

    public Task<HttpReply> Send(HttpCall call, CancellationToken aborted)
    {
        var parts = call.Url[(call.Url.IndexOf(Api, StringComparison.Ordinal) + Api.Length)..].Split('?', '&');
        var isVictim = Victim is null || call.AccessToken == Victim.StoredLoginInfo["access_token"];
        if (IsHit(Cuts)) return NoConnection;
        var values = parts.Skip(1).Select(static part => part.Split('=')).ToDictionary(static pair => pair[0], static pair => Uri.UnescapeDataString(pair[1]));
        foreach (var (name, value) in call.Form ?? new Dictionary<string, string>()) values[name] = value;
        if (IsHit(Holds))
        {
            _held.Add(() => Ask());
            return new TaskCompletionSource<HttpReply>().Task;
        }
        var answer = Ask();
        if (IsHit(Swallows)) return new TaskCompletionSource<HttpReply>().Task;

        if (LosesEvery > 0 && s_repeatable.Contains(parts[0]) && values.ContainsKey("stateNumber") && ++_repeatables % LosesEvery == 0)
            return _repeatables / LosesEvery % 2 == 0 ? new TaskCompletionSource<HttpReply>().Task : NoConnection;
        var reply = new TaskCompletionSource<HttpReply>();
        if (Delay > TimeSpan.Zero) _onTheWay.Add((backend.Clock.GetUtcNow() + Delay, Deliver));
        else Deliver();
        return reply.Task;

        bool IsHit(string? path) => isVictim && path != null && parts[0].StartsWith(path, StringComparison.Ordinal);

        HttpAnswer Ask() => backend.Backend.Handle(new(call.Post ? "POST" : "GET", parts[0], values, call.AccessToken));

        void Deliver()
        {
            answer.Delivered?.Invoke();
            reply.SetResult(new(answer.HttpStatus, answer.Body));
        }
    }

    /// <summary>What has stood still arrives. Nobody waits for its answers any more.</summary>
    public void Release()
    {
        foreach (var arrive in _held) arrive();
        _held.Clear();
    }

    public void Update()
    {
        var now = backend.Clock.GetUtcNow();
        var due = _onTheWay.FindAll(reply => reply.Due <= now);
        _onTheWay.RemoveAll(reply => reply.Due <= now);
        if (due.Count == 0) return;
        // The game reads a reply on the thread that it comes from. The clock waits for that, or it would run away.
        var delivery = new Thread(() => due.ForEach(static reply => reply.Deliver()));
        delivery.Start();
        delivery.Join();
    }
}
