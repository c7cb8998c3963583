/*
 * Names the kinds of pack; an unset kind reads as Regular, not as Unknown.
 */
namespace Zendria.Core.Records.Possessions;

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
