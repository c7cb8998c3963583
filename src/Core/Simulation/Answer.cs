/*
 * A yes-or-no that may stay open: the default is Unknown.
 */
namespace Zendria.Core.Simulation;

public enum Answer
{
    No = -1,
    Unknown = 0,
    Yes = 1,
}
