using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Support.Servers;

/// <summary>Guests of the backend that the game delivers. The first one's session is the app's own.</summary>
public sealed class LiveFixture : IDisposable
{
    private readonly BackendFixture _fixture = new();
    private readonly List<MasterClient> _others = [];
    private readonly Dictionary<string, Task> _held = [];

    public LiveFixture()
    {
        _fixture.Server.Answer = Answer;
        Session.ConnectAsGuest();
        Await(() => Session.IsConnected);
        TakeEvents();
    }

    public RealBackend Backend { get; } = new();

    public HeadlessHost Host => _fixture.Host;

    public MasterClient Session => _fixture.Session;

    /// <summary>The backend hears calls to this path, but its answers never arrive.</summary>
    public string? Loses { get; set; }

    /// <summary>Those of the first session since the last look.</summary>
    public List<MasterClient.ClientEventType> TakeEvents()
    {
        var types = _fixture.EventTypes.ToList();
        _fixture.Events.Clear();
        return types;
    }

    public MasterClient AddGuest() => Add(static session => session.ConnectAsGuest());

    /// <summary>The same user at another machine.</summary>
    public MasterClient LogInAgain(MasterClient session) => Add(again => again.ConnectWithSavedTokens(session.StoredLoginInfo));

    /// <summary>The backend hears calls to a path, but its answers arrive only when the result is run.</summary>
    public Action Hold(string path)
    {
        var release = new TaskCompletionSource();
        _held[path] = release.Task;
        return release.SetResult;
    }

    /// <summary>Sends a request and waits for its end.</summary>
    public VorizaRequest.Response Ask(Action<VorizaRequest.ResponseHandler> send)
    {
        VorizaRequest.Response? end = null;
        send(response => end = response);
        // Sessions ask again for a while.
        for (var second = 0; Loses != null && end == null && second < 60; second++) Wait(1);
        Await(() => end != null);
        return end!;
    }

    public void Await(Func<bool> condition) => _fixture.Await(() =>
    {
        foreach (var other in _others) other.Update();
        return condition();
    });

    public void Wait(double seconds) => _fixture.Wait(seconds);

    /// <summary>Lets a session hear what has happened.</summary>
    public void Listen(MasterClient session)
    {
        Wait(3.1);
        session.EventPollingEnabled = true;
        session.Update();
        Await(() => !session.Requests.IsRequestPending(RequestTypes.EventsPoll));
        session.EventPollingEnabled = false;
    }

    public void Dispose()
    {
        _fixture.Dispose();
        Backend.Dispose();
    }

    private async Task<HttpReply> Answer(HttpCall call)
    {
        var reply = await Backend.Answer(call);
        if (Loses is { } lost && call.Url.Contains(lost)) throw new IOException("The connection has broken.");
        foreach (var (path, released) in _held)
            if (call.Url.Contains(path)) await released;
        return reply;
    }

    private MasterClient Add(Action<MasterClient> connect)
    {
        var other = new MasterClient(StaticData.selectedServer);
        _others.Add(other);
        connect(other);
        Await(() => other.IsConnected);
        return other;
    }
}
