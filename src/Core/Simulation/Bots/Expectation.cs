using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>What somebody expects of the opponents' next turn. What they did before in the same situation, he expects again.</summary>
internal sealed class Expectation
{
    /// <summary>So many attacks he thinks of to find one that he would try himself.</summary>
    private const int Attacks = 4;

    /// <summary>Whoever comes nearer to my goal by so many rows plays on.</summary>
    private const int Progress = 2;

    private readonly Pitch _pitch;
    private readonly Random _rnd;
    private readonly NormalAI _opponent;
    private readonly Dictionary<(MatchCode? Holder, FPoint Ball), PlayerAction[]> _seen = [];
    private readonly Empathy? _empathy;
    private FPoint[] _positions = [];

    /// <summary>Nobody moved in the last turn, so most probably nobody will.</summary>
    private bool _areAsleep;

    /// <summary>Who of the opponents had the ball a turn ago, or -1.</summary>
    private int _holder = -1;

    /// <summary>He still has it, and has run on with it.</summary>
    private bool _hasRun;

    /// <summary>So far he went in the last turn.</summary>
    private int _stride;

    private int _turnsKept;

    /// <summary>In rows from my goal, where he began to keep it.</summary>
    private int _distance;

    /// <param name="pitch">To try on what the opponents can do.</param>
    /// <param name="empathy">How many ideas he has in the opponents' place.</param>
    public Expectation(Pitch pitch, Random random, int empathy = 0)
    {
        (_pitch, _rnd) = (pitch, random);
        var side = pitch.MyTeamID == 0 ? UserSide.Away : UserSide.Home;
        _opponent = new NormalAI(NormalAI.PlayMode.Normal, null, random);
        _opponent.Initialize(pitch.Match.HomeTeam, pitch.Match, side);
        _empathy = empathy == 0 ? null : new Empathy(new Pitch(pitch.Match, side), _opponent, empathy, random);
    }

    /// <summary>The ball lies where it has been before, with the same player, or nobody does anything at all.</summary>
    public bool KnowsSituation => _areAsleep || _seen.ContainsKey(Situation);

    /// <summary>For so many turns the same opponent has kept the ball and done nothing with it. What a goalkeeper runs is nothing, too.</summary>
    public int TurnsWaited { get; private set; }

    /// <summary>For the third turn or more the same opponent has the ball and doesn't go on with it: he stands, or dodges to and fro.</summary>
    public bool IsBallKept => _turnsKept >= 2;

    private (MatchCode?, FPoint) Situation => (_pitch.Match.PlayerWithBall?.MatchCode, _pitch.Match.BallPosition);

    /// <summary>Looks at where the opponents have gone since the last turn.</summary>
    public void Watch()
    {
        var positions = Array.ConvertAll(_pitch.EnemyPlayers, player => player.Position);
        _areAsleep = positions.SequenceEqual(_positions);
        var holder = Array.IndexOf(_pitch.EnemyPlayers, _pitch.Match.PlayerWithBall);
        var isSame = holder >= 0 && holder == _holder && !_pitch.Match.IsKickOff;
        _hasRun = isSame && positions[holder] != _positions[holder];
        _stride = _hasRun ? Pitch.StepDistance(positions[holder], _positions[holder]) : 0;
        var distance = Math.Abs(_pitch.Match.BallY - _pitch.MyGoalY);
        (_turnsKept, _distance) = isSame && distance > _distance - Progress ? (_turnsKept + 1, _distance) : (0, distance);
        TurnsWaited = isSame && (!_hasRun || _pitch.EnemyPlayers[holder].IsGoalkeeper) ? TurnsWaited + 1 : 0;
        (_positions, _holder) = (positions, holder);
    }

    /// <param name="orders">All idle when nobody knows them.</param>
    public void Remember(PlayerAction[] orders)
    {
        if (!Array.TrueForAll(orders, order => order.IsIdle))
            _seen[Situation] = orders;
    }

    /// <returns>Several plans of the opponents, each as likely as the others.</returns>
    public PlayerAction[][] Guess(int count)
    {
        var guesses = new PlayerAction[count][];
        var known = _seen.GetValueOrDefault(Situation);
        for (var i = 0; i < count; i++)
        {
            _pitch.Match.ResetQueues();
            if (i < count / 2 && known is not null)
                Repeat(known);
            else if (!_areAsleep || i % 4 == 0)
                Imagine(isEager: i % 3 != 2);

            if (i >= count / 2 && !_areAsleep)
                _empathy?.Improve();

            // A keeper who has the ball often keeps it, and whoever has dodged with it goes on like that.
            if (_pitch.EnemyKeeperHolds ? _hasRun || i % 2 == 0 : IsBallKept && i > 0)
                KeepBall(_pitch.Match.PlayerWithBall!);
            guesses[i] = Pitch.OrdersOf(_pitch.EnemyPlayers);
        }
        return guesses;
    }

