/*
 * Starts the game on a headless host in an exhibition match, and lets tests step it until a wanted
 * state is reached. The constructor without a mode also steps until the game is ready, while the
 * one with a mode leaves that to its caller.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Gallery.Match;

namespace Zendria.Support.Matches;

/// <summary>The whole game without a window, in a match against the bot.</summary>
public sealed class SceneFixture : IDisposable
{
    public SceneFixture(int gameTime = 300) : this(GameBootstrapper.LaunchMode.LocalDebug, gameTime) =>
        Host.StepUntil(static () => GameBootstrapper.gameReady);

    public SceneFixture(GameBootstrapper.LaunchMode mode, int gameTime = 300)
    {
        StaticData.launchRules = GameRules.LoadShipped();
        StaticData.launchRules.GameTime = gameTime;
        // Phones keep no log file, and neither does this.
        Host.App.Platform.IsPhone = true;
        GameScenes.Register(Host.App.Scenes);
        ExhibitionMatch.Start(Host.App.Scenes);
        GameBootstrapper.launchMode = mode;
    }

    /// <summary>
    /// Initializers run before the constructor's body, which already needs the host.
    /// </summary>
    public HeadlessHost Host { get; } = new CleanGame();

    public static MatchDirector Scene => MatchDirector.Current;

    public static MatchSnapshot Match => MatchDirector.match;

    public void Until(MatchState state) => Host.StepUntil(() => MatchDirector.State == state);

    public void Dispose() => Host.Dispose();
}
