namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <inheritdoc cref="PushMessages.Token"/>
    public static string CloudToken => PushMessages.Instance.Token;

    /// <inheritdoc cref="PushMessages.IsInitialized"/>
    public static bool MobileServicesInitialized => PushMessages.Instance.IsInitialized;

    /// <summary>The link that has opened the app, for the log-in.</summary>
    public string DeepLinkToken { get; set; } = "";

    /// <summary>Who has delivered <see cref="DeepLinkToken"/>.</summary>
    public string DeepLinkVendor { get; set; } = "";

    public static void StartMobileServicesInit() => PushMessages.Instance.Initialize();

    /// <inheritdoc cref="PushMessages.Subscribe"/>
    public static bool SubscribeToCloudTopic(string topic) => PushMessages.Instance.Subscribe(topic);
}
