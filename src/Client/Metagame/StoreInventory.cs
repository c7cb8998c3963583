using Newtonsoft.Json.Linq;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>The store's catalogue, which only grows during a session, and what it features and offers to the user now.</summary>
public sealed class StoreInventory(IMetagameSession session) : SessionComponent(session)
{
    public HashList<VorizaMarketItem> MarketItems { get; } = new();
    public HashList<VorizaMarketItem> FeaturedList { get; } = new();
    public HashList<VorizaUserSpecialOffer> SpecialOffers { get; } = new();
    public bool StoreLoaded { get; private set; }

    /// <summary>Rises with each reply, so that whoever shows the store knows whether he shows the latest.</summary>
    public int Edition { get; private set; }

    /// <summary>Something that is featured or offered isn't sold any more.</summary>
    public bool IsOutdated =>
        FeaturedList.Any(static item => item.AvailableTo <= CoreClock.UtcNow) || SpecialOffers.Any(static offer => offer.EndTime <= CoreClock.UtcNow);

    /// <summary>Whether the store had this when it was last asked: offers of a day end.</summary>
    public bool Sells(IMarketItem offer) =>
        MarketItems.ContainsKey(offer.Id) || FeaturedList.ContainsKey(offer.Id) || SpecialOffers.Any(special => special.SpecialOffer.Id == offer.Id);

    /// <summary>Takes a reply of the store. What it doesn't name stays.</summary>
    public void ParseItems(JObject data)
    {
        Edition++;
        if (data["items"] is { } items)
        {
            Put(RecordJson.ReadList<VorizaMarketItem>(items));
            StoreLoaded = true;
        }
        if (data["featured-items"] is { } featured) Replace(FeaturedList, featured);
        if (data["special-offers"] is not { } offers) return;
        Replace(SpecialOffers, offers);
        Log($"Got {SpecialOffers.Count} special offers.");
    }

    public void Put(IEnumerable<VorizaMarketItem> items) => MarketItems.AddRange(items);

    public void Put(VorizaMarketItem item) => MarketItems.Add(item);

    /// <summary>The store item that sells exactly this part of a kit or crest, no bundle with it.</summary>
    public IMarketItem? FindCustomizationItem(string switchableType, string tag) => MarketItems.FirstOrDefault(offer =>
        offer.Items is [{ Item: var part }] && part.Meta("type") == "SwitchableCustomization"
        && part.Meta("switchableType") == switchableType && part.Meta("tag") == tag);

    private static void Replace<T>(HashList<T> list, JToken records) where T : Keyable
    {
        var read = RecordJson.ReadList<T>(records);
        list.Clear();
        list.AddRange(read);
    }
}
