/*
 * Plays single turns in which players carry power-ups and checks what each one changes. A test
 * equips players, plans moves or kicks, calls Play and compares the story, which lists time,
 * event, player, tile, award and multiplier. Some tests also read the timelines in the turn result
 * or the match state after it. Equip has to come before Play, since the power-up takes effect in
 * that turn.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

public sealed class PowerupTurnTests
{
    /// <summary>
    /// The test framework creates a new instance for each test case, so each starts from a fresh
    /// kick-off.
    /// </summary>
    private readonly MatchSnapshot _match = KickOff.ByHome();

    [Fact]
    public void Whoever_waits_for_a_kick_meets_the_ball()
    {
        _match.Player("H3").Equip(powerup => powerup.ActionDelay = true);
        _match.Player("H3").Place(6, 11);
        _match.Move("H3", 6, 10);
        _match.Kick("H1", 6, 10);
        var turn = _match.Play();

        Assert.Equal("0 Kick H1 (4,8) 0 x0\n1 Tactics H3 (6,11) 100 x1\n2 ShortPass H3 (6,10) 70 x2", turn.Story());
        // The second 0 is the step H3 spends waiting. It therefore reaches (6,10) at time 2, just
        // when the ball arrives from (4,8) by way of (5,9).
        Assert.Equal([0, 0, 1, 2], Enumerable.Range(0, 4).Select(s => turn.PlayerLines[0][2][s].T));
    }

    [Fact]
    public void A_turn_in_which_everybody_waits_still_has_a_step()
    {
        foreach (var side in "HA")
        {
            for (var i = 1; i <= 5; i++)
                _match.Player($"{side}{i}").Equip(powerup => powerup.ActionDelay = true);
        }
        // Nobody acts, yet the turn must have a length of one and still count, taking TurnID from
        // 0 to 1.
        Assert.Equal(1, _match.Play().Length);
        Assert.Equal(1, _match.TurnID);
    }

    [Fact]
    public void A_leap_takes_the_ball_on_its_way()
    {
        // A1 holds the ball on (3,8), between H2's start on (2,9) and its target (3,6), so H2 can
        // take it without stopping there.
        _match.GiveBallTo("A1", 3, 8);
        _match.Player("H2").Equip(powerup => powerup.MoveFieldSkip = powerup.BallImmunity = true);
        _match.Move("H2", 3, 6);
        var turn = _match.Play();

        Assert.Contains("2 Tackle H2 (3,8)", turn.Story());
        Assert.Equal("H2", _match.PlayerWithBall?.MatchCode.ToString());
        Assert.True(turn.PlayerLines[0][1][1].SkipMove);
    }

    /// <summary>
    /// Towards (4,5) the ball passes over (4,7) and lands on (4,6). The target (5,7) is only one
    /// tile away, so it lands there.
    /// </summary>
    [Theory]
    [InlineData(4, 5, "4,6")]
    [InlineData(5, 7, "5,7")]
    public void A_blitz_lands_on_the_second_tile_or_on_the_only_one(int x, int y, string landing)
    {
        _match.Player("H1").Equip(powerup => powerup.KickFieldSkip = true);
        _match.Kick("H1", x, y);
        var turn = _match.Play();

        Assert.StartsWith("0 Kick H1 (4,8) 0 x0\n1 Blitz H1 (4,8) 50 x1", turn.Story());
        Assert.StartsWith($"4,8:H1 {landing}", turn.BallPath());
        Assert.True(turn.BallLine[0].SkipKick);
    }

    [Fact]
    public void A_relay_without_a_planned_kick_keeps_the_ball()
    {
        _match.Player("H3").Equip(powerup => powerup.RelayBall = true);
        _match.Kick("H1", 6, 10);
        // H3 is equipped but has no kick order, so the pass simply ends with it.
        Assert.DoesNotContain("Relay", _match.Play().Story());
        Assert.Equal("H3", _match.PlayerWithBall?.MatchCode.ToString());
    }

    [Fact]
    public void Every_opponent_on_the_tile_is_one_more_foul()
    {
        _match.Player("H2").Equip(powerup => powerup.ProvokePenalty = true);
        // Two opponents share the tile with H2, which gives two fouls at the same time with
        // multipliers 1 and 2.
        foreach (var code in new[] { "H2", "A2", "A3" })
            _match.Player(code).Place(3, 1);
        var turn = _match.Play();

        Assert.Equal("0 Foul H2 (3,1) 150 x1\n0 Foul H2 (3,1) 150 x2", turn.Story());
        Assert.Equal(TurnResultType.HomePenalty, turn.Type);
        Assert.True(_match.HomePenalty);
        Assert.Equal([new FPoint(4, 2), new FPoint(4, 0)], [_match.BallPosition, _match.Player("A5").Position]);
        // The power-up order is gone after the turn, so it does not carry over into the penalty.
        Assert.Equal(-1, _match.Player("H2").Action.PowerupID);
    }

    [Fact]
    public void Only_a_standing_opponent_beside_the_kicker_takes_a_lob()
    {
        // The offset (0, -3) is that of the kick from (4,8) to (4,5) planned below.
        _match.Rules.GetPlayerType("atk01")!.GetKickMask(0)!.SetMaskValueC(0, -3, 2, false);
        _match.Kick("H1", 4, 5);
        Assert.Contains("1 InterceptLob A1 (4,7) 250 x1", _match.Play().Story());

        _match.GiveBallTo("H1", 4, 8);
        // A1 now stands two tiles from H1 instead of next to it, so the same kick passes without
        // it.
        _match.Player("A1").Place(4, 6);
        _match.Kick("H1", 4, 5);
        Assert.DoesNotContain("A1", _match.Play().Story());
    }

    [Fact]
    public void Spending_more_than_there_is_names_the_side()
    {
        _match.Player("H1").Equip(powerup => powerup.Cost = 3);
        _match.Player("A1").Equip(powerup => powerup.Cost = 3);
        // Both sides plan to spend 3 points and have none, and home is reported first. A failed
        // Play leaves the orders standing, so the same plan is tried again after each submission.
        var failure = Assert.Throws<TurnProcessingException>(_match.Play);
        Assert.Equal("Home team is trying to use 3 powerup points, but only has 0", failure.Message);
        Assert.Equal(UserSide.Home, failure.OffendingSide);

        Assert.True(TurnProcessor.HandleHomeSubmit(_match, 3, false));
        Assert.Equal(UserSide.Away, Assert.Throws<TurnProcessingException>(_match.Play).OffendingSide);
        TurnProcessor.HandleAwaySubmit(_match, 12, true);
        var turn = _match.Play();
        // Home has spent its points exactly and away keeps 2. The turn times are the 3 and 12
        // handed in with the submissions.
        Assert.Equal([0, 2, 3, 12], [_match.HomePts, _match.AwayPts, turn.DeltaStats[0].TurnTime, turn.DeltaStats[1].TurnTime]);
    }
}
