/*
 * Connects to the match server and sends it this client's requests. ConnectTo opens the socket and
 * sends the join request at once; later messages go through Enqueue into _sendQueue and leave when
 * FlushMessageQueue runs, normally at the end of CheckMessages. Replies come back through the
 * handler table built in the constructor. The socket is null before connecting and after a stop or
 * a loss, and sending and receiving both check for that.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Sockets;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>Plays through a match server at the other end of a packet socket, one JSON message in each packet.</summary>
public sealed partial class SocketNetworkClient : GenericNetworkClient
{
    private readonly JObject? _myTeam;
    private readonly JObject? _myFormation;
    private readonly Queue<JObject> _sendQueue = [];
    private readonly Dictionary<string, Func<JObject, bool>> _messageHandlers;
    private GenericIOSocket? _socket;
    /// <summary>
    /// Set once the socket is connected; becomes Side when the server accepts, and serves as the
    /// side for matches built from snapshots.
    /// </summary>
    private UserSide _wantedSide = UserSide.Uninitialized;

    /// <param name="team">None for a spectator, like the formation.</param>
    public SocketNetworkClient(JObject? team, JObject? formation, TimeProvider clock)
        : base(clock)
    {
        _myTeam = team;
        _myFormation = formation;
        _messageHandlers = CreateHandlers();
    }

    /// <summary>False after a failed connect, and once the connection is lost.</summary>
    public bool IsConnected => _socket is { Connected: true };

    /// <summary>Opens the connection and asks to join.</summary>
    public void ConnectTo(string remoteHost, int port, UserSide side, SocketFactory socketFactory)
    {
        try
        {
            _socket = socketFactory.CreateClientSocket(remoteHost, port);
            _socket.Connect();
        }
        catch (Exception e)
        {
            InternalLogError("Couldn't open TCP client : " + e.Message);
            // A failed connect throws nothing to the caller: IsRunning isn't set, and IsConnected
            // tells the outcome.
            return;
        }

        if (!_socket.Connected)
        {
            InternalLogError("TCP client couldn't connect.");
            return;
        }

        _wantedSide = side;
        // Sent past the queue, so the request to join goes out before any message that is already
        // waiting there.
        _socket.SendPacket(JoinRequest(side).ToString(Formatting.None));
        IsRunning = true;
    }

    /// <summary>
    /// The pause request is only queued at first, hence the flush at the end. Timers stop here
    /// without waiting for the server's "pause-timers".
    /// </summary>
    public override void OnGameSuspend()
    {
        RequestMatchPauseChange(true);
        PauseTimers();

        // There may be no other frame for a long time.
        FlushMessageQueue();
    }

    public override void OnGameResume() => RequestMatchPauseChange(false);

    public void RequestMatchPauseChange(bool paused) => Enqueue("pause-request", new JObject { ["pause"] = paused });

    protected override void InternalSendChat(string message) => EnqueueSocial("send-chat", "message", message);

    protected override void InternalSendEmote(string tag) => EnqueueSocial("send-emote", "emote", tag);

    protected override void InternalRespondToPenaltyShootout(bool yes) =>
        Enqueue("penalty-response", new JObject { ["response"] = yes });

    protected override void SetActionPreview(MatchCode matchCode, PlayerAction action) =>
        Enqueue("turn-preview", new JObject
        {
            ["turnID"] = CurrentMatch?.TurnID,
            ["player"] = matchCode.ToString(),
            ["payload"] = action.SerializeToJSON(),
        });

    /// <summary>
    /// Returning true means that the message is queued, not that the server agreed; the
    /// confirmation comes later in MsgSubmitResponse. Each sync names the present state, and two
    /// states add more: PreIntroSync the hash of the match, TurnStaging this side's actions.
    /// </summary>
    protected override bool SendSync(IReadOnlyList<PlayerAction> actions)
    {
        InternalLog("SYNC: " + State);
        var message = new JObject { ["state"] = State.ToString() };
        if (State == MatchState.PreIntroSync && CurrentMatch is { } match)
        {
            message["hash"] = match.GetStateHash();
            InternalLog($"Sending my hash = {message["hash"]}");
            InternalLog("HASH INFO = " + match.GetStateInfoHash());
        }
        else if (State == MatchState.TurnStaging)
        {
            message["actions"] = SerializeMyActions();
            InternalLog($"MY ACTIONS : {message["actions"]?.ToString(Formatting.None)}");
        }

        Enqueue("sync", message);
        return true;
    }

    protected override void InternalInitiateLeave(MatchState previousState)
    {
        // After the end of a match, leaving itself counts as the response: the state is confirmed
        // without asking the server, and the client stops. In earlier states only the event is
        // raised here, and the connection stays open.
        if (State is MatchState.MatchOver or MatchState.MatchAborted)
        {
            CurrentStateStatus = StateStatus.ResponseSent;
            ConfirmSync(State);
            Stop();
        }

        Raise(ClientEventType.LeaveGameplay);
    }

    /// <summary>
    /// A deliberate stop raises ConnectionLost too, but without a text, unlike a loss noticed in
    /// CheckMessages.
    /// </summary>
    protected override void InternalStop()
    {
        _socket?.Close();
        _socket = null;
        Raise(ClientEventType.ConnectionLost);
    }

    private JObject JoinRequest(UserSide side)
    {
        var message = new JObject { ["msg-type"] = "connect", ["side"] = (int)side };
        // A spectator's request has no team or formation keys at all, instead of keys with null.
        if (side != UserSide.Spectator)
        {
            message["team"] = _myTeam;
            message["formation"] = _myFormation;
        }

        return message;
    }

    private void EnqueueSocial(string kind, string key, string text) =>
        Enqueue(kind, new JObject { ["username"] = MyUsername, ["gid"] = MyGID, [key] = text });

    /// <summary>
    /// Adds the type to the given object itself, so each call needs a fresh one: a second
    /// "msg-type" in the same object would throw.
    /// </summary>
    private void Enqueue(string kind, JObject message)
    {
        message.AddFirst(new JProperty("msg-type", kind));
        _sendQueue.Enqueue(message);
    }

    private void FlushMessageQueue()
    {
        // Without a socket the messages stay queued in their order.
        while (_socket != null && _sendQueue.TryDequeue(out var message))
            _socket.SendPacket(message.ToString(Formatting.None));
    }
}
