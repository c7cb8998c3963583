using Zendria.Client.MatchNetwork;
using Zendria.Engine;
using Zendria.Engine.Platform;
using Zendria.Engine.Time;

namespace Zendria.Support.Matches;

/// <summary>
/// Plays whole local matches without graphics, through the same launcher as the game: server, both clients, the
/// user's side and the bot. The clock goes as fast as the machine.
/// </summary>
public sealed class LocalMatchHost : IDisposable
{
    private static readonly TimeSpan s_frame = TimeSpan.FromMilliseconds(100);

    private readonly ManualTime _time = new();

    public LocalMatchHost()
    {
        // Phones keep no log file, and neither does this.
        App = new GameApp(new GameClock(_time)) { Platform = new PlatformServices { IsPhone = true } };
    }

    public GameApp App { get; }

    public void Step()
    {
        _time.Advance(s_frame);
        App.Step();
    }

    /// <summary>From the launch until the server has ended.</summary>
    /// <param name="seed">Decides how the user's side plays.</param>
    public MatchReport Play(int seed) => Finish(Launch(GameBootstrapper.LaunchMode.LocalDebug, seed));

    public MatchReport Finish(MatchPlayer player)
    {
        for (var frames = 0; player.IsPlaying && frames < 100_000; frames++)
        {
            Step();
            player.CompareStates();
        }

        var report = player.Report();
        GameBootstrapper.notifyQuit(false, null);
        App.Scenes.Load(static _ => { });
        return report;
    }

    public MatchPlayer Launch(GameBootstrapper.LaunchMode mode, int seed)
    {
        GameBootstrapper.launchMode = mode;
        MatchPlayer? player = null;
        App.Scenes.Load(scene =>
        {
            var match = scene.Add("Match");
            match.AddComponent<GameBootstrapper>();
            player = match.AddComponent<MatchPlayer>(p => p.Seed = seed);
        });
        return player ?? throw new InvalidOperationException("The scene wasn't built.");
    }

    public void Dispose()
    {
        GameBootstrapper.notifyQuit(true, null);
        App.Dispose();
    }
}
