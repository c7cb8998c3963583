using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>A match as one side sees it: its players, the opponents, and both goals.</summary>
internal sealed class Pitch
{
    public Pitch(MatchSnapshot match, UserSide side)
    {
        Match = match;
        MyTeamID = side == UserSide.Home ? 0 : 1;
        MyPlayers = PlayersOf(match, MyTeamID);
        EnemyPlayers = PlayersOf(match, 1 - MyTeamID);

        var (width, length, goal) = (match.Rules.FieldWidth, match.Rules.FieldLength, match.Rules.GoalWidth);
        (Width, Length) = (width, length);
        (GoalX0, GoalX1) = ((width / 2) - (goal / 2), (width / 2) + (goal / 2));
        (MyGoalY, EnemyGoalY) = MyTeamID == 0 ? (length - 1, 0) : (0, length - 1);
    }

    public MatchSnapshot Match { get; }

    public int MyTeamID { get; }

    public PlayerInstance[] MyPlayers { get; }

    public PlayerInstance[] EnemyPlayers { get; }

    public int Width { get; }

    public int Length { get; }

    /// <summary>The first and last column of both goal mouths.</summary>
    public int GoalX0 { get; }

    public int GoalX1 { get; }

    public int GoalCenter => Width / 2;

    public int MyGoalY { get; }

    public int EnemyGoalY { get; }

    /// <summary>One row towards the own goal line.</summary>
    public int Backwards => MyGoalY == 0 ? -1 : 1;

    public FPoint MyGoal => new(GoalCenter, MyGoalY);

    public IEnumerable<FPoint> EnemyGoal => GoalTiles(EnemyGoalY);

    /// <summary>Goals that my side is ahead of the other one.</summary>
    public int Lead => (Match.HomeScore - Match.AwayScore) * (MyTeamID == 0 ? 1 : -1);

    /// <summary>Nothing protects a ball that a keeper has had since the turn before: whoever runs onto his tile scores.</summary>
    public bool EnemyKeeperHolds => Match.PlayerWithBall is { IsGoalkeeper: true, IsInOwnGoalArea: true } keeper && !IsMine(keeper);

    public static int StepDistance(FPoint a, FPoint b) => Math.Max(Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    public static int DistSq(FPoint a, FPoint b) => ((a.X - b.X) * (a.X - b.X)) + ((a.Y - b.Y) * (a.Y - b.Y));

    public static int KickValue(PlayerInstance player, FPoint tile) => player.GetKickValueForField(tile.X, tile.Y, -1);

    public static bool CanReach(PlayerInstance player, FPoint tile) => player.GetMoveValueForField(tile.X, tile.Y, -1, true) >= 1;

    /// <summary>From a tile where he may be later, without a power-up and whoever stands in his way.</summary>
    public static bool CouldRun(PlayerInstance player, FPoint from, FPoint to) => Reaches(player.BasePlayer.Type.GetMovementMask(0), player, from, to);

    /// <inheritdoc cref="CouldRun"/>
    public static bool CouldKick(PlayerInstance player, FPoint from, FPoint to) => Reaches(player.BasePlayer.Type.GetKickMask(0), player, from, to);

    public static PlayerAction[] OrdersOf(PlayerInstance[] side) => Array.ConvertAll(side, player => new PlayerAction(player.Action));

    public static void Order(PlayerInstance[] side, PlayerAction[] orders)
    {
        for (var i = 0; i < side.Length; i++)
            side[i].ApplyAction(orders[i]);
    }

    /// <summary>How the turn would end if the opponents did this.</summary>
    public TurnResult Try(PlayerAction[] answer)
    {
        Order(EnemyPlayers, answer);
        return TurnProcessor.Process(Match, null, false);
    }

    public bool IsMine(PlayerInstance player) => player.MatchTeamID == MyTeamID;

    public bool IsInMyGoal(FPoint tile) => tile.Y == MyGoalY && IsGoalColumn(tile.X);

    public bool IsInEnemyGoal(FPoint tile) => tile.Y == EnemyGoalY && IsGoalColumn(tile.X);

    public IEnumerable<FPoint> GoalTiles(int y) => Enumerable.Range(GoalX0, GoalX1 - GoalX0 + 1).Select(x => new FPoint(x, y));

    /// <returns>Whether the player has one and may use it now.</returns>
    public bool UsePowerup(PlayerInstance player)
    {
        if (!Match.Rules.PowerupsEnabled || player.Action.Powerup.IsPowerup
            || !player.BasePlayer.Type.Powerup.IsPowerup || !player.CanActivatePowerup(true))
            return false;
        player.ActivatePowerup();
        return true;
    }

    /// <summary>Opponents too are kept off the tiles that the bot's own side has claimed.</summary>
    public bool IsMoveValid(PlayerInstance player, FPoint tile) =>
        CanReach(player, tile) && !Match.IsTileQueued(MyTeamID, tile.X, tile.Y);

    /// <summary>The tiles that a player can run to, column by column of his mask.</summary>
    public IEnumerable<FPoint> ReachableTiles(PlayerInstance player)
    {
        var mask = player.CurrentMovementMask;
        for (var i = 0; i < mask.Width; i++)
        {
            for (var j = 0; j < mask.Height; j++)
            {
                var tile = new FPoint(player.PosX + i - (mask.Width / 2), player.PosY + j - (mask.Height / 2));
                if (mask.GetMaskValueUL(i, j, player.MatchTeamID > 0) != 0 && IsMoveValid(player, tile))
                    yield return tile;
            }
        }
    }

    public static IEnumerable<FPoint> KickTargets(PlayerInstance player)
    {
        var mask = player.CurrentKickMask;
        return from x in Enumerable.Range(player.PosX - (mask.Width / 2), mask.Width)
               from y in Enumerable.Range(player.PosY - (mask.Height / 2), mask.Height)
               where KickValue(player, new FPoint(x, y)) >= 1
               select new FPoint(x, y);
    }

    /// <summary>The reachable tile nearest to an aim; the first one of equals.</summary>
    public FPoint? NearestTile(PlayerInstance player, FPoint aim)
    {
        FPoint? nearest = null;
        var best = int.MaxValue;
        foreach (var tile in ReachableTiles(player))
        {
            if (DistSq(tile, aim) < best)
                (nearest, best) = (tile, DistSq(tile, aim));
        }
        return nearest;
    }

    /// <summary>How soon somebody of a side could be on a tile in the turn after this one. Most players can't run everywhere.</summary>
    public int StepsTo(FPoint tile, TurnResult result, int side)
    {
        var players = side == MyTeamID ? MyPlayers : EnemyPlayers;
        var steps = Length;
        for (var i = 0; i < players.Length; i++)
        {
            var from = result.PlayerLines[side][i].Last.Position;
            if (from == tile || CouldRun(players[i], from, tile))
                steps = Math.Min(steps, StepDistance(from, tile));
        }
        return steps;
    }

    private static bool Reaches(MatrixMask? mask, PlayerInstance player, FPoint from, FPoint to) =>
        mask?.GetMaskValueC(to.X - from.X, to.Y - from.Y, player.MatchTeamID == 1) > 0;

    private static PlayerInstance[] PlayersOf(MatchSnapshot match, int side) =>
        [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(side, i)).OfType<PlayerInstance>()];

    private bool IsGoalColumn(int x) => x >= GoalX0 && x <= GoalX1;
}
