/*
 * Steps a match scene through a recorded game to check seeking, playback and leaving. xUnit builds
 * a new instance per test, so the constructor sets the static replay, creates the fixture and
 * waits for TurnStaging each time. Tests then act through scene controls and step the host until
 * the result shows.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Input;
using Zendria.Gallery.Match;

namespace Zendria.Client.Tests.MatchScene;

public sealed class ReplayViewerTests : IDisposable
{
    private readonly SceneFixture _game;

    public ReplayViewerTests()
    {
        GameBootstrapper.replay = SampleReplay.Open();
        _game = new SceneFixture();
        _game.Until(MatchState.TurnStaging);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_bar_puts_everybody_at_the_start_of_a_turn_which_then_plays_as_recorded()
    {
        Assert.True(DoZiriVadeded.SpectatorMode);
        var scene = SceneFixture.Scene;
        scene.seekBar.Value = 3;
        // A null client, server or match yields null and fails here, so all three must agree on
        // turn 3.
        Assert.Equal([3, 3, 3], new[] { GameBootstrapper.netClient, GameBootstrapper.otherClient }
            .Select(static client => client?.CurrentMatch?.TurnID).Append(GameBootstrapper.netServer?.CurrentMatch?.TurnID));
        // A separately opened recording, sought to turn 4, supplies the state expected once turn 3
        // has played.
        var recorded = SampleReplay.Open();
        Assert.True(recorded.SeekToTurnStart(4, null));
        scene.OnReplayPlayOneTurn();
        // The scene is already staging, so waiting for playback first keeps the next wait from
        // ending early.
        _game.Until(MatchState.TurnPlayback);
        _game.Until(MatchState.TurnStaging);
        Assert.Equal(4, scene.seekBar.Value);
        Assert.Equal(recorded.Match.GetStateHash(), SceneFixture.Match.GetStateHash());
        Assert.Empty(_game.Host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void After_the_last_turn_the_viewer_learns_how_it_went_and_leaves()
    {
        var scene = SceneFixture.Scene;
        scene.seekBar.Value = scene.seekBar.Max;
        Assert.False(scene.statsPanel.IsOpen);
        scene.OnReplayPlayOneTurn();
        _game.Host.StepUntil(() => scene.statsPanel.IsRunning);
        Assert.True(scene.announcer.HasText && scene.semaphores[0].IsRunning);
        // Seeking back must close the results; the bar counts from zero, so value 1 is announced
        // as turn 2.
        scene.seekBar.Value = 1;
        _game.Host.Step(60);
        Assert.False(scene.statsPanel.IsOpen);
        Assert.Equal(LocMan.Format("GAME_TURN_ID", 2), scene.announcer.titleText.Text);

        _game.Host.Press(Key.Escape);
        Assert.True(scene.menuShutter.IsRunning);
        EventSystem.Click(scene.menuShutter.Object.FindDeepChild("Leave")!);
        _game.Host.StepUntil(() => _game.Host.App.Scenes.ActiveIndex == 0);
    }
}