    private void KeepBall(PlayerInstance holder)
    {
        holder.ResetAction();
        if (!_hasRun)
            return;
        var ways = _pitch.EnemyKeeperHolds
            ? _pitch.GoalTiles(holder.PosY).Where(tile => tile == holder.Position || Pitch.CanReach(holder, tile))
            : _pitch.ReachableTiles(holder).Where(tile => Pitch.StepDistance(tile, holder.Position) <= _stride).Append(holder.Position);
        var tile = _rnd.GetItems([.. ways], 1)[0];
        if (tile != holder.Position)
            holder.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>Others may stand elsewhere now, so a part may be impossible.</summary>
    private void Repeat(PlayerAction[] orders)
    {
        foreach (var (player, order) in _pitch.EnemyPlayers.Zip(orders))
        {
            if (order.Powerup.IsPowerup)
                _pitch.UsePowerup(player);
            if (order.IsKicking)
                player.EnqueueKickTo(order.KickTargetX, order.KickTargetY);
            if (order.IsMoving && order.MoveTarget != player.Position)
                player.EnqueueMoveTo(order.MoveTargetX, order.MoveTargetY);
        }
    }

    /// <param name="isEager">Not a bot's even play: with the ball they storm ahead, without it some run at it and the others stand.</param>
    private void Imagine(bool isEager)
    {
        _opponent.PlayTurn(Array.ConvertAll(_pitch.MyPlayers, _ => new PlayerAction()));
        if (!isEager)
            return;
        if (_pitch.Match.PlayerWithBall is { } holder && _pitch.IsMine(holder))
            Press();
        else
            Storm();
    }

    private void Press()
    {
        foreach (var player in _pitch.EnemyPlayers.Where(player => !player.IsGoalkeeper))
            player.ResetAction();
        foreach (var player in _pitch.EnemyPlayers.Where(player => CanPress(player) && _rnd.Next(5) > 0))
        {
            // A long run passes more tiles.
            var tile = TilesNearBall(player).OrderBy(_ => _rnd.Next()).Take(2).MaxBy(tile => Pitch.StepDistance(tile, player.Position));
            player.EnqueueMoveTo(tile.X, tile.Y);
        }
    }

    /// <summary>The best of a few attacks, if nobody did anything about it: what he would do in the opponents' place.</summary>
    private void Storm()
    {
        var best = Pitch.OrdersOf(_pitch.EnemyPlayers);
        var nearest = double.MaxValue;
        for (var i = 0; i < Attacks; i++)
        {
            foreach (var player in _pitch.EnemyPlayers)
                player.ResetAction();
            var aim = _pitch.MyGoal;
            if (_pitch.Match.PlayerWithBall is { } holder && _rnd.Next(3) > 0 && PickNearer(Pitch.KickTargets(holder), aim) is { } target)
            {
                aim = target;
                holder.EnqueueKickTo(aim.X, aim.Y);
            }
            foreach (var player in _pitch.EnemyPlayers)
            {
                if (!player.IsGoalkeeper && PickNearer(_pitch.ReachableTiles(player), aim) is { } tile)
                    player.EnqueueMoveTo(tile.X, tile.Y);
            }
            var distance = DistanceAfter(TurnProcessor.Process(_pitch.Match, null, false)) * (1 + _rnd.NextDouble());
            if (distance < nearest)
                (best, nearest) = (Pitch.OrdersOf(_pitch.EnemyPlayers), distance);
        }
        Pitch.Order(_pitch.EnemyPlayers, best);
    }

    /// <summary>How far the ball is from my goal; endless when the opponents won't have it next.</summary>
    private int DistanceAfter(TurnResult result)
    {
        if (result.Type != TurnResultType.OK)
            return 0;
        var (tile, owner) = (result.BallLine.Last.Position, result.BallLine.Last.Owner);
        var isTheirs = owner is null
            ? _pitch.StepsTo(tile, result, 1 - _pitch.MyTeamID) < _pitch.StepsTo(tile, result, _pitch.MyTeamID)
            : !_pitch.IsMine(owner);
        return isTheirs ? Pitch.DistSq(tile, _pitch.MyGoal) : int.MaxValue;
    }

    private FPoint? PickNearer(IEnumerable<FPoint> tiles, FPoint aim) =>
        tiles.ToArray() is { Length: > 0 } all ? _rnd.GetItems(all, 3).MinBy(tile => Pitch.DistSq(tile, aim)) : null;

    private bool CanPress(PlayerInstance player) => !player.IsGoalkeeper && TilesNearBall(player).Any();

    private IEnumerable<FPoint> TilesNearBall(PlayerInstance player) =>
        from x in Enumerable.Range(_pitch.Match.BallX - 2, 5)
        from y in Enumerable.Range(_pitch.Match.BallY - 2, 5)
        where Pitch.CanReach(player, new FPoint(x, y))
        select new FPoint(x, y);
}
