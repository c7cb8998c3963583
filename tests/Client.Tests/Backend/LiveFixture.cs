using Zendria.Client.Backend;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.Backend;

/// <summary>Guests of the backend that the game delivers. The first one's session is the app's own.</summary>
internal sealed class LiveFixture : IDisposable
{
    private readonly RealBackend _backend = new();
    private readonly BackendFixture _fixture = new();
    private readonly List<MasterClient> _others = [];

    public LiveFixture()
    {
        _fixture.Server.Answer = call => _backend.Transport.Send(call, default);
        LogIn(Session);
    }

    public MasterClient Session => _fixture.Session;

    /// <summary>Those of the first session since the last look.</summary>
    public List<MasterClient.ClientEventType> TakeEvents()
    {
        var types = _fixture.EventTypes.ToList();
        _fixture.Events.Clear();
        return types;
    }

    public MasterClient AddGuest()
    {
        var other = new MasterClient(StaticData.selectedServer);
        _others.Add(other);
        LogIn(other);
        return other;
    }

    /// <summary>Sends a request and waits for its end.</summary>
    public VorizaRequest.Response Ask(Action<VorizaRequest.ResponseHandler> send)
    {
        VorizaRequest.Response? end = null;
        send(response => end = response);
        Await(() => end != null);
        return end!;
    }

    public void Await(Func<bool> condition) => _fixture.Await(() =>
    {
        foreach (var other in _others) other.Update();
        return condition();
    });

    /// <summary>Lets a session hear what has happened.</summary>
    public void Listen(MasterClient session)
    {
        _fixture.Wait(3.1);
        session.EventPollingEnabled = true;
        session.Update();
        Await(() => !session.Requests.IsRequestPending(RequestTypes.EventsPoll));
        session.EventPollingEnabled = false;
    }

    public void Dispose()
    {
        _fixture.Dispose();
        _backend.Dispose();
        CustomizationManager.Register(null);
        SettingsManager.Instance = null;
    }

    private void LogIn(MasterClient session)
    {
        session.ConnectAsGuest();
        Await(() => session.IsConnected);
        TakeEvents();
    }
}
