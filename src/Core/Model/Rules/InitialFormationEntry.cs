/*
 * Holds one player's place and type in the starting formation and converts it to and from JSON and
 * binary. The reading constructors pass straight to the matching Deserialize method. Values are
 * stored as they come, since bounds and type tags are checked when GameRules validates.
 */
namespace Zendria.Core.Model;

/// <summary>Who stands where at the first kick-off. Rows count from the halfway line towards the own goal.</summary>
public sealed class InitialFormationEntry : IJSONSerializable, IBinarySerializable
{
    public InitialFormationEntry()
    {
    }

    public InitialFormationEntry(int playerID, int posX, int posY, string playerType)
    {
        PlayerID = playerID;
        PosX = posX;
        PosY = posY;
        PlayerType = playerType;
    }

    public InitialFormationEntry(JObject json) => DeserializeFromJSON(json);

    public InitialFormationEntry(ByteBuffer bb) => DeserializeFromBinary(bb);

    /// <summary>
    /// An entry that was never filled in cannot pass for a real one: validation looks for IDs from
    /// 0 up and refuses negative positions.
    /// </summary>
    public int PlayerID { get; set; } = -1;

    public int PosX { get; set; } = -1;

    public int PosY { get; set; } = -1;

    /// <summary>The tag of the type.</summary>
    public string PlayerType { get; set; } = "";

    public void DeserializeFromJSON(JObject node)
    {
        PlayerID = node.IntValue("playerID");
        PosX = node.IntValue("X");
        PosY = node.IntValue("Y");
        PlayerType = node.StrValue("playerType");
    }

    public JObject SerializeToJSON() => new()
    {
        ["playerID"] = PlayerID,
        ["X"] = PosX,
        ["Y"] = PosY,
        ["playerType"] = PlayerType,
    };

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        // Binary fields carry no names, so they must be read in exactly the order in which
        // SerializeToBinary puts them.
        PlayerID = bb.ReadByteSpec();
        PosX = bb.ReadByteSpec();
        PosY = bb.ReadByteSpec();
        PlayerType = bb.ReadString();
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        // Stays open until the method ends, so all four fields belong to the block.
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(PlayerID);
        bb.PutByteSpec(PosX);
        bb.PutByteSpec(PosY);
        bb.PutString(PlayerType);
        return bb;
    }
}
