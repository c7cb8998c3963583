/*
 * Replays fixed situations and compares them with exact stories, ball paths, statistics and state
 * hashes. Each test starts from a kick-off, places the ball or plans kicks, and calls Play, which
 * also carries the outcome over into the match. The hashes pin the resulting state as a whole, so
 * a change in the rules or in the hashing shows up here even where the story stays the same.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

/// <summary>Turns with known outcomes. Matches recorded elsewhere rely on exactly these events and states.</summary>
public sealed class RecordedTurnTests
{
    [Fact]
    public void A_short_pass_reaches_a_team_mate()
    {
        var match = KickOff.ByHome();
        match.Kick("H1", 6, 10);
        var turn = match.Play();

        // Two diagonal steps lead from (4,8) to (6,10), so the pass arrives at time 2.
        Assert.Equal("0 Kick H1 (4,8) 0 x0\n2 ShortPass H3 (6,10) 70 x1", turn.Story());
        Assert.Equal("4,8:H1 5,9 6,10:H3", turn.BallPath());
        Assert.Equal([2, 0, 1, 0, 70, 0], StatsOf(turn));
        Assert.Equal("H3", match.PlayerWithBall?.MatchCode.ToString());
        Assert.Equal(1695083917, match.GetStateHash());
    }

    [Fact]
    public void An_opponent_on_the_way_intercepts()
    {
        var match = KickOff.ByHome();
        match.Kick("H1", 4, 5);
        var turn = match.Play();

        Assert.Equal("0 Kick H1 (4,8) 0 x0\n1 Intercept A1 (4,7) 150 x1", turn.Story());
        // The turn goes on after the interception at time 1. Its four steps are split in the
        // possession figures as 1 for home and 3 for away.
        Assert.Equal(4, turn.Length);
        Assert.Equal([1, 3, 0, 0, 0, 150], StatsOf(turn));
        Assert.Equal(391710247, match.GetStateHash());
    }

    [Fact]
    public void A_goal_ends_the_turn_and_lines_up_the_kick_off()
    {
        var match = KickOff.ByHome();
        match.GiveBallTo("H1", 5, 3);
        match.Kick("H1", 5, 0);
        var turn = match.Play();

        // The tile in an event is the player's, not the ball's: H1 is still on (5,3) when the ball
        // reaches row 0 three steps later.
        Assert.Equal("0 Kick H1 (5,3) 0 x0\n3 Goal H1 (5,3) 500 x1", turn.Story());
        Assert.Equal("5,3:H1 5,2 5,1 5,0", turn.BallPath());
        Assert.Equal(TurnResultType.HomeGoal, turn.Type);
        Assert.True(turn.BallLine[3].AwayGoalReached);
        Assert.Equal(1, turn.DeltaStats[0].ShotsOnTarget);
        Assert.Equal([1, 0, 0, 1], [match.HomeScore, match.AwayScore, match.LastGoalScored, match.TurnID]);
        // The side that conceded has the ball for the next kick-off.
        Assert.Equal("A1", match.PlayerWithBall?.MatchCode.ToString());
        Assert.Equal(1153012622, match.GetStateHash());
    }

    [Fact]
    public void A_relay_plays_on_at_once_and_awards_add_up()
    {
        var match = KickOff.ByHome();
        match.Player("H3").Equip(powerup => powerup.RelayBall = true);
        // H3 does not have the ball yet; its kick is an order that waits for the relay.
        match.Kick("H3", 4, 12);
        match.Kick("H1", 6, 10);
        var turn = match.Play();

        // The raw string takes its line breaks from the source text, so they must be the plain \n
        // that the story uses.
        Assert.Equal("""
            0 Kick H1 (4,8) 0 x0
            2 ShortPass H3 (6,10) 70 x1
            2 Relay H3 (6,10) 100 x2
            2 Kick H3 (6,10) 0 x0
            4 ShortPass H4 (4,12) 70 x3
            """, turn.Story());
        // Awards are multiplied by their place in the chain: 70 x 1 + 100 x 2 + 70 x 3 = 480.
        Assert.Equal(480, match.HomeXP);
        Assert.Equal(5, turn.Length);
        Assert.Equal(671817562, match.GetStateHash());
    }

    [Fact]
    public void Two_who_relay_to_each_other_come_to_an_end()
    {
        var match = KickOff.ByHome();
        match.Player("H3").Equip(powerup => powerup.RelayBall = true);
        match.Player("H4").Equip(powerup => powerup.RelayBall = true);
        match.Kick("H3", 4, 12);
        match.Kick("H4", 6, 10);
        match.Kick("H1", 6, 10);
        var turn = match.Play();

        // The passes arrive at times 2, 4 and 6. H3 and H4 each relay once, and when the ball
        // comes back to H3 it stays there.
        Assert.Equal(7, turn.Length);
        // 70 x 1 + 100 x 2 + 70 x 3 + 100 x 4 + 70 x 5 = 1230.
        Assert.Equal(1230, match.HomeXP);
        Assert.Equal("H3", match.PlayerWithBall?.MatchCode.ToString());
        // This is the hash of the single short pass to H3: the same final state, although far more
        // experience was earned.
        Assert.Equal(1695083917, match.GetStateHash());
    }

    [Theory]
    [InlineData(3, "2 Goal H1 (4,2) 500 x1", TurnResultType.HomeGoal)]
    [InlineData(4, "2 Save A5 (4,0) 300 x1", TurnResultType.OK)]
    public void A_penalty_counts_or_is_saved_and_is_over(int keeperColumn, string outcome, TurnResultType type)
    {
        var match = KickOff.ByAway();
        match.HomePenalty = true;
        match.PrepareForPenalty(1);
        // The keeper already stands in column 4, so only the other case needs a move. H1 gets no
        // order and still kicks.
        if (keeperColumn != 4)
            match.Move("A5", keeperColumn, 0);
        var turn = match.Play();

        Assert.Equal($"0 Kick H1 (4,2) 0 x0\n{outcome}", turn.Story());
        Assert.Equal(type, turn.Type);
        Assert.False(match.PenaltyMode);
        // One more turn shows that the match can go on normally after the penalty.
        match.Play();
    }

    // Possession, passes and experience, home and away.
    private static int[] StatsOf(TurnResult turn) =>
    [
        turn.DeltaStats[0].BallPossesion, turn.DeltaStats[1].BallPossesion,
        turn.DeltaStats[0].Passes, turn.DeltaStats[1].Passes,
        turn.DeltaStats[0].XPEarned, turn.DeltaStats[1].XPEarned,
    ];
}
