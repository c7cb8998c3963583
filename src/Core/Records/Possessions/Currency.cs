namespace Zendria.Core.Records.Possessions;

/// <summary>The key alone tells currencies apart; name and sign only travel with it for display.</summary>
public sealed class Currency
{
    public string CurrencyName { get; set; } = "Coin";
    public string CurrencyKey { get; set; } = VorizaMoneyValue.Coin;
    public string CurrencySign { get; set; } = "C";

    public override bool Equals(object? obj) => obj is Currency currency && currency.CurrencyKey == CurrencyKey;

    public override int GetHashCode() => CurrencyKey.GetHashCode(StringComparison.Ordinal);
}
