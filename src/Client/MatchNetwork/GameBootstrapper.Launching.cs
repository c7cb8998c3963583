/*
 * Gets a match going in the way that launchMode names, as a routine that waits from frame to
 * frame. A local match gets a server and two socket clients on this machine, a remote one a single
 * socket client, and an online one takes the client that the session already has. Each way makes
 * its client the followed one before it waits, and ends in FinishLaunch, which publishes the match
 * in the static properties and sets gameReady. A launch that fails only logs it and leaves
 * gameReady as it was.
 */
using System.Collections;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Client.MatchNetwork;

public sealed partial class GameBootstrapper
{
    private const string LocalHost = "127.0.0.1";
    private const int LocalPort = 9999;

    /// <summary>
    /// Holds for each wait, not for the whole launch: a local one has three in a row, and so may
    /// take about 30 seconds.
    /// </summary>
    private static readonly TimeSpan s_longestWait = TimeSpan.FromSeconds(10);

    private void Boot()
    {
        // Set before the routine starts, so that neither CheckBooting nor the first frame begins a
        // second launch.
        _booting = true;
        StartRoutine(StrapTheBoot());
    }

    private IEnumerator StrapTheBoot()
    {
        Log("Starting bootstrapper routine...");
        yield return launchMode switch
        {
            LaunchMode.LocalDebug or LaunchMode.LocalPractice => LaunchLocalMatch(),
            LaunchMode.AdhocNetwork => JoinRemoteMatch(),
            _ => JoinOnlineMatch(),
        };
        // If the launch failed, gameReady is still false, and CheckBooting may now try again.
        _booting = false;

        // After a failed launch, too: the scene has to tell the user and to lead him back.
        if (Object.GetComponent<IMatchSceneController>() is { } scene)
        {
            scene.Enabled = true;
            scene.StartBooting();
        }
    }

    private IEnumerator LaunchLocalMatch()
    {
        if (Prepare() is not { } setup) yield break;
        // A match that was left without a farewell would still hold the port.
        StopOpponent();
        Log($"Starting {setup.ServerName}...");
        // Kept in netServer before any client connects, because OnFrame updates the server only
        // through that property, and the waits below need its work.
        netServer = CreateServer(setup);
        var (home, away) = (CreateClient(setup.Home), CreateClient(setup.Away));
        FollowClient(home);
        yield return JoinLocally(home, UserSide.Home);
        if (home.Accepted)
        {
            home.SetStickerCounts(StaticData.masterClient is { IsConnected: true } session ? session.Inventory.GetAvailableStickers() : []);
            // From here on OnFrame updates the away client, too. Without that it couldn't get its
            // answer during the wait.
            otherClient = home.LocalSpy = away;
            yield return JoinLocally(away, UserSide.Away);
        }

        // This covers both failures: when home isn't accepted, away has never been told to
        // connect.
        if (!away.Accepted)
        {
            Log($"Launch failed, local clients couldn't connect. ({home.Accepted}, {away.Accepted})");
            yield break;
        }

        Log("Clients connected, awaiting match...");
        // The wait may also run out. FinishLaunch then finds no match and reports the failure.
        yield return WaitFor(() => home.CurrentMatch != null);
        if (home.CurrentMatch != null) Log("Match created");
        away.AIThinker = new NormalAI(NormalAI.PlayMode.Losing);
        away.AIEnabled = true;
        (home.CurrentMatch?.HomeTeam)?.Owner = setup.Home.Team.Owner;
        FinishLaunch(home, setup.Side);
    }

    private IEnumerator JoinLocally(SocketNetworkClient client, UserSide side)
    {
        Log($"Starting {side.ToString().ToUpperInvariant()} client...");
        client.ConnectTo(LocalHost, LocalPort, side, StaticData.socketFactory);
        Log($"Waiting for {side.ToString().ToLowerInvariant()} to get accepted...");
        yield return WaitFor(() => IsAnswered(client));
        if (client.Accepted) Log($"{side} accepted!");
    }

    private IEnumerator JoinRemoteMatch()
    {
        if (Prepare() is not { } setup) yield break;
        StopOpponent();
        var client = CreateClient(setup.Home);
        FollowClient(client);
        client.ConnectTo(remoteNetHost, remoteNetPort, UserSide.Home, StaticData.socketFactory);
        yield return WaitFor(() => IsAnswered(client));
        if (!client.Accepted)
        {
            Log("Launch failed, couldn't connect to remote server.");
            yield break;
        }

        // The other player may take his time to come.
        while (client is { CurrentMatch: null, IsConnected: true }) yield return null;
        // The loop also ends when the connection is lost. Without a match, FinishLaunch logs the
        // failure.
        FinishLaunch(client, client.Side);
    }

