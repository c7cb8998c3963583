/*
 * An amount of a currency that can be changed in place and sorted.
 */
namespace Zendria.Core.Records.Possessions;

public interface IMoneyValue : IComparable<IMoneyValue>
{
    Currency Currency { get; set; }
    double Value { get; set; }
}
