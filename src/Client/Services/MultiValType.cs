/*
 * Names the type a MultiVal declares; an undeclared one has zero, String.
 */
namespace Zendria.Client.Services;

public enum MultiValType
{
    String = 0,
    Integer = 1,
    Long = 2,
    Float = 3,
    Double = 4,
    Bool = 5,
    Enum = 6,
}
