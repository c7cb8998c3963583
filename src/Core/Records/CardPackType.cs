/*
 * Names the kinds of card pack; an unset value reads as Regular, not Unknown.
 */
namespace Zendria.Core.Records;

public enum CardPackType
{
    Regular,
    Rare,
    Legendary,
    Gold,
    Silver,
    Bronze,
    Unknown,
}
