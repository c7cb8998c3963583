namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// What one side could do. An idea changes the orders that its players have in somebody's mind, and tells whether that is possible.
/// </summary>
/// <param name="pitch">As that side sees it.</param>
/// <param name="firstThoughts">Plans for that side.</param>
internal sealed class Ideas(Pitch pitch, NormalAI firstThoughts, Random random)
{
    /// <summary>How many runs and how many kicks towards the goal somebody thinks of who has to attack.</summary>
    private const int WaysForward = 4;

    /// <summary>Who is so near to the goal line may pass back.</summary>
    private const int GoalLineRows = 2;

    private const int TackleReach = 2;

    private const int BlockReach = 3;

    private static readonly bool[] s_withoutAndWithPowerup = [false, true];

    /// <summary>Tries ideas out, each on top of the best plan so far. The first one is what the players have been ordered.</summary>
    /// <param name="rate">What the ordered plan is worth.</param>
    /// <param name="atLeast">What a better one has to be worth.</param>
    public PlayerAction[] FindBest(IEnumerable<Func<bool>> ideas, Func<double> rate, double atLeast)
    {
        var (best, highest) = (Pitch.OrdersOf(pitch.MyPlayers), atLeast);
        foreach (var idea in ideas)
        {
            Pitch.Order(pitch.MyPlayers, best);
            if (!idea() || !Array.TrueForAll(pitch.MyPlayers, player => pitch.Match.IsActionValid(player) && !WastesPowerup(player)))
                continue;
            var plan = Pitch.OrdersOf(pitch.MyPlayers);
            if (rate() is var worth && worth > highest)
                (best, highest) = (plan, worth);
        }
        return best;
    }

    public bool ThinkAfresh()
    {
        pitch.Match.ResetQueues();
        firstThoughts.PlayTurn(Array.ConvertAll(pitch.EnemyPlayers, _ => new PlayerAction()));
        return true;
    }

    /// <summary>The ideas that nobody overlooks.</summary>
    public IEnumerable<Func<bool>> FindObvious(PlayerInstance? holder, bool mustAttack) => holder is not null && pitch.IsMine(holder)
        ? [.. FindShots(holder), .. FindRelays(holder), KeepGoal, .. mustAttack ? FindWaysForward(holder) : []]
        : [KeepGoal, .. pitch.MyPlayers.Select(player => (Func<bool>)(() => pitch.UsePowerup(player)))];

    /// <summary>Every way into the goal, on foot or by a kick, if need be with a power-up.</summary>
    private IEnumerable<Func<bool>> FindShots(PlayerInstance holder) =>
        from needsPowerup in s_withoutAndWithPowerup
        from tile in pitch.EnemyGoal
        from order in (Func<int, int, bool>[])[holder.EnqueueKickTo, holder.EnqueueMoveTo]
        select OrderAnew(holder, order, tile, needsPowerup);

    /// <summary>A pass to somebody who sends the ball on into the goal at once.</summary>
    private IEnumerable<Func<bool>> FindRelays(PlayerInstance holder) =>
        from mate in pitch.MyPlayers
        where mate != holder && mate.BasePlayer.Type.Powerup.RelayBall && Pitch.KickValue(holder, mate.Position) >= 1
        from tile in pitch.EnemyGoal
        where Pitch.KickValue(mate, tile) >= 1
        select (Func<bool>)(() => OrderAnew(mate, mate.EnqueueKickTo, tile, needsPowerup: true)()
            && OrderAnew(holder, holder.EnqueueKickTo, mate.Position)());

    /// <summary>Every way to kick off: he runs anywhere but back, or plays to a team-mate.</summary>
    public List<Func<bool>> FindBeginnings(PlayerInstance holder) =>
    [
        .. from tile in pitch.ReachableTiles(holder)
           where !IsFurtherBack(tile) && tile != holder.Position
           select OrderAnew(holder, holder.EnqueueMoveTo, tile),
        .. from tile in Pitch.KickTargets(holder)
           from mate in pitch.MyPlayers
           where mate != holder && !mate.IsGoalkeeper && Pitch.CanReach(mate, tile)
           select (Func<bool>)(() => OrderAnew(holder, holder.EnqueueKickTo, tile)() && OrderAnew(mate, mate.EnqueueMoveTo, tile)()),
    ];

