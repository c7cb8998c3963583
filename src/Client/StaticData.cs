using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Core.Records;

namespace Zendria.Client;

/// <summary>What outlives the loading of a scene. Main thread only.</summary>
public static partial class StaticData
{
    public const int CLIENT_SCENE_ID = 0;

    /// <summary>The first match scene. The others follow, one for each look of a stadium.</summary>
    public const int GAMEPLAY_SCENE_ID = 1;

    private static readonly Queue<GenericNetworkClient.ClientEventArgs> s_netClientEvents = [];

    /// <summary>The backend session, none while the user isn't logged in.</summary>
    public static MasterClient? masterClient
    {
        get;
        set
        {
            field = value;
            Invitations = new(UIManager.instance);
            RoomTalk.Clear();
        }
    }

    /// <summary>The server for the next session.</summary>
    public static VorizaServerInfo? selectedServer { get; set; }

    /// <summary>The user has switched to another account: the next start logs in with the saved tokens, whatever he prefers otherwise.</summary>
    public static bool autologinOverride { get; set; }

    /// <summary>Of an account registered a moment ago, for the form that logs it in.</summary>
    public static string registeredUsername { get; set; } = "";

    public static string registeredPassword { get; set; } = "";

    /// <inheritdoc cref="GameBootstrapper.netClient"/>
    public static GenericNetworkClient? netClient => GameBootstrapper.netClient;

    public static SocketFactory socketFactory { get; set; } = new VirtualSocketFactory();

    /// <summary>Rules for the next debug match.</summary>
    public static GameRules? launchRules { get; set; }

    /// <summary>Where <see cref="launchRules"/> came from.</summary>
    public static string launchRulesFilename { get; set; } = "";

    /// <summary>The opponents of the next local match; none for a team of the game's own.</summary>
    public static UserTeam? launchTeamAway { get; set; }

    public static TeamFormation? launchTeamAwayFormation { get; set; }

    /// <summary>The app is ending.</summary>
    public static bool killingTime { get; set; }

    /// <summary>The user goes through the game for the first time.</summary>
    public static bool introMode { get; set; }

    public static bool HasNetClientEvents => s_netClientEvents.Count > 0;

    public static void NetClient_ClientEvent(GenericNetworkClient sender, GenericNetworkClient.ClientEventArgs args) =>
        s_netClientEvents.Enqueue(args);

    public static GenericNetworkClient.ClientEventArgs? PollNetClientEvent() =>
        s_netClientEvents.TryDequeue(out var args) ? args : null;
}
