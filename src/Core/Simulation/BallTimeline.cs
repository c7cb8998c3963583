/*
 * Keeps one slice for each step of a turn, with the snapshot's ball as step 0. Extend adds a copy
 * of the last slice, so whatever nobody changes goes on, and Trim cuts the end off. Steps outside
 * the list can be read, too, and PreviousOwner falls back on who had the ball before the turn.
 */
using Zendria.Core.Foundation;
using Zendria.Core.Model;

namespace Zendria.Core.Simulation;

/// <summary>The way of the ball through a turn, step by step.</summary>
public sealed partial class BallTimeline : IJSONSerializable, IBinarySerializable
{
    private readonly List<BallTimeSlice> _time = [];
    private readonly MatchSnapshot _match;
    private readonly PlayerInstance? _lastPossesion;

    // What the indexer answers outside the list: always the same two objects, refreshed each time.
    private BallTimeSlice? _beforeFirst;
    private BallTimeSlice? _afterLast;

    public BallTimeline(MatchSnapshot match)
    {
        _match = match;
        _lastPossesion = match.PlayerWithBall ?? match.LastBallPossesion;
        // First and Last need at least one slice, so step 0 exists from the start.
        _time.Add(new BallTimeSlice(this)
        {
            T = 0,
            Position = match.BallPosition,
            Owner = match.PlayerWithBall,
            Possesion = match.PlayerWithBall != null,
        });
    }

    public FPoint StartingPoint { get; private set; }

    public int Length => _time.Count;

    public BallTimeSlice First => _time[0];

    public BallTimeSlice Last => _time[^1];

    public PlayerInstance? LastOwner => PreviousOwner(Length);

    public BallTimeSlice this[int s]
    {
        get
        {
            // Outside the list the ball rests where the nearest slice has it, with no kick under
            // way. With 5 slices, step 9 gives T = 5.
            if (s < 0)
                return Refresh(ref _beforeFirst, First, -1);
            return s < _time.Count ? _time[s] : Refresh(ref _afterLast, Last, _time.Count);
        }
    }

    /// <summary>Who held the ball last before step t, be it before the turn.</summary>
    public PlayerInstance? PreviousOwner(int t)
    {
        // Step t itself doesn't count, and a t behind the end is cut to the list: with 4 slices, t
        // = 9 begins at slice 3.
        for (var i = Math.Min(t, _time.Count) - 1; i >= 0; i--)
        {
            if (_time[i].Owner is { } owner)
                return owner;
        }
        return _lastPossesion;
    }

    public void Extend()
    {
        var last = Last;
        if (last.Position.X == -1 || last.Position.Y == -1)
            Log.Error($"WAT? Last was #{_time.Count - 1}");
        _time.Add(new BallTimeSlice(this)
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

    /// <summary>
    /// Keeps slices 0 to last. With 6 slices, Trim(2) removes the 3 from index 3 on; a last behind
    /// the end changes nothing.
    /// </summary>
    public void Trim(int last)
    {
        if (_time.Count > last + 1)
            _time.RemoveRange(last + 1, _time.Count - last - 1);
    }

    internal PlayerInstance? FindPlayer(string code) => _match.GetPlayerByMatchCode(code);

    private BallTimeSlice Refresh(ref BallTimeSlice? spare, BallTimeSlice source, int t)
    {
        spare ??= new BallTimeSlice(this);
        spare.T = t;
        spare.Position = source.Position;
        spare.Possesion = source.Possesion;
        // An owner counts here only if he has possession, too.
        spare.Owner = source.Possesion ? source.Owner : null;
        spare.Kicked = spare.HighFly = false;
        return spare;
    }
}
