/*
 * Keeps one balance for each currency key, changes it in place and compares the whole wallet with
 * a price.
 */
using Newtonsoft.Json;
using Zendria.Core.Records.People;

namespace Zendria.Core.Records.Possessions;

/// <summary>A user's balances by currency key.</summary>
public sealed class VorizaUserWallet : IComparable<List<IMoneyValue>>
{
    public string UserId { get; set; } = null!;
    public SimpleUser? User { get; set; }
    public DateTime? LastTransactionTime { get; set; }

    [JsonConverter(typeof(ConcreteDictionaryConverter<string, VorizaMoneyValue, string, IMoneyValue>))]
    public Dictionary<string, IMoneyValue> Money { get; set; } = null!;

    /// <summary>
    /// A currency that the wallet lacks counts as 0.
    /// </summary>
    public double GetAmount(string currencyKey) => Money.GetValueOrDefault(currencyKey)?.Value ?? 0;

    /// <summary>
    /// A negative amount takes money away, with no lower limit. A new currency gets its key as name
    /// and sign, too.
    /// </summary>
    public void AddAmount(string currencyKey, double amount)
    {
        if (Money.TryGetValue(currencyKey, out var money)) money.Value += amount;
        else Money.Add(currencyKey, new VorizaMoneyValue(currencyKey, amount));
    }

    /// <summary>Negative when the wallet doesn't cover the price; 0 when the price takes exactly all that is in it.</summary>
    public int CompareTo(List<IMoneyValue>? other)
    {
        ArgumentNullException.ThrowIfNull(other);
        // One currency that is missing or too small decides, however much there is of the others.
        if (other.Exists(price => !Money.TryGetValue(price.Currency.CurrencyKey, out var held) || price.Value > held.Value)) return -1;
        if (other.Exists(price => price.Value < GetAmount(price.Currency.CurrencyKey))) return 1;
        // From here each price equals its balance, so only unnamed currencies can be left over: 10
        // coins and 5 bonds against a price of 10 coins give 1.
        var named = other.Select(price => price.Currency.CurrencyKey);
        return other.Count == Money.Count || !Money.Keys.Except(named).Any() ? 0 : 1;
    }
}
