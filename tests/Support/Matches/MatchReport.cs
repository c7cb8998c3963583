using Zendria.Core.Simulation.Results;

namespace Zendria.Support.Matches;

/// <param name="ComparedTurns">After how many turns the states of server and clients were compared.</param>
/// <param name="Differences">After how many turns they differed.</param>
public sealed record MatchReport(
    EndStateType End, int Turns, int ComparedTurns, int Differences, int HomeScore, int AwayScore)
{
    public bool IsGood =>
        End is EndStateType.HomeWon or EndStateType.AwayWon or EndStateType.Draw
        && Turns > 0 && ComparedTurns == Turns && Differences == 0;
}
