/*
 * Holds the masks, power-up and upgrade pairs of one level and carries them between JSON and a
 * binary block. Both readers overwrite the whole state, so an instance can be filled again. The
 * binary form has no field names: its reader and writer must make matching calls in the same
 * order, while the JSON pair is tied by key names.
 */
namespace Zendria.Core.Model;

/// <summary>One level on the upgrade path of a player type.</summary>
public sealed class PlayerProgression : IJSONSerializable, IBinarySerializable
{
    /// <summary>
    /// A list and not a dictionary, so the order of the pairs and repeated tags survive a round
    /// trip.
    /// </summary>
    private readonly List<(string Tag, int Number)> _upgradeableTo = [];

    public int Level { get; private set; }

    public MatrixMask MovementMask { get; private set; } = new(0);

    public MatrixMask KickMask { get; private set; } = new(0);

    public string PowerupTag { get; private set; } = "";

    public int PowerupLevel { get; private set; }

    public int PowerupCost { get; private set; }

    public void DeserializeFromJSON(JObject node)
    {
        Level = node.IntValue("level");
        _upgradeableTo.Clear();
        // Flattens the objects into one pair per property: [{"a":1,"b":2},{"c":3}] gives three
        // pairs. SerializeToJSON then writes three objects of one property each.
        _upgradeableTo.AddRange(node.ArrayValue("upgradeableTo")
            .Objects().SelectMany(element => element.Properties())
            .Select(pair => (pair.Name, pair.Value.IntValue())));
        MovementMask = new MatrixMask(node.ObjectValue("movementMask"));
        KickMask = new MatrixMask(node.ObjectValue("kickMask"));
        PowerupTag = node.StrValue("powerupTag");
        PowerupLevel = node.IntValue("powerupLevel");
        PowerupCost = node.IntValue("powerupCost");
    }

    public JObject SerializeToJSON() => new()
    {
        ["level"] = Level,
        ["upgradeableTo"] = new JArray(_upgradeableTo.Select(pair => new JObject { [pair.Tag] = pair.Number })),
        ["movementMask"] = MovementMask.SerializeToJSON(),
        ["kickMask"] = KickMask.SerializeToJSON(),
        ["powerupTag"] = PowerupTag,
        ["powerupLevel"] = PowerupLevel,
        ["powerupCost"] = PowerupCost,
    };

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        Level = bb.ReadByteSpec();
        _upgradeableTo.Clear();
        // The count is read once, when the loop starts; zero or less adds nothing. Tuple elements
        // are evaluated from left to right, so the tag is read before its number, as it was
        // written.
        for (var left = bb.ReadShort(); left > 0; left--)
            _upgradeableTo.Add((bb.ReadString(), bb.ReadInt()));

        MovementMask = new MatrixMask(bb);
        KickMask = new MatrixMask(bb);
        PowerupTag = bb.ReadString();
        PowerupLevel = bb.ReadByteSpec();
        PowerupCost = bb.ReadShort();
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(Level);
        // Must come before the pairs, because the reader learns from it alone where they end.
        bb.PutShort(_upgradeableTo.Count);
        foreach (var (tag, number) in _upgradeableTo)
        {
            bb.PutString(tag);
            bb.PutInt(number);
        }

        MovementMask.SerializeToBinary(bb);
        KickMask.SerializeToBinary(bb);
        bb.PutString(PowerupTag);
        bb.PutByteSpec(PowerupLevel);
        bb.PutShort(PowerupCost);
        return bb;
    }
}
