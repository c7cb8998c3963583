using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>An entry of a store list: a store item, an offer to the user, or just an item with its count.</summary>
public sealed class MarketItemWrapper
{
    public MarketItemWrapper(IMarketItem marketItem) => MarketItem = marketItem;

    /// <summary>The count stays that of this moment, whatever the user gets later.</summary>
    public MarketItemWrapper(IItemCount itemCount) => ItemCount = new() { Item = itemCount.Item, Count = itemCount.Count };

    public MarketItemWrapper(VorizaUserSpecialOffer specialOffer) : this(specialOffer.SpecialOffer) => SpecialOffer = specialOffer;

    public IMarketItem? MarketItem { get; }
    public VorizaUserSpecialOffer? SpecialOffer { get; }
    public bool IsSpecialOffer => SpecialOffer is not null;
    public VorizaItemCount? ItemCount { get; }
    public VorizaItem? JustItem => ItemCount?.Item;
}
