namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// Plays like a person: plans as the normal bot does, but never misses what everybody would see,
/// the goal in front of him and an opponent who dawdles with the ball.
/// </summary>
/// <param name="mode">A bot that is to lose shoots too, but into the keeper's arms.</param>
/// <param name="cheater">None for a bot that never looks at the opponents' plans.</param>
/// <param name="random">For repeatable matches; otherwise every bot has its own.</param>
public sealed class PersonAI(NormalAI.PlayMode mode, NormalAI.Cheater? cheater = null, Random? random = null) : AIPlayer
{
    private readonly Random _rnd = random ?? new Random();
    private readonly NormalAI _planner = new(mode, cheater, random);
    private Pitch? _pitch;
    private (PlayerInstance? Holder, FPoint Ball) _lastTurn;

    public bool IsInitialized => _pitch is not null;

    private Pitch Field => _pitch ?? throw new InvalidOperationException("The bot has no match to play.");

    public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
    {
        _planner.Initialize(team, match, side);
        if (team is not null && match is not null)
            _pitch = new Pitch(match, side);
    }

    public void PlayTurn(IReadOnlyList<PlayerAction>? actions)
    {
        _planner.PlayTurn(actions);
        var turn = (Holder: Field.Match.PlayerWithBall, Field.Match.BallPosition);
        var dawdles = turn == _lastTurn;
        _lastTurn = turn;
        if (turn.Holder is not { } holder || Field.Match.PenaltyMode)
            return;
        if (!Field.IsMine(holder))
        {
            // Robbing a keeper is as good as a goal.
            if (dawdles && (mode == NormalAI.PlayMode.Normal || !holder.IsGoalkeeper))
                Tackle(holder);
        }
        else if (!Field.IsInEnemyGoal(holder.IsKicking ? holder.KickTarget : holder.MoveTarget))
        {
            if (mode == NormalAI.PlayMode.Normal)
                Score(holder);
            else if (actions is [.., var keeper])
                ShootAt(holder, keeper.IsMoving ? keeper.MoveTarget : Field.EnemyPlayers[^1].Position);
        }
    }

    private void Score(PlayerInstance holder)
    {
        var goal = Field.EnemyGoal.OrderBy(_ => _rnd.Next()).ToList();
        if (goal.Exists(tile => IsFree(holder, tile, true) && holder.EnqueueKickTo(tile.X, tile.Y)))
            return;
        foreach (var tile in goal.Where(tile => Field.IsMoveValid(holder, tile) && IsFree(holder, tile, false)).Take(1))
        {
            holder.Action.IsKicking = false;
            holder.EnqueueMoveTo(tile.X, tile.Y);
        }
    }

    private void ShootAt(PlayerInstance holder, FPoint keeper)
    {
        if (Field.IsInEnemyGoal(keeper))
            holder.EnqueueKickTo(keeper.X, keeper.Y);
    }

    /// <summary>Whether only the keeper can be in the way. Nobody knows where he will jump.</summary>
    private bool IsFree(PlayerInstance holder, FPoint aim, bool kick)
    {
        var mask = kick ? holder.CurrentKickMask : holder.CurrentMovementMask;
        if (StepPath.FindTiles(mask, holder.Position, aim, holder.MatchTeamID == 1) is not [var first, ..] way)
            return false;
        // A high ball can be stopped only where it rises and where it comes down.
        var dangers = kick && Pitch.KickValue(holder, aim) == 2 ? [first, aim] : way;
        return !Array.Exists(Field.EnemyPlayers, enemy => !enemy.IsGoalkeeper && dangers.Contains(enemy.Position));
    }

    private void Tackle(PlayerInstance carrier) =>
        Field.MyPlayers
            .Where(player => !player.IsGoalkeeper && player.Position != carrier.Position && Field.IsMoveValid(player, carrier.Position))
            .MinBy(player => Pitch.StepDistance(player.Position, carrier.Position))
            ?.EnqueueMoveTo(carrier.PosX, carrier.PosY);
}
