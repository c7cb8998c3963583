/*
 * Pairs an amount with its currency and can be compared with others.
 */
namespace Zendria.Core.Records;

public interface IMoneyValue : IComparable<IMoneyValue>
{
    Currency Currency { get; set; }
    double Value { get; set; }
}
