using Zendria.Client.Metagame;
using Zendria.Client.Tests.MatchNetwork;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.Tests.Metagame;

public sealed class MatchInfoTests
{
    [Theory]
    [InlineData(AbortReason.Unknown, 3, 2, 1, UserSide.Home)]
    [InlineData(AbortReason.Unknown, 0, 0, 1, UserSide.Away)]
    [InlineData(AbortReason.Unknown, 3, 2, 2, null)]
    [InlineData(AbortReason.AwayTimedOut, 3, 0, 4, UserSide.Home)]
    [InlineData(AbortReason.HomeInvalidTurn, 1, 4, 0, UserSide.Away)]
    [InlineData(AbortReason.BothTimedOut, 1, 4, 0, null)]
    [InlineData(AbortReason.AwayTimedOut, 0, 1, 0, null)]
    public void The_score_decides_or_who_has_left(AbortReason reason, int turn, int home, int away, UserSide? winner)
    {
        var match = Match(reason, turn, home, away);
        foreach (var side in new[] { UserSide.Home, UserSide.Away })
        {
            Assert.Equal((winner == side, winner is not null && winner != side, winner is null), (match.IsWin(side), match.IsLoss(side), match.IsDraw(side)));
        }
        Assert.False(match.IsWin(UserSide.Spectator) || match.IsLoss(UserSide.Spectator) || match.IsDraw(UserSide.Spectator));
    }

    [Fact]
    public void Only_a_match_aborted_before_its_first_turn_is_cancelled()
    {
        var (early, late) = (Match(AbortReason.AwayTimedOut, 0, 0, 0), Match(AbortReason.AwayTimedOut, 1, 0, 0));
        Assert.Equal((true, false, false, true), (early.IsCanceled(), early.IsForfeit(), late.IsCanceled(), late.IsForfeit()));
        // The backend knows of a turn that he hasn't seen.
        early.HomeOutcome = -1;
        Assert.Equal((false, true, true), (early.IsCanceled(), early.IsForfeit(), early.IsLoss(UserSide.Home)));
    }

    private static MatchInfo Match(AbortReason reason, int turn, int home, int away)
    {
        var snapshot = StubClient.CreateMatch();
        (snapshot.TurnID, snapshot.HomeScore, snapshot.AwayScore) = (turn, home, away);
        return new() { AbortReason = reason, EndState = EndStateType.Aborted, Snapshot = snapshot };
    }
}
