/*
 * Keeps where the ball is and who holds it for each step of a turn. A timeline starts with step 0
 * taken from the match, and Extend adds each further step as a near copy of the last one. Reading
 * a stored form builds that same step 0 first and then replaces it with the stored slices. The
 * match stays attached to find players by their code.
 */
namespace Zendria.Core.Simulation.Results;

/// <summary>The way of the ball through a turn, step by step.</summary>
public sealed class BallTimeline : Timeline<BallTimeSlice>
{
    private readonly MatchSnapshot _match;
    private readonly PlayerInstance? _lastPossesion;

    public BallTimeline(MatchSnapshot match)
    {
        _match = match;
        // Answers PreviousOwner when no slice before the step has an owner, as with a ball that
        // lies loose from the start.
        _lastPossesion = match.PlayerWithBall ?? match.LastBallPossesion;
        Slices.Add(new BallTimeSlice(this)
        {
            T = 0,
            Position = match.BallPosition,
            Owner = match.PlayerWithBall,
            Possesion = match.PlayerWithBall != null,
        });
    }

    public BallTimeline(MatchSnapshot match, JObject node) : this(match) => DeserializeFromJSON(node);

    public BallTimeline(MatchSnapshot match, ByteBuffer bb) : this(match) => DeserializeFromBinary(bb);

    public PlayerInstance? LastOwner => PreviousOwner(Length);

    /// <summary>Who held the ball last before step t, be it before the turn.</summary>
    public PlayerInstance? PreviousOwner(int t)
    {
        // For t = 3 this looks at steps 2, 1 and 0; a t past the end starts at the last slice.
        for (var i = Math.Min(t, Slices.Count) - 1; i >= 0; i--)
        {
            if (Slices[i].Owner is { } owner)
                return owner;
        }
        return _lastPossesion;
    }

    public void Extend()
    {
        var last = Last;
        if (last.Position.X == -1 || last.Position.Y == -1)
            Log.Error($"WAT? Last was #{Slices.Count - 1}");
        // KickLength, KickStep and SkipKick aren't carried over, so they are 0, 0 and false in the
        // new slice until somebody sets them.
        Slices.Add(new BallTimeSlice(this)
        {
            T = last.T + 1,
            HomeGoalReached = last.HomeGoalReached,
            AwayGoalReached = last.AwayGoalReached,
            HighFly = last.HighFly,
            KickDestination = last.KickDestination,
            Kicked = last.Kicked,
            KickStart = last.KickStart,
            KickTarget = last.KickTarget,
            Owner = last.Owner,
            Position = last.Position,
            Possesion = last.Possesion,
            WillBeIntercepted = last.WillBeIntercepted,
        });
    }

    internal PlayerInstance? FindPlayer(string code) => _match.GetPlayerByMatchCode(code);

    private protected override BallTimeSlice Read(JObject node) => new(this, node);

    private protected override BallTimeSlice Read(ByteBuffer bb) => new(this, bb);

    private protected override BallTimeSlice Refresh(BallTimeSlice? spare, BallTimeSlice source, int t)
    {
        spare ??= new BallTimeSlice(this);
        spare.T = t;
        spare.Position = source.Position;
        spare.Possesion = source.Possesion;
        // Outside the list an owner goes on only if he had possession; otherwise the ball counts
        // as loose there.
        spare.Owner = source.Possesion ? source.Owner : null;
        spare.Kicked = spare.HighFly = false;
        return spare;
    }
}
