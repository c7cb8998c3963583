/*
 * Reads and writes the formation's slots as JSON and in binary. Both readers replace the whole
 * array and look the players up in Team, so the team needs its players first. Both writers refuse
 * a formation with an empty slot.
 */
namespace Zendria.Core.Model;

public sealed partial class TeamFormation
{
    public override void DeserializeFromJSON(JObject node)
    {
        Valid = false;
        var spots = node.ArrayValue("positions");
        if (Rules is not null && spots.Count != Rules.PlayerCount)
        {
            throw new DeserializationException(
                $"Formation has {spots.Count} player position, while team should have {Rules.PlayerCount} players.",
                typeof(TeamFormation),
                node);
        }

        _positions = [.. spots.Objects().Select(spot =>
            ReadPosition(spot.IntValue("playerID"), spot.IntValue("X"), spot.IntValue("Y")))];
    }

    public override JObject SerializeToJSON() => new()
    {
        ["positions"] = new JArray(FilledPositions.Select(spot => new JObject
        {
            ["playerID"] = spot.ID,
            ["X"] = spot.X,
            ["Y"] = spot.Y,
        })),
    };

    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        // A negative count gives no slots instead of a failed allocation.
        var spots = new Position?[Math.Max(bb.ReadByteSpec(), 0)];
        // Arguments are evaluated left to right, which matches the written order of ID, X and Y.
        for (var i = 0; i < spots.Length; i++)
            spots[i] = ReadPosition(bb.ReadByteSpec(), bb.ReadByteSpec(), bb.ReadByteSpec());

        _positions = spots;
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(_positions.Length);
        foreach (var spot in FilledPositions)
        {
            bb.PutByteSpec(spot.ID);
            bb.PutByteSpec(spot.X);
            bb.PutByteSpec(spot.Y);
        }

        return bb;
    }

    private IEnumerable<Position> FilledPositions => _positions.Select((spot, i) =>
        spot ?? throw new InvalidOperationException($"The formation can't be written, slot {i} is empty."));

    /// <summary>
    /// The initializer runs after set, so the number that was read is kept even when no player is
    /// found: playerID 7 then gives a null Player and ID 7, not -1.
    /// </summary>
    private Position ReadPosition(int playerID, int x, int y) => new(Team?.GetPlayer(playerID), x, y) { ID = playerID };
}
