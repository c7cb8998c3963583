/*
 * Keeps six counters for one side and moves them as a group: resetting, adding and both readers
 * all end in one setter that overwrites every counter. The counters of a turn can thus be added
 * onto a total held in another instance. The JSON form names its values, while the binary form has
 * only their order to go by, so its writer and reader must change together.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    /// <summary>What one side did, in a turn or in the whole match.</summary>
    public sealed class TeamStats : IJSONSerializable, IBinarySerializable
    {
        public TeamStats()
        {
        }

        public TeamStats(JObject json) => DeserializeFromJSON(json);

        public TeamStats(ByteBuffer buffer) => DeserializeFromBinary(buffer);

        /// <summary>Steps in which a player of the side held the ball.</summary>
        public int BallPossesion { get; set; }

        public int ShotsOnTarget { get; set; }

        public int Passes { get; set; }

        public int PowerupsUsed { get; set; }

        /// <summary>Seconds left on the turn clock when the side submitted.</summary>
        public int TurnTime { get; set; }

        public int XPEarned { get; set; }

        /// <summary>
        /// Zeroes the counters in place, so whoever holds this object sees the zeros.
        /// </summary>
        public void Reset() => Set(0, 0, 0, 0, 0, 0);

        /// <summary>
        /// All sums are computed before any is stored, and the other object isn't changed. Turn
        /// time adds up, too: 12 seconds left and then 8 give 20.
        /// </summary>
        public void Add(TeamStats other) => Set(
            BallPossesion + other.BallPossesion,
            ShotsOnTarget + other.ShotsOnTarget,
            Passes + other.Passes,
            PowerupsUsed + other.PowerupsUsed,
            TurnTime + other.TurnTime,
            XPEarned + other.XPEarned);

        public override string ToString() =>
            $"Ball possesion : {BallPossesion}\nShots on target : {ShotsOnTarget}\nPasses : {Passes}\n"
            + $"Powerups used : {PowerupsUsed}\nTurn time : {TurnTime}\nXP earned : {XPEarned}\n";

        public void DeserializeFromJSON(JObject node) => Set(
            node.IntValue("ball"),
            node.IntValue("shots"),
            node.IntValue("passes"),
            node.IntValue("powerups"),
            node.IntValue("time"),
            node.IntValue("xp"));

        public JObject SerializeToJSON() => new()
        {
            ["ball"] = BallPossesion,
            ["shots"] = ShotsOnTarget,
            ["passes"] = Passes,
            ["powerups"] = PowerupsUsed,
            ["time"] = TurnTime,
            ["xp"] = XPEarned,
        };

        public void DeserializeFromBinary(ByteBuffer bb)
        {
            using var block = bb.StartBlockReader();
            // C# evaluates arguments from left to right, so the reads follow the writer's order:
            // four shorts, then two ints.
            Set(bb.ReadShort(), bb.ReadShort(), bb.ReadShort(), bb.ReadShort(), bb.ReadInt(), bb.ReadInt());
        }

        public ByteBuffer SerializeToBinary(ByteBuffer bb)
        {
            using var block = bb.StartBlockWriter();
            bb.PutShort(BallPossesion);
            bb.PutShort(ShotsOnTarget);
            bb.PutShort(Passes);
            bb.PutShort(PowerupsUsed);
            bb.PutInt(TurnTime);
            bb.PutInt(XPEarned);
            return bb;
        }

        /// <summary>
        /// Takes six ints by position, so two swapped arguments would still compile and mix up the
        /// counters.
        /// </summary>
        private void Set(int ball, int shots, int passes, int powerups, int time, int xp)
        {
            BallPossesion = ball;
            ShotsOnTarget = shots;
            Passes = passes;
            PowerupsUsed = powerups;
            TurnTime = time;
            XPEarned = xp;
        }
    }
}
