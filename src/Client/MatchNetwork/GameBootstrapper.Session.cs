using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.MatchNetwork;

// The session outlives the scene: the front end says before what to play, and reads afterwards how it went.
public sealed partial class GameBootstrapper
{
    private static Queue<GenericNetworkClient.ClientEventArgs> s_netClientEvents = [];

    public static LaunchMode launchMode { get; set; }

    public static string remoteNetHost { get; set; } = "localhost";

    public static int remoteNetPort { get; set; } = 9988;

    /// <summary>The match as the user's client knew it at the start.</summary>
    public static MatchSnapshot? initMatch { get; private set; }

    /// <summary>The user's, of the match that is joined or played. The launcher listens to it, and to no other.</summary>
    public static GenericNetworkClient? netClient
    {
        get;
        set
        {
            field?.ClientEvent -= NetClient_ClientEvent;
            field = value;
            field?.ClientEvent += NetClient_ClientEvent;
        }
    }

    /// <summary>The bot's, in a local match.</summary>
    public static GenericNetworkClient? otherClient { get; set; }

    public static MatchNetworkServer? netServer { get; private set; }

    /// <summary>A local match as each client and the server have it.</summary>
    public static IEnumerable<MatchSnapshot> MatchCopies =>
        new[] { netClient?.CurrentMatch, otherClient?.CurrentMatch, netServer?.CurrentMatch }.OfType<MatchSnapshot>();

    /// <summary>Watched instead of a debug match.</summary>
    public static ReplayDecoder? replay { get; set; }

    public static GameRules? initRules { get; set; }

    public static UserTeam? homeTeam { get; set; }

    public static TeamFormation? homeFormation { get; set; }

    public static UserTeam? awayTeam { get; set; }

    public static TeamFormation? awayFormation { get; set; }

    /// <summary>The private league that the match belongs to, or empty.</summary>
    public static string leagueID { get; set; } = "";

    public static bool IsLeagueMatch => leagueID.Length > 0;

    /// <summary>The match is there, and the scene may show it.</summary>
    public static bool gameReady { get; set; }

    /// <summary>The practice match is the guided one.</summary>
    public static bool tutorial { get => field && launchMode == LaunchMode.LocalPractice; private set; }

    public static UserSide initSide { get; set; } = UserSide.Spectator;

    public static NetClientEventListener? netClientEventListener { get; set; }

    /// <summary>How the last local match ended, written by its scene.</summary>
    public static int lastHomeScore { get; set; }

    public static int lastAwayScore { get; set; }

    /// <summary>The last local match was left before its end.</summary>
    public static bool lastInterrupted { get; set; }

    public static bool ReplayMode => launchMode == LaunchMode.LocalDebug && replay != null;

    /// <summary>Where the tutorial begins: the dynamic state of a match, as JSON.</summary>
    public static string tutorialStartingSnapshot => Util.loadDataAsset("DataFiles/tutorial-start");

    public static void clearNetClientEvents() => s_netClientEvents.Clear();

    /// <summary>Ends the session.</summary>
    /// <param name="bailout">Stops the user's client, too. A local one always stops: nobody else could end it.</param>
    /// <param name="matchID">Spares an online client that belongs to another match.</param>
    public static void notifyQuit(bool bailout, string? matchID)
    {
        if (string.IsNullOrEmpty(matchID) || matchID == netClient?.MatchID)
        {
            var client = netClient;
            netClient = null;
            if (bailout || client is SocketNetworkClient) client?.Stop();
        }

        StopOpponent();
        if (StaticData.masterClient is { IsConnected: true } session) session.RequestScoreboardReload();
        initMatch = null;
        initRules = null;
        homeTeam = null;
        homeFormation = null;
        awayTeam = null;
        awayFormation = null;
        gameReady = false;
        initSide = UserSide.Spectator;
        netClientEventListener = null;

        // Nobody is left to hear them, and they hold the match.
        clearNetClientEvents();
    }

    private static void StopOpponent()
    {
        otherClient?.Stop();
        otherClient = null;
        netServer?.stopServer();
        netServer = null;
    }

    // Only a note: the scene must never run inside the client's own work.
    private static void NetClient_ClientEvent(GenericNetworkClient sender, GenericNetworkClient.ClientEventArgs args) =>
        s_netClientEvents.Enqueue(args);
}
