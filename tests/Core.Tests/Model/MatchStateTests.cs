/*
 * Checks MatchSnapshot as the state of play: its hash, who kicks off, powerup points, player
 * lookup, and the verdicts of IsActionValid. Matches come from KickOff, whose callback can adjust
 * the rules. Several tests change one match step by step, so each expectation depends on the lines
 * above it and the order of the statements matters. Move and Kick build actions that are judged
 * without being queued.
 */
namespace Zendria.Core.Tests.Model;

public sealed class MatchStateTests
{
    [Fact]
    public void Kick_off_gives_the_recorded_hashes()
    {
        var match = KickOff.ByAway();
        // MatchFormTests expects the same number for this kick-off after reading it back, so a
        // change to the hash shows in both places.
        Assert.Equal(1747682579, match.GetStateHash());
        Assert.Equal(
            "{{4,8|2,9|6,10|4,12|4,15},{4,7|6,6|2,5|4,3|4,0}},T=0,PWB=A1,LP=A1,Home=0,Away=0",
            match.GetStateInfoHash());

        match.ResetBall(-1);
        Assert.Equal(559488549, match.GetStateHash());
        match.PlayerWithBall = null;
        match.LastBallPossesion = match.Player("A3");
        (match.TurnID, match.HomeScore, match.AwayScore) = (5, 2, 1);
        Assert.Equal(650579904, match.GetStateHash());
        match.Player("H1").VisX = 0;
        match.HomePts = 3;
        // Neither VisX nor the powerup points count towards the hash, so changing them leaves it
        // alone.
        Assert.Equal(650579904, match.GetStateHash());
        Assert.Equal(539527247u, MatchSnapshot.hash(uint.MaxValue));
        Assert.Equal(1722258072u, MatchSnapshot.hash(2));
    }

    [Fact]
    public void Whoever_conceded_kicks_off()
    {
        var match = KickOff.ByHome();
        // Holds the side that scored, not the one that conceded: 0 gives the ball to A1, and 1
        // gives it to H1.
        match.LastGoalScored = 0;
        match.ResetBall(0);
        Assert.Equal("A1", match.PlayerWithBall?.MatchCode.ToString());
        match.LastGoalScored = 1;
        match.ResetBall(0);
        Assert.Equal("H1", match.PlayerWithBall?.MatchCode.ToString());
    }

    [Fact]
    public void It_is_a_kick_off_only_with_the_ball_and_everybody_in_their_places()
    {
        var match = KickOff.ByAway();
        Assert.True(match.IsKickOff);
        match.BallPosition = match.Player("A3").Position;
        Assert.False(match.IsKickOff);
        // Puts the ball back, so that the next check fails only because A3 has left its place.
        match.ResetBall(-1);
        match.Player("A3").Place(0, 0);
        Assert.False(match.IsKickOff);
    }

    [Fact]
    public void Power_up_points_are_scaled_and_capped()
    {
        var match = KickOff.ByHome(rules =>
            (rules.PowerupPtsMultiplier, rules.PowerupPtsDivisor, rules.PowerupPtsMax) = (3, 2, 100));
        match.AwardPowerupPts(0, 5);
        // Multiplying comes before the whole-number division: 5 x 3 / 2 = 7, with the half
        // dropped.
        Assert.Equal(7, match.HomePts);
        match.Rules.PowerupPtsMultiplier = 2;
        match.HomePts = 90;
        // Now 20 x 2 / 2 = 20 would make 110, so the cap of 100 applies. Side 2 does not exist,
        // and awarding it points changes nothing.
        match.AwardPowerupPts(0, 20);
        match.AwardPowerupPts(2, 20);
        Assert.Equal(100, match.HomePts);
        // Spending is all or nothing: 101 is refused and all 100 points remain, which the next
        // line shows by leaving 60.
        Assert.False(match.SpendPowerupPts(0, 101));
        Assert.True(match.SpendPowerupPts(0, 40));
        Assert.Equal((60, 0), (match.GetPowerupPts(0), match.GetPowerupPts(2)));
    }

