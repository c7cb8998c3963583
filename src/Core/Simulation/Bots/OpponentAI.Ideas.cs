namespace Zendria.Core.Simulation.Bots;

// Everything here changes the orders that his players have in his mind, and tells whether that is possible.
public sealed partial class OpponentAI
{
    /// <summary>How many runs and how many kicks towards the goal somebody thinks of who has to attack.</summary>
    private const int WaysForward = 4;

    /// <summary>Who is so near to the goal line may pass back.</summary>
    private const int GoalLineRows = 2;

    private const int TackleReach = 2;

    private const int BlockReach = 3;

    private static readonly bool[] s_withoutAndWithPowerup = [false, true];

    private bool ThinkAfresh()
    {
        Mind.Match.ResetQueues();
        Seen.FirstThoughts.PlayTurn(Array.ConvertAll(Mind.EnemyPlayers, _ => new PlayerAction()));
        return true;
    }

    /// <summary>The ideas that nobody overlooks.</summary>
    private IEnumerable<Func<bool>> FindObvious(PlayerInstance? holder, bool mustAttack) => holder is not null && Mind.IsMine(holder)
        ? [.. FindShots(holder), .. FindRelays(holder), KeepGoal, .. mustAttack ? FindWaysForward(holder) : []]
        : [KeepGoal, .. Mind.MyPlayers.Select(player => (Func<bool>)(() => Mind.UsePowerup(player)))];

    /// <summary>Every way into the goal, on foot or by a kick, if need be with a power-up.</summary>
    private IEnumerable<Func<bool>> FindShots(PlayerInstance holder) =>
        from needsPowerup in s_withoutAndWithPowerup
        from tile in Mind.EnemyGoal
        from order in (Func<int, int, bool>[])[holder.EnqueueKickTo, holder.EnqueueMoveTo]
        select OrderAnew(holder, order, tile, needsPowerup);

    /// <summary>A pass to somebody who sends the ball on into the goal at once.</summary>
    private IEnumerable<Func<bool>> FindRelays(PlayerInstance holder) =>
        from mate in Mind.MyPlayers
        where mate != holder && mate.BasePlayer.Type.Powerup.RelayBall && Pitch.KickValue(holder, mate.Position) >= 1
        from tile in Mind.EnemyGoal
        where Pitch.KickValue(mate, tile) >= 1
        select (Func<bool>)(() => OrderAnew(mate, mate.EnqueueKickTo, tile, needsPowerup: true)()
            && OrderAnew(holder, holder.EnqueueKickTo, mate.Position)());

    private IEnumerable<Func<bool>> FindWaysForward(PlayerInstance holder)
    {
        return
        [
            .. Nearest(Mind.ReachableTiles(holder)).Select(tile => OrderAnew(holder, holder.EnqueueMoveTo, tile)),
            .. Nearest(Pitch.KickTargets(holder)).Select(tile => OrderAnew(holder, holder.EnqueueKickTo, tile)),
        ];

        IEnumerable<FPoint> Nearest(IEnumerable<FPoint> tiles) =>
            tiles.OrderBy(tile => Pitch.DistSq(tile, new FPoint(Mind.GoalCenter, Mind.EnemyGoalY))).Take(WaysForward);
    }

    /// <summary>Runs at the opponent with the ball, or into his way.</summary>
    private IEnumerable<Func<bool>> FindBlocks(PlayerInstance holder) =>
        from player in Mind.MyPlayers
        where !player.IsGoalkeeper
        from tile in Mind.ReachableTiles(player)
        where Pitch.StepDistance(tile, holder.Position) <= BlockReach && (tile.Y - holder.PosY) * Mind.Backwards >= 0
        select OrderAnew(player, player.EnqueueMoveTo, tile);

