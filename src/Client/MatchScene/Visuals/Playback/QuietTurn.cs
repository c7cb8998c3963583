using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>A turn in which nobody fought, passed or scored: the ball stays with whoever had it, or with nobody.</summary>
/// <param name="Holder">Who has it.</param>
/// <param name="Place">The ball's cell afterwards.</param>
/// <param name="ToldIn">The step in whose middle it is said.</param>
/// <param name="LastStep">After it everybody only stands.</param>
/// <param name="Text">The key of what is said.</param>
public sealed record QuietTurn(PlayerInstance? Holder, FPoint Place, int ToldIn, int LastStep, string Text)
{
    /// <returns>None if the turn's events tell what came of it.</returns>
    public static QuietTurn? Find(TurnResult turn)
    {
        var line = turn.BallLine;
        var (first, last) = (line.First, line.Last);
        if (turn.Type != TurnResultType.OK || last.Kicked || last.Owner != null && last.Owner != first.Owner) return null;
        if (turn.Events.Exists(static step => step.Exists(static happened => happened.Visible && happened.EventType != GameplayEventType.Kick))) return null;
        var (ballRests, allRest) = (line.Length - 1, turn.Length - 1);
        while (ballRests > 0 && line[ballRests - 1] is { Kicked: false } before && before.Position == last.Position && before.Owner == last.Owner) ballRests--;
        while (allRest > ballRests && turn.PlayerLines.All(side => side.All(player => player[allRest - 1].Position == player[allRest].Position))) allRest--;
        return last.Owner == null
            ? new QuietTurn(null, last.Position, ballRests, allRest, "GEV_NOBODYS_BALL")
            : new QuietTurn(last.Owner, last.Position, first.Kicked ? ballRests : 0, allRest, first.Position.AdjacentTo(last.Position) ? "GEV_KEPT_BALL" : GameplayEvent.GetName(GameplayEventType.Dribble));
    }
}
