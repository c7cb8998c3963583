/*
 * Checks which words pop up above the players when a processed turn is shown. Each test plans a
 * kick in the match of HudFixture, and Read has the TurnProcessor work it out, shows the events of
 * one step and looks for the localised texts among the labels in popupContainer. The words appear
 * with the animation, so the scene has to run on a little before they are looked for.
 */
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.Tests.MatchScene.Hud;

/// <summary>The words above a player who does something.</summary>
public sealed class PopupWordTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_reads_of_a_kick_when_the_kicker_runs_on_with_the_ball(bool runs)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var kicker = HudFixture.Match.PlayerWithBall!;
        // Backwards, where nobody stands.
        var (x, y) = (kicker.PosX, kicker.PosY + (kicker.MatchTeamID == 0 ? 1 : -1));
        // The run is ordered after the kick and to the same cell, so the kicker follows his own
        // ball.
        Assert.True(kicker.EnqueueKickTo(x, y) && (!runs || kicker.EnqueueMoveTo(x, y)));
        Assert.Equal(runs ? [] : ["GEV_KICK"], Read(game, 0, "GEV_KICK"));
    }

    [Fact]
    public void Whoever_stops_a_high_ball_stood_too_close_to_be_flown_over()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var (match, kicker) = (HudFixture.Match, HudFixture.Match.PlayerWithBall!);
        var cells = Enumerable.Range(0, match.Rules.FieldWidth * match.Rules.FieldLength).Select(i => (X: i % match.Rules.FieldWidth, Y: i / match.Rules.FieldWidth));
        // Takes the first cell, row by row, for which GetKickValueForField gives 2.
        var target = cells.First(cell => kicker.GetKickValueForField(cell.X, cell.Y, -1) == 2);
        Assert.True(kicker.EnqueueKickTo(target.X, target.Y));
        // Puts an opponent on the first step of the ball's way, where a high ball can still be
        // stopped.
        var opponent = match.GetPlayer(1 - kicker.MatchTeamID, 0)!;
        (opponent.PosX, opponent.PosY) = (kicker.GetKickQueueStep(0).X, kicker.GetKickQueueStep(0).Y);
        string[] expected = ["GEV_TAKEDOWN", "GEV_WHY_TOO_CLOSE"];
        Assert.Equal(expected, Read(game, 1, expected));
    }

    private static IEnumerable<string> Read(HudFixture game, int step, params string[] keys)
    {
        AnimationSetup.displayEvents(step, TurnProcessor.Process(HudFixture.Match, null, false));
        game.Step(0.3f);
        var texts = string.Join('\n', HudFixture.Scene.popupContainer.GetComponentsInChildren<Label>().Select(static label => label.Text));
        // Gives back the keys in the order they were asked for, not in that of the labels, so the
        // expected arrays can be compared directly.
        return keys.Where(key => texts.Contains(LocMan.Get(key), StringComparison.Ordinal));
    }
}
