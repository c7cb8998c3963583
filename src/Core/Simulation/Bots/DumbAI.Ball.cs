/*
 * Gives orders to the player with the ball and to the goalkeeper. PlayBall runs for the goal line
 * or passes, and hands back the receiver so that the caller can leave his run alone. KeepGoal
 * places the keeper by the ball's row and by what an opposing carrier can reach.
 * AnticipateOpponentMove guesses an aim for those who chase that carrier.
 */
namespace Zendria.Core.Simulation.Bots;

public sealed partial class DumbAI
{
    /// <summary>Runs into the goal, passes ahead, or carries on. Gives the receiver of a pass.</summary>
    private PlayerInstance? PlayBall(PlayerInstance player)
    {
        // Searched only when a branch below asks for it. Each search draws from _rnd, so reading
        // it twice could give other spots.
        var passes = Mates(player).Select(mate => (Mate: mate, Spot: FindPassingSpot(player, mate, Field.EnemyGoalY)))
            .Where(pass => pass.Spot is not null);
        if (player.IsGoalkeeper)
        {
            // The keeper takes the first mate with a spot, whatever it costs; a field player takes
            // the cheapest.
            if (passes.FirstOrDefault() is { Spot: { } clearance } first)
                return Pass(player, first.Mate, clearance.Point);
            KeepGoal(player);
            return null;
        }

        var goal = new FPoint(GoalColumn(), Field.EnemyGoalY);
        if (Field.IsMoveValid(player, goal))
            MoveClosestTo(player, goal);
        else if (passes.OrderBy(pass => pass.Spot?.Cost).FirstOrDefault() is { Spot: { } spot } best)
            return Pass(player, best.Mate, spot.Point);
        else
            FuzzyMoveTo(player, goal);
        return null;
    }

    private static PlayerInstance Pass(PlayerInstance player, PlayerInstance receiver, FPoint spot)
    {
        player.EnqueueKickTo(spot.X, spot.Y);
        receiver.EnqueueMoveTo(spot.X, spot.Y);
        return receiver;
    }

    /// <summary>The team-mates that are level with a player or ahead of him.</summary>
    private IEnumerable<PlayerInstance> Mates(PlayerInstance player) =>
        Field.MyPlayers.Where(mate => mate != player && (player.PosY - mate.PosY) * Field.Backwards >= 0);

    private void KeepGoal(PlayerInstance keeper)
    {
        var ballRow = Field.Match.BallPosition.Y;
        // For team 0 this holds in the rows before the middle, for team 1 from the middle on: with
        // 20 rows, 0 to 9 or 10 to 19.
        if (ballRow >= Field.Length / 2 != (Field.MyTeamID == 0))
        {
            if (keeper.Position != Field.MyGoal)
                MoveClosestTo(keeper, Field.MyGoal);
            return;
        }
        var tiles = Field.GoalTiles(Field.MyGoalY).Where(tile => Field.IsMoveValid(keeper, tile));
        // Against a carrier it's a random tile among those he can run or kick to, and without any
        // the keeper gets no order. Otherwise the nearest tile wins.
        if (Field.Match.PlayerWithBall is { } carrier && !Field.IsMine(carrier))
            tiles = tiles.Where(tile => Field.IsMoveValid(carrier, tile) || Pitch.KickValue(carrier, tile) >= 1).OrderBy(_ => _rnd.Next());
        else
            tiles = tiles.OrderBy(tile => Pitch.DistSq(tile, keeper.Position));
        foreach (var tile in tiles.Take(1).ToList())
            keeper.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>Where the opponents' carrier will probably take the ball.</summary>
    private FPoint AnticipateOpponentMove(PlayerInstance carrier) =>
        Field.EnemyPlayers
            .Where(mate => mate != carrier && (carrier.PosY - mate.PosY) * Field.Backwards >= 0)
            .Select(mate => FindPassingSpot(carrier, mate, Field.MyGoalY))
            .FirstOrDefault(spot => spot is not null)?.Point
        ?? GetFuzzyPoint(carrier, Field.MyGoal)
        ?? carrier.Position;
}
