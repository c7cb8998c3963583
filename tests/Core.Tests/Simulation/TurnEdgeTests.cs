/*
 * Covers unusual states and inputs around a turn: a ball without an owner, impossible orders, a
 * shootout in sudden death, incomplete results, disabled experience and timeline indexes out of
 * range. Tests either play the turn directly with Play or let TurnProcessor compute a result that
 * is not applied yet. The latter allows the result to be altered or inspected while the match is
 * still in its old state.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

public sealed class TurnEdgeTests
{
    private readonly MatchSnapshot _match = KickOff.ByHome();

    [Fact]
    public void A_ball_that_nobody_ever_held_can_be_picked_up_or_lie_in_the_goal()
    {
        LeaveBallAt(5, 9);
        _match.Player("H1").Place(4, 10);
        _match.Move("H1", 5, 9);
        Assert.Contains("PickUp H1 (5,9) 50 x1", _match.Play().Story());

        _match.ResetToFormations();
        LeaveBallAt(3, 0);
        var turn = _match.Play();
        Assert.Equal(TurnResultType.HomeGoal, turn.Type);
        // Home scores although no event is recorded, as the ball was already lying on row 0 and
        // nobody had kicked it.
        Assert.Equal("", turn.Story());
    }

    [Fact]
    public void An_impossible_plan_fails_the_turn_and_says_whose()
    {
        // The action is written directly instead of being queued, so the bad target is first
        // noticed when the turn is processed.
        _match.Player("A2").Action.IsMoving = true;
        _match.Player("A2").Action.MoveTarget = new FPoint(0, 0);
        var failure = Assert.Throws<TurnProcessingException>(_match.Play);
        Assert.StartsWith("[TURN 0] Player timeline couldn't be constructed, invalid action (A2):\nACTION { MOVE to 0, 0 } isn't valid", failure.Message);
        // The player is named only in the message; the side stays uninitialized.
        Assert.Equal(UserSide.Uninitialized, failure.OffendingSide);
    }

    [Fact]
    public void Sudden_death_goals_leave_the_regular_kicks_alone()
    {
        _match.StartPenaltyShootout(false);
        // Ten misses leave the shootout level after the regular kicks, which starts sudden death.
        for (var kick = 0; kick < 10; kick++)
            MissPenalty();
        Assert.True(_match.PenaltyShootoutSuddenDeathPhase);

        var keeper = _match.Player("A5");
        // Moving the keeper out of the middle lets the eleventh kick in.
        Assert.True(keeper.EnqueueMoveTo(3, 0));
        Assert.Equal(TurnResultType.HomeGoal, _match.Play().Type);
        // The goal decides the shootout, but the stored regular kick must still read as a miss.
        Assert.Equal(MatchSnapshot.ShootoutState.Miss, StoredKick());
        Assert.True(_match.PenaltyShootoutDone);
        Assert.False(_match.PenaltyMode);
    }

    [Fact]
    public void A_result_of_another_match_changes_nothing()
    {
        var turn = TurnProcessor.Process(_match, null, false);
        var json = turn.SerializeToJSON();
        ((JArray)json["player-timelines"]![0]!).RemoveAt(4);
        // The list with four players can be read, as the second half of this test shows; applying
        // it is what fails, and it must do so before TurnID changes.
        Assert.Throws<InvalidOperationException>(() => new TurnResult(_match, json).ApplyTo(_match));
        Assert.Equal(0, _match.TurnID);

        json.Remove("events");
        json.Remove("stats");
        json.Remove("startPts");
        _match.HomePts = 4;
        var bare = new TurnResult(_match, json);
        Assert.Empty(bare.Events);
        // Without a recorded value the starting points are taken from the match, here the 4 set
        // above.
        Assert.Equal(4, bare.StartPowerupPts[0]);
    }

    [Fact]
    public void Without_experience_awards_are_nothing_but_still_count_up()
    {
        var json = _match.Rules.SerializeToJSON();
        json["xpEnabled"] = false;
        new GameRules(json).SetAsDefault();
        // Passing null for the rules makes the loaded match use the default ones, so this has to
        // come after SetAsDefault.
        var match = MatchSnapshot.FromDynamicStateOnly(_match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true).Rewind(), null);
        match.Kick("H1", 6, 10);
        // The award is 0, but the multiplier still rises to x1.
        Assert.Equal("0 Kick H1 (4,8) 0 x0\n2 ShortPass H3 (6,10) 0 x1", match.Play().Story());
        Assert.Equal(0, match.HomeXP);
    }

    [Fact]
    public void Timelines_answer_outside_their_steps()
    {
        _match.Move("H2", 3, 8);
        _match.Kick("H1", 6, 10);
        var turn = TurnProcessor.Process(_match, null, false);
        var runner = turn.PlayerLines[0][1];
        // An index past the end gives the very state found at Length, and a negative one gives the
        // starting tile with time -1.
        Assert.Same(runner[99], runner[runner.Length]);
        Assert.Equal((runner.Length, new FPoint(3, 8)), (runner[99].T, runner[99].Position));
        Assert.Equal((-1, new FPoint(2, 9)), (runner[-1].T, runner[-1].Position));
        Assert.Equal("H1", turn.BallLine.PreviousOwner(2)?.MatchCode.ToString());
        Assert.Equal("H3", turn.BallLine.LastOwner?.MatchCode.ToString());

        runner.AddStartingDelay(2);
        // A delay of 2 repeats time 0 twice more before the run begins.
        Assert.Equal([0, 0, 0, 1, 2], Enumerable.Range(0, 5).Select(s => runner[s].T));
    }

    /// <summary>
    /// Holder and last possession are both cleared, so there is nobody to whom the ball could be
    /// credited.
    /// </summary>
    private void LeaveBallAt(int x, int y)
    {
        _match.BallPosition = new FPoint(x, y);
        _match.PlayerWithBall = null;
        _match.LastBallPossesion = null;
    }

    // The keeper stays in the middle, where a taker without a plan kicks.
    private void MissPenalty() => Assert.Equal(TurnResultType.OK, _match.Play().Type);

    private MatchSnapshot.ShootoutState StoredKick()
    {
        // The kick is read as the fourth byte from the end, so data added after it in the format
        // would shift this position.
        var stored = _match.SerializeDynamicDataToBinary(new ByteBuffer(), false, false).GetShrunken();
        return stored[^4] == 0 ? MatchSnapshot.ShootoutState.Miss : MatchSnapshot.ShootoutState.Hit;
    }
}
