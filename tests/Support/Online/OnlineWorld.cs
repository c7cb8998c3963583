using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Engine;

namespace Zendria.Support.Online;

/// <summary>Users with the game's own sessions, and their backend. Their common clock runs as fast as the machine.</summary>
public sealed class OnlineWorld : IDisposable
{
    public TimeSpan Frame { get; init; } = TimeSpan.FromMilliseconds(100);

    private readonly List<OnlineUser> _users = [];

    public OnlineWorld()
    {
        CoreClock.Provider = Backend.Clock;
        Line = new(Backend);
        NetWrapper.Transport = Line;
        NetWrapper.InitMainThread();
        EngineLog.Hook += Collect;
    }

    public CleanGame Game { get; } = new();

    public TestBackend Backend { get; } = new();

    public DateTimeOffset Now => Backend.Clock.GetUtcNow();

    public BackendLine Line { get; }

    /// <summary>What the sessions and match clients have complained about.</summary>
    public List<string> Errors { get; } = [];

    public OnlineUser LogIn(int seed = 1) => LogIn(seed, static session => session.ConnectAsGuest());

    /// <summary>As if his game was killed, and started again at once.</summary>
    public OnlineUser Restart(OnlineUser user)
    {
        Kill(user);
        return LogIn(1, session => session.ConnectWithSavedTokens(user.Session.StoredLoginInfo));
    }

    /// <summary>The user's account as the backend has it: a new log-in brings all of it.</summary>
    public Standing Ask(OnlineUser user)
    {
        var session = new MasterClient(null);
        session.ConnectWithSavedTokens(user.Session.StoredLoginInfo);
        StepUntil(() => session.IsConnected);
        return Standing.Of(session);
    }

    /// <summary>As if his game was killed.</summary>
    public void Kill(OnlineUser user) => _users.Remove(user);

    public void Step()
    {
        Backend.Clock.Advance(Frame);
        Backend.Backend.Update();
        Line.Update();
        _users.ForEach(static user => user.Session.Requests.CurrentlyProcessing = true);
        NetWrapper.UpdateHttpRequests();
        _users.ForEach(static user => user.Session.Requests.CurrentlyProcessing = false);
        foreach (var user in _users) user.Update();
    }

    public void StepUntil(Func<bool> condition, int seconds = 60)
    {
        var end = Now.AddSeconds(seconds);
        while (!condition())
        {
            if (Now > end) throw new TimeoutException($"It doesn't happen. {string.Join('\n', Errors.TakeLast(5))}");
            Step();
        }
    }

    public void Dispose()
    {
        EngineLog.Hook -= Collect;
        Game.Dispose();
        Backend.Dispose();
    }

    private OnlineUser LogIn(int seed, Action<MasterClient> connect)
    {
        var session = new MasterClient(new VorizaServerInfo { tag = "dev-local", url = $"http://{LocalBackendProcess.Host}/" }) { EventPollingEnabled = true };
        var user = new OnlineUser(session, seed);
        _users.Add(user);
        session.ClientEvent += (_, args) => user.News.Add(args.type);
        connect(session);
        StepUntil(() => session.IsConnected);
        return user;
    }

    private void Collect(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Exception) Errors.Add(entry.Text);
    }
}
