/*
 * Loads a match scene in the wanted state for the HUD tests, steps until its director is enabled
 * and then pauses the client's timers, so that a test sets the clock itself. Scene, Match and
 * Client read the director's static state, so they need a living fixture.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Gallery.Match;

namespace Zendria.Client.MatchScene.Tests.Hud;

/// <summary>A whole match scene that stands still in one state.</summary>
internal sealed class HudFixture : IDisposable
{
    public HudFixture(MatchState state = MatchState.TurnStaging, Action<MatchSnapshot>? prepare = null)
    {
        Host.App.Scenes.Load(new Page(state, prepare).Build);
        Host.StepUntil(static () => MatchDirector.Current.Enabled);
        Client.PauseTimers();
    }

    /// <summary>
    /// The initialiser runs before the constructor's body, which already needs the host.
    /// </summary>
    public HeadlessHost Host { get; } = new CleanGame();

    public static MatchDirector Scene => MatchDirector.Current;

    public static MatchSnapshot Match => MatchDirector.match;

    public static GenericNetworkClient Client => MatchDirector.netClient ?? throw new InvalidOperationException("No client.");

    /// <summary>
    /// Sixty frames make a second, so 0.5 steps 30 frames.
    /// </summary>
    public void Step(float seconds) => Host.Step((int)MathF.Round(seconds * 60));

    public void Dispose() => Host.Dispose();

    private sealed class Page(MatchState state, Action<MatchSnapshot>? prepare) : HudPage("Test", state)
    {
        protected override void Prepare(MatchSnapshot match) => prepare?.Invoke(match);
    }
}
