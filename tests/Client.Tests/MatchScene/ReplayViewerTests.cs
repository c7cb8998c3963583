using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Gallery.Matches;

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

    public void Dispose()
    {
        GameBootstrapper.replay = null;
        _game.Dispose();
    }

    [Fact]
    public void The_bar_puts_everybody_at_the_start_of_a_turn_which_then_plays_as_recorded()
    {
        Assert.True(DoZiriVadeded.SpectatorMode);
        var scene = SceneFixture.Scene;
        scene.seekBar.Value = 3;
        Assert.Equal([3, 3, 3], new[] { GameBootstrapper.netClient, GameBootstrapper.otherClient }
            .Select(static client => client?.CurrentMatch?.TurnID).Append(GameBootstrapper.netServer?.CurrentMatch?.TurnID));
        var recorded = SampleReplay.Open();
        Assert.True(recorded.SeekToTurnStart(4, null));
        scene.OnReplayPlayOneTurn();
        _game.Until(MatchState.TurnPlayback);
        _game.Until(MatchState.TurnStaging);
        Assert.Equal(4, scene.seekBar.Value);
        Assert.Equal(recorded.Match.GetStateHash(), SceneFixture.Match.GetStateHash());
        Assert.Empty(_game.Host.Errors.Select(static error => error.Text));
    }
}
