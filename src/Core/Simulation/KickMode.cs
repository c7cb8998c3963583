/*
 * Tells whether a player kicks in a step, and whether low or as a high lob.
 */
namespace Zendria.Core.Simulation;

public enum KickMode
{
    No = 0,
    Low = 1,
    High = 2,
}
