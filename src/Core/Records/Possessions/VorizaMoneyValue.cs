namespace Zendria.Core.Records.Possessions;

/// <summary>An amount of one currency; it may be negative.</summary>
public sealed partial class VorizaMoneyValue : IMoneyValue
{
    public VorizaMoneyValue()
    {
    }

    public VorizaMoneyValue(string currencyKey, double amount)
    {
        Currency = new Currency { CurrencyKey = currencyKey, CurrencyName = currencyKey, CurrencySign = currencyKey };
        Value = amount;
    }

    public double Value { get; set; }

    public Currency Currency { get; set; } = null!;

    /// <summary>Amounts are equal only when they share one currency object.</summary>
    public override bool Equals(object? obj) =>
        obj is VorizaMoneyValue money && ReferenceEquals(money.Currency, Currency) && Math.Abs(money.Value - Value) < 0.0001;

    public override int GetHashCode() => (int)Value;

    /// <summary>By currency key, and within a currency the largest amount first.</summary>
    public int CompareTo(IMoneyValue? other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return Currency.CurrencyKey == other.Currency.CurrencyKey
            ? other.Value.CompareTo(Value)
            : string.CompareOrdinal(Currency.CurrencyKey, other.Currency.CurrencyKey);
    }
}
