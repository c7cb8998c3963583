/*
 * Stores a timeline as JSON or binary and reads it back. Both readers empty the list first, so the
 * step that the constructor took from the snapshot gives way to the stored ones. The match itself
 * isn't stored; the caller has to supply it.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation;
using Zendria.Core.Model;

namespace Zendria.Core.Simulation;

public sealed partial class BallTimeline
{
    public BallTimeline(MatchSnapshot match, JObject node) : this(match) => DeserializeFromJSON(node);

    public BallTimeline(MatchSnapshot match, ByteBuffer bb) : this(match) => DeserializeFromBinary(bb);

    public void DeserializeFromJSON(JObject node)
    {
        StartingPoint = new FPoint(node.IntValue("startX"), node.IntValue("startY"));
        _time.Clear();
        foreach (var slice in node.ArrayValue("slices"))
            _time.Add(new BallTimeSlice(this, (JObject)slice));
    }

    public JObject SerializeToJSON() => new()
    {
        ["startX"] = StartingPoint.X,
        ["startY"] = StartingPoint.Y,
        ["slices"] = new JArray(_time.Select(slice => slice.SerializeToJSON())),
    };

    /// <summary>
    /// Fields come in the order of SerializeToBinary: point, count, slices. A change to one method
    /// needs the same change in the other.
    /// </summary>
    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        StartingPoint = bb.ReadPoint();
        _time.Clear();
        for (var left = bb.ReadByteSpec(); left > 0; left--)
            _time.Add(new BallTimeSlice(this, bb));
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutPoint(StartingPoint);
        bb.PutCount(_time.Count);
        foreach (var slice in _time)
            slice.SerializeToBinary(bb);
        return bb;
    }
}
