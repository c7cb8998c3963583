namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Who plays a part in a turn, and when. Several duels in one crowd are told one after the other.</summary>
internal sealed class TurnCast
{
    // Seconds of the turn, of which a step takes half of one.
    private const float Lead = 0.6f, Rest = 0.1f, Joy = 0.35f;

    private readonly TurnResult _turn;
    private readonly HashSet<MatchCode> _players = [];
    private readonly List<Duel> _duels = [];

    public TurnCast(TurnResult turn)
    {
        _turn = turn;
        for (var step = 0; step < turn.BallLine.Length; step++)
            if (turn.BallLine[step].Owner is { } owner) _players.Add(owner.MatchCode);
        _players.UnionWith(turn.Events.SelectMany(static step => step).Where(static happened => happened.Visible).Select(static happened => happened.PlayerCode));
        for (var step = 0; step < turn.Events.Count; step++)
        {
            if (turn.Events[step].Find(static happened => happened.Visible && IsDuel(happened.EventType)) is not { } won) continue;
            var contact = (step + 0.5f) / 2;
            var begins = _duels.Count == 0 ? contact - Lead : _duels[^1].Ends;
            var loser = turn.BallLine.PreviousOwner(step)?.MatchCode ?? MatchCode.None;
            _duels.Add(new Duel(step, won.PlayerCode, loser, begins, EndOf(step, contact)));
        }
    }

    /// <summary>The one that is told at this moment of the turn.</summary>
    public Duel? FindDuel(float seconds) => _duels.Find(duel => seconds >= duel.Begins && seconds < duel.Ends);

    /// <summary>The new owner has to be seen before he loses the ball again.</summary>
    public bool IsFollowed(int step) => _duels.Exists(duel => duel.Step == step) && _duels[^1].Step > step;

    /// <summary>Who will take the ball from this player.</summary>
    public MatchCode FindRival(MatchCode owner, float seconds) =>
        _duels.Find(duel => duel.Contact > seconds) is { } next && next.Loser == owner ? next.Winner : MatchCode.None;

    /// <summary>He gets the ball or fights for it.</summary>
    public bool Includes(MatchCode player, float seconds) => FindDuel(seconds)?.Has(player) ?? _players.Contains(player);

    private static bool IsDuel(GameplayEventType kind) => kind is GameplayEventType.Steal or GameplayEventType.Intercept or GameplayEventType.InterceptLob;

    // The last one is looked at until the turn is over, unless the ball goes on.
    private float EndOf(int step, float contact)
    {
        var later = _turn.Events.Skip(step + 1).SelectMany(static events => events).Where(static happened => happened.Visible).ToList();
        if (later.Count == 0) return float.MaxValue;
        return contact + (later.Exists(static happened => IsDuel(happened.EventType)) ? Rest : Joy);
    }
}
