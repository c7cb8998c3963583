using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>What something costs in coins and gems. What the buyer receives of one currency counts as a negative price.</summary>
internal readonly record struct StorePrice(int Soft, int Hard)
{
    public int Received => Soft < 0 ? -Soft : Math.Max(0, -Hard);

    /// <returns>None for what isn't sold now.</returns>
    public static StorePrice? Of(IMarketItem offer) => offer.Price is { } price ? new StorePrice(Last(price, "COIN"), Last(price, "BOND")) : null;

    public bool IsAffordable(Wallet wallet) => wallet.Has(Soft, Hard);

    private static int Last(List<IMoneyValue> price, string currency) => (int)(price.FindLast(amount => amount.Currency.CurrencyKey == currency)?.Value ?? 0);
}
