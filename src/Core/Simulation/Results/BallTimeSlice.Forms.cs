/*
 * Writes and reads one step of the ball as JSON and as a binary block. Each writer has a reader
 * that must go through the same fields, and Kicked tells the reader whether the flight fields
 * follow. The owner is stored as a match code and looked up through the timeline on reading. JSON
 * finds fields by name, the binary form only by their order.
 */
namespace Zendria.Core.Simulation.Results;

// The fields of a kick are in both forms only while the ball is on its flight.
public sealed partial class BallTimeSlice
{
    /// <summary>
    /// A ball without an owner still writes a code, None, so the field is there in both forms.
    /// </summary>
    private string OwnerCode => (Owner?.MatchCode ?? MatchCode.None).ToString();

    public void DeserializeFromJSON(JObject node)
    {
        T = node.IntValue("T");
        Kicked = node.BoolValue("kicked");
        Possesion = node.BoolValue("possesion");
        Owner = _timeline.FindPlayer(node.StrValue("owner"));
        Position = ReadPoint(node, "pos");
        // The slice may hold an earlier flight; without this, a ball that isn't kicked would keep
        // those values after reading.
        ClearFlight();
        if (Kicked)
        {
            HighFly = node.BoolValue("high");
            SkipKick = node.BoolValue("skip");
            KickStart = ReadPoint(node, "kstart");
            KickTarget = ReadPoint(node, "ktarget");
            KickDestination = ReadPoint(node, "kdest");
            KickLength = node.IntValue("klength");
            KickStep = node.IntValue("kstep");
            WillBeIntercepted = node.BoolValue("intercepted");
        }
        HomeGoalReached = node.BoolValue("homeGoal");
        AwayGoalReached = node.BoolValue("awayGoal");
    }

    public JObject SerializeToJSON()
    {
        // The key from nameof(T) is "T", which the reader spells out; renaming the property would
        // part the two.
        var node = new JObject
        {
            [nameof(T)] = T,
            ["kicked"] = Kicked,
            ["possesion"] = Possesion,
            ["owner"] = OwnerCode,
        };
        WritePoint(node, "pos", Position);
        if (Kicked)
        {
            node["high"] = HighFly;
            node["skip"] = SkipKick;
            WritePoint(node, "kstart", KickStart);
            WritePoint(node, "ktarget", KickTarget);
            WritePoint(node, "kdest", KickDestination);
            node["klength"] = KickLength;
            node["kstep"] = KickStep;
            node["intercepted"] = WillBeIntercepted;
        }
        node["homeGoal"] = HomeGoalReached;
        node["awayGoal"] = AwayGoalReached;
        return node;
    }

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        // The block stays open until the method returns, so it covers the fields after the branch
        // as well.
        using var block = bb.StartBlockReader();
        T = bb.ReadByteSpec();
        Kicked = bb.ReadBool();
        Possesion = bb.ReadBool();
        Owner = _timeline.FindPlayer(bb.ReadString());
        Position = bb.ReadPoint();
        ClearFlight();
        if (Kicked)
        {
            HighFly = bb.ReadBool();
            SkipKick = bb.ReadBool();
            KickStart = bb.ReadPoint();
            KickTarget = bb.ReadPoint();
            KickDestination = bb.ReadPoint();
            // Unlike in the JSON writer, this flag stands before length and step, just as
            // SerializeToBinary puts it.
            WillBeIntercepted = bb.ReadBool();
            KickLength = bb.ReadByteSpec();
            KickStep = bb.ReadByteSpec();
        }
        HomeGoalReached = bb.ReadBool();
        AwayGoalReached = bb.ReadBool();
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        // A changed order, or a field added here alone, would shift the later reads in
        // DeserializeFromBinary.
        bb.PutByteSpec(T);
        bb.PutBool(Kicked);
        bb.PutBool(Possesion);
        bb.PutString(OwnerCode);
        bb.PutPoint(Position);
        if (Kicked)
        {
            bb.PutBool(HighFly);
            bb.PutBool(SkipKick);
            bb.PutPoint(KickStart);
            bb.PutPoint(KickTarget);
            bb.PutPoint(KickDestination);
            bb.PutBool(WillBeIntercepted);
            bb.PutByteSpec(KickLength);
            bb.PutByteSpec(KickStep);
        }
        bb.PutBool(HomeGoalReached);
        bb.PutBool(AwayGoalReached);
        return bb;
    }

    /// <summary>
    /// A point takes two keys: "pos" becomes posX and posY.
    /// </summary>
    private static FPoint ReadPoint(JObject node, string name) => new(node.IntValue(name + "X"), node.IntValue(name + "Y"));

    private static void WritePoint(JObject node, string name, FPoint point)
    {
        node[name + "X"] = point.X;
        node[name + "Y"] = point.Y;
    }

    private void ClearFlight()
    {
        HighFly = SkipKick = WillBeIntercepted = false;
        KickStart = KickTarget = KickDestination = new FPoint(-1, -1);
        KickLength = KickStep = 0;
    }
}
