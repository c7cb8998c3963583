/*
 * Runs a match server over virtual sockets, on a clock that is moved by hand. Peers join through
 * `Join` and confirm states through `SyncBoth`; `StartPlanning` chains these up to the first
 * `TurnStaging`. The server works only when `Update` is called, so the helpers that send a message
 * update it afterwards. `Update` leaves the clock alone, while `Wait` moves both.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Core.Customization;
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.MatchNetwork;

/// <summary>A match server, its clock, and peers that speak to it in plain messages.</summary>
internal sealed class ServerFixture : IDisposable
{
    private readonly ManualTime _time = new();
    private readonly VirtualSocketFactory _factory = new();
    private readonly int _port = VirtualSocketHub.GetFreePortForHost("localhost");
    private readonly List<Peer> _peers = [];

    /// <summary>
    /// The rules are changed before they become the default and before the server gets them. Port
    /// and log setting are replaced even in settings the caller passes.
    /// </summary>
    public ServerFixture(Action<GameRules>? change = null, MatchServerSettings? settings = null)
    {
        CustomizationManager.EnsureRegistered();
        Rules = GameRules.LoadShipped();
        change?.Invoke(Rules);
        Rules.SetAsDefault();
        Server = new MatchNetworkServer(
            _factory, Rules, (settings ?? new MatchServerSettings()) with { Port = _port, KeepsLogFile = false }, _time);
    }

    public GameRules Rules { get; }

    public MatchNetworkServer Server { get; }

    public MatchSnapshot Match => Server.CurrentMatch ?? throw new InvalidOperationException("No match.");

    public Peer AddPeer()
    {
        var peer = new Peer(_factory.CreateClientSocket("localhost", _port));
        _peers.Add(peer);
        // Lets the server take in the new connection before the peer sends anything.
        Update();
        return peer;
    }

    public Peer Join(int side, JObject? extra = null)
    {
        var peer = AddPeer();
        peer.Send(Squad(side, extra));
        Update();
        return peer;
    }

    /// <summary>
    /// Builds the message without sending it, so a test can alter it or send it itself.
    /// </summary>
    public JObject Squad(int side, JObject? extra = null)
    {
        UserTeam.CreateDefaultTeam(Rules, side == 0 ? "Reds" : "Blues", out var team, out var formation);
        var message = new JObject
        {
            ["msg-type"] = "connect", ["side"] = side,
            ["team"] = team.SerializeToJSON(), ["formation"] = formation.SerializeToJSON(),
        };
        // Merged last, so a value in `extra` replaces the standard one of the same name.
        message.Merge(extra ?? []);
        return message;
    }

    /// <summary>Two players who have confirmed everything until the first turn.</summary>
    public (Peer Home, Peer Away) StartPlanning()
    {
        // The home side joins first, as tuple elements are evaluated from left to right.
        var (home, away) = (Join(0), Join(1));
        Update();
        SyncBoth(home, away, MatchState.PreIntroSync);
        SyncBoth(home, away, MatchState.Intro);
        Assert.Equal(MatchState.TurnStaging, Server.State);
        return (home, away);
    }

    public void SyncBoth(Peer home, Peer away, MatchState state)
    {
        // Fails at the step where the server has left the expected course, rather than in a later
        // assertion.
        Assert.Equal(state, Server.State);
        // Both hashes come from the server's own match before it is updated again, so the two
        // sides agree.
        home.Sync(state, Match);
        away.Sync(state, Match);
        Update(2);
    }

    /// <summary>Both sides stand still for one turn, and watch it.</summary>
    public void PlayIdleTurn(Peer home, Peer away)
    {
        SyncBoth(home, away, MatchState.TurnStaging);
        SyncBoth(home, away, MatchState.TurnPlayback);
    }

    public void Update(int frames = 1)
    {
        for (var i = 0; i < frames; i++) Server.Update();
    }

    /// <summary>Lets time pass, with a frame each second.</summary>
    public void Wait(int seconds)
    {
        // Goes second by second, so the server passes through what lies between: `Wait(3)` gives
        // three updates, not one jump of three seconds.
        for (var i = 0; i < seconds; i++)
        {
            _time.Advance(TimeSpan.FromSeconds(1));
            Update();
        }
    }

    public void Dispose()
    {
        Server.stopServer();
        _peers.ForEach(peer => peer.Socket.Close());
    }
}
