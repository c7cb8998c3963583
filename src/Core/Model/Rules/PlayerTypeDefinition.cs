/*
 * Changes only how PlayerType reads its masks from JSON; the binary form and the JSON writer are
 * inherited as they are.
 */
namespace Zendria.Core.Model;

/// <summary>A player type whose JSON form is strict: full mask lists, each mask as an object.</summary>
public sealed class PlayerTypeDefinition : PlayerType
{
    public PlayerTypeDefinition()
    {
    }

    public PlayerTypeDefinition(JObject json)
        : base(json)
    {
    }

    public PlayerTypeDefinition(ByteBuffer buffer)
        : base(buffer)
    {
    }

    public PlayerTypeDefinition(
        string name,
        string tag,
        string symName,
        MatrixMask?[] movementMasks,
        MatrixMask?[] kickMasks,
        bool goalkeeper,
        int id)
        : base(name, tag, symName, movementMasks, kickMasks, goalkeeper, id)
    {
    }

    /// <summary>
    /// Ignores singleKey, so a lone mask is not accepted, and throws on a mask given as bare rows.
    /// Null slots still pass through ReadMaskSlot. The base constructor calls this, so it must not
    /// rely on anything set in a constructor here.
    /// </summary>
    protected override MatrixMask?[] ReadMasks(JObject json, string listKey, string singleKey) =>
        [.. json.ArrayValue(listKey).Select(slot => slot is JArray
            ? throw new DeserializationException("JSON node was null", typeof(MatrixMask), slot)
            : ReadMaskSlot(slot))];
}