    private Func<bool> OrderAnew(PlayerInstance player, Func<int, int, bool> order, FPoint tile, bool needsPowerup = false) => () =>
    {
        player.ResetAction();
        return (!needsPowerup || Mind.UsePowerup(player)) && order(tile.X, tile.Y);
    };

    /// <summary>Whether the ball goes away from the goal. A pass back from the goal line is an attack, too.</summary>
    private bool GoesBack(PlayerInstance holder) => holder.IsKicking
        ? IsFurtherBack(holder.KickTarget) && Math.Abs(holder.PosY - Mind.EnemyGoalY) > GoalLineRows
        : holder.IsMoving && IsFurtherBack(holder.MoveTarget);

    private bool IsFurtherBack(FPoint tile) => (tile.Y - Mind.Match.BallY) * Mind.Backwards > 0;

    private bool KeepGoal() =>
        Array.Find(Mind.MyPlayers, player => player is { IsGoalkeeper: true, IsInOwnGoalArea: false }) is { } keeper
        && Mind.NearestTile(keeper, Mind.MyGoal) is { } tile && keeper.EnqueueMoveTo(tile.X, tile.Y);

    /// <summary>Whatever else is planned: a team-mate who wants the same tile stays where he is.</summary>
    private void SendKeeperTo(FPoint post)
    {
        if (Array.Find(Mind.MyPlayers, player => player.IsGoalkeeper) is not { } keeper)
            return;
        Array.Find(Mind.MyPlayers, player => player != keeper && player.IsMoving && player.MoveTarget == post)?.ResetAction();
        keeper.ResetAction();
        if (keeper.Position != post && Mind.NearestTile(keeper, post) is { } tile)
            keeper.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>Whether the keeper goes or stays away from his goal, and not for a ball that others have.</summary>
    private bool LeavesGoal()
    {
        if (Array.Find(Mind.MyPlayers, player => player.IsGoalkeeper) is not { } keeper)
            return false;
        var tile = keeper.IsMoving ? keeper.MoveTarget : keeper.Position;
        return !Mind.IsInMyGoal(tile)
            && Pitch.DistSq(tile, Mind.MyGoal) >= Pitch.DistSq(keeper.Position, Mind.MyGoal)
            && (keeper.BallPossesion ? keeper.IsMoving : Pitch.StepDistance(tile, Mind.Match.BallPosition) > 1);
    }

    /// <summary>Gives one player something else to do, most often the one with the ball.</summary>
    private bool ChangeSomething()
    {
        var player = Mind.Match.PlayerWithBall is { } holder && Mind.IsMine(holder) && _rnd.Next(2) == 0
            ? holder
            : Mind.MyPlayers[_rnd.Next(Mind.MyPlayers.Length)];
        player.CancelPowerup();
        if (_rnd.Next(4) == 0)
            Mind.UsePowerup(player);
        if ((player.BallPossesion || player.Action.Powerup.RelayBall) && _rnd.Next(3) > 0)
            return Pick(Pitch.KickTargets(player)) is { } aim && player.EnqueueKickTo(aim.X, aim.Y);
        player.Action.IsKicking = false;
        return Pick(Mind.ReachableTiles(player)) is { } tile && player.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>A better kick without a kick, a better run without a run, or a tackle far from the ball.</summary>
    private bool WastesPowerup(PlayerInstance player)
    {
        var powerup = player.Action.Powerup;
        return ((powerup.RelayBall || powerup.KickFieldSkip || powerup.KickMask >= 0) && !player.IsKicking)
            || ((powerup.MoveFieldSkip || powerup.ActionDelay || powerup.MoveMask >= 0) && !player.IsMoving)
            || (powerup.BallImmunity && Pitch.StepDistance(player.IsMoving ? player.MoveTarget : player.Position, Mind.Match.BallPosition) > TackleReach);
    }

    private FPoint? Pick(IEnumerable<FPoint> tiles) => tiles.ToList() is { Count: > 0 } list ? list[_rnd.Next(list.Count)] : null;
}
