using Zendria.Core.Model;

namespace Zendria.Core.Simulation;

/// <summary>What one player does in a turn, step by step. After its end he stands on his last tile.</summary>
public sealed partial class PlayerTimeline : IJSONSerializable, IBinarySerializable
{
    private readonly List<PlayerTimeSlice> _time = [];

    // What the indexer answers outside the list: always the same two objects, refreshed each time.
    private PlayerTimeSlice? _beforeFirst;
    private PlayerTimeSlice? _afterLast;

    /// <summary>The player's tile at the start of the turn.</summary>
    public FPoint StartingPoint { get; private set; }

    public int Length => _time.Count;

    public PlayerTimeSlice First => _time[0];

    public PlayerTimeSlice Last => _time[^1];

    /// <summary>A player who waits for a kick has been told when to start.</summary>
    internal bool DelayDone { get; set; }

    /// <summary>He has passed the ball on while everybody stood still.</summary>
    internal bool RelayedWhileStill { get; set; }

    public PlayerTimeSlice this[int s]
    {
        get
        {
            if (s < 0)
                return Refresh(ref _beforeFirst, First, -1);
            return s < _time.Count ? _time[s] : Refresh(ref _afterLast, Last, _time.Count);
        }
    }

    /// <summary>Lets the player stand still up to a step.</summary>
    public void ExtendTo(int s)
    {
        while (s >= _time.Count)
            _time.Add(new PlayerTimeSlice(this) { T = Last.T + 1, BallPossesion = Last.BallPossesion, Position = Last.Position });
    }

    public void Trim(int last)
    {
        if (_time.Count > last + 1)
            _time.RemoveRange(last + 1, _time.Count - last - 1);
    }

    /// <summary>Repeats the first slice. The slices behind keep their numbers: that is how results are stored.</summary>
    public void AddStartingDelay(int count)
    {
        for (; count > 0; count--)
            _time.Insert(1, First.Copy());
    }

    internal FPoint PositionAt(int s) => _time[Math.Min(s, _time.Count - 1)].Position;

    internal bool HasBallAt(int s) => _time[Math.Min(s, _time.Count - 1)].BallPossesion;

    internal bool MovesAt(int s) => s < _time.Count && _time[s].Movement;

    private PlayerTimeSlice Refresh(ref PlayerTimeSlice? spare, PlayerTimeSlice source, int t)
    {
        spare ??= new PlayerTimeSlice(this);
        spare.T = t;
        spare.BallPossesion = source.BallPossesion;
        spare.Position = source.Position;
        spare.Kicking = KickMode.No;
        spare.Movement = false;
        return spare;
    }
}
