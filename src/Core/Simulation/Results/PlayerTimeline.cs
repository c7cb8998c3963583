namespace Zendria.Core.Simulation.Results;

/// <summary>What one player does in a turn, step by step. After its end he stands on his last tile.</summary>
public sealed partial class PlayerTimeline : Timeline<PlayerTimeSlice>
{
    public PlayerTimeline()
    {
    }

    public PlayerTimeline(JObject node) => DeserializeFromJSON(node);

    public PlayerTimeline(ByteBuffer bb) => DeserializeFromBinary(bb);

    /// <summary>A player who waits for a kick has been told when to start.</summary>
    internal bool DelayDone { get; set; }

    /// <summary>He has passed the ball on while everybody stood still.</summary>
    internal bool RelayedWhileStill { get; set; }

    /// <summary>Lets the player stand still up to a step.</summary>
    public void ExtendTo(int s)
    {
        while (s >= Slices.Count)
            Slices.Add(new PlayerTimeSlice(this) { T = Last.T + 1, BallPossesion = Last.BallPossesion, Position = Last.Position });
    }

    /// <summary>Repeats the first slice. The slices behind keep their numbers: that is how results are stored.</summary>
    public void AddStartingDelay(int count)
    {
        for (; count > 0; count--)
            Slices.Insert(1, First.Copy());
    }

    internal FPoint PositionAt(int s) => Slices[Math.Min(s, Slices.Count - 1)].Position;

    internal bool HasBallAt(int s) => Slices[Math.Min(s, Slices.Count - 1)].BallPossesion;

    internal bool MovesAt(int s) => s < Slices.Count && Slices[s].Movement;

    private protected override PlayerTimeSlice Read(JObject node) => new(this, node);

    private protected override PlayerTimeSlice Read(ByteBuffer bb) => new(this, bb);

    private protected override PlayerTimeSlice Refresh(PlayerTimeSlice? spare, PlayerTimeSlice source, int t)
    {
        spare ??= new PlayerTimeSlice(this);
        spare.T = t;
        spare.BallPossesion = source.BallPossesion;
        spare.Position = source.Position;
        spare.Kicking = KickMode.No;
        spare.Movement = spare.MeetsBall = false;
        return spare;
    }
}