    private IEnumerable<Func<bool>> FindWaysForward(PlayerInstance holder)
    {
        return
        [
            .. Nearest(pitch.ReachableTiles(holder)).Select(tile => OrderAnew(holder, holder.EnqueueMoveTo, tile)),
            .. Nearest(Pitch.KickTargets(holder)).Select(tile => OrderAnew(holder, holder.EnqueueKickTo, tile)),
        ];

        IEnumerable<FPoint> Nearest(IEnumerable<FPoint> tiles) =>
            tiles.OrderBy(tile => Pitch.DistSq(tile, new FPoint(pitch.GoalCenter, pitch.EnemyGoalY))).Take(WaysForward);
    }

    /// <summary>Runs at the opponent with the ball, or into his way.</summary>
    public IEnumerable<Func<bool>> FindBlocks(PlayerInstance holder) =>
        from player in pitch.MyPlayers
        where !player.IsGoalkeeper
        from tile in pitch.ReachableTiles(player)
        where Pitch.StepDistance(tile, holder.Position) <= BlockReach && (tile.Y - holder.PosY) * pitch.Backwards >= 0
        select OrderAnew(player, player.EnqueueMoveTo, tile);

    /// <summary>Whoever already stands with the opponent who has the ball can't take it any more, and keeps the others off: he makes room for one of them.</summary>
    public IEnumerable<Func<bool>> FindReliefs(PlayerInstance holder) =>
        from mate in pitch.MyPlayers
        where mate.Position == holder.Position
        from aside in pitch.ReachableTiles(mate)
        from player in pitch.MyPlayers
        where player != mate && Pitch.CanReach(player, holder.Position)
        select (Func<bool>)(() => OrderAnew(mate, mate.EnqueueMoveTo, aside)() && OrderAnew(player, player.EnqueueMoveTo, holder.Position)());

    /// <summary>Goes to where he can reach the opponent with the ball in the next turn, or at least nearer.</summary>
    public IEnumerable<Func<bool>> FindApproaches(PlayerInstance holder) =>
        from player in ChasersOf(holder)
        from tile in pitch.ReachableTiles(player)
        where Pitch.CouldRun(player, tile, holder.Position) || Pitch.StepDistance(tile, holder.Position) < Pitch.StepDistance(player.Position, holder.Position)
        select OrderAnew(player, player.EnqueueMoveTo, tile);

    /// <summary>About how soon somebody runs onto the tile of the opponent with the ball; 0 is now.</summary>
    public double TurnsUntilTackle(PlayerInstance holder)
    {
        return ChasersOf(holder).Select(Turns).DefaultIfEmpty().Min();

        double Turns(PlayerInstance player)
        {
            var tile = player.IsMoving ? player.MoveTarget : player.Position;
            return player.IsMoving && tile == holder.Position ? 0
                : Pitch.CouldRun(player, tile, holder.Position) ? 1
                : 1 + (Pitch.StepDistance(tile, holder.Position) / 2.0);
        }
    }

    /// <summary>Whoever may go where the opponent is. In front of the own goal only defenders do.</summary>
    private IEnumerable<PlayerInstance> ChasersOf(PlayerInstance holder) =>
        pitch.MyPlayers.Where(player => !player.IsGoalkeeper && !player.IsForbiddenArea(holder.PosX, holder.PosY));

    public bool StaysWith(PlayerInstance holder) => Array.Exists(pitch.MyPlayers, player => player.Position == holder.Position && !player.IsMoving);

    private Func<bool> OrderAnew(PlayerInstance player, Func<int, int, bool> order, FPoint tile, bool needsPowerup = false) => () =>
    {
        player.ResetAction();
        return (!needsPowerup || pitch.UsePowerup(player)) && order(tile.X, tile.Y);
    };

