/*
 * Sorts log entries; the numbers are set explicitly and leave out 1.
 */
namespace Zendria.Engine;

public enum LogKind
{
    Error = 0,
    Warning = 2,
    Info = 3,
    Exception = 4,
}
