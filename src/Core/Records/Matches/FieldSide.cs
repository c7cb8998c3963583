/*
 * Names the sides for this namespace, where it hides Records.FieldSide, as in
 * MatchDescriptor.BotSide.
 */
namespace Zendria.Core.Records.Matches;

public enum FieldSide
{
    Home,
    Away,
}
