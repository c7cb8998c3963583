/*
 * Reads and writes a whole turn result in binary form. The fields follow each other without names,
 * so DeserializeFromBinary must take them in just the order in which SerializeToBinary puts them.
 * Lists go through WriteList and ReadList, which keep the count in front of the items.
 */
namespace Zendria.Core.Simulation.Results;

public sealed partial class TurnResult
{
    public TurnResult(MatchSnapshot match, ByteBuffer bb)
    {
        _match = match;
        // Gives BallLine a value until the read replaces it. _match has to be set before the read,
        // as the stored line is built on it.
        BallLine = new BallTimeline(match);
        DeserializeFromBinary(bb);
    }

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        TurnID = bb.ReadShort();
        Type = (TurnResultType)bb.ReadByteSpec();
        Length = bb.ReadByteSpec();
        Actions = [ReadList(bb, item => new PlayerAction(item)), ReadList(bb, item => new PlayerAction(item))];
        PlayerLines = [ReadList(bb, item => new PlayerTimeline(item)), ReadList(bb, item => new PlayerTimeline(item))];
        BallLine = new BallTimeline(_match, bb);
        // Events is refilled in place, so the old steps must go first.
        Events.Clear();
        // One list for each step: a step without events still takes up a count of 0, which keeps
        // the later steps in their places.
        for (var left = bb.ReadByteSpec(); left > 0; left--)
            Events.Add([.. ReadList(bb, item => new GameplayEvent(item))]);
        DeltaStats = [new MatchSnapshot.TeamStats(bb), new MatchSnapshot.TeamStats(bb)];
        StartScore = [bb.ReadByteSpec(), bb.ReadByteSpec()];
        StartPowerupPts = [bb.ReadShort(), bb.ReadShort()];
        SpentPowerupPts = [bb.ReadShort(), bb.ReadShort()];
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutShort(TurnID);
        bb.PutByteSpec((int)Type);
        bb.PutCount(Length);
        WriteList(bb, Actions[0]);
        WriteList(bb, Actions[1]);
        WriteList(bb, PlayerLines[0]);
        WriteList(bb, PlayerLines[1]);
        BallLine.SerializeToBinary(bb);
        bb.PutCount(Events.Count);
        foreach (var step in Events)
            WriteList(bb, step);
        DeltaStats[0].SerializeToBinary(bb);
        DeltaStats[1].SerializeToBinary(bb);
        bb.PutByteSpec(StartScore[0]);
        bb.PutByteSpec(StartScore[1]);
        bb.PutShort(StartPowerupPts[0]);
        bb.PutShort(StartPowerupPts[1]);
        bb.PutShort(SpentPowerupPts[0]);
        bb.PutShort(SpentPowerupPts[1]);
        return bb;
    }

    private static void WriteList(ByteBuffer bb, IReadOnlyList<IBinarySerializable> list)
    {
        bb.PutCount(list.Count);
        for (var i = 0; i < list.Count; i++)
            list[i].SerializeToBinary(bb);
    }

    private static T[] ReadList<T>(ByteBuffer bb, Func<ByteBuffer, T> read)
    {
        // A negative count gives an empty array, where creating one of that size would throw.
        var list = new T[Math.Max(bb.ReadByteSpec(), 0)];
        for (var i = 0; i < list.Length; i++)
            list[i] = read(bb);
        return list;
    }
}
