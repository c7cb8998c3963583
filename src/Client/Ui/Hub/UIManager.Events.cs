using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    private readonly List<NetEventListener> _backgroundListeners = [];

    /// <summary>Leaves the events to the next scene's hub.</summary>
    public bool suspendEvents { get; set; }

    public bool IsBackgroundListener => true;

    /// <summary>Keeps what the next start needs to log in again.</summary>
    /// <param name="info">None for what the present session holds.</param>
    public static void SaveLoginInfo(IReadOnlyDictionary<string, string>? info)
    {
        var session = StaticData.masterClient;
        if ((info ?? session?.StoredLoginInfo) is not { } known)
        {
            EngineLog.Error("SaveLoginInfo triggered, but there's no info to save!");
            return;
        }
        StartNames.Current.Settle();
        try
        {
            SavedLogin.Write(known, session?.MyAccount, StaticData.selectedServer);
            EngineLog.Info("Master client login info saved!");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Only who has logged in by the form comes here, and the next start asks him again.
            EngineLog.Exception(failure);
        }
    }

    public bool HandleNetClientEvent(GenericNetworkClient.ClientEventArgs args) => false;

    private void RouteEvents()
    {
        while (StaticData.PollMasterClientEvent() is { } args) Route(args);
        StaticData.Invitations.Follow();
        while (StaticData.PollNetClientEvent() is { } args)
            CurrentPanel?.Tell(screen => screen.HandleNetClientEvent(args));
    }

    private void Route(MasterClient.ClientEventArgs args)
    {
        if (args.type == MasterClient.ClientEventType.MatchClientCreated)
        {
            // A rematch waits until the scene of the match before it has gone.
            if (!gameplayMode) GameBootstrapper.netClient = args.data as GenericNetworkClient;
            StaticData.Invitations.MakeWayFor(args.data as GenericNetworkClient);
            return;
        }
        if (args.type == MasterClient.ClientEventType.ChatMessage) StaticData.KeepTalk(args);
        tabSwitcher?.UpdateBadges();
        if (_backgroundListeners.Exists(listener => IsTakenBy(listener, args))) return;
        if (CurrentPanel is not { } shown || !IsTakenBy(shown, args)) IsTakenBy(this, args);
    }

    // Who fails leaves the event to the others.
    private static bool IsTakenBy(NetEventListener listener, MasterClient.ClientEventArgs args)
    {
        try
        {
            return listener.HandleMasterClientEvent(args);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            return false;
        }
    }
}
