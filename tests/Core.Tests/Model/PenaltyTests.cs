/*
 * Tests how a match places its players for a penalty and how a penalty shoot-out is kept. The
 * penalty tests take a match from KickOff, call PrepareForPenalty and read the resulting positions
 * and legal moves. The shoot-out tests call StartPenaltyShootout first and then set TurnID by
 * hand; it counts the kicks taken, and the side to kick, the end and the visible results follow
 * from it.
 */
namespace Zendria.Core.Tests.Model;

public sealed class PenaltyTests
{
    [Fact]
    public void The_taker_may_kick_to_all_three_columns_and_last_touched_the_ball()
    {
        var match = KickOff.ByAway();
        match.HomePenalty = true;
        // The argument is the side whose goal is shot at: 1 puts H1 two rows from row 0, and 0 in
        // the next test puts A1 on 13, two rows from row 15.
        match.PrepareForPenalty(1);
        var taker = match.Player("H1");
        Assert.Equal(new FPoint(4, 2), taker.Position);
        Assert.Equal(new FPoint(4, 0), match.Player("A5").Position);
        Assert.Same(taker, match.PlayerWithBall);
        Assert.Same(taker, match.LastBallPossesion);
        Assert.All([3, 4, 5], column =>
        {
            Assert.True(taker.EnqueueKickTo(column, 0));
            Assert.True(taker.IsHighKicking);
            Assert.True(match.IsActionValid(taker));
        });
        Assert.True(match.Player("A5").EnqueueMoveTo(3, 0));
        Assert.True(match.IsActionValid(match.Player("A5")));
        Assert.False(match.Player("H2").EnqueueMoveTo(3, 8));
    }

    [Fact]
    public void Players_before_the_goal_make_room_for_the_taker()
    {
        var match = KickOff.ByHome();
        match.Player("A2").Place(2, 14);
        match.Player("A3").Place(2, 12);
        match.Player("H2").Place(2, 11);
        // A2 stands between the taker's row 13 and the goal, so it must leave. Rows 12 and 11 of
        // its column are held by A3 and H2, which leaves 10; A3 is already clear and stays.
        match.PrepareForPenalty(0);
        Assert.Equal(new FPoint(4, 13), match.Player("A1").Position);
        Assert.Equal(new FPoint(2, 10), match.Player("A2").Position);
        Assert.Equal(new FPoint(2, 12), match.Player("A3").Position);
    }

    [Fact]
    public void A_penalty_area_as_long_as_the_pitch_ends_at_its_edge()
    {
        var match = KickOff.ByHome(rules =>
        {
            var json = rules.SerializeToJSON();
            json["penaltyLength"] = 16;
            rules.DeserializeFromJSON(json);
        });
        // Sixteen rows from row 0 would lie beyond the last row, 15, so the position is held at
        // 15.
        match.PrepareForPenalty(1);
        Assert.Equal(15, match.Player("H2").PosY);
    }

    /// <summary>
    /// A lead decides once the other side's remaining kicks out of five can't level it. After 6
    /// kicks away has 2 left, so 3-0 is over but 2-0 is not; after 9 it has 1 left, so 2-0 is over
    /// but 1-0 is not.
    /// </summary>
    [Theory]
    [InlineData(6, 3, 0, true)]
    [InlineData(5, 4, 0, true)]
    [InlineData(9, 2, 0, true)]
    [InlineData(11, 5, 4, true)]
    [InlineData(6, 2, 0, false)]
    [InlineData(9, 1, 0, false)]
    [InlineData(10, 4, 4, false)]
    [InlineData(30, 5, 4, false)]
    public void A_shoot_out_ends_when_it_is_decided(int kicks, int home, int away, bool done)
    {
        var match = KickOff.ByHome();
        match.StartPenaltyShootout(false);
        (match.TurnID, match.HomeScore, match.AwayScore) = (kicks, home, away);
        Assert.Equal(done, match.PenaltyShootoutDone);
    }

    [Fact]
    public void The_sides_take_turns_until_the_last_sudden_death_kick()
    {
        var match = KickOff.ByHome();
        match.StartPenaltyShootout(false);
        Assert.Equal([0, 1, 0, 1, 1, -1], new[] { 0, 1, 10, 11, 29, 30 }.Select(kicks =>
        {
            // Select runs lazily while the assertion compares, and the last item leaves TurnID at
            // 30, on which the assertion below relies.
            match.TurnID = kicks;
            return match.PenaltyShootoutSide;
        }));
        Assert.Equal((-1, -1, false), (match.PenaltyShootoutKick, match.PenaltyShootoutWave, match.PenaltyShootoutSuddenDeathPhase));
    }

    [Theory]
    [InlineData(false, "Hit Miss Unknown", "Miss Unknown Unknown")]
    [InlineData(true, "Hit Unknown Unknown", "Miss Miss Unknown")]
    public void The_results_show_as_far_as_they_are_known(bool awayFirst, string home, string away)
    {
        var match = KickOff.ByHome();
        // Stored before the start, this hit must be wiped by it: away's first kick shows as a miss
        // below.
        match.SetShootoutState(1, 0, true);
        match.StartPenaltyShootout(awayFirst);
        match.SetShootoutState(0, 0, true);
        match.SetShootoutState(0, 5, true);
        // Three kicks give the side that began two results and the other side one; later kicks
        // stay Unknown.
        match.TurnID = 3;
        Assert.Equal((home, away), (Show(0), Show(1)));

        // Now six kicks each are over, and the hit stored for kick 5 must not show at kick 4.
        match.TurnID = 12;
        Assert.Equal(MatchSnapshot.ShootoutState.Miss, match.GetShootoutState(0, 4));

        string Show(int side) =>
            string.Join(' ', Enumerable.Range(0, 3).Select(kick => match.GetShootoutState(side, kick)));
    }
}
