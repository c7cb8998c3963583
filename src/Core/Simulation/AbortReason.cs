/*
 * Gives an abort's cause and the side behind it; unset values read Unknown.
 */
namespace Zendria.Core.Simulation;

public enum AbortReason
{
    Unknown = 0,
    HomeTimedOut = 1,
    AwayTimedOut = 2,
    BothTimedOut = 3,
    HomeDisconnected = 4,
    AwayDisconnected = 5,
    HomeInvalidTurn = 6,
    AwayInvalidTurn = 7,
    InternalError = 8,
}
