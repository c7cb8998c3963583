/*
 * Checks how StoreUtils counts owned items, turns a bought item into a squad player, validates a
 * squad against its items and filters player offers. xUnit builds the class anew for each test, so
 * each starts with its own rules and a minimal team that purchases may change. Buy and Refused run
 * a purchase against that team, while Player, Offer and Owned build the items.
 */
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Tests.Records;

public sealed class StoreUtilsTests : IDisposable
{
    private readonly CustomizationManager _manager = new("DataFiles/master-server", true);
    private readonly GameRules _rules = new();
    private readonly UserTeam _team;

    public StoreUtilsTests() => UserTeam.CreateMinimalTeam(_rules, "Reds", out _team, out _);

    /// <summary>
    /// Registration goes through a static method and would outlast the test, so it is cleared here.
    /// </summary>
    public void Dispose() => CustomizationManager.Register(null);

    [Fact]
    public void An_uncountable_item_makes_its_kind_unlimited()
    {
        // The two def01 entries add up to 2 + 3 = 5. For atk01 the uncountable p4 gives -1; p5
        // comes after it, so a sum that went on from that mark would show up as 3.
        VorizaUserItem[] owned =
        [
            Owned("p1", 2, tag: "def01"), Owned("p2", 3, tag: "def01"), Owned("p3", 1, tag: "atk01"), Owned("p4", 1, countable: false, tag: "atk01"),
            Owned("p5", 4, tag: "atk01"), Owned("s_jersey-shirts_stripes", 2), Owned("s_team-crests_lion", 1, countable: false), Owned("s_jersey_shirts_plain", 1),
        ];
        Assert.Equal(new() { ["def01"] = 5, ["atk01"] = -1 }, StoreUtils.GetAvailablePlayerTypes(owned));
        var parts = StoreUtils.GetAvailableCustomizationSwitchables(owned);
        // The id s_jersey_shirts_plain has one underscore more than the ids that are split into
        // part and choice, and yields no entry.
        Assert.Equal(["jersey-shirts", "team-crests"], parts.Keys);
        Assert.Equal([2, -1], [parts["jersey-shirts"]["stripes"], parts["team-crests"]["lion"]]);
    }

    [Fact]
    public void A_bought_player_gets_the_next_free_name_and_squad_number()
    {
        // Has to be looked up before the purchases, which take numbers themselves. The third
        // player must end up above it.
        var number = Enumerable.Range(_rules.SquadNumberMin, 99).First(free => !_team.IsSquadNumberTaken(free));
        string[] names = [Buy(Player("Ace")).Name, Buy(Player("Ace")).Name, Buy(Player("Ace")).Name];
        Assert.Equal(["Ace", "Ace 1", "Ace 2"], names);
        var last = _team.Players[^1];
        Assert.True(last.SquadNumber > number);
        Assert.Equal("OdbranaBody", last.Customization?.getSlotData("player-body", "static")?.ChosenNodeTag);
    }

    [Fact]
    public void A_refused_player_leaves_the_squad_alone()
    {
        var size = _team.PlayerCount;
        Refused("Player item tag 'none' is invalid for current rules.", Player("Ace", tag: "none"));
        Refused("Player body 'none' doesn't exist under current customization manager.", Player("Ace", body: "none"));
        Refused("Player item metadata doesn't have 'type' field.", new VorizaItem { CategoryId = "player" });
        Assert.Equal(size, _team.PlayerCount);

        // The limit equals the present size, so the team is full. The item is empty, yet the
        // message speaks of the limit, which shows that size is checked before the item.
        var form = _rules.SerializeToJSON();
        form["teamMaxSize"] = size;
        Refused($"Team already has a maximum of {size} players, can't create more.", new VorizaItem(), new GameRules(form));
    }

    [Fact]
    public void A_squad_needs_an_owned_item_for_every_player()
    {
        var owned = _team.Players.Select(player => Owned($"p{player.TeamID}", 1, teamId: player.TeamID)).ToList();
        // Every player has an item at this point, so the call must return without an exception.
        StoreUtils.ValidateTeam(_team, owned);
        owned.RemoveAt(1);
        Assert.Contains("(1) at all", Assert.Throws<InvalidOperationException>(() => StoreUtils.ValidateTeam(_team, owned)).Message);
    }

    [Fact]
    public void Player_offers_are_told_apart_by_goalkeepers()
    {
        var keeper = _rules.PlayerTypes.First(type => type.IsGoalkeeper).Tag;
        var both = Offer("both", Player("A", keeper), Player("B"));
        IMarketItem[] store = [both, Offer("keeper", Player("A", keeper)), Offer("nothing"), Offer("bare", new VorizaItem())];
        // Offers without items, or whose item lacks metadata, appear in neither result. The mixed
        // offer appears in both.
        Assert.Equal([both], StoreUtils.GetPlayerItems(store, false, true, _rules));
        Assert.Equal(["both", "keeper"], StoreUtils.GetPlayerItems(store, true, false, _rules).Select(item => item.Id));
    }

    private TeamPlayer Buy(VorizaItem item, GameRules? rules = null) =>
        StoreUtils.PurchasePlayerForTeam(_team, item, rules ?? _rules, _manager);

    private void Refused(string message, VorizaItem item, GameRules? rules = null) =>
        Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => Buy(item, rules)).Message);

    private VorizaItem Player(string name, string? tag = null, string body = "OdbranaBody") => new()
    {
        Name = name,
        CategoryId = "player",
        MetaData = new() { ["type"] = "PlayerType", ["tag"] = tag ?? _rules.PlayerTypes.First(type => !type.IsGoalkeeper).Tag, ["player-body"] = body },
    };

    private static VorizaMarketItem Offer(string id, params VorizaItem[] items) => new()
    {
        Id = id, CategoryId = "player", Items = [.. items.Select(item => new VorizaItemCount { Item = item, Count = 1 })],
    };

    private static VorizaUserItem Owned(string id, int count, bool countable = true, string? tag = null, int? teamId = null)
    {
        var meta = new Dictionary<string, string>();
        if (tag is not null) meta["tag"] = tag;
        if (teamId is not null) meta["team-id"] = $"{teamId}";
        // Items with a tag or team id count as players. The others get an empty category, and
        // their kind is read from the id.
        var category = meta.Count > 0 ? "player" : "";
        return new() { ItemId = id, Count = count, Item = new VorizaItem { Id = id, CategoryId = category, Countable = countable, MetaData = meta } };
    }
}
