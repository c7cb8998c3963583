namespace Zendria.Core.Simulation.Bots;

public sealed partial class DumbAI
{
    private const int OccupiedCost = 10;

    private void MoveClosestTo(PlayerInstance player, FPoint aim)
    {
        if ((Field.IsMoveValid(player, aim) ? aim : Field.NearestTile(player, aim)) is { } tile)
            player.EnqueueMoveTo(tile.X, tile.Y);
    }

    private void FuzzyMoveTo(PlayerInstance player, FPoint aim)
    {
        if (GetFuzzyPoint(player, aim) is { } tile)
            player.EnqueueMoveTo(tile.X, tile.Y);
    }

    /// <summary>One of the best reachable tiles near an aim, rather not where an opponent stands.</summary>
    private FPoint? GetFuzzyPoint(PlayerInstance player, FPoint aim) =>
        PickCheap(Field.ReachableTiles(player).Select(tile => new Spot(tile, Pitch.DistSq(tile, aim) + OccupationCost(tile))))?.Point;

    /// <summary>Where a receiver can meet a kick: near to him, to the attacked goal line and to the centre column.</summary>
    private Spot? FindPassingSpot(PlayerInstance passer, PlayerInstance receiver, int goalY) =>
        PickCheap(Field.ReachableTiles(receiver)
            .Where(tile => tile != passer.Position && Pitch.KickValue(passer, tile) >= 1)
            .Select(tile => new Spot(tile, Pitch.DistSq(tile, receiver.Position) + Pitch.DistSq(tile, new FPoint(Field.GoalCenter, goalY)))));

    private int OccupationCost(FPoint tile) =>
        Field.Match.getPlayerVisAt(1 - Field.MyTeamID, tile.X, tile.Y) is null ? 0 : OccupiedCost;

    private Spot? PickCheap(IEnumerable<Spot> spots)
    {
        var best = spots.OrderBy(spot => spot.Cost).Take(Choices).ToList();
        return best.Count == 0 ? null : best[_rnd.Next(best.Count)];
    }

    private sealed record Spot(FPoint Point, int Cost);
}
