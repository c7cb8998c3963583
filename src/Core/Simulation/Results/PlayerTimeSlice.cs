/*
 * Holds what a player does in one step and stores it as JSON or binary. Each slice belongs to a
 * timeline and asks it for its neighbours by step number. The kick target is written only for a
 * kicking slice, so both readers take Kicking first and put (-1, -1) in the target when there is
 * no kick. Copy makes the repeated slices of a delayed start.
 */
namespace Zendria.Core.Simulation.Results;

/// <summary>What one player does in one step of a turn.</summary>
public sealed class PlayerTimeSlice : IJSONSerializable, IBinarySerializable
{
    private readonly PlayerTimeline _timeline;

    public PlayerTimeSlice(PlayerTimeline timeline) => _timeline = timeline;

    public PlayerTimeSlice(PlayerTimeline timeline, JObject node) : this(timeline) => DeserializeFromJSON(node);

    public PlayerTimeSlice(PlayerTimeline timeline, ByteBuffer bb) : this(timeline) => DeserializeFromBinary(bb);

    /// <summary>The step for which the slice was made. A delayed start moves slices without renumbering them.</summary>
    public int T { get; set; } = -1;

    /// <summary>On his way in this step.</summary>
    public bool Movement { get; set; }

    /// <summary>Covers his whole way in this one step.</summary>
    public bool SkipMove { get; set; }

    public bool BallPossesion { get; set; }

    public KickMode Kicking { get; set; }

    public FPoint Position { get; set; } = new(-1, -1);

    public FPoint KickTarget { get; set; } = new(-1, -1);

    /// <summary>The power-up whose effect shows in this step, -1 for none.</summary>
    public int PowerupActiveID { get; set; } = -1;

    /// <summary>Stands on the ball's tile. Only the processor knows; it isn't part of the stored forms.</summary>
    public bool MeetsBall { get; internal set; }

    /// <summary>
    /// Goes by T, so it is the neighbour in the list only where T equals the slice's index. In step
    /// 0 it asks for step -1 and gets the timeline's refreshed slice, an object that the next such
    /// request overwrites.
    /// </summary>
    public PlayerTimeSlice Prev => _timeline[T - 1];

    public PlayerTimeSlice Next => _timeline[T + 1];

    public bool IsFirst => T == 0;

    /// <summary>
    /// Compares T, not the place in the list, with the length: in a timeline of 5 slices it holds
    /// for T = 4.
    /// </summary>
    public bool IsLast => _timeline.Length == T + 1;

    public void DeserializeFromJSON(JObject node)
    {
        T = node.IntValue("T");
        Movement = node.BoolValue("movement");
        SkipMove = node.BoolValue("skip");
        BallPossesion = node.BoolValue("ball");
        Kicking = node.EnumValue<KickMode>("kicking");
        PowerupActiveID = node.IntValue("powerup");
        Position = new FPoint(node.IntValue("posX"), node.IntValue("posY"));
        KickTarget = Kicking.IsKicking() ? new FPoint(node.IntValue("kickX"), node.IntValue("kickY")) : new FPoint(-1, -1);
    }

    public JObject SerializeToJSON()
    {
        var node = new JObject
        {
            [nameof(T)] = T,
            ["movement"] = Movement,
            ["skip"] = SkipMove,
            ["ball"] = BallPossesion,
            ["kicking"] = Kicking.ToString(),
            ["powerup"] = PowerupActiveID,
            ["posX"] = Position.X,
            ["posY"] = Position.Y,
        };
        if (Kicking.IsKicking())
        {
            node["kickX"] = KickTarget.X;
            node["kickY"] = KickTarget.Y;
        }
        return node;
    }

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        T = bb.ReadByteSpec();
        Movement = bb.ReadBool();
        SkipMove = bb.ReadBool();
        BallPossesion = bb.ReadBool();
        Kicking = (KickMode)bb.ReadByteSpec();
        PowerupActiveID = bb.ReadByteSpec();
        Position = bb.ReadPoint();
        // The Kicking just read decides whether a point follows; reading one that wasn't written
        // would run past the slice's own data.
        KickTarget = Kicking.IsKicking() ? bb.ReadPoint() : new FPoint(-1, -1);
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(T);
        bb.PutBool(Movement);
        bb.PutBool(SkipMove);
        bb.PutBool(BallPossesion);
        bb.PutByteSpec((int)Kicking);
        bb.PutByteSpec(PowerupActiveID);
        bb.PutPoint(Position);
        if (Kicking.IsKicking())
            bb.PutPoint(KickTarget);
        return bb;
    }

    internal PlayerTimeSlice Copy()
    {
        var copy = (PlayerTimeSlice)MemberwiseClone();
        // MeetsBall is found out for one particular step, so the copy starts without it. T and the
        // other values stay, as does the link to the same timeline.
        copy.MeetsBall = false;
        return copy;
    }
}
