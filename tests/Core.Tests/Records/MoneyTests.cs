/*
 * Tests counting, sorting, comparing and subtracting amounts of money, and comparing a wallet with
 * a price. Coins and Bonds build the amounts, and s_mixed has a positive and a negative one of
 * each currency so that the counters can be told apart.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Tests.Records;

public sealed class MoneyTests
{
    private static readonly VorizaMoneyValue[] s_mixed = [Coins(100), Coins(-40), Bonds(5), Bonds(-2)];

    [Fact]
    public void Only_the_coin_counter_over_the_interface_counts_negative_amounts()
    {
        // The static type picks the overload. Over the interface coins give 100 - 40 = 60 while
        // bonds leave out the -2; the overloads for the concrete type leave out both negatives.
        IMoneyValue[] mixed = s_mixed;
        Assert.Equal([60, 5], [VorizaMoneyValue.GetCoinCount(mixed.AsEnumerable()), VorizaMoneyValue.GetHardCount(mixed.AsEnumerable())]);
        Assert.Equal([100, 5], [VorizaMoneyValue.GetCoinCount(s_mixed), VorizaMoneyValue.GetHardCount(s_mixed)]);
        // The typed default is a null list, which counts as 0.
        Assert.Equal(0, VorizaMoneyValue.GetCoinCount(default(List<IMoneyValue>)));
    }

    [Fact]
    public void Amounts_sort_by_currency_and_then_the_largest_first()
    {
        // BOND sorts before COIN, and within a currency the larger amount comes first.
        Assert.Equal([5.0, -2, 100, -40], s_mixed.Order().Select(money => money.Value));
    }

    [Fact]
    public void Equal_amounts_share_one_currency_object()
    {
        var currency = new Currency();
        var money = new VorizaMoneyValue { Currency = currency, Value = 10.00001 };
        // Values that differ by 0.00004 still count as equal, but the currency must be the same
        // object; a second new Currency isn't enough.
        Assert.True(money.Equals(new VorizaMoneyValue { Currency = currency, Value = 10.00005 }));
        Assert.False(money.Equals(new VorizaMoneyValue { Currency = new Currency(), Value = 10.00001 }));
    }

    [Fact]
    public void Every_matching_amount_is_subtracted()
    {
        List<IMoneyValue> funds = [Coins(500), Bonds(20)];
        // Changes funds in place: 500 - 120 - 30 = 350. There is no gold to take from, so that
        // entry has no effect.
        VorizaMoneyValue.Subtract(funds, [Coins(120), Coins(30), new VorizaMoneyValue("GOLD", 1)]);
        Assert.Equal([350.0, 20], funds.Select(money => money.Value));
    }

    /// <summary>
    /// The first price is in coins and the second in bonds; the wallet holds 100 and 5. One
    /// currency that falls short gives -1, an exact match gives 0, and anything left over gives 1,
    /// even bonds that the price doesn't mention.
    /// </summary>
    [Theory]
    [InlineData(1, 100.0)]
    [InlineData(0, 100.0, 5.0)]
    [InlineData(-1, 50.0, 6.0)]
    [InlineData(1, 50.0, 5.0)]
    [InlineData(-1, 150.0)]
    public void A_wallet_compares_with_a_price(int expected, params double[] price)
    {
        var wallet = new VorizaUserWallet { Money = new() { ["COIN"] = Coins(100) } };
        // The first call creates the bond entry and the second adds to it, making 5.
        wallet.AddAmount("BOND", 3);
        wallet.AddAmount("BOND", 2);
        Assert.Equal(expected, wallet.CompareTo(price.Select((amount, i) => (IMoneyValue)(i == 0 ? Coins(amount) : Bonds(amount))).ToList()));
    }

    private static VorizaMoneyValue Coins(double amount) => new("COIN", amount);

    private static VorizaMoneyValue Bonds(double amount) => new("BOND", amount);
}
