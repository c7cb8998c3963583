using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Server;

/// <summary>
/// The authority of a local match. It lets both sides in, brings what they send before the referee, and tells
/// everybody what he decides. Its owner calls <see cref="Update"/> every frame.
/// </summary>
public sealed partial class MatchNetworkServer : Logger
{
    private readonly MatchServerSettings _settings;
    private readonly GameRules _rules;
    private readonly MatchReferee _referee;
    private readonly ServerLogFile? _logFile;
    private readonly List<ClientInfo> _clients = [];
    private readonly GenericServerSocket? _svSocket;

    public MatchNetworkServer(
        SocketFactory socketFactory, GameRules rules, MatchServerSettings settings, TimeProvider clock)
    {
        _settings = settings;
        _rules = rules;
        _referee = new MatchReferee(rules, clock, log: this);
        _referee.StateEntered += FollowReferee;
        _referee.Ended += EndMatch;
        _logFile = settings.KeepsLogFile ? ServerLogFile.Create(settings.FilePrefix, clock.GetLocalNow()) : null;
        try
        {
            log("Opening TCP socket...");
            log($"Socket factory = {socketFactory}");
            _svSocket = socketFactory.CreateServerSocket(settings.Port);
            Running = true;
        }
        catch (Exception e)
        {
            EngineLog.Error("[SV] Couldn't open server socket! " + e.Message);
        }
    }

    public event EventHandler<ServerEventArgs>? ServerEvent;

    public bool Running { get; private set; }

    public string ServerName => _settings.ServerName;

    public EndStateType EndState => _referee.EndState;

    /// <summary>None until both sides are here.</summary>
    public MatchSnapshot? CurrentMatch => _referee.Match;

    public ClientInfo? HomeClient { get; private set; }

    public ClientInfo? AwayClient { get; private set; }

    public int HomeScore => CurrentMatch?.HomeScore ?? 0;

    public int AwayScore => CurrentMatch?.AwayScore ?? 0;

    /// <summary>Whom the host expects, by user id.</summary>
    public Dictionary<string, AccessToken> gidToToken { get; } = [];

    /// <summary>The match is being edited.</summary>
    public bool debugMode { get; set; }

    /// <summary>To be set before the match starts.</summary>
    public StartingState? StartingState { get; set; }

    /// <summary>For failures inside a running match only.</summary>
    private MatchSnapshot Match => CurrentMatch ?? throw new InvalidOperationException("The match hasn't started.");

    public void Update()
    {
        if (!Running) return;
        try
        {
            UpdateServer();
            AcceptNextClient();
        }
        catch (Exception e)
        {
            log($"EXCEPTION IN MAIN LOOP: {e.Message}\n{e.StackTrace}");
        }

        // By index: the answer to a message may stop the server, which empties the list.
        for (var i = 0; i < _clients.Count; i++) UpdateClient(_clients[i]);
    }

    public void Stop()
    {
        if (!Running) return;
        Running = false;
        _referee.Stop();
    }

    /// <summary>Ends the server for good. The connections stay open until the clients close them.</summary>
    public void stopServer()
    {
        Running = false;
        _clients.ForEach(client => client.running = false);
        _clients.Clear();
        HomeClient = null;
        AwayClient = null;
        _svSocket?.Close();
    }

    /// <summary>Ends the server and says why. Whoever was still connected counts as disconnected.</summary>
    public void shutdownServer(string reason = "")
    {
        Stop();
        foreach (var client in _clients)
        {
            if (reason.Length > 0)
            {
                client.EnqueueMessage(new JObject
                {
                    ["msg-type"] = "game-stop",
                    ["reason"] = reason,
                    ["sync-state"] = EndState.ToString(),
                });
                client.SendQueue();
            }

            Raise(ServerEventType.ClientDisconnected, client.SideName);
        }

        _activeSpectators = 0;
        log($"Server shutting down with end state = {EndState}");
        stopServer();
    }

    public void log(string message)
    {
        var line = "[NETSV] " + message;
        EngineLog.Info(line);
        _logFile?.Append(line);
        Raise(ServerEventType.LogMessage, message);
    }

    /// <summary>Takes down what a match has to say that isn't the server's own.</summary>
    public void matchServer_LogMessage(object? sender, string message)
    {
        _logFile?.Append("[MATCH] " + message);
        Raise(ServerEventType.LogMessage, message);
    }

    private void UpdateServer()
    {
        foreach (var client in _clients)
        {
            client.running &= !client.IsLost;
            SendPulse(client);
        }

        _referee.Update();
        RemoveEndedClients();
        if (CurrentMatch == null) TryStartMatch();
    }

    private void Raise(ServerEventType type, string message) => ServerEvent?.Invoke(this, new ServerEventArgs(type, message));
}
