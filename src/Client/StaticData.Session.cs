using Zendria.Client.Backend;
using Zendria.Client.Invitations;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client;

// The session's events wait here for the hub of whatever scene comes next.
public static partial class StaticData
{
    private const int CHAT_MAX_LINES = 30;

    private static readonly Queue<MasterClient.ClientEventArgs> s_masterClientEvents = [];

    /// <summary>Between the session's user and his friends.</summary>
    public static MatchInvitations Invitations { get; private set; } = new(null);

    /// <summary>What the session has heard last in the room where all users hear each other, also during a match.</summary>
    public static Queue<MasterClient.ClientEventArgs> RoomTalk { get; } = [];

    public static bool HasMasterClientEvents => s_masterClientEvents.Count > 0;

    /// <summary>For the chosen server. Whoever replaces a session stops it first.</summary>
    public static MasterClient ConstructMasterClient() => masterClient = new MasterClient(selectedServer);

    /// <summary>Once for each session, or its events come twice.</summary>
    public static void RegisterMasterClientEvents()
    {
        EngineLog.Info("Registering master client events...");
        if (masterClient != null) masterClient.ClientEvent += MasterClient_ClientEvent;
    }

    public static void MasterClient_ClientEvent(object? sender, MasterClient.ClientEventArgs args) => EnqeueueMasterClientEvent(args);

    public static void EnqeueueMasterClientEvent(MasterClient.ClientEventArgs args) => s_masterClientEvents.Enqueue(args);

    public static MasterClient.ClientEventArgs? PollMasterClientEvent() => s_masterClientEvents.TryDequeue(out var args) ? args : null;

    public static void KeepTalk(MasterClient.ClientEventArgs line)
    {
        RoomTalk.Enqueue(line);
        if (RoomTalk.Count > CHAT_MAX_LINES) RoomTalk.Dequeue();
    }

    /// <summary>The session's match client, ready for a report with the app's log. None without a session or match.</summary>
    public static GenericNetworkClient? ConstructNetworkClient()
    {
        if (masterClient?.CurrentMatchClient is not { } client) return null;
        client.LogGetter = UIManager.GetLogMessages;
        return client;
    }
}
