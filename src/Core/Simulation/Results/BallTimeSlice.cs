namespace Zendria.Core.Simulation.Results;

/// <summary>Where the ball is in one step of a turn, and what happens to it.</summary>
public sealed partial class BallTimeSlice : IJSONSerializable, IBinarySerializable
{
    private readonly BallTimeline _timeline;

    public BallTimeSlice(BallTimeline timeline) => _timeline = timeline;

    public BallTimeSlice(BallTimeline timeline, JObject node) : this(timeline) => DeserializeFromJSON(node);

    public BallTimeSlice(BallTimeline timeline, ByteBuffer bb) : this(timeline) => DeserializeFromBinary(bb);

    public int T { get; set; } = -1;

    /// <summary>On a kick's flight.</summary>
    public bool Kicked { get; set; }

    public bool Possesion { get; set; }

    /// <summary>The holder. In the step of a kick that is still the kicker.</summary>
    public PlayerInstance? Owner { get; set; }

    /// <summary>High above the players.</summary>
    public bool HighFly { get; set; }

    /// <summary>The kick that starts here jumps over the tiles between.</summary>
    public bool SkipKick { get; set; }

    public FPoint Position { get; set; } = new(-1, -1);

    public FPoint KickStart { get; set; } = new(-1, -1);

    public FPoint KickTarget { get; set; } = new(-1, -1);

    /// <summary>Where the flight ends. It keeps the target when somebody takes the ball on its way.</summary>
    public FPoint KickDestination { get; set; } = new(-1, -1);

    /// <summary>Steps of the whole flight.</summary>
    public int KickLength { get; set; }

    /// <summary>Steps since the kick.</summary>
    public int KickStep { get; set; }

    /// <summary>Part of the stored forms; the processor never sets it.</summary>
    public bool WillBeIntercepted { get; set; }

    /// <summary>The ball entered the home side's goal: the away side scores.</summary>
    public bool HomeGoalReached { get; set; }

    /// <summary>The ball entered the away side's goal: the home side scores.</summary>
    public bool AwayGoalReached { get; set; }

    /// <summary>Who stands on the ball's tile. Only the processor knows; it isn't part of the stored forms.</summary>
    public IReadOnlyList<PlayerInstance> PlayersMet { get; internal set; } = [];

    public BallTimeSlice Prev => _timeline[T - 1];

    public BallTimeSlice Next => _timeline[T + 1];

    public bool IsFirst => T == 0;

    public bool IsLast => _timeline.Length == T + 1;
}
