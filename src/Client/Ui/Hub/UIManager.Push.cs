using System.Collections;
using Zendria.Engine.Platform;

namespace Zendria.Client.Ui;

// Messages that the backend pushes to the device, and the links that open the app. Readied once, for all scenes.
public sealed partial class UIManager
{
    /// <summary>For the backend: who has delivered a link.</summary>
    private const string LinkVendor = "app-link";

    private const float LongestTokenWait = 5;

    private static readonly HashSet<string> s_subscribedTopics = [];
    private static bool s_cloudInitInProgress;

    /// <summary>The device's address for push messages; empty until there is one.</summary>
    public static string CloudToken { get; private set; } = "";

    /// <summary>Nothing more is to be waited for, be there push messages or not.</summary>
    public static bool MobileServicesInitialized { get; private set; }

    /// <summary>The link that has opened the app, for the log-in.</summary>
    public string DeepLinkToken { get; set; } = "";

    /// <summary>Who has delivered <see cref="DeepLinkToken"/>.</summary>
    public string DeepLinkVendor { get; set; } = "";

    private static IPushService Push => GameApp.Current.Platform.Push;

    public void StartMobileServicesInit()
    {
        if (s_cloudInitInProgress) return;
        s_cloudInitInProgress = true;
        Push.Start(OnPushReady);
    }

    /// <returns>False before the service is ready.</returns>
    public static bool SubscribeToCloudTopic(string topic)
    {
        if (!MobileServicesInitialized)
        {
            EngineLog.Error($"Push messages aren't active, can't subscribe to '{topic}'");
            return false;
        }
        if (s_subscribedTopics.Add(topic)) Push.Subscribe($"/topics/{topic}");
        return true;
    }

    /// <summary>Gives the device some time to get its address. The log-in tells it to the backend.</summary>
    public IEnumerator WaitForTokens()
    {
        var start = App.Clock.RealTime;
        while (CloudToken.Length == 0 && App.Clock.RealTime - start < LongestTokenWait) yield return null;
        yield return Wait.Seconds(0.5f);
        MobileServicesInitialized = true;
        SubscribeToCloudTopic("chat-global");
    }

    private void OnPushReady(bool isAvailable)
    {
        if (!isAvailable)
        {
            EngineLog.Error("Push messages aren't available.");
            MobileServicesInitialized = true;
            return;
        }
        Push.LinkReceived += OnDynamicLink;
        Push.TokenReceived += OnTokenReceived;
        Push.MessageReceived += OnMessageReceived;
        EngineLog.Info("Push messages are initialized.");
        StartRoutine(WaitForTokens());
    }

    private static void OnTokenReceived(string token)
    {
        CloudToken = token;
        EngineLog.Info("Got a push token.");
        StaticData.masterClient?.CloudToken = token;
    }

    private static void OnMessageReceived(IReadOnlyDictionary<string, string> message)
    {
        EngineLog.Info($"Got a push message:\n{string.Concat(message.Select(static entry => $"{{ \"{entry.Key}\" : \"{entry.Value}\" }}\n"))}");
        StaticData.masterClient?.PushNotification(message);
    }

    private static void OnDynamicLink(string link)
    {
        if (link.Length == 0) EngineLog.Warning("Got an empty link.");
        else if (StaticData.masterClient is not { } session)
        {
            EngineLog.Info("Got a link before the log-in.");
            if (instance is { } hub) (hub.DeepLinkToken, hub.DeepLinkVendor) = (link, LinkVendor);
        }
        else if (session.IsConnected && Uri.TryCreate(link, UriKind.RelativeOrAbsolute, out var address))
        {
            EngineLog.Info("Got a link, telling the session.");
            session.ReceiveDynamicLink(LinkVendor, address);
        }
        else EngineLog.Error("Got a link, but the session can't take it now.");
    }
}
