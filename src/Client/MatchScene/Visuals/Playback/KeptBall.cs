namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>A turn after which the ball is with the player who had it before, and in which nobody fought or passed.</summary>
/// <param name="Holder">Who has it.</param>
/// <param name="Step">From here on he stands with it.</param>
/// <param name="Place">His cell then.</param>
/// <param name="IsDribble">He has taken it along, further than to the next tile.</param>
internal sealed record KeptBall(PlayerInstance Holder, int Step, FPoint Place, bool IsDribble)
{
    /// <returns>None if the turn's events tell what came of it.</returns>
    public static KeptBall? Find(TurnResult turn)
    {
        var line = turn.BallLine;
        if (line.Last is not { Kicked: false, Owner: { } holder } last || line.First.Owner != holder) return null;
        if (turn.Events.Exists(static step => step.Exists(static happened => happened.Visible && happened.EventType != GameplayEventType.Kick))) return null;
        var step = line.Length - 1;
        while (step > 1 && line[step - 1] is { Kicked: false } before && before.Owner == holder && before.Position == last.Position) step--;
        return new KeptBall(holder, step, last.Position, !last.Position.AdjacentTo(line.First.Position));
    }
}
