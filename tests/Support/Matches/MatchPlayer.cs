/*
 * Plays the user's side of a launched match and checks that both clients keep the same state as
 * the server. Each event with TurnStaging makes Plan let an AI choose the actions and draw a time,
 * and OnFrame submits once the turn's remaining time is down to it. CompareStates has to be called
 * after each step, as it catches a turn only while server and clients stand in the same state.
 * Report sums it up. Server and clients are read from the static GameBootstrapper.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;

namespace Zendria.Support.Matches;

/// <summary>Stands where the match scene would: hears the events, and plans and submits turns as a user does.</summary>
public sealed class MatchPlayer : Component, IMatchSceneController, GameBootstrapper.NetClientEventListener
{
    private readonly List<GenericNetworkClient.ClientEventArgs> _events = [];
    private Random _rnd = new();
    private NormalAI? _planner;
    private int _submitsAt;
    /// <summary>
    /// Starts at 0, so nothing is compared before the first turn has raised TurnID.
    /// </summary>
    private int _comparedTurn;
    private int _compared;
    private int _differences;

    public int Seed { get; set; }

    /// <summary>Whether the launch has ended, well or not.</summary>
    public bool IsBooted { get; private set; }

    /// <summary>
    /// Also true until booting has ended, so that a loop doesn't stop before there is a server.
    /// After a failed launch without a server it turns false.
    /// </summary>
    public bool IsPlaying => !IsBooted || GameBootstrapper.netServer is { Running: true };

    public IReadOnlyList<GenericNetworkClient.ClientEventArgs> Events => _events;

    public void StartBooting()
    {
        IsBooted = true;
        if (GameBootstrapper.gameReady && GameBootstrapper.netClient is { } client)
        {
            client.SyncMode = GenericNetworkClient.AutosyncMode.TransitionalStatesOnStart;
        }
    }

    public void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args)
    {
        _events.Add(args);
        if (args.data is MatchState.TurnStaging && GameBootstrapper.netClient is { } client)
        {
            Plan(client);
        }
    }

    /// <summary>Once after each turn, as soon as everybody has taken it in.</summary>
    public void CompareStates()
    {
        // A client that is still behind would count as different, so this waits until all three
        // are in the same state.
        if (GameBootstrapper.netServer is not { CurrentMatch: { } match } server
            || GameBootstrapper.netClient is not { } home
            || GameBootstrapper.otherClient is not { } away
            || match.TurnID == _comparedTurn
            || home.State != server.State || away.State != server.State
            || server.State is not (MatchState.TurnStaging or MatchState.MatchOver))
        {
            return;
        }

        _comparedTurn = match.TurnID;
        _compared++;
        // A turn counts once, even if both clients differ.
        _differences += Differs(match, home.CurrentMatch) || Differs(match, away.CurrentMatch) ? 1 : 0;
    }

    /// <summary>
    /// Without a server this gives NotStarted and zeros, which MatchReport.IsGood turns down.
    /// </summary>
    public MatchReport Report()
    {
        var server = GameBootstrapper.netServer;
        return new MatchReport(
            server?.EndState ?? EndStateType.NotStarted,
            server?.CurrentMatch?.TurnID ?? 0,
            _compared,
            _differences,
            server?.HomeScore ?? 0,
            server?.AwayScore ?? 0);
    }

    protected override void OnCreated()
    {
        // The seed is read only here, so setting it later changes nothing.
        _rnd = new Random(Seed);
        GameBootstrapper.netClientEventListener = this;
    }

    protected override void OnFrame()
    {
        if (GameBootstrapper.netClient is { State: MatchState.TurnStaging, CanStillSubmit: true } client
            && client.StateTimeRemaining <= _submitsAt)
        {
            client.Submit();
        }
    }

    /// <summary>The hash covers what decides a match; the dynamic state covers everything that changes.</summary>
    private static bool Differs(MatchSnapshot a, MatchSnapshot? b) =>
        b == null || a.GetStateHash() != b.GetStateHash() || !JToken.DeepEquals(DynamicState(a), DynamicState(b));

    private static JObject DynamicState(MatchSnapshot match)
    {
        var state = match.SerializeDynamicDataToJSON(false, false);

        // Only the server notes how long a side took for its last turn.
        state.Remove("turnTimes");
        return state;
    }

    private void Plan(GenericNetworkClient client)
    {
        if (client.CurrentMatch is not { } match)
        {
            return;
        }

        // Made on the first turn and kept, so it stays bound to that match and goes on drawing
        // from the same numbers.
        if (_planner == null)
        {
            _planner = new NormalAI(NormalAI.PlayMode.Normal, null, _rnd);
            _planner.Initialize(match.HomeTeam, match, UserSide.Home);
        }

        _planner.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
        for (var i = 0; match.GetPlayer(0, i) is { } player; i++)
        {
            client.UpdateActionPreview(player);
        }

        // Next leaves out its upper end: with a TurnTime of 30, he submits with 1 to 28 seconds
        // left. A TurnTime below 2 would make it throw.
        _submitsAt = _rnd.Next(1, match.Rules.TurnTime - 1);
    }
}
