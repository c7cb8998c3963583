/*
 * Also covers matches that haven't ended: not started or still running.
 */
namespace Zendria.Core.Simulation.Results;

/// <summary>How a match ended.</summary>
public enum EndStateType
{
    NotStarted = 0,
    StillRunning = 1,
    HomeWon = 2,
    AwayWon = 3,
    Draw = 4,
    Aborted = 5,
    Unknown = 6,
}
