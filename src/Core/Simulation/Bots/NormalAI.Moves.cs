namespace Zendria.Core.Simulation.Bots;

public sealed partial class NormalAI
{
    private const int LineReach = 5;

    /// <summary>
    /// Runs to a tile or as near to it as possible. A tile in reach that is refused, because a team-mate has claimed it,
    /// leaves the player where he is.
    /// </summary>
    private void MoveTo(PlayerInstance player, FPoint aim)
    {
        var tile = Pitch.CanReach(player, aim) ? aim : Field.NearestTile(player, aim);

        // A run to his own tile clears a player's whole plan: whoever kicks just stays there.
        if (tile is { } found && !(player.IsKicking && found == player.Position))
            player.EnqueueMoveTo(found.X, found.Y);
    }

    /// <summary>Runs to some tile that is about level with the aim.</summary>
    private void MoveToInLine(PlayerInstance player, FPoint aim)
    {
        List<FPoint> tiles = [];
        for (var x = Math.Max(aim.X - LineReach, 0); x <= Math.Min(aim.X + LineReach, Field.Width - 1); x++)
        {
            for (var y = aim.Y - 1; y <= aim.Y + 1; y++)
            {
                if (Pitch.CanReach(player, new FPoint(x, y)))
                    tiles.Add(new FPoint(x, y));
            }
        }
        MoveTo(player, tiles.Count > 0 ? Pick(tiles) : aim);
    }

    /// <summary>Runs to a tile, or aims one tile nearer to the own goal.</summary>
    private void MoveDefensively(PlayerInstance player, FPoint aim)
    {
        var goalSide = new FPoint(aim.X + Math.Sign(Field.GoalCenter - aim.X), aim.Y + Field.Backwards);
        MoveTo(player, Field.IsMoveValid(player, aim) ? aim : goalSide);
    }

    private void MoveToGoalCenter(PlayerInstance player)
    {
        if (player.PosX != Field.GoalCenter)
            MoveTo(player, Field.MyGoal);
    }

    private FPoint Pick(List<FPoint> list) => list[_rnd.Next(list.Count)];

    /// <summary>A column of the goal mouth that a keeper or a taker aiming at the given one doesn't cover.</summary>
    private int ColumnAwayFrom(int column)
    {
        if (column == Field.GoalX0)
            return column + 1 + _rnd.Next(GoalSize - 1);
        if (column == Field.GoalX1)
            return column - 1 - _rnd.Next(GoalSize - 1);
        return Field.GoalCenter + (_rnd.Next(2) == 1 ? 1 : -1);
    }
}
