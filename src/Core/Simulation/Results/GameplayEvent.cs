/*
 * Holds one event of a turn and reads and writes it as JSON or binary. New events come from the
 * makers through the private constructor; stored ones come from the two public constructors, which
 * fill the object from the data. The player is kept as a match code, not as a reference, so a
 * stored event can be read without the match.
 */
namespace Zendria.Core.Simulation.Results;

/// <summary>Something worth telling that a player did in one step: a pass, a tackle, a goal.</summary>
public sealed partial class GameplayEvent : IJSONSerializable, IBinarySerializable
{
    private GameplayEvent(GameplayEventType kind, PlayerInstance player, FPoint position, int multiplier, int award, bool visible = true)
    {
        EventType = kind;
        PlayerCode = player.MatchCode;
        Position = position;
        Multiplier = multiplier;
        XPAward = award;
        Visible = visible;
    }

    public GameplayEvent(JObject node) => DeserializeFromJSON(node);

    public GameplayEvent(ByteBuffer bb) => DeserializeFromBinary(bb);

    public GameplayEventType EventType { get; private set; }

    public MatchCode PlayerCode { get; private set; } = MatchCode.None;

    /// <summary>
    /// PlayerID and TeamID are views on PlayerCode. Both forms store them as two numbers, from
    /// which the code is rebuilt.
    /// </summary>
    public int PlayerID => PlayerCode.P;

    public int TeamID => PlayerCode.T;

    public FPoint Position { get; set; } = new(-1, -1);

    /// <summary>Experience before <see cref="Multiplier"/>.</summary>
    public int XPAward { get; internal set; }

    /// <summary>Grows with every award that the side earns in the turn; 0 for events without an award.</summary>
    public int Multiplier { get; internal set; } = 1;

    /// <summary>Whether the match scene shows it.</summary>
    public bool Visible { get; internal set; } = true;

    public void DeserializeFromJSON(JObject node)
    {
        // The type is stored by name here but by number in the binary form, so renaming a kind
        // affects the JSON only.
        EventType = node.EnumValue<GameplayEventType>("type");
        Position = new FPoint(node.IntValue("posX"), node.IntValue("posY"));
        PlayerCode = new MatchCode(node.IntValue("teamID"), node.IntValue("playerID"));
        XPAward = node.IntValue("XP");
        Multiplier = node.IntValue("multi");
        Visible = node.BoolValue("visible");
    }

    public JObject SerializeToJSON() => new()
    {
        ["type"] = EventType.ToString(),
        ["posX"] = Position.X,
        ["posY"] = Position.Y,
        ["teamID"] = TeamID,
        ["playerID"] = PlayerID,
        ["XP"] = XPAward,
        ["multi"] = Multiplier,
        ["visible"] = Visible,
    };

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        // The fields have no names here, so the reads must keep the order and the types of the
        // writes in SerializeToBinary.
        using var block = bb.StartBlockReader();
        EventType = (GameplayEventType)bb.ReadByteSpec();
        Position = bb.ReadPoint();
        // C# evaluates arguments from left to right, so the team is read before the player, as it
        // was written.
        PlayerCode = new MatchCode(bb.ReadByteSpec(), bb.ReadByteSpec());
        XPAward = bb.ReadShort();
        Multiplier = bb.ReadByteSpec();
        Visible = bb.ReadBool();
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec((int)EventType);
        bb.PutPoint(Position);
        bb.PutByteSpec(TeamID);
        bb.PutByteSpec(PlayerID);
        bb.PutShort(XPAward);
        bb.PutByteSpec(Multiplier);
        bb.PutBool(Visible);
        return bb;
    }
}
