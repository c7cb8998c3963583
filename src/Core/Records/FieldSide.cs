/*
 * Names the two sides; Records.Matches has its own enum of this name.
 */
namespace Zendria.Core.Records;

public enum FieldSide
{
    Home,
    Away,
}
