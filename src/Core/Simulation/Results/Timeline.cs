namespace Zendria.Core.Simulation.Results;

/// <summary>What a player or the ball does in a turn: one slice for each step.</summary>
public abstract class Timeline<TSlice> : IJSONSerializable, IBinarySerializable
    where TSlice : class, IJSONSerializable, IBinarySerializable
{
    // What the indexer answers outside the list: always the same two objects, refreshed each time.
    private TSlice? _beforeFirst;
    private TSlice? _afterLast;

    public FPoint StartingPoint { get; private protected set; }

    public int Length => Slices.Count;

    public TSlice First => Slices[0];

    public TSlice Last => Slices[^1];

    private protected List<TSlice> Slices { get; } = [];

    public TSlice this[int s]
    {
        get
        {
            if (s < 0)
                return _beforeFirst = Refresh(_beforeFirst, First, -1);
            return s < Slices.Count ? Slices[s] : _afterLast = Refresh(_afterLast, Last, Slices.Count);
        }
    }

    public void Trim(int last)
    {
        if (Slices.Count > last + 1)
            Slices.RemoveRange(last + 1, Slices.Count - last - 1);
    }

    public void DeserializeFromJSON(JObject node)
    {
        StartingPoint = new FPoint(node.IntValue("startX"), node.IntValue("startY"));
        Slices.Clear();
        Slices.AddRange(node.ArrayValue("slices").Objects().Select(Read));
    }

    public JObject SerializeToJSON() => new()
    {
        ["startX"] = StartingPoint.X,
        ["startY"] = StartingPoint.Y,
        ["slices"] = new JArray(Slices.Select(slice => slice.SerializeToJSON())),
    };

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        StartingPoint = bb.ReadPoint();
        Slices.Clear();
        for (var left = bb.ReadByteSpec(); left > 0; left--)
            Slices.Add(Read(bb));
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutPoint(StartingPoint);
        bb.PutCount(Slices.Count);
        foreach (var slice in Slices)
            slice.SerializeToBinary(bb);
        return bb;
    }

    private protected abstract TSlice Read(JObject node);

    private protected abstract TSlice Read(ByteBuffer bb);

    /// <summary>Makes a slice in which what was so in the source goes on, and nothing new happens.</summary>
    /// <param name="spare">The slice to use, if there is one already.</param>
    private protected abstract TSlice Refresh(TSlice? spare, TSlice source, int t);
}
