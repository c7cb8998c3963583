/*
 * Builds, counts, scales and subtracts amounts of money. The counters filter by currency key
 * through Of, so name and sign play no part. Multiply makes new values, whereas Subtract changes
 * those it is given.
 */
namespace Zendria.Core.Records.Possessions;

public sealed partial class VorizaMoneyValue
{
    /// <summary>The keys of the two currencies.</summary>
    public const string Coin = "COIN", Bond = "BOND";

    public static IMoneyValue MakeCoins(int amount) => Make(Coin, "Dezoz", "D", amount);

    public static IMoneyValue MakeBonds(int amount) => Make(Bond, "Bond", "B", amount);

    /// <summary>Counts negative amounts too, unlike the other counters.</summary>
    public static double GetCoinCount(IEnumerable<IMoneyValue>? values) => Of(values, Coin).Sum();

    /// <summary>
    /// The static type of the argument picks the overload: 5 and -3 coins give 5 here, but 2
    /// through the interface version.
    /// </summary>
    public static double GetCoinCount(IEnumerable<VorizaMoneyValue>? values) => Of(values, Coin).Where(amount => amount > 0).Sum();

    public static double GetHardCount(IEnumerable<IMoneyValue>? values) => Of(values, Bond).Where(amount => amount > 0).Sum();

    /// <summary>
    /// Without the cast this would call itself without end.
    /// </summary>
    public static double GetHardCount(IEnumerable<VorizaMoneyValue>? values) => GetHardCount((IEnumerable<IMoneyValue>?)values);

    /// <summary>
    /// The new value shares the Currency object of the old one.
    /// </summary>
    public static IMoneyValue Multiply(IMoneyValue value, double factor) =>
        new VorizaMoneyValue { Currency = value.Currency, Value = value.Value * factor };

    public static List<IMoneyValue> Multiply(IEnumerable<IMoneyValue> values, double factor) =>
        values.Select(value => Multiply(value, factor)).ToList();

    /// <summary>Takes every amount of the subtraction from the values of its currency, in place.</summary>
    public static void Subtract(IEnumerable<IMoneyValue> values, IEnumerable<IMoneyValue> subtraction)
    {
        // 10 coins less 3 and 4 leave 3, and the result may fall below zero. A currency that is
        // only in the subtraction is ignored.
        foreach (var value in values)
            value.Value -= subtraction.Where(taken => taken.Currency.CurrencyKey == value.Currency.CurrencyKey).Sum(taken => taken.Value);
    }

    /// <summary>
    /// A null collection counts as empty, so the sums over it are 0.
    /// </summary>
    private static IEnumerable<double> Of(IEnumerable<IMoneyValue>? values, string currencyKey) =>
        (values ?? []).Where(value => value.Currency.CurrencyKey == currencyKey).Select(value => value.Value);

    private static VorizaMoneyValue Make(string key, string name, string sign, int amount) =>
        new() { Currency = new Currency { CurrencyKey = key, CurrencyName = name, CurrencySign = sign }, Value = amount };
}
