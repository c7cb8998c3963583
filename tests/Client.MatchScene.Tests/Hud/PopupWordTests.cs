/*
 * Checks which localised words appear over a player when a step of a turn is shown, and above all
 * which reason is given for losing or winning the ball. A test arranges players and orders in
 * HudFixture.Match, by hand or through the helpers of ArrangedTurn, and lets TurnProcessor work
 * out the turn. Read then displays one step of it and returns those of the offered keys whose text
 * is on screen. Keys that must not appear are offered along with the expected ones, since a key
 * that is not offered can't be noticed.
 */
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Tests.Visuals.ArrangedTurn;

namespace Zendria.Client.MatchScene.Tests.Hud;

/// <summary>The words above a player who does something.</summary>
public sealed class PopupWordTests
{
    /// <summary>
    /// These are searched for in addition to the expected reason, so that a second or a wrong
    /// explanation makes the comparison fail.
    /// </summary>
    private static readonly string[] s_reasons =
        ["GEV_WHY_SAME_TILE", "GEV_WHY_BOTH", "GEV_WHY_IN_THE_WAY", "GEV_WHY_RAN_IN", "GEV_WHY_RAN_OVER", "GEV_WHY_EARLIER", "GEV_WHY_OWN_KICK", "GEV_WHY_FIRST", "GEV_WHY_TOO_CLOSE"];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_reads_of_a_kick_when_the_kicker_runs_on_with_the_ball(bool runs)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var kicker = HudFixture.Match.PlayerWithBall!;
        // Backwards, where nobody stands.
        var (x, y) = (kicker.PosX, kicker.PosY + (kicker.MatchTeamID == 0 ? 1 : -1));
        // The kick is queued before the run, and the run is queued only when the case asks for it.
        // Both go to the same neighbouring tile, so the runner arrives where his own ball lies.
        Assert.True(kicker.EnqueueKickTo(x, y) && (!runs || kicker.EnqueueMoveTo(x, y)));
        Assert.Equal(runs ? [] : ["GEV_KICK"], Read(game, 0, "GEV_KICK"));
    }

    [Fact]
    public void Whoever_stops_a_high_ball_stood_too_close_to_be_flown_over()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var (match, kicker) = (HudFixture.Match, HudFixture.Match.PlayerWithBall!);
        // Counts through the pitch row by row: with a width of 9, i = 20 gives column 2 and row 2.
        var cells = Enumerable.Range(0, match.Rules.FieldWidth * match.Rules.FieldLength).Select(i => (X: i % match.Rules.FieldWidth, Y: i / match.Rules.FieldWidth));
        // Takes the first tile that this kicker reaches with kick value 2. First throws if there
        // is none, so the test can't go on with a wrong kind of kick.
        var target = cells.First(cell => kicker.GetKickValueForField(cell.X, cell.Y, -1) == 2);
        Assert.True(kicker.EnqueueKickTo(target.X, target.Y));
        // The opponent is set on the first tile of the ball's path, which is known only once the
        // kick is queued. 1 - MatchTeamID turns team 0 into 1 and 1 into 0.
        var opponent = match.GetPlayer(1 - kicker.MatchTeamID, 0)!;
        (opponent.PosX, opponent.PosY) = (kicker.GetKickQueueStep(0).X, kicker.GetKickQueueStep(0).Y);
        string[] expected = ["GEV_TAKEDOWN", "GEV_WHY_TOO_CLOSE"];
        Assert.Equal(expected, Read(game, 1, expected));
    }

    [Fact]
    public void Whoever_only_runs_to_the_kickers_feet_is_flown_over()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var turn = Play("47*42", "56>46", "42");
        // Makes sure that the ball really flies high in this arrangement; otherwise the words
        // about being flown over would prove nothing.
        Assert.True(turn.BallLine[1].HighFly);
        Assert.Equal(["GEV_LONG_PASS", "GEV_WHY_OVER_RUNNER"], Read(game, 5, turn, ["GEV_LONG_PASS", "GEV_WHY_OVER_RUNNER"]));
    }

    [Theory]
    [InlineData("44", "45>44", null, "GEV_STEAL", "GEV_WHY_SAME_TILE")]
    [InlineData("44>45", "45", null, "GEV_STEAL", "GEV_WHY_SAME_TILE")]
    [InlineData("44>45", "46>45", null, "GEV_STEAL", "GEV_WHY_SAME_TILE")]
    [InlineData("44*42", "42", "42", "GEV_INTERCEPT", "GEV_WHY_BOTH")]
    [InlineData("44*42", "43", null, "GEV_INTERCEPT", "GEV_WHY_IN_THE_WAY")]
    [InlineData("44*42", "53>43", null, "GEV_INTERCEPT", "GEV_WHY_RAN_IN")]
    [InlineData("44*43", "43", "45>43", "GEV_INTERCEPT", "GEV_WHY_EARLIER")]
    [InlineData("44*43>43", "43", null, "GEV_INTERCEPT", "GEV_WHY_OWN_KICK")]
    public void Whoever_loses_the_ball_reads_why(string owner, string rival, string? mate, string word, string reason)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var turn = Play(owner, rival, mate);
        // The moment of loss differs between the cases, so the step is looked up: the first one
        // with an event of team 1, the rival's side.
        var step = turn.Events.FindIndex(static events => events.Exists(static happened => happened.TeamID == 1));
        Assert.Equal([word, reason], Read(game, step, turn, [word, .. s_reasons]));
    }

    [Fact]
    public void Whoever_fetches_a_ball_that_a_mate_left_lying_reads_of_no_pass()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        Scatter(match);
        (match.PlayerWithBall, match.LastBallPossesion, match.BallPosition) = (null, match.GetPlayer(0, 0), Tile("44"));
        Place(match.GetPlayer(0, 2)!, "45>44");
        Assert.Equal(["GEV_PICK_UP"], Read(game, 1, "GEV_PICK_UP", "GEV_LONG_PASS", "GEV_SHORT_PASS"));
    }

    [Fact]
    public void A_goalkeeper_who_is_robbed_in_his_goal_has_held_the_ball_too_long()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        Scatter(match);
        var keeper = match.GetPlayer(0, 4)!;
        (keeper.Position, match.BallPosition, match.PlayerWithBall) = (new FPoint(4, 15), new FPoint(4, 15), keeper);
        // The robber starts beside the goalkeeper's tile (4, 15) and runs into it. As that tile is
        // the goal, taking the ball there ends the turn as an away goal, which is checked before
        // the words are.
        Defender(1).Position = new FPoint(5, 15);
        Assert.True(Defender(1).EnqueueMoveTo(4, 15));
        var turn = TurnProcessor.Process(match, null, false);
        Assert.Equal(TurnResultType.AwayGoal, turn.Type);
        Assert.Equal(["GEV_GOAL", "GEV_WHY_HELD"], Read(game, 1, turn, ["GEV_GOAL", "GEV_WHY_BESIDE", "GEV_WHY_HELD"]));
    }

    [Fact]
    public void The_replay_tells_again_why_a_goal_fell_but_nobody_earns_more()
    {
        using var game = new HudFixture(MatchState.PostGoal);
        var turn = Play("42>40", "41>42!", null);
        // Read after the turn has been worked out but before it is shown, so that a later
        // difference could come only from the showing.
        var experience = HudFixture.Scene.HomeSemaphore!.xpText.Text;
        Assert.Equal(["GEV_GOAL", "GEV_WHY_CROSSED"], Read(game, 2, turn, ["GEV_GOAL", "GEV_WHY_CROSSED"]));
        // Gives an award that should not happen enough time to be counted up on the board.
        game.Step(2);
        Assert.Equal(experience, HudFixture.Scene.HomeSemaphore!.xpText.Text);
    }

    [Fact]
    public void A_goalkeeper_who_gets_a_pass_beside_an_opponent_wins_it_as_he_is_in_his_goal()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        Scatter(match);
        var (passer, rival) = (match.GetPlayer(0, 2)!, match.GetPlayer(1, 2)!);
        match.GetPlayer(0, 4)!.Position = new FPoint(4, 15);
        (passer.Position, match.BallPosition, match.PlayerWithBall) = (new FPoint(3, 15), new FPoint(3, 15), passer);
        rival.Position = new FPoint(4, 14);
        // The pass and the rival's run end on the same goal tile in one turn, which puts both
        // players in dispute over the ball there.
        Assert.True(passer.EnqueueKickTo(4, 15) && rival.EnqueueMoveTo(4, 15));
        var turn = TurnProcessor.Process(match, null, false);
        Assert.Equal(["GEV_WHY_KEEPER"], Read(game, 1, turn, ["GEV_WHY_KEEPER", "GEV_WHY_IRON"]));
    }

    [Fact]
    public void A_goal_tells_that_an_iron_tackle_only_crossed_the_scorer()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var turn = Play("42>40", "41>42!", null);
        Assert.Equal(TurnResultType.HomeGoal, turn.Type);
        // GEV_WHY_FREE is offered as the tempting wrong reason: a rival was near and did tackle,
        // but changed places with the scorer instead of meeting him.
        Assert.Equal(["GEV_GOAL", "GEV_WHY_CROSSED"], Read(game, 2, turn, ["GEV_GOAL", "GEV_WHY_CROSSED", "GEV_WHY_FREE"]));
    }

    /// <summary>
    /// For tests that have queued their orders and need nothing else from the turn. Those that also
    /// inspect the result use the other overload, so that the orders are not processed a second
    /// time.
    /// </summary>
    private static IEnumerable<string> Read(HudFixture game, int step, params string[] keys) =>
        Read(game, step, TurnProcessor.Process(HudFixture.Match, null, false), keys);

    private static IEnumerable<string> Read(HudFixture game, int step, TurnResult turn, string[] keys)
    {
        AnimationSetup.displayEvents(step, turn);
        game.Step(0.3f);
        var texts = string.Join('\n', HudFixture.Scene.popupContainer.GetComponentsInChildren<Label>().Select(static label => label.Text));
        // A localised text may hold the marker "${|S}", and what stands on either side of it can
        // end up in different labels. It is cut there, and a key counts when all its trimmed
        // pieces occur somewhere in the joined texts. The result follows the order of the keys
        // passed in, not that on screen.
        return keys.Where(key => LocMan.Get(key).Split("${|S}").All(part => texts.Contains(part.Trim(), StringComparison.Ordinal)));
    }
}
