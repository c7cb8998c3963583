/*
 * Drives a `StubClient` by hand to check how the client accepts states, submits turns, catches up
 * with snapshots and runs its two clocks. Time stands still unless a test advances `_time`, and
 * the client notices the change when `Update` is called. The stub records its events and the
 * states it has sent, which the tests count.
 */
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Time;
using static Zendria.Client.MatchNetwork.Client.GenericNetworkClient;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class NetworkClientTests
{
    private readonly ManualTime _time = new();

    /// <summary>
    /// The client starts in `TurnPlayback` of turn 3. A higher turn is taken in either state;
    /// within turn 3, `PostGoal` is taken while `TurnStaging` and a repeat are not. Force lets even
    /// `Intro` of turn 0 through.
    /// </summary>
    [Theory]
    [InlineData(MatchState.TurnPlayback, 3, false, false)]
    [InlineData(MatchState.TurnPlayback, 4, false, true)]
    [InlineData(MatchState.TurnStaging, 4, false, true)]
    [InlineData(MatchState.TurnStaging, 3, false, false)]
    [InlineData(MatchState.PostGoal, 3, false, true)]
    [InlineData(MatchState.Intro, 0, true, true)]
    public void Only_newer_states_are_taken(MatchState state, int turn, bool force, bool taken)
    {
        var client = new StubClient(_time);
        client.ChangeStateTo(MatchState.TurnPlayback, 3, 10, false);
        // Drops the event of the first change, which would otherwise count as the tested one.
        client.Events.Clear();
        client.ChangeStateTo(state, turn, 10, force);
        Assert.Equal(taken, client.Events.Contains(ClientEventType.StateChanged));
        Assert.Equal(taken ? (state, turn) : (MatchState.TurnPlayback, 3), (client.State, client.TurnID));
    }

    /// <summary>
    /// The time left carries over into the aborted state but is at least 3: 12 stays 12, and 1
    /// becomes 3.
    /// </summary>
    [Theory]
    [InlineData(12, 12)]
    [InlineData(1, 3)]
    public void Who_leaves_early_has_lost(int left, int length)
    {
        var client = new StubClient(_time);
        client.ChangeStateTo(MatchState.TurnStaging, 5, left, false);
        client.InitiateLeave();
        Assert.Equal((MatchState.MatchAborted, 6, length), (client.State, client.TurnID, client.StateTimeRemaining));
        // The stub plays the home side unless told otherwise, so its leaving gives the win to the
        // away side.
        Assert.Equal((AbortReason.HomeDisconnected, EndStateType.AwayWon, true), (client.AbortState, client.EndState, client.ZombieMode));
    }

    /// <summary>
    /// The four numbers are counts of what was sent: in `Intro`, then for `TurnStaging` on entering
    /// it, after the other side has submitted, and after the time is up. The last three add up, so
    /// 1, 1, 1 means one early submission that isn't repeated.
    /// </summary>
    [Theory]
    [InlineData(AutosyncMode.Manual, 0, 0, 0, 0)]
    [InlineData(AutosyncMode.AtStateEnd, 0, 0, 0, 1)]
    [InlineData(AutosyncMode.OnOtherSync, 0, 0, 1, 1)]
    [InlineData(AutosyncMode.AtStateStart, 1, 1, 1, 1)]
    [InlineData(AutosyncMode.TransitionalStatesOnStart, 1, 0, 0, 0)]
    [InlineData(AutosyncMode.AIMode, 1, 0, 1, 1)]
    public void Each_mode_submits_at_its_moments(AutosyncMode mode, int intro, int staging, int afterOther, int afterTime)
    {
        var client = new StubClient(_time) { SyncMode = mode };
        client.ChangeStateTo(MatchState.Intro, 0, 10, false);
        Assert.Equal(intro, client.Sent.Count);

        client.ChangeStateTo(MatchState.TurnStaging, 0, 10, false);
        client.Update();
        Assert.Equal(staging, client.Sent.Count(state => state == MatchState.TurnStaging));
        // Stands for the news that the other side has submitted, which `OnOtherSync` and `AIMode`
        // answer with their own submission.
        client.InvokeEvent(new ClientEventArgs(ClientEventType.PlayerSubmissionNotify, "1", UserSide.Away));
        Assert.True(client.AwaySubmitted);
        Assert.Equal(afterOther, client.Sent.Count(state => state == MatchState.TurnStaging));
        // Uses up the whole length of the state, the moment `AtStateEnd` waits for.
        _time.Advance(TimeSpan.FromSeconds(10));
        client.Update();
        Assert.Equal(afterTime, client.Sent.Count(state => state == MatchState.TurnStaging));
    }

    [Fact]
    public void An_answer_counts_only_for_the_state_that_waits_for_it()
    {
        var client = new StubClient(_time);
        client.ChangeStateTo(MatchState.Intro, 0, 10, false);
        // Nothing has been submitted yet, so there is nothing to confirm.
        Assert.False(client.ConfirmSync(MatchState.Intro));
        Assert.True(client.Submit());
        // Refused while the first submission waits for its answer.
        Assert.False(client.Submit());
        Assert.False(client.ConfirmSync(MatchState.PreIntroSync));
        client.CancelSync(MatchState.Intro);
        // The order counts, as `&&` runs the calls from left to right: the cancelled submission is
        // made again, and then its confirmation is accepted.
        Assert.True(client.CanStillSubmit && client.Submit() && client.ConfirmSync(MatchState.Intro) && client.HomeSubmitted);
        Assert.True(new StubClient(_time, UserSide.Spectator).Submit());
    }

    /// <summary>
    /// The match stands at turn 5. A snapshot of turn 5 is applied and a result of turn 5 moves on
    /// to 6, which makes two updates. Those of turn 4 are ignored, and a snapshot of turn 7 jumps
    /// ahead, so the result of turn 5 comes too late.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 6, 2)]
    [InlineData(4, 5, 6, 1)]
    [InlineData(4, 4, 5, 0)]
    [InlineData(7, 5, 7, 1)]
    public void Kept_states_and_turns_bring_the_match_up_to_date(int snapshotTurn, int resultTurn, int turn, int updates)
    {
        var client = new StubClient(_time);
        // The turn is changed to stamp first the result and then the snapshot, and is set to the
        // tested starting point of 5 afterwards.
        client.Match.TurnID = resultTurn;
        var result = TurnProcessor.Process(client.Match, null, false);
        client.Match.TurnID = snapshotTurn;
        client.SetNextCompleteSnapshot(client.Match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, true));
        client.Match.TurnID = 5;
        client.SetTurnResult(result);
        client.UpdateSnapshot();
        Assert.Equal((turn, updates), (client.Match.TurnID, client.Events.Count(type => type == ClientEventType.MatchSnapshotUpdated)));
    }

    [Fact]
    public void The_match_clock_runs_only_while_turns_are_planned()
    {
        var client = new StubClient(_time);
        client.SetGameTime(100);
        // The same time again raises no second event.
        client.SetGameTime(100);
        Assert.Single(client.Events, type => type == ClientEventType.GameTimeUpdated);
        // The 9 paused seconds count for neither clock and the 2 after them do. Staging takes the
        // match clock from 100 to 98, and `PostGoal` leaves it there, while the state clock goes
        // from 20 to 18 both times.
        foreach (var (state, left) in new[] { (MatchState.TurnStaging, 98), (MatchState.PostGoal, 98) })
        {
            client.ChangeStateTo(state, 1, 20, false);
            client.PauseTimers();
            _time.Advance(TimeSpan.FromSeconds(9));
            client.ResumeTimers();
            _time.Advance(TimeSpan.FromSeconds(2));
            client.Update();
            Assert.Equal((left, 18), (client.GameTimeRemaining, client.StateTimeRemaining));
        }
    }

    [Fact]
    public void A_state_that_begins_during_a_pause_waits_for_its_end()
    {
        var client = new StubClient(_time) { SyncMode = AutosyncMode.AtStateEnd };
        client.SetGameTime(100);
        client.PauseTimers();
        client.ChangeStateTo(MatchState.TurnStaging, 1, 20, false);
        // Longer than both clocks together, so a leak through the pause would run them out and
        // trigger the submission at the state's end.
        _time.Advance(TimeSpan.FromSeconds(300));
        client.Update();
        Assert.Equal((100, 20, 0), (client.GameTimeRemaining, client.StateTimeRemaining, client.Sent.Count));
        client.ResumeTimers();
        _time.Advance(TimeSpan.FromSeconds(2));
        client.Update();
        Assert.Equal((98, 18), (client.GameTimeRemaining, client.StateTimeRemaining));
    }
}
