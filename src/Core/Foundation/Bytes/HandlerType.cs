/*
 * Tells reading from writing, with the fixed values 0 and 1.
 */
namespace Zendria.Core.Foundation.Bytes;

public enum HandlerType
{
    Read = 0,
    Write = 1,
}
