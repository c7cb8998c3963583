using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Who plays a part in a turn, and when. Several duels in one crowd are told one after the other.</summary>
public sealed class TurnDuels
{
    // Seconds of the turn, of which a step takes half of one.
    internal const float FallTime = 0.74f, AttackTime = 0.3f;

    private const float Lead = 0.6f, Rest = 0.1f, Joy = 0.35f;

    private readonly TurnResult _turn;
    private readonly HashSet<MatchCode> _players = [];
    private readonly List<Duel> _duels = [];

    public TurnDuels(TurnResult turn)
    {
        _turn = turn;
        for (var step = 0; step < turn.BallLine.Length; step++)
            if (turn.BallLine[step].Owner is { } owner) _players.Add(owner.MatchCode);
        _players.UnionWith(turn.Events.SelectMany(static step => step).Where(static happened => happened.Visible).Select(static happened => happened.PlayerCode));
        for (var step = 0; step < turn.Events.Count; step++)
        {
            if (turn.Events[step].Find(static happened => happened.Visible && IsDuel(happened.EventType)) is not { } won) continue;
            var contact = Duel.ContactOf(step);
            var begins = _duels.Count == 0 ? contact - Lead : _duels[^1].Ends;
            var owner = turn.BallLine.PreviousOwner(step)?.MatchCode ?? MatchCode.None;
            _duels.Add(new Duel(step, won.PlayerCode, owner, FindBeaten(step, owner) ?? owner, begins, EndOf(step, contact)) { IsClose = won.EventType == GameplayEventType.Steal });
        }
    }

    /// <summary>The one that is told at this moment of the turn.</summary>
    public Duel? FindDuel(float seconds) => _duels.Find(duel => seconds >= duel.Begins && seconds < duel.Ends);

    /// <summary>The new owner has to be seen before he loses the ball again.</summary>
    public bool IsFollowed(int step) => _duels.Exists(duel => duel.Step == step) && _duels[^1].Step > step;

    /// <summary>The duel in which he attacks just now, or has just been beaten.</summary>
    public Duel? FindFight(MatchCode player, float seconds) => _duels.Find(duel => duel.IsClose
        && (player == duel.Winner ? MathF.Abs(seconds - duel.Contact) < AttackTime
            : player == duel.Loser && seconds > duel.Contact && seconds < duel.Contact + FallTime && !_duels.Exists(next => next.Step > duel.Step && next.Winner == player)));

    /// <summary>Who will take the ball from this player.</summary>
    public MatchCode FindRival(MatchCode owner, float seconds) =>
        _duels.Find(duel => duel.Contact > seconds) is { } next && next.Loser == owner ? next.Winner : MatchCode.None;

    /// <summary>He gets the ball or fights for it.</summary>
    public bool Includes(MatchCode player, float seconds) => FindDuel(seconds)?.Has(player) ?? _players.Contains(player);

    // Whoever kicked the ball or left it behind may be far away: only who waits for it or runs to it too is beaten.
    private MatchCode? FindBeaten(int step, MatchCode owner)
    {
        if (owner.IsNone || _turn.BallLine.IsHeldBefore(step)) return null;
        var (side, place) = (_turn.PlayerLines[owner.T], _turn.BallLine[step].Position);
        var beaten = Array.FindIndex(side, line => line[step].Position == place);
        return beaten < 0 ? null : new MatchCode(owner.T, beaten);
    }

    /// <summary>Somebody takes the ball from the other side.</summary>
    public static bool IsDuel(GameplayEventType kind) => kind is GameplayEventType.Steal or GameplayEventType.Intercept or GameplayEventType.InterceptLob;

    // The last one is looked at until the turn is over, unless the ball goes on.
    private float EndOf(int step, float contact)
    {
        var later = _turn.Events.Skip(step + 1).SelectMany(static events => events).Where(static happened => happened.Visible).ToList();
        if (later.Count == 0) return float.MaxValue;
        return contact + (later.Exists(static happened => IsDuel(happened.EventType)) ? Rest : Joy);
    }
}