    [Fact]
    public void Players_are_found_by_any_text()
    {
        var match = KickOff.ByHome();
        Assert.Equal((1, 4), (match.Player("A5").MatchTeamID, match.Player("A5").MatchPlayerID));
        // Codes count from 1 while MatchPlayerID counts from 0, so with five players H0 and H6
        // both miss. "H001" is refused although its number is 1.
        Assert.All(["", "H", "H0", "H6", "X1", "--", "H001"], code => Assert.Null(match.GetPlayerByMatchCode(code)));
        Assert.Null(match.GetPlayer(0, -1));
        Assert.Null(match.GetPlayer(2, 0));
    }

    [Fact]
    public void A_match_needs_two_different_teams()
    {
        var match = KickOff.ByHome();
        Assert.True(match.PrepareMatch(-1));
        var alone = new MatchSnapshot(
            match.Rules, match.HomeTeam, match.HomeFormation, match.HomeTeam, match.HomeFormation);
        // Fails because the same team stands on both sides. The match below fails because the away
        // side is missing.
        Assert.False(alone.PrepareMatch(-1));
        Assert.False(new MatchSnapshot(match.Rules, match.HomeTeam, match.HomeFormation, null, null).PrepareMatch(-1));
    }

    [Fact]
    public void A_refused_action_says_why()
    {
        // A maximum of 0 points switches powerups off, which the check with "sprint" relies on.
        var match = KickOff.ByHome(rules => rules.PowerupPtsMax = 0);
        match.Rules.AddPowerup(new PowerupDefinition { Tag = "zero" });
        match.Rules.AddPowerup(new PowerupDefinition { Tag = "sprint" });
        Check("H2", Kick(4, 8), "Can't kick when this isn't the player with the ball");
        Check("H2", Move(-1, 0), "Trying to move out of bounds");
        Check("H1", Kick(4, 16), "Trying to kick out of bounds");
        Check("H1", Kick(0, 0), "Can't kick to this field");
        Check("H2", Move(2, 8), "Can't move to this field");
        Check("H1", Kick(6, 10, moveX: 0, moveY: 0), "Can't move to this field");
        Check("H1", Kick(6, 10), "");
        match.Player("H2").Action.PowerupID = 1;
        Check("H2", Move(3, 8, 1), "Trying to use a powerup (sprint), but powerups are disabled");
        // H1's kick to this tile was accepted just above, so the refusal below comes only from the
        // missing ball.
        match.PlayerWithBall = null;
        Check("H1", Kick(6, 10), "Can't kick if noone has the ball");

        // H1 stands on 4,8, which blocks H2. Once H1 plans to go to 5,7 the tile counts as free,
        // but H3 can then no longer take 5,7, because planned places count as taken.
        match.Player("H2").Place(3, 9);
        Check("H2", Move(4, 8), "Move to the same tile is invalid");
        match.Player("H1").EnqueueMoveTo(5, 7);
        Check("H2", Move(4, 8), "");
        match.Player("H3").Place(6, 8);
        Check("H3", Move(5, 7), "Can't move, another player is, or will be, at the same tile");

        void Check(string code, PlayerAction action, string message) =>
            Assert.Equal(message, match.IsActionValid(match.Player(code), action).Message);
    }

    [Fact]
    public void A_power_up_must_be_paid_for()
    {
        var match = KickOff.ByHome(rules =>
        {
            rules.AddPowerup(new PowerupDefinition { Tag = "zero" });
            rules.AddPowerup(new PowerupDefinition { Tag = "sprint", Cost = 3 });
        });
        var player = match.Player("H2");
        player.Action.PowerupID = 1;
        player.EnqueueMoveTo(3, 8);
        Assert.Equal("Not enough points for powerup (sprint) activation", match.IsActionValid(player).Message);
        // Exactly the price is enough: 3 points for a cost of 3.
        match.HomePts = 3;
        Assert.True(match.IsActionValid(player));
        Assert.Equal(3, match.TotalPowerupCost(0));
    }

    /// <summary>
    /// The move flag stays set even for a negative x, so that such a move reaches the bounds check.
    /// The -1 values stand for no kick target and no powerup.
    /// </summary>
    private static PlayerAction Move(int x, int y, int powerup = -1) => new(true, x, y, false, false, -1, -1, powerup);

    /// <summary>
    /// A negative moveX means that the kick comes without a move.
    /// </summary>
    private static PlayerAction Kick(int x, int y, int moveX = -1, int moveY = -1) =>
        new(moveX >= 0, moveX, moveY, true, false, x, y, -1);
}