    /// <summary>Whether the ball goes away from the goal. A pass back from the goal line is an attack, too.</summary>
    public bool GoesBack(PlayerInstance holder) => holder.IsKicking
        ? IsFurtherBack(holder.KickTarget) && Math.Abs(holder.PosY - pitch.EnemyGoalY) > GoalLineRows
        : holder.IsMoving && IsFurtherBack(holder.MoveTarget);

    private bool IsFurtherBack(FPoint tile) => (tile.Y - pitch.Match.BallY) * pitch.Backwards > 0;

    private bool KeepGoal() =>
        Array.Find(pitch.MyPlayers, player => player is { IsGoalkeeper: true, IsInOwnGoalArea: false }) is { } keeper
        && pitch.NearestTile(keeper, pitch.MyGoal) is { } tile && keeper.EnqueueMoveTo(tile.X, tile.Y);

    /// <summary>The same idea, but the keeper goes to a certain tile.</summary>
    public Func<bool> WithKeeperAt(FPoint post, Func<bool> idea) => () =>
    {
        if (!idea())
            return false;
        SendKeeperTo(post);
        return true;
    };

    /// <summary>Whatever else is planned: a team-mate who wants the same tile stays where he is.</summary>
    private void SendKeeperTo(FPoint post)
    {
        if (Array.Find(pitch.MyPlayers, player => player.IsGoalkeeper) is not { } keeper)
            return;
        Array.Find(pitch.MyPlayers, player => player != keeper && player.IsMoving && player.MoveTarget == post)?.ResetAction();
        keeper.ResetAction();
        if (keeper.Position != post && pitch.NearestTile(keeper, post) is { } tile)
            keeper.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>Whether the keeper goes or stays away from his goal, and not for a ball that others have.</summary>
    public bool LeavesGoal()
    {
        if (Array.Find(pitch.MyPlayers, player => player.IsGoalkeeper) is not { } keeper)
            return false;
        var tile = keeper.IsMoving ? keeper.MoveTarget : keeper.Position;
        return !pitch.IsInMyGoal(tile)
            && Pitch.DistSq(tile, pitch.MyGoal) >= Pitch.DistSq(keeper.Position, pitch.MyGoal)
            && (keeper.BallPossesion ? keeper.IsMoving : Pitch.StepDistance(tile, pitch.Match.BallPosition) > 1);
    }

    /// <summary>Gives one player something else to do, most often the one with the ball.</summary>
    public bool ChangeSomething()
    {
        var player = pitch.Match.PlayerWithBall is { } holder && pitch.IsMine(holder) && random.Next(2) == 0
            ? holder
            : pitch.MyPlayers[random.Next(pitch.MyPlayers.Length)];
        player.CancelPowerup();
        if (random.Next(4) == 0)
            pitch.UsePowerup(player);
        if ((player.BallPossesion || player.Action.Powerup.RelayBall) && random.Next(3) > 0)
            return Pick(Pitch.KickTargets(player)) is { } aim && player.EnqueueKickTo(aim.X, aim.Y);
        player.Action.IsKicking = false;
        return Pick(pitch.ReachableTiles(player)) is { } tile && player.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>A better kick without a kick, a better run without a run, or a tackle far from the ball.</summary>
    private bool WastesPowerup(PlayerInstance player)
    {
        var powerup = player.Action.Powerup;
        return ((powerup.RelayBall || powerup.KickFieldSkip || powerup.KickMask >= 0) && !player.IsKicking)
            || ((powerup.MoveFieldSkip || powerup.ActionDelay || powerup.MoveMask >= 0) && !player.IsMoving)
            || (powerup.BallImmunity && Pitch.StepDistance(player.IsMoving ? player.MoveTarget : player.Position, pitch.Match.BallPosition) > TackleReach);
    }

    private FPoint? Pick(IEnumerable<FPoint> tiles) => tiles.ToList() is { Count: > 0 } list ? list[random.Next(list.Count)] : null;
}
