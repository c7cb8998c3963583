/*
 * Adds a duration in minutes and a countable flag to IMarketItem.
 */
namespace Zendria.Core.Records;

public interface ISpecialOffer : IMarketItem
{
    long DurationInMin { get; set; }
    bool Countable { get; set; }
}
