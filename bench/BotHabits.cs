namespace Zendria.Bench;

/// <summary>What a user would laugh or yawn at: counted for one side of a match.</summary>
internal sealed class BotHabits(MatchSnapshot match, int side, int turns)
{
    private const int LateTurns = 3;

    /// <summary>So near to the ball a keeper may leave his goal for it.</summary>
    private const int KeeperReach = 2;

    private int _goals;
    private int _nearest = int.MaxValue;
    private int _idleTurns;

    /// <summary>Runs with the ball away from the opponents' goal, when behind, and in the last turns without a lead.</summary>
    public int Retreats { get; private set; }

    /// <summary>Turns that ended with the keeper away from both his goal and the ball.</summary>
    public int EmptyGoals { get; private set; }

    /// <summary>Turns in a row in which the side had the ball and didn't bring it nearer to the goal than before.</summary>
    public int LongestIdleness { get; private set; }

    public int Powerups => (side == 0 ? match.HomeStats : match.AwayStats).PowerupsUsed;

    private int Lead => (match.HomeScore - match.AwayScore) * (side == 0 ? 1 : -1);

    public void WatchPlan()
    {
        if ((Lead < 0 || (Lead == 0 && match.TurnID >= turns - LateTurns))
            && match.PlayerWithBall is { IsMoving: true, IsKicking: false } holder && holder.MatchTeamID == side
            && RowsToGoal(holder.MoveTarget) > RowsToGoal(holder.Position))
            Retreats++;
    }

    public void WatchResult()
    {
        var hasBall = match.PlayerWithBall?.MatchTeamID == side;
        var keeper = match.GetPlayer(side, match.Rules.PlayerCount - 1)!;
        if (!keeper.IsInOwnGoalArea && Math.Max(Math.Abs(keeper.PosX - match.BallX), Math.Abs(keeper.PosY - match.BallY)) > KeeperReach)
            EmptyGoals++;

        var goals = match.HomeScore + match.AwayScore;
        if (!hasBall || goals != _goals) (_nearest, _idleTurns) = (int.MaxValue, 0);
        _goals = goals;
        if (!hasBall) return;
        _idleTurns = RowsToGoal(match.BallPosition) < _nearest ? 0 : _idleTurns + 1;
        _nearest = Math.Min(_nearest, RowsToGoal(match.BallPosition));
        LongestIdleness = Math.Max(LongestIdleness, _idleTurns);
    }

    private int RowsToGoal(FPoint tile) => side == 0 ? tile.Y : match.Rules.FieldLength - 1 - tile.Y;
}
