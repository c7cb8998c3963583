/*
 * Plays a recorded match in the match scene and holds what the viewer shows against the recording.
 * The constructor puts the sample into the static GameBootstrapper.replay, builds the scene and
 * waits for the first staging, so each test starts from there. The tests then press play or move
 * the seek bar, wait for the state that follows, and compare match copies, results and panels.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Input;
using Zendria.Gallery.Match;

namespace Zendria.Client.MatchScene.Tests;

public sealed class ReplayViewerTests : IDisposable
{
    private readonly SceneFixture _game;

    public ReplayViewerTests()
    {
        // The replay has to be in place before the fixture is built, since the scene is meant to
        // start as a viewer of it.
        GameBootstrapper.replay = SampleReplay.Open();
        _game = new SceneFixture();
        _game.Until(MatchState.TurnStaging);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Whoever_presses_play_sees_every_turn_as_it_was_and_learns_how_it_went()
    {
        Assert.True(MatchDirector.SpectatorMode);
        // The recording is opened a second time, so seeking in this copy is the test's own measure
        // of each turn.
        var (scene, recorded) = (SceneFixture.Scene, SampleReplay.Open());
        for (var turn = 0; turn < recorded.TurnCount; turn++)
        {
            _game.Until(MatchState.TurnStaging);
            // Staging alone may still belong to the turn before; the bar's value tells that the
            // viewer has reached this one.
            _game.Host.StepUntil(() => scene.seekBar.Value == turn);
            Assert.True(recorded.SeekToTurnStart(turn, null));
            Assert.Equal(recorded.Match.GetStateHash(), SceneFixture.Match.GetStateHash());
            Assert.Equal(recorded.CurrentTurn.MatchTimeRemaining, scene.GameTimeLeft);
            scene.OnReplayPlayOneTurn();
            _game.Until(MatchState.TurnPlayback);
            // The expected result is built from the recorded match at the turn's start, with the
            // raw result rewound so that it is read from its beginning.
            Assert.Equal(Describe(new TurnResult(recorded.Match, recorded.CurrentTurn.RawResult.Rewind())), Describe(GameBootstrapper.netClient!.LatestTurnResult!));
        }

        _game.Host.StepUntil(() => scene.statsPanel.IsRunning);
        Assert.True(scene.announcer.HasText && scene.semaphores[0].IsRunning);
        Assert.Equal((recorded.EndHomeScore, recorded.EndAwayScore), (SceneFixture.Match.HomeScore, SceneFixture.Match.AwayScore));
        // Projecting to the text makes a failure print the messages.
        Assert.Empty(_game.Host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void The_bar_leads_to_any_turn_even_out_of_another_one()
    {
        var scene = SceneFixture.Scene;
        scene.seekBar.Value = 3;
        // All copies of the match must jump together. The literal also demands that there are
        // exactly three.
        Assert.Equal([3, 3, 3], GameBootstrapper.MatchCopies.Select(static match => match.TurnID));
        scene.OnReplayPlayOneTurn();
        _game.Until(MatchState.TurnPlayback);
        scene.seekBar.Value = 1;
        _game.Until(MatchState.TurnStaging);
        Assert.Equal([1, 1, 1], GameBootstrapper.MatchCopies.Select(static match => match.TurnID));
        scene.seekBar.Value = scene.seekBar.Max;
        scene.OnReplayPlayOneTurn();
        _game.Host.StepUntil(() => scene.statsPanel.IsRunning);
        scene.seekBar.Value = 1;
        // Seeking back from the end must also close the final statistics, which gets 60 steps to
        // happen.
        _game.Host.Step(60);
        Assert.False(scene.statsPanel.IsOpen);
        // Turn IDs count from 0 and the title from 1, so turn 1 is announced as 2.
        Assert.Equal(LocMan.Format("GAME_TURN_ID", 2), scene.announcer.titleText.Text);

        _game.Host.Press(Key.Escape);
        Assert.True(scene.menuShutter.IsRunning);
        EventSystem.Click(scene.menuShutter.Object.FindDeepChild("Leave")!);
        _game.Host.StepUntil(() => _game.Host.App.Scenes.ActiveIndex == 0);
    }

    // Without what depends on clocks.
    private static string Describe(TurnResult turn)
    {
        // The stats are reset on the result that is passed in, before it is serialised; the test
        // does not read either result again afterwards.
        foreach (var stats in turn.DeltaStats) stats.Reset();
        return turn.SerializeToJSON().ToString();
    }
}
