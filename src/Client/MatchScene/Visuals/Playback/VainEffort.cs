using Zendria.Client.MatchScene.Control.Turns;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Somebody tried something that came to nothing. Told at most once a turn.</summary>
/// <param name="Step">In whose middle it is said.</param>
/// <param name="Title">The key of what he tried.</param>
/// <param name="Reason">The key of half a line.</param>
public sealed record VainEffort(MatchCode Player, int Step, string Title, string Reason)
{
    /// <param name="turn">That is seen.</param>
    /// <param name="side">Of whoever looks on: his own players come first. Negative for a spectator.</param>
    /// <returns>What needs an explanation most.</returns>
    public static VainEffort? Find(TurnResult turn, GameRules rules, int side) =>
        WastedPowerup.Find(turn, rules, side) ?? MissedTackle.Find(turn, side);

    /// <summary>A fight for the ball or a goal clears the picture: what would be read for half a second is told beside it.</summary>
    internal VainEffort AfterFights(TurnResult turn)
    {
        var step = Step;
        while (step + 1 < turn.Length && (TurnPace.IsFight(turn, step + 1) || turn.BallLine.FindGoalStep() == step + 1)) step++;
        return this with { Step = step };
    }
}
