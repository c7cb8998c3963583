/*
 * Names the kinds of card, by which a pack descriptor counts its cards.
 */
namespace Zendria.Core.Records.Possessions;

public enum CardType
{
    Regular,
    Rare,
    Legendary,
}
