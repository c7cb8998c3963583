using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Tests.Metagame;

public sealed class StoreInventoryTests : IDisposable
{
    private const string Lion = """{"Item":{"MetaData":{"type":"SwitchableCustomization","switchableType":"team-crests","tag":"lion"}},"Count":1}""";

    private readonly FakeSession _session = new();
    private readonly StoreInventory _store;

    public StoreInventoryTests() => _store = new(_session);

    public void Dispose() => _session.Dispose();

    [Fact]
    public void A_reply_changes_only_what_it_names()
    {
        Parse("""{"special-offers":[{"OfferId":"o"}],"featured-items":[{"Id":"a"}]}""");
        Assert.False(_store.StoreLoaded);
        Parse("""{"items":[{"Id":"a"},{"Id":"b"},{"Id":"c"}]}""");
        Parse("""{"items":[{"Id":"b","Title":"new"}],"featured-items":[]}""");
        Assert.True(_store.StoreLoaded);
        Assert.Equal(["a", "b new", "c"], _store.MarketItems.Select(item => $"{item.Id} {item.Title}".Trim()));
        Assert.Equal((0, 1), (_store.FeaturedList.Count, _store.SpecialOffers.Count));
    }

    [Fact]
    public void A_part_is_found_past_broken_items_and_bundles()
    {
        Parse($$$"""
            {"items":[{"Id":"no id here","Remaining":null},{"Title":"no id"},{"Id":"no items"},{"Id":"bare","Items":[{}]},{"Id":"plain","Items":[{"Item":{}}]},
                      {"Id":"bundle","Items":[{{{Lion}}},{{{Lion}}}]},{"Id":"lion","Items":[{{{Lion}}}]}]}
            """);
        Assert.Equal(5, _store.MarketItems.Count);
        Assert.Equal("lion", _store.FindCustomizationItem("team-crests", "lion")?.Id);
        Assert.Null(_store.FindCustomizationItem("team-crests", "eagle"));
    }

    [Fact]
    public void A_list_entry_shows_what_it_wraps()
    {
        var offer = new VorizaUserSpecialOffer { SpecialOffer = new VorizaSpecialOffer() };
        var wrapped = new MarketItemWrapper(offer);
        Assert.True(wrapped.IsSpecialOffer);
        Assert.Same(offer.SpecialOffer, wrapped.MarketItem);

        var owned = new MarketItemWrapper(new VorizaUserItem { Count = 3, Item = new() });
        Assert.Equal((3, null), (owned.ItemCount?.Count, owned.MarketItem));
        Assert.NotNull(owned.JustItem);
    }

    private void Parse(string data) => _store.ParseItems(JObject.Parse(data));
}
