/*
 * Tells reading, 0, from writing, 1, outside the Bytes namespace.
 */
namespace Zendria.Core.Foundation;

public enum HandlerType
{
    Read = 0,
    Write = 1,
}
