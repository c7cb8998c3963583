/*
 * Plays the push service itself: it keeps the callback and the topics it is given, and the tests
 * raise its events to act as the outside world. Start builds the hub, begins the initialisation
 * and answers whether the service is available. From then on UIManager either waits for a token or
 * goes ahead without one.
 */
using Zendria.Client.Tests.Ui;
using Zendria.Engine.Platform;

namespace Zendria.Client.Tests.Services;

public sealed class PushMessageTests : IPushService
{
    private readonly List<string> _topics = [];
    private Action<bool>? _ready;

    public event Action<string>? TokenReceived;

    public event Action<IReadOnlyDictionary<string, string>>? MessageReceived;

    public event Action<string>? LinkReceived;

    /// <summary>
    /// Callbacks are added up rather than replaced, so that starting twice would show.
    /// </summary>
    void IPushService.Start(Action<bool> completed) => _ready += completed;

    void IPushService.Subscribe(string topic) => _topics.Add(topic);

    [Fact]
    public void The_log_in_waits_for_an_address_but_not_for_ever()
    {
        using var hub = Start(isAvailable: true);
        // No token arrives. After 300 steps the wait still lasts, and 40 more end it; topics are
        // refused until then.
        hub.Host.Step(5 * 60);
        Assert.False(UIManager.MobileServicesInitialized);
        Assert.False(UIManager.SubscribeToCloudTopic("chat-global"));
        hub.Host.Step(40);
        Assert.True(UIManager.MobileServicesInitialized && UIManager.SubscribeToCloudTopic("chat-global"));
        Assert.Equal(["/topics/chat-global"], _topics);

        // What comes before the log-in is kept for it; a session that isn't logged in yet can't take a link.
        LinkReceived?.Invoke("https://zendria.example/?from=marta");
        TokenReceived?.Invoke("address");
        var session = StaticData.ConstructMasterClient();
        LinkReceived?.Invoke("https://zendria.example/lost");
        TokenReceived?.Invoke("new address");
        MessageReceived?.Invoke(new Dictionary<string, string>());
        // The first link is kept, as the second met a session that wasn't logged in. The newer
        // token, however, replaces the older one in both places.
        Assert.Equal(("https://zendria.example/?from=marta", "new address", "new address"), (hub.Hub.DeepLinkToken, UIManager.CloudToken, session.CloudToken));
    }

    [Fact]
    public void Without_the_service_nobody_waits()
    {
        using var hub = Start(isAvailable: false);
        Assert.True(UIManager.MobileServicesInitialized);
        // An event without listeners is null, so nobody has signed up for a token.
        Assert.Null(TokenReceived);
    }

    private HubFixture Start(bool isAvailable)
    {
        var hub = new HubFixture();
        hub.Host.App.Platform.Push = this;
        UIManager.StartMobileServicesInit();
        // The second call must not start the service again, which the single callback below
        // proves.
        UIManager.StartMobileServicesInit();
        Assert.Single(_ready?.GetInvocationList() ?? []);
        _ready?.Invoke(isAvailable);
        return hub;
    }
}