    /// <summary>The session has brought the match, and drives its client.</summary>
    private IEnumerator JoinOnlineMatch()
    {
        // Prepare, which sets this for the other modes, isn't called here.
        tutorial = false;
        StopOpponent();
        if (StaticData.masterClient?.CurrentMatchClient is { } client)
        {
            FollowClient(client);
            // Being accepted isn't enough: the online client accepts at once, even while its
            // record has no snapshot to make a match from.
            yield return WaitFor(() => client.Rejected || client is { Accepted: true, CurrentMatch: not null });
            if (client is { Accepted: true, CurrentMatch: { } match })
            {
                match.Rules.SetAsDefault();
                FinishLaunch(client, client.Side);
                yield break;
            }
        }
        Log("Launch failed, couldn't connect to remote server.");
    }

    /// <returns>None when the match can't be set up.</returns>
    private static LocalMatchSetup? Prepare()
    {
        // A setup that throws ends here as null, so the routine stops quietly and StrapTheBoot
        // still reaches the scene.
        try
        {
            // Practice is guided until the setting is true. This comes first because the setup
            // below depends on it.
            tutorial = launchMode == LaunchMode.LocalPractice && !SettingsManager.Instance["tutorial.main-gameplay"].AsBool;
            var setup = launchMode switch
            {
                LaunchMode.LocalPractice => LocalMatchSetup.Practice(tutorial, initRules, PresetSquad()),
                LaunchMode.LocalDebug when replay != null => LocalMatchSetup.Replay(replay),
                _ => LocalMatchSetup.Debug(PresetSquad()),
            };
            initRules = setup.Rules;
            return setup;
        }
        catch (Exception e)
        {
            Log("Launch failed, the match can't be set up.");
            EngineLog.Exception(e);
            return null;
        }
    }

    /// <summary>
    /// A team without a formation, or the reverse, counts as no preset at all.
    /// </summary>
    private static Squad? PresetSquad() =>
        homeTeam is { } team && homeFormation is { } formation ? new Squad(team, formation) : null;

    private MatchNetworkServer CreateServer(LocalMatchSetup setup)
    {
        var settings = new MatchServerSettings
        {
            ServerName = setup.ServerName,
            Port = LocalPort,
            FilePrefix = App.Platform.DataFolder + Path.DirectorySeparatorChar,
            KeepsLogFile = !App.Platform.IsPhone,
        };
        return new MatchNetworkServer(StaticData.socketFactory, setup.Rules, settings, new WakingTime(App.Clock))
        {
            StartingState = setup.Start,

            // Whoever watches a replay goes on from turn to turn by hand.
            autoPauseInStaging = setup.IsReplay,
        };
    }

    private SocketNetworkClient CreateClient(Squad squad) =>
        new(squad.Team.SerializeToJSON(), squad.Formation.SerializeToJSON(), new WakingTime(App.Clock));

    /// <summary>
    /// The order matters: the old client's events are dropped and the listener moved to the new one
    /// before the old is stopped, so nothing that its end raises gets into the queue. An online
    /// client isn't stopped here, as the session drives it.
    /// </summary>
    private static void FollowClient(GenericNetworkClient client)
    {
        clearNetClientEvents();
        var last = netClient;
        netClient = client;
        (last as SocketNetworkClient)?.Stop();
    }

    private static void FinishLaunch(GenericNetworkClient client, UserSide side)
    {
        if (client.CurrentMatch is not { } match)
        {
            Log("Launch failed, the match didn't start.");
            return;
        }

        initMatch = match;
        initRules = match.Rules;
        (homeTeam, homeFormation) = (match.HomeTeam, match.HomeFormation);
        (awayTeam, awayFormation) = (match.AwayTeam, match.AwayFormation);
        initSide = side;
        // Comes last, since queued events go to the listener only once this is true, and the
        // match's data must be in place by then.
        gameReady = true;
        Log("GAME READY!");
    }

    /// <summary>
    /// A lost or failed connection counts as an answer, so the caller needn't wait out the full
    /// time; he has to check Accepted afterwards.
    /// </summary>
    private static bool IsAnswered(SocketNetworkClient client) =>
        client.Accepted || client.Rejected || !client.IsConnected;

    /// <summary>
    /// Ends without a word when the time is up, so callers must test their condition again. One
    /// that already holds costs no frame.
    /// </summary>
    private IEnumerator WaitFor(Func<bool> condition)
    {
        var clock = new WakingTime(App.Clock);
        var start = clock.GetTimestamp();
        while (!condition() && clock.GetElapsedTime(start) < s_longestWait) yield return null;
    }
}
