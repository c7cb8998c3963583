/*
 * Tells how an ad ended; the default value is Failed.
 */
namespace Zendria.Engine.Platform;

public enum AdResult
{
    Failed = 0,
    Skipped = 1,
    Finished = 2,
}
