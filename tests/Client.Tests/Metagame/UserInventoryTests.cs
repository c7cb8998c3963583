using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Tests.Metagame;

public sealed class UserInventoryTests : IDisposable
{
    private readonly FakeSession _session = new();
    private readonly UserInventory _inventory;

    public UserInventoryTests() => _inventory = new(_session, []);

    public void Dispose() => _session.Dispose();

    [Fact]
    public void Records_of_one_item_become_one()
    {
        Assert.False(_inventory.InventoryLoaded);
        Load(Owned("A", 2), Owned("A", 3), Owned("A", -1));
        Load();
        Assert.True(_inventory.InventoryLoaded);
        Assert.Equal(("A", 5), (_inventory.Single().ItemId, _inventory["A"].Count));
        Assert.True(_inventory.HasItems("A", 5));
        Assert.False(_inventory.HasItems("A", 6));
    }

    [Fact]
    public void Owned_players_are_bound_to_the_squad_by_their_number()
    {
        Load(Player("p0", ("team-id", "1")), Player("p1"), Player("p2", ("team-id", "x")), Player("p3", ("team-id", $"{_session.Team.PlayerCount}")));
        Assert.Equal("p0", _inventory.TeamPlayerItems.Single(item => item is not null)?.ItemId);
        Assert.Equal("p0", _inventory.TeamPlayerItems[1]?.ItemId);
        Assert.Equal((3, 4), (_session.Errors.Count, _inventory.Count));
    }

    [Fact]
    public void A_purchase_pays_and_one_bad_item_keeps_back_nothing_else()
    {
        var size = _session.Team.PlayerCount;
        var ace = Player("ace");
        ace.Count = 2;
        var offer = new VorizaMarketItem { Price = [VorizaMoneyValue.MakeCoins(30), VorizaMoneyValue.MakeBonds(1)] };
        _inventory.ProcessNewPurchase(offer, [Player("bad", ("tag", "none")), ace]);

        Assert.Equal((70, 19), (_session.Wallet.Soft, _session.Wallet.Hard));
        Assert.Equal([null, ace, ace], _inventory.TeamPlayerItems.Skip(size - 1));
        Assert.Equal([WalletRefresh, WalletRefresh, TeamReload], _session.Events);
        Assert.Equal(["items"], _session.Requests);
        Assert.True(_inventory.AnyNewPlayers);
    }

    [Fact]
    public void The_new_flag_belongs_to_the_record_that_is_kept()
    {
        Load(Part("lion", 1));
        _inventory.ProcessUserItem(Part("lion", 1), newPurchase: true);
        Assert.True(_inventory.AnyNewCrestForegrounds);
        Assert.False(_inventory.AnyNewJerseyShirts);

        Load(Part("lion", 7));
        var listed = _inventory.OwnedCrestForegrounds.Single();
        Assert.Equal((7, true), (listed.Count, _inventory.IsItemNew(listed)));
        _inventory.ClearNewFlag(listed);
        Assert.False(_inventory.AnyNewCrestForegrounds);
    }

    [Fact]
    public void Cards_are_collected_by_player_and_follow_a_new_list()
    {
        Load(Card("first", 2), Card("second", 1), Card("first", 3));
        Assert.Equal(5, _inventory.PlayerStickers["ace"].Count);
        Load(Card("first", 1));
        Assert.Equal(1, _inventory.PlayerStickers["ace"].Count);
    }

    [Fact]
    public void Stickers_go_into_a_match_and_come_back_fewer()
    {
        Load(Sticker("wave-sticker", true), Sticker("thumbs-sticker", false), Sticker("odd", true));
        Assert.Equal(new() { ["wave"] = 3, ["thumbs"] = -1 }, _inventory.GetAvailableStickers());
        _inventory.UpdateAvailableStickers(new Dictionary<string, int> { ["wave"] = 5, ["thumbs"] = 0 });
        _inventory.UpdateAvailableStickers(new Dictionary<string, int> { ["wave"] = 1 });
        Assert.Equal(new() { ["wave"] = 1, ["thumbs"] = -1 }, _inventory.GetAvailableStickers());
    }

    [Fact]
    public void A_countable_part_is_available_only_while_it_is_worn()
    {
        _session.Team.CreateDefaultCustomizations();
        var worn = _session.Team.Customization!.Slots.First(slot => slot.SwitchableType == "team-crests").ChosenNodeTag;
        Assert.NotEqual("lion", worn);
        Load(Part("lion", 1), Part(worn, 1), Part("free", 1, countable: false));
        Assert.Equal([worn, "free"], new[] { "lion", worn, "free", "none" }.Where(tag => _inventory.IsCustomizationAvailable("team-crests", tag) is not null));
    }

    private void Load(params VorizaUserItem[] items) =>
        _inventory.ParseInventory(new JObject { ["items"] = RecordJson.ToToken(items) });

    private VorizaUserItem Player(string id, params (string Key, string Value)[] meta)
    {
        var player = Owned(id, 1, "player", ("type", "PlayerType"), ("tag", _session.ServerRules.PlayerTypes[0].Tag), ("player-body", "OdbranaBody"));
        foreach (var (key, value) in meta)
            player.Item.MetaData[key] = value;
        return player;
    }

    private static VorizaUserItem Card(string id, int count) => Owned(id, count, "card", ("original-id", "ace"));

    private static VorizaUserItem Part(string tag, int count, bool countable = true)
    {
        var part = Owned($"s_team-crests_{tag}", count, "", ("type", "SwitchableCustomization"), ("switchableType", "team-crests"), ("tag", tag));
        part.Item.Countable = countable;
        return part;
    }

    private static VorizaUserItem Sticker(string id, bool countable)
    {
        var sticker = Owned(id, 3, "stickers");
        sticker.Item.Countable = countable;
        return sticker;
    }

    private static VorizaUserItem Owned(string id, int count, string category = "", params (string Key, string Value)[] meta) => new()
    {
        ItemId = id,
        Count = count,
        Item = new VorizaItem { Id = id, Name = id, CategoryId = category, Countable = true, MetaData = meta.ToDictionary(entry => entry.Key, entry => entry.Value) },
    };
}
