/*
 * Plays the tutorial match through to its last step. A Pupil fills a script from what the runner
 * asks, and a ScriptPlayer plays it against the app, one host step after each advance. No error
 * may turn up on the way.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Tests.MatchScene;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;
using Zendria.Gallery.Tutorials;

namespace Zendria.Client.Tests.Tutorial;

/// <summary>The guided match on the shipped rules, played with the mouse.</summary>
public sealed class FirstMatchTests : IDisposable
{
    private readonly SceneFixture _game;

    public FirstMatchTests()
    {
        // The settings are static and outlive a test, so they are dropped before the scene is
        // built and again after it is gone.
        SettingsManager.Instance = null;
        _game = new SceneFixture(GameBootstrapper.LaunchMode.LocalPractice);
    }

    private static TutorialRunner Runner => SceneFixture.Scene.tutRunner!;

    public void Dispose()
    {
        _game.Dispose();
        SettingsManager.Instance = null;
    }

    [Fact]
    public void Whoever_does_as_he_is_told_scores_and_is_left_to_himself()
    {
        // The script makes sense only once the tutorial has taken hold of the match.
        _game.Host.StepUntil(static () => DoZiriVadeded.Instance is { TutorialActive: true });
        var script = new GalleryScript();
        var pupil = new Pupil(static () => Runner);
        pupil.Learn(script);
        var player = new ScriptPlayer(_game.Host.App, script);
        while (!player.IsDone)
        {
            player.Advance();
            _game.Host.Step();
        }
        Assert.Empty(_game.Host.Errors.Select(static error => error.Text));
        // The lesson ends at step 115, with one goal for the home side and none against it.
        Assert.Equal((115, 1, 0), (Runner.StepID, SceneFixture.Match.HomeScore, SceneFixture.Match.AwayScore));
    }
}
