/*
 * Plays the game without a window against a local backend, to see that scenes, session and match
 * client work together. The constructor registers the front end and one scene for each stadium
 * look, hands a logged in session to the static game state and loads the front end. The tests then
 * start matchmaking through the hub and wait for scene changes and match states. Host and world
 * are stepped together by Until and Step, as neither moves on by itself. Dispose clears the static
 * session, which would otherwise outlive the test.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.Services;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;
using Zendria.Engine;
using Zendria.Engine.Hosting;

namespace Zendria.LocalBackend.Tests.Online;

/// <summary>The whole game without a window, from the front end into an online match and back.</summary>
public sealed class OnlineSceneTests : IDisposable
{
    private readonly OnlineWorld _world = new() { Frame = TimeSpan.FromSeconds(1.0 / 60) };
    private readonly HeadlessHost _host = new();

    public OnlineSceneTests()
    {
        var scenes = _host.App.Scenes;
        scenes.Register(StaticData.CLIENT_SCENE_ID, static scene => HubLayout.BuildFrontEnd(scene, static hub => hub.AddScreen<EmptyScreen>("login")));
        // Each look has a scene number of its own, counted up from the gameplay scene, so the
        // number of the active scene also tells which stadium is shown.
        foreach (var (i, look) in StadiumLook.All.Index()) scenes.Register(StaticData.GAMEPLAY_SCENE_ID + i, scene => MatchSceneLayout.Build(scene, look));
        scenes.Lasting.Add("Texts").AddComponent<LocMan>();
        scenes.Lasting.Add("Network").AddComponent<NetworkHelper>();
        DoZiriVadeded.HasFrontEnd = true;
        var user = _world.LogIn();
        _world.Kill(user);
        StaticData.masterClient = user.Session;
        StaticData.RegisterMasterClientEvents();
        scenes.Load(StaticData.CLIENT_SCENE_ID);
        Step(30);
    }

    private static MasterClient Session => StaticData.masterClient!;

    private static UIManager Hub => UIManager.instance!;

    /// <summary>
    /// There are just the front end and the stadium scenes, so whatever isn't the front end counts
    /// as a match.
    /// </summary>
    private bool IsInMatch => _host.App.Scenes.ActiveIndex != StaticData.CLIENT_SCENE_ID;

    public void Dispose()
    {
        GameBootstrapper.notifyQuit(true, null);
        StaticData.masterClient = null;
        _host.Dispose();
        _world.Dispose();
    }

    [Fact]
    public void Two_who_want_to_play_again_do()
    {
        var friend = _world.LogIn(2);
        friend.WantsRematch = true;
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        Until(() => IsInMatch && DoZiriVadeded.netClient is { State: MatchState.TurnStaging });
        Win();
        DoZiriVadeded.Current.OnRematchYes();
        // The old scene has to be left before the next wait, which shows that the second match is
        // entered anew.
        Until(() => !IsInMatch);
        Until(() => IsInMatch && DoZiriVadeded.netClient is { State: MatchState.TurnStaging });
        Assert.Equal((friend.Match.MatchID, 2), (DoZiriVadeded.netClient!.MatchID, Session.PlayedMatches.Count));
        // Two wallets of 150 pay four stakes of 10 and get one prize of 20, as the second match is
        // still running. The sum is the same whichever of the two won.
        Assert.Equal(300 - 40 + 20, Session.Wallet.Soft + friend.Session.Wallet.Soft);
        Assert.Empty(_host.Errors.Select(static error => $"{error.Text} {error.StackTrace}"));
    }

    [Fact]
    public void A_match_is_found_shown_and_left_for_the_front_end()
    {
        Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        Until(() => IsInMatch);
        Until(() => DoZiriVadeded.netClient is { State: MatchState.TurnStaging });
        // Win gives the goals to the home side, so the win and the 160 coins checked below depend
        // on this.
        Assert.Equal(UserSide.Home, DoZiriVadeded.MySide);
        Win();
        Step(60);
        DoZiriVadeded.Current.OnManualLeave();
        Until(() => !IsInMatch);
        Assert.Equal((160, 1), (Session.Wallet.Soft, Session.MyGlobalScore!.Wins));
        // Another second of frames shows that nothing pulls the player back into a match.
        Step(60);
        Assert.False(IsInMatch);
        Assert.Empty(_host.Errors.Select(static error => $"{error.Text} {error.StackTrace}"));
    }

    [Fact]
    public void A_match_that_does_not_answer_is_given_up_once()
    {
        var (joins, ends) = (0, 0);
        EngineLog.Hook += Count;
        _world.Line.Cuts = "match/";
        Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        // At 60 frames a second this is 40 seconds, long enough for the join to time out and for a
        // second attempt to show in the counts.
        Step(60 * 40);
        Assert.Equal((1, 1, false), (joins, ends, IsInMatch));

        _world.Line.Cuts = null;
        Until(() => !Session.HasActiveMatchClient);
        Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        Until(() => IsInMatch);
        EngineLog.Hook -= Count;

        void Count(LogEntry entry)
        {
            if (entry.Text == "[JOIN] Start connecting to match...") joins++;
            if (entry.Text == "[JOIN] Connecting failed (GENUI_JOIN_TIMEOUT)") ends++;
        }
    }

    /// <summary>Plays a turn and another one, which is the last.</summary>
    private void Win()
    {
        var client = DoZiriVadeded.netClient!;
        (client.AIThinker, client.AIEnabled) = (new NormalAI(NormalAI.PlayMode.Normal), true);
        // The turn must be seen playing before the next staging is awaited, or the staging that is
        // still on would end the wait at once.
        Until(() => client.State == MatchState.TurnPlayback);
        Until(() => client.State == MatchState.TurnStaging);
        var match = _world.Backend.Backend.World.Matches.Get(client.MatchID!);
        (match.Snapshot.HomeScore, match.Referee.GameClock.RemainingTime) = (3, 0);
        Until(() => client.State == MatchState.MatchOver);
    }

    /// <summary>
    /// The world is stepped inside the condition, so that the backend moves on with each check. The
    /// limit ends a wait that would never be met.
    /// </summary>
    private void Until(Func<bool> condition) => _host.StepUntil(() =>
    {
        _world.Step();
        return condition();
    }, 20_000);

    private void Step(int count)
    {
        for (var i = 0; i < count; i++)
        {
            _host.Step();
            _world.Step();
        }
    }

    private sealed class EmptyScreen : ManagedPanel;
}
