using System.Collections;
using Zendria.Core.Records;
using Zendria.Engine.Platform;

namespace Zendria.Client.Services;

/// <summary>What the backend pushes to the device, and the links that open the app. Outlives the scenes.</summary>
public sealed class PushMessages : Component
{
    /// <summary>For the backend: who has delivered a link.</summary>
    private const string LinkVendor = "app-link";

    private const float LongestTokenWait = 5;

    private static PushMessages? s_instance;

    private readonly HashSet<string> _subscribedTopics = [];
    private bool _isStarted;

    public static PushMessages Instance => s_instance =
        s_instance.OrNone() ?? GameApp.Current.Scenes.Lasting.Add("Push messages").AddComponent<PushMessages>();

    /// <summary>The device's address for them; empty until there is one.</summary>
    public string Token { get; private set; } = "";

    /// <summary>Nothing more is to be waited for, be there push messages or not.</summary>
    public bool IsInitialized { get; private set; }

    private IPushService Service => App.Platform.Push;

    /// <summary>Readies the service, once.</summary>
    public void Initialize()
    {
        if (_isStarted) return;
        _isStarted = true;
        Service.Start(OnReady);
    }

    /// <returns>False before the service is ready.</returns>
    public bool Subscribe(string topic)
    {
        if (!IsInitialized)
        {
            EngineLog.Error($"Push messages aren't active, can't subscribe to '{topic}'");
            return false;
        }
        if (_subscribedTopics.Add(topic)) Service.Subscribe($"/topics/{topic}");
        return true;
    }

    private void OnReady(bool isAvailable)
    {
        if (!isAvailable)
        {
            EngineLog.Error("Push messages aren't available.");
            IsInitialized = true;
            return;
        }
        Service.LinkReceived += OnLink;
        Service.TokenReceived += OnToken;
        Service.MessageReceived += OnMessage;
        EngineLog.Info("Push messages are initialized.");
        StartRoutine(WaitForToken());
    }

    // The log-in tells the address to the backend, so it gets some time to come.
    private IEnumerator WaitForToken()
    {
        var start = App.Clock.RealTime;
        while (Token.Length == 0 && App.Clock.RealTime - start < LongestTokenWait) yield return null;
        yield return Wait.Seconds(0.5f);
        IsInitialized = true;
        Subscribe(MessageTypes.GlobalChat);
    }

    private void OnToken(string token)
    {
        Token = token;
        EngineLog.Info("Got a push token.");
        StaticData.masterClient?.CloudToken = token;
    }

    private static void OnMessage(IReadOnlyDictionary<string, string> message)
    {
        EngineLog.Info($"Got a push message:\n{string.Concat(message.Select(static entry => $"{{ \"{entry.Key}\" : \"{entry.Value}\" }}\n"))}");
        StaticData.masterClient?.PushNotification(message);
    }

    private static void OnLink(string link)
    {
        if (link.Length == 0) EngineLog.Warning("Got an empty link.");
        else if (StaticData.masterClient is not { } session)
        {
            EngineLog.Info("Got a link before the log-in.");
            if (UIManager.instance is { } hub) (hub.DeepLinkToken, hub.DeepLinkVendor) = (link, LinkVendor);
        }
        else if (session.IsConnected && Uri.TryCreate(link, UriKind.RelativeOrAbsolute, out var address))
        {
            EngineLog.Info("Got a link, telling the session.");
            session.ReceiveDynamicLink(LinkVendor, address);
        }
        else EngineLog.Error("Got a link, but the session can't take it now.");
    }
}
