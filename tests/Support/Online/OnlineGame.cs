/*
 * Runs the client in a headless host against the in-process backend of its OnlineWorld. The
 * constructor logs a user in through the world, puts his session into the static StaticData and
 * then loads the front end. Step and Until pair host frames with world steps, each of which moves
 * the common clock by 1/60 second and lets requests go on. PlayTurn and PlayToEnd wait for match
 * states through Until, and need MatchDirector.netClient to be set.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Support.Online;

/// <summary>The whole game without a window, whose user is logged in to the backend of an <see cref="OnlineWorld"/>.</summary>
public sealed class OnlineGame : IDisposable
{
    /// <param name="buildFrontEnd">Left out, it has all its screens.</param>
    public OnlineGame(Action<Scene>? buildFrontEnd = null)
    {
        GameScenes.Register(Host.App.Scenes);
        if (buildFrontEnd is not null) Host.App.Scenes.Register(StaticData.CLIENT_SCENE_ID, buildFrontEnd);
        var user = World.LogIn();
        // He stays logged in, but the world's steps no longer update him: his session now belongs
        // to the game, and OnlineUser would otherwise join and answer its matches too.
        World.Kill(user);
        StaticData.masterClient = user.Session;
        StaticData.RegisterMasterClientEvents();
        // He has read what tables call him.
        SettingsManager.Instance["tutorial.names"].AsBool = true;
        Host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
        Step(30);
    }

    public OnlineWorld World { get; } = new() { Frame = TimeSpan.FromSeconds(1.0 / 60) };

    public HeadlessHost Host => World.Game;

    public static MasterClient Session => StaticData.masterClient!;

    public static UIManager Hub => UIManager.instance!;

    public bool IsInMatch => Host.App.Scenes.ActiveIndex != StaticData.CLIENT_SCENE_ID;

    public IEnumerable<string> Errors => Host.Errors.Select(static error => $"{error.Text} {error.StackTrace}");

    public void PlayTurn()
    {
        var client = MatchDirector.netClient!;
        (client.AIThinker, client.AIEnabled) = (new NormalAI(NormalAI.PlayMode.Normal), true);
        // The client may still be in TurnStaging, where a wait for that state alone would end at
        // once.
        Until(() => client.State == MatchState.TurnPlayback);
        Until(() => client.State == MatchState.TurnStaging);
    }

    /// <summary>Plays a turn and another one, which is the last.</summary>
    /// <param name="goals">The user's.</param>
    public void PlayToEnd(int goals = 3)
    {
        PlayTurn();
        var client = MatchDirector.netClient!;
        // Changes the backend's own match between two turns, so that the next one finds no time
        // left. With 3 goals a user who plays away gets 0:3.
        var match = World.Backend.Backend.World.Matches.Get(client.MatchID!);
        (match.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Referee.GameClock.RemainingTime) = client.IsHome ? (goals, 0, 0) : (0, goals, 0);
        Until(() => client.State == MatchState.MatchOver);
    }

    public void Until(Func<bool> condition) => Host.StepUntil(() =>
    {
        World.Step();
        return condition();
    }, 20_000);

    public void Step(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Host.Step();
            World.Step();
        }
    }

    public void Dispose() => World.Dispose();
}
