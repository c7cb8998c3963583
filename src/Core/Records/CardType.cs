/*
 * Names the kinds of card that a pack descriptor counts.
 */
namespace Zendria.Core.Records;

public enum CardType
{
    Regular,
    Rare,
    Legendary,
}
