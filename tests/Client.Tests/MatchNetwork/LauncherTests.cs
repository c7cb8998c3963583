/*
 * Launches whole matches through the static `GameBootstrapper` and checks how they start, end and
 * clean up. `LocalMatchHost` launches and steps the match, and the log lines are captured for the
 * tests that search them. Much of the state is static, such as the server, the clients, the ready
 * flag and the socket hub, so a launch can be affected by the one before it. Most tests go through
 * `LaunchUntilReady`, which steps until the player has booted and then requires the match to be
 * ready.
 */
using System.Runtime.CompilerServices;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Client.Tests.Foundation;
using Zendria.Gallery.Match;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class LauncherTests : IDisposable
{
    private readonly CleanGame _game = new();
    private readonly LocalMatchHost _host = new();
    private readonly LogLines _log = new();

    [Fact]
    public void Ten_matches_come_to_their_end_with_equal_states()
    {
        // `ToList` plays the ten matches here, before the first report is checked, so the log
        // covers them too.
        var reports = Enumerable.Range(0, 10).Select(_host.Play).ToList();
        Assert.All(reports, report => Assert.True(report.IsGood, report.ToString()));
        Assert.DoesNotContain(_log.Lines, line => line.Contains("EXCEPTION", StringComparison.Ordinal) || line.Contains("Bot crapped", StringComparison.Ordinal));
    }

    [Fact]
    public void Nothing_of_a_match_is_left_behind()
    {
        // Taken before the match, so that the ports handed out during it can be listed afterwards.
        var firstPort = VirtualSocketHub.GetFreePortForHost("localhost");
        var remains = PlayAndForget();
        // The second collection frees what was still held by objects waiting for their finalizers
        // in the first.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.All(remains, remain => Assert.False(remain.TryGetTarget(out var target), $"{target} is still there"));
        // Covers the ports from the first free one up to, but not including, the one that is free
        // now, and the fixed port 9999.
        var ports = Enumerable.Range(firstPort, VirtualSocketHub.GetFreePortForHost("localhost") - firstPort).Append(9999);
        Assert.All(ports, port => Assert.Null(VirtualSocketHub.GetNode("localhost", port)));
    }

    [Fact]
    public void The_tutorial_has_its_own_start_and_leaves_the_rules_alone()
    {
        // The same rules object serves both launches. If the tutorial wrote its 60 and 150 into
        // it, the second launch wouldn't show 20 and 300.
        var rules = GameRules.LoadShipped();
        var match = LaunchPractice(rules);
        Assert.True(GameBootstrapper.tutorial);
        Assert.Equal((60, 150, 50, 50), (match.Rules.TurnTime, match.Rules.GameTime, match.HomePts, match.AwayPts));
        Assert.Equal((4, 7, "A1"), (match.BallX, match.BallY, match.PlayerWithBall?.MatchCode.ToString()));

        // Marks the tutorial as done, so the same launch mode now gives an ordinary practice
        // match.
        SettingsManager.Instance["tutorial.main-gameplay"].AsBool = true;
        match = LaunchPractice(rules);
        Assert.False(GameBootstrapper.tutorial);
        Assert.Equal((20, 300), (match.Rules.TurnTime, match.Rules.GameTime));
    }

    [Fact]
    public void A_replay_starts_where_it_was_recorded_and_waits()
    {
        GameBootstrapper.replay = SampleReplay.Open();
        // Taken before the launch, to compare with the state the server starts from.
        var start = GameBootstrapper.replay.Match.GetStateHash();
        var player = LaunchUntilReady(GameBootstrapper.LaunchMode.LocalDebug);
        Assert.Equal((UserSide.Spectator, start), (GameBootstrapper.initSide, GameBootstrapper.netServer?.CurrentMatch?.GetStateHash()));
        // Gives the server up to 100 steps to pause its timers. The assertion below tells whether
        // it did or the steps ran out.
        for (var i = 0; i < 100 && GameBootstrapper.netServer is { TimersPaused: false }; i++) _host.Step();
        Assert.True(player.IsPlaying && GameBootstrapper.netServer is { TimersPaused: true, State: MatchState.TurnStaging });
    }

    [Fact]
    public void Early_events_reach_the_scene_in_order()
    {
        var player = _host.Launch(GameBootstrapper.LaunchMode.LocalDebug, 1);
        while (!GameBootstrapper.gameReady)
        {
            // Events are held back until the game is ready; one that came earlier would reach a
            // scene that isn't prepared.
            Assert.Empty(player.Events);
            _host.Step();
        }

        _host.Step();
        var types = player.Events.Select(args => args.type).ToList();
        Assert.True(types.IndexOf(GenericNetworkClient.ClientEventType.Initialized) >= 0);
        // `IndexOf` gives -1 for a missing type. As `Initialized` is known to be at 0 or later,
        // being greater also proves that `StateChanged` arrived.
        Assert.True(types.IndexOf(GenericNetworkClient.ClientEventType.StateChanged) > types.IndexOf(GenericNetworkClient.ClientEventType.Initialized));
    }

    [Fact]
    public void A_taken_port_ends_the_launch_instead_of_waiting_forever()
    {
        // Occupies the port the match needs, so its clients can't connect.
        var squatter = StaticData.socketFactory.CreateServerSocket(9999);
        try
        {
            var player = _host.Launch(GameBootstrapper.LaunchMode.LocalDebug, 1);
            for (var i = 0; i < 110 && !player.IsBooted; i++) _host.Step();
            // Booted but not ready is how a failed launch looks, which is why `LaunchUntilReady`
            // can't be used here.
            Assert.True(player.IsBooted && !GameBootstrapper.gameReady);
            Assert.Contains("[BOOT] Launch failed, local clients couldn't connect. (False, False)", _log.Lines);
        }
        finally
        {
            squatter.Close();
        }
    }

    [Fact]
    public void A_match_that_was_never_ended_makes_room_for_the_next()
    {
        LaunchUntilReady(GameBootstrapper.LaunchMode.LocalDebug);
        var left = GameBootstrapper.netServer;
        // The first launch left the flag true. Without this reset, `LaunchUntilReady` would accept
        // the second launch even if it failed.
        GameBootstrapper.gameReady = false;
        LaunchUntilReady(GameBootstrapper.LaunchMode.LocalDebug);
        // A null also fails this assertion, so the first launch must really have had a server.
        Assert.False(left?.Running);
    }

    [Fact]
    public void The_client_of_another_online_match_is_spared()
    {
        var online = new StubClient(_host.App.Clock);
        GameBootstrapper.netClient = online;
        // Names a match other than the client's, so the client stays in place and active. The
        // second call lets it go and turns on its zombie mode.
        GameBootstrapper.notifyQuit(true, "another match");
        Assert.Same(online, GameBootstrapper.netClient);
        Assert.False(online.ZombieMode);
        GameBootstrapper.notifyQuit(true, "");
        Assert.True(GameBootstrapper.netClient == null && online.ZombieMode);
    }

    public void Dispose()
    {
        _log.Dispose();
        _host.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// Kept out of the caller's frame: a local or temporary there could hold a part of the match
    /// and keep it from being collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<WeakReference<object>> PlayAndForget()
    {
        var player = LaunchUntilReady(GameBootstrapper.LaunchMode.LocalDebug);
        // Gathered while the match is running. A null among them throws below, as a part that
        // wasn't there would otherwise pass for one that was collected.
        object?[] parts =
        [
            GameBootstrapper.netServer, GameBootstrapper.netClient, GameBootstrapper.otherClient,
            GameBootstrapper.netServer?.CurrentMatch, GameBootstrapper.initMatch, GameBootstrapper.Instance,
        ];
        Assert.True(_host.Finish(player).IsGood);
        return [.. parts.Select(part => new WeakReference<object>(part ?? throw new InvalidOperationException("A part is missing.")))];
    }

    private MatchSnapshot LaunchPractice(GameRules rules)
    {
        GameBootstrapper.initRules = rules;
        LaunchUntilReady(GameBootstrapper.LaunchMode.LocalPractice);
        var match = GameBootstrapper.netServer?.CurrentMatch;
        // The match is read from the server before this call ends it, and the snapshot is returned
        // for the assertions.
        GameBootstrapper.notifyQuit(false, null);
        return match ?? throw new InvalidOperationException("There is no match.");
    }

    private MatchPlayer LaunchUntilReady(GameBootstrapper.LaunchMode mode)
    {
        var player = _host.Launch(mode, 1);
        // Stops after 110 steps, so a launch that hangs fails the assertion below instead of
        // blocking the test run.
        for (var i = 0; i < 110 && !player.IsBooted; i++) _host.Step();
        Assert.True(GameBootstrapper.gameReady);
        return player;
    }
}
