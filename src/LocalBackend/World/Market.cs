/*
 * Finds an offer in the catalogue or among the account's daily offers, refuses it if it is over or
 * owned already, books the price and then hands over the items. Players are hired into the team,
 * other goods go to the account's items.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Sells what the store shows, at the store's own price.</summary>
public sealed class Market(GameWorld world)
{
    /// <returns>What the account has received. Money isn't an item: it is in the wallet already.</returns>
    public List<VorizaUserItem> Buy(string account, string id)
    {
        var offer = world.Catalogue.Items.FirstOrDefault(item => item.Id == id) ?? world.DailyOffers.Find(account, id)
            ?? throw new RefusedException("This offer is over.");
        var owned = world.Items.Owned(account);
        // One owned part that can't be counted refuses the whole offer, before any money moves.
        if (offer.Items.Exists(part => !part.Item.Countable && owned.Contains(part.Item.Id))) throw new RefusedException("You own this already.");

        world.Accounts.Book(account, -Price(offer, VorizaMoneyValue.Coin), -Price(offer, VorizaMoneyValue.Bond));
        if (offer is VorizaSpecialOffer special) world.DailyOffers.NoteTaken(account, special);
        return [.. offer.Items.Where(part => part.Item.Meta("type") != "Money").Select(part => part.Item.CategoryId == "player"
            ? world.Teams.Hire(account, part.Item)
            : world.Items.Give(account, part.Item, part.Count))];
    }

    /// <summary>
    /// A currency that the price doesn't mention sums to 0.
    /// </summary>
    private static int Price(IMarketItem offer, string currency) =>
        (int)offer.Price.Where(amount => amount.Currency.CurrencyKey == currency).Sum(amount => amount.Value);
}
