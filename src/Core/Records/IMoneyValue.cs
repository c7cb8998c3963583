namespace Zendria.Core.Records;

public interface IMoneyValue : IComparable<IMoneyValue>
{
    ICurrency Currency { get; set; }
    double Value { get; set; }
}
