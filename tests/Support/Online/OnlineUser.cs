using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;
using static Zendria.Client.MatchNetwork.Client.GenericNetworkClient;

namespace Zendria.Support.Online;

/// <summary>Does in matches what the screens and a person in front of them do.</summary>
public sealed class OnlineUser(MasterClient session, int seed)
{
    private readonly Random _random = new(seed);
    private VorizaNetworkClient? _match;
    private int _submitsAt;
    private (MatchState State, int Turn) _answered;
    private int? _expectedHash;
    private bool _hasVoted;
    private bool _hasLeft;
    private bool _hasAskedAgain;
    private bool _isThrough;

    public MasterClient Session => session;

    /// <summary>Of the current match, or the last one.</summary>
    public VorizaNetworkClient Match => _match ?? throw new InvalidOperationException("There was no match yet.");

    public bool WantsShootout { get; set; }

    public bool WantsRematch { get; set; }

    /// <summary>He doesn't say whether he wants a rematch.</summary>
    public bool StaysSilent { get; set; }

    /// <summary>He doesn't see his match yet.</summary>
    public bool IsLoading { get; set; }

    /// <summary>What matches change, as the game has booked it by itself.</summary>
    public Standing Standing => Standing.Of(session);

    /// <summary>He is through with the match, and with the screens after it.</summary>
    public bool IsFree => session.CurrentMatchClient is null && !session.MatchmakingActive;

    /// <summary>The state that each turn has led to, by the match's id and the turn's number.</summary>
    public Dictionary<(string Match, int Turn), int> Hashes { get; } = [];

    /// <summary>Turns whose result didn't lead to the backend's state.</summary>
    public int Differences { get; private set; }

    /// <summary>Of his matches.</summary>
    public List<ClientEventType> Events { get; } = [];

    /// <summary>Of his session.</summary>
    public List<MasterClient.ClientEventType> News { get; } = [];

    public void Forget()
    {
        Events.Clear();
        News.Clear();
    }

    public void Update()
    {
        session.Update();
        if (IsLoading) return;
        if (session.HasNextClient) session.SwitchToNextClient();
        if (session.CurrentMatchClient is not { } client) return;
        if (client != _match) Join(client);
        if (client.State <= MatchState.PreIntroSync && client.CanStillSubmit) client.Submit();
        if (client.State != MatchState.TurnStaging || client.StateTimeRemaining <= _submitsAt) SubmitOnce(client);
        if (client.State >= MatchState.MatchOver) End(client);
    }

    private static bool IsOpen(VorizaNetworkClient client) =>
        client is { State: MatchState.MatchOver, StateTimeRemaining: > 0, CurrentMatch: { PenaltyShootoutMode: false } match } && match.HomeScore == match.AwayScore;

    private static Answer OpponentsAnswer(VorizaNetworkClient client, Func<VorizaNetworkClient, (Answer Home, Answer Away)> answers) =>
        client.IsHome ? answers(client).Away : answers(client).Home;

    // First the match scene, then the screens after it.
    private void End(VorizaNetworkClient client)
    {
        if (!_hasLeft && WantsShootout && IsOpen(client) && OpponentsAnswer(client, static match => (match.HomePenaltyResponse, match.AwayPenaltyResponse)) != Answer.No)
        {
            if (!_hasVoted) client.RespondToPenaltyShootout(true);
            _hasVoted = true;
        }
        else if (!_hasLeft)
        {
            _hasLeft = true;
            client.InitiateLeave();
        }
        else if (!_isThrough && !client.SyncPending && !client.HasRematch) AnswerRematch(client);
    }

    private void AnswerRematch(VorizaNetworkClient client)
    {
        if (StaysSilent) return;
        var canPlayAgain = client.State == MatchState.MatchOver && CoreClock.UtcNow < client.RematchDeadline
            && OpponentsAnswer(client, static match => (match.HomeRematchResponse, match.AwayRematchResponse)) != Answer.No;
        if (WantsRematch && canPlayAgain)
        {
            if (!_hasAskedAgain) client.RespondToRematch(true);
            _hasAskedAgain = true;
            return;
        }
        _isThrough = true;
        session.Requests.Process(new RespondToRematch(client.MatchID!, yes: false, routeToMatchClient: false));
        session.Requests.Process(new LeaveMatch(client.MatchID!, routeToMatchClient: false));
        client.Stop();
    }

    // The match scene answers each state when it has shown it, and never again.
    private void SubmitOnce(VorizaNetworkClient client)
    {
        if (client.State >= MatchState.MatchOver || _answered == (client.State, client.TurnID)) return;
        _answered = (client.State, client.TurnID);
        client.Submit();
    }

    private void Join(VorizaNetworkClient client)
    {
        _match = client;
        _answered = default;
        _expectedHash = null;
        _hasVoted = false;
        _hasLeft = false;
        _hasAskedAgain = false;
        _isThrough = false;
        client.AIThinker = new NormalAI(NormalAI.PlayMode.Normal, null, _random);
        client.AIEnabled = true;
        client.SyncMode = AutosyncMode.Manual;
        client.ClientEvent += React;
    }

    private void React(GenericNetworkClient client, ClientEventArgs args)
    {
        Events.Add(args.type);
        if (args.type != ClientEventType.StateChanged || client.CurrentMatch is not { } match) return;
        switch (client.State)
        {
            case MatchState.TurnPlayback when client.LatestTurnResult is { } turn:
                var copy = new MatchSnapshot(match.SerializeCompleteStateToBinary(new ByteBuffer(), false, false, true).Rewind());
                turn.ApplyTo(copy);
                _expectedHash = copy.GetStateHash();
                break;
            case MatchState.TurnStaging or MatchState.MatchOver:
                _submitsAt = _random.Next(1, Math.Max(2, client.StateTimeRemaining));
                Hashes[(client.MatchID!, match.TurnID)] = match.GetStateHash();
                if (_expectedHash is { } expected && expected != match.GetStateHash()) Differences++;
                // A shoot-out begins elsewhere.
                _expectedHash = null;
                break;
        }
    }
}
