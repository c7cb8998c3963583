/*
 * Converts a player type to and from JSON and a binary block, with helpers that do the same for
 * its lists of masks. Masks are picked by index, so both forms keep a place for an empty slot
 * instead of dropping it. The binary reader depends on the exact order of the writer and treats
 * the fields at the end of the block as optional. After either reader, ResolvePowerup has to run
 * before Powerup matches what was read.
 */
namespace Zendria.Core.Model;

// The power-up travels by tag in JSON and by id in binary. The rules resolve it once they have read their list.
public partial class PlayerType
{
    /// <summary>
    /// Used when the JSON names no marker, and by the constructor that takes separate values. The
    /// binary form carries the marker itself.
    /// </summary>
    private const string DefaultMarker = "circle";
    /// <summary>
    /// WriteMasks puts this text where a mask is null, and ReadMaskSlot turns it back into null.
    /// </summary>
    private const string EmptySlot = "null";

    public void DeserializeFromJSON(JObject node)
    {
        Name = node.StrValue("name");
        Tag = node.StrValue("tag");
        SymbolicName = node.StrValue("symName");
        _powerupTag = node.StrOrEmpty("powerup");
        // A virtual call that the JSON constructor reaches too, so an override runs before the
        // constructor body of its own class.
        _movementMasks = ReadMasks(node, "movementTypes", "movementType");
        _kickMasks = ReadMasks(node, "kickTypes", "kickType");
        IsGoalkeeper = node.BoolValue("goalkeeper");
        Marker = node.StrValueOr("marker", DefaultMarker);
        // Tag and IsGoalkeeper must be read before this, since the fallback is worked out from
        // them: a goalkeeper or a tag such as "DefLeft" gives true, "mid" gives false.
        IsDefensive = node.BoolValueOr("defensive", IsDefensiveByDefault(Tag, IsGoalkeeper));
        ProgressionLevel = node.IntValueOr("progressionLevel", 0);
        _upgradableTo.Clear();
        // A missing key or a value that is no array leaves the list empty. Distinct keeps the
        // no-repeats rule of UpgradableTo.
        if (node["upgradableTo"] is JArray tags)
            _upgradableTo.AddRange(tags.Select(tag => tag.StrValue()).Distinct());
    }

    public JObject SerializeToJSON() => new()
    {
        ["name"] = Name,
        ["tag"] = Tag,
        ["symName"] = SymbolicName,
        ["powerup"] = _powerupTag,
        ["movementTypes"] = WriteMasks(_movementMasks),
        ["kickTypes"] = WriteMasks(_kickMasks),
        ["goalkeeper"] = IsGoalkeeper,
        ["marker"] = Marker,
        ["defensive"] = IsDefensive,
        ["progressionLevel"] = ProgressionLevel,
        ["upgradableTo"] = new JArray(_upgradableTo),
    };

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        Name = bb.ReadString();
        Tag = bb.ReadString();
        SymbolicName = bb.ReadString();
        _powerupID = bb.ReadByteSpec();
        // Drops a tag left from an earlier read. Otherwise, with an id of -1, ResolvePowerup would
        // fall back to that stale tag.
        _powerupTag = "";
        _movementMasks = ReadMasks(bb);
        _kickMasks = ReadMasks(bb);
        IsGoalkeeper = bb.ReadBool();
        Marker = bb.ReadString();
        IsDefensive = bb.ReadBool();
        // A block may end before this field or before the list below. The level is then 0 and the
        // list stays empty, and nothing is read past the end of the block.
        ProgressionLevel = block.BytesRemaining >= 1 ? bb.ReadByteSpec() : 0;
        _upgradableTo.Clear();
        if (block.BytesRemaining >= 2)
        {
            var count = bb.ReadShort();
            // Enumerable.Range throws on a negative count, hence the clamp to 0. Distinct drops
            // repeats only after they are read, so the buffer still moves on by the full count of
            // strings.
            _upgradableTo.AddRange(Enumerable.Range(0, Math.Max((int)count, 0)).Select(_ => bb.ReadString()).Distinct());
        }
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutString(Name);
        bb.PutString(Tag);
        bb.PutString(SymbolicName);
        // Only the id is written. A type filled from JSON knows just its tag until ResolvePowerup
        // has run, so resolve first; a new instance would otherwise write -1.
        bb.PutByteSpec(_powerupID);
        WriteMasks(bb, _movementMasks);
        WriteMasks(bb, _kickMasks);
        bb.PutBool(IsGoalkeeper);
        bb.PutString(Marker);
        bb.PutBool(IsDefensive);
        bb.PutByteSpec(ProgressionLevel);
        bb.PutShort(_upgradableTo.Count);
        foreach (var tag in _upgradableTo)
            bb.PutString(tag);

        return bb;
    }

    /// <param name="singleKey">Older rules name one mask there, as bare rows.</param>
    protected virtual MatrixMask?[] ReadMasks(JObject json, string listKey, string singleKey) =>
        json.HasKey(listKey)
            ? [.. json.ArrayValue(listKey).Select(ReadMaskSlot)]
            : [new MatrixMask(json.ArrayValue(singleKey))];

    /// <summary>A slot that holds no mask is written as a text.</summary>
    protected static MatrixMask? ReadMaskSlot(JToken slot) => slot switch
    {
        JArray rows => new MatrixMask(rows),
        JObject mask => new MatrixMask(mask),
        { Type: JTokenType.Null } => null,
        { Type: JTokenType.String } when slot.StrValue() == EmptySlot => null,
        _ => throw new DeserializationException("JSON node was null", typeof(MatrixMask), slot),
    };

    /// <summary>
    /// The cast gives both sides of the ?? a common type. The result has one entry per slot, so
    /// indexes are the same after reading.
    /// </summary>
    private static JArray WriteMasks(MatrixMask?[] masks) =>
        [.. masks.Select(mask => mask?.SerializeToJSON() ?? (JToken)EmptySlot)];

    private static MatrixMask?[] ReadMasks(ByteBuffer bb)
    {
        // The clamp turns a negative count into an empty array instead of a failed allocation.
        var masks = new MatrixMask?[Math.Max((int)bb.ReadByteSpec(), 0)];
        for (var i = 0; i < masks.Length; i++)
            masks[i] = bb.ReadBool() ? new MatrixMask(bb) : null;

        return masks;
    }

    private static void WriteMasks(ByteBuffer bb, MatrixMask?[] masks)
    {
        bb.PutByteSpec(masks.Length);
        foreach (var mask in masks)
        {
            // The flag goes out for an empty slot too. A mask followed by null is written as 2,
            // true, the mask, false.
            bb.PutBool(mask is not null);
            mask?.SerializeToBinary(bb);
        }
    }
}
