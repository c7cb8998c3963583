/*
 * Tests what an account owns and what it may do with it: coins and bonds, shop offers, card packs,
 * upgrades and the team itself. A client state runs next to the backend and works out the result
 * of each action by itself, and CheckEqual compares the two afterwards. Give books money on both
 * sides, while whatever a test gives through the world directly must be passed on to the client
 * before they are compared. The helpers that post straight to the backend pass the client state
 * by, and return the error text, which is empty on success.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Tests;

public sealed class PossessionTests : IDisposable
{
    private readonly TestBackend _backend = new();
    private readonly TestPlayer _player;
    private readonly ClientState _client;

    public PossessionTests()
    {
        _player = _backend.LogIn();
        _client = new(_player);
    }

    private GameWorld World => _backend.Backend.World;

    public void Dispose() => _backend.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhateverHappensClientAndBackendAgree(int seed)
    {
        // A fixed seed repeats the same run, so a failure can be looked into.
        var chance = new Random(seed);
        Dictionary<string, int> done = [];
        // Ten cards are the price of one upgrade. Types of level 0 are left out, as an upgrade
        // leads to a higher level.
        foreach (var type in _client.ServerRules.PlayerTypes.Where(type => type.ProgressionLevel > 0)) World.Items.Give(_player.Id, Goods.Card(type), 10);
        _client.RequestItems();
        for (var step = 0; step < 300; step++)
        {
            var (name, success) = Act(chance);
            // Only successes are counted. The last check wants each of the four actions to have
            // worked at least once, since a run of mere refusals would prove nothing.
            if (success) done[name] = done.GetValueOrDefault(name) + 1;
            if (step % 20 == 0) CheckEqual();
        }
        CheckEqual();
        Assert.Equal("", _client.SaveTeam());
        Assert.Equal(["buy", "open", "unlock", "upgrade"], done.Keys.Order());
    }

    [Fact]
    public void TheStoreNamesThePrice()
    {
        var shirt = _client.Store.MarketItems["s_jersey-shirts_sash"];
        Assert.Equal("This offer is over.", Buy("nothing"));
        Assert.Equal("You own this already.", Buy("s_jersey-shirts_plain"));
        var price = (int)Amount(shirt.Price, "COIN");
        // This brings the balance to one coin below the price, whatever it was: with a price of
        // 500 and 150 coins it gives 349.
        Give(coins: price - 1 - Coins);
        Assert.Equal("You don't have enough money.", Buy(shirt.Id));
        Give(coins: 1);
        // The price and the offer flag sent along must have no effect. The balance of 0 at the end
        // shows that the full price was taken.
        Assert.Equal("", _player.Post("market/buy-item", ("marketItemId", shirt.Id), ("price", "-1000"), ("offer", "True")).Error());
        Assert.Equal("You own this already.", Buy(shirt.Id));
        Assert.Equal(0, Coins);
    }

    [Fact]
    public void MoneyCanBeExchangedButNeverMultiplied()
    {
        Give(coins: 10_000, bonds: 100);
        var rates = _client.Store.MarketItems.Where(item => item.CategoryId == "dezoz").Select(item => item.Price).ToList();
        Assert.Equal(4, rates.Count);
        // In a price the positive amount is paid and the negative one is received. A pack that
        // costs 120 coins and has -10 bonds sells a bond for 12 coins.
        var cheapest = rates.Where(price => Amount(price, "COIN") > 0).Min(price => Amount(price, "COIN") / -Amount(price, "BOND"));
        var best = rates.Where(price => Amount(price, "BOND") > 0).Max(price => -Amount(price, "COIN") / Amount(price, "BOND"));
        // If a bond brought as many coins as it costs, or more, changing back and forth would be
        // free or even make money.
        Assert.True(best < cheapest, $"Bonds cost {cheapest} coins and bring {best}.");
        // The offers are copied to a list first, so that a purchase can't disturb the loop.
        foreach (var pack in _client.Store.MarketItems.Where(item => item.CategoryId == "dezoz").ToList()) Assert.True(_client.Buy(pack));
        CheckEqual();
    }

    [Fact]
    public void OffersAreForTheirDayAndSpecialOnesAreTakenOnce()
    {
        Give(coins: 10_000, bonds: 100);
        var (package, special) = (_client.Store.FeaturedList[0], _client.Store.SpecialOffers[0].SpecialOffer);
        Assert.Equal((6, 3), (_client.Store.FeaturedList.Count, package.Items.Count));
        // The special offer costs half of what the same item costs in the market.
        Assert.Equal(_client.Store.MarketItems[special.Items[0].Item.Id].Price[0].Value / 2, special.Price[0].Value);
        Assert.Equal("", Buy(special.Id));
        Assert.NotEqual("", Buy(special.Id));
        Assert.Empty((JArray)_player.Get("market/all-market-items").Data()["special-offers"]!);

        Wait(TimeSpan.FromDays(1));
        // A new client state loads the offers of the new day, while the first one still holds
        // those of the day before.
        var tomorrow = new ClientState(_player).Store;
        Assert.NotEqual(special.Id, Assert.Single(tomorrow.SpecialOffers).OfferId);
        Wait(TimeSpan.FromDays(1));
        // The package was seen on the first day, and two days later its id is no longer sold.
        Assert.Equal("This offer is over.", Buy(package.Id));
    }

    [Fact]
    public void WhoeverHasAllPartsStillFindsSixPicks()
    {
        // With each part and moving sticker owned, these can't fill the picks any more, so players
        // and countable stickers have to take their places.
        foreach (var part in World.Catalogue.Parts) World.Items.Give(_player.Id, part.Items[0].Item);
        foreach (var tag in World.Data.MovingStickers) World.Items.Give(_player.Id, Goods.Sticker(tag, countable: true));
        var picks = new ClientState(_player).Store.FeaturedList.Select(pick => pick.CategoryId).ToList();
        Assert.Equal((6, true, true), (picks.Count, picks.Contains("player"), picks.Contains("stickers")));
    }

    [Fact]
    public void NothingIsOfferedAtTwoPrices()
    {
        for (var day = 0; day < 30; day++)
        {
            var store = new ClientState(_player).Store;
            var special = Assert.Single(store.SpecialOffers).SpecialOffer;
            // The special offer is put together with the parts of the featured ones, as the same
            // item in both would have two prices on one day.
            var offered = store.FeaturedList.SelectMany(offer => offer.Items).Concat(special.Items).Select(part => part.Item.Id).ToList();
            Assert.Distinct(offered);
            Wait(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void APackOpensOnceForItsOwnerWhenItIsReady()
    {
        var other = _backend.LogIn();
        var free = _client.Packs.Packs.Single(pack => pack.Origin == CardPackOriginEnum.FreePack);
        var winners = _client.Packs.Packs.Single(pack => pack.Origin == CardPackOriginEnum.WinnersPack);
        Assert.Equal("There is no such pack.", Open(other, free.Id));
        Assert.Equal("", Open(_player, free.Id));
        // Read after the free pack, which may have brought coins itself. The refused attempts that
        // follow must leave this amount as it is.
        var coins = Coins;
        Assert.Equal("There is no such pack.", Open(_player, free.Id));
        Assert.Equal("This pack isn't ready yet.", Open(_player, winners.Id));
        Wait(TimeSpan.FromHours(8));
        // The waiting time is over now, so the missing wins are the reason that is left.
        Assert.Equal("This pack needs 10 wins.", Open(_player, winners.Id));
        Assert.Equal(coins, Coins);
        World.Store.Execute("UPDATE accounts SET wins = 11");
        Assert.Equal("", Open(_player, winners.Id));
        // The tolerance of 100 allows a gain of 0 to 200 coins.
        Assert.Equal(coins + 100, Coins, 100.0);

        var packs = RecordJson.ReadList<CardPack>(_player.Get("user/get-packs").Data()["packs"]);
        // An opened pack is followed by a new one of the same origin, which the different id tells
        // from the old one.
        Assert.Single(packs, pack => pack.Origin == CardPackOriginEnum.FreePack && pack.Id != free.Id);
        Assert.Single(packs, pack => pack.Origin == CardPackOriginEnum.WinnersPack && pack.Id != winners.Id);
    }

    [Fact]
    public void WhatNobodyCanUseIsNotInAPack()
    {
        foreach (var type in _client.ServerRules.PlayerTypes) World.Items.Give(_player.Id, Goods.Card(type), 100);
        _client.RequestItems();
        // One upgrade takes each player to his highest level, after which no card is of use to the
        // team.
        foreach (var player in _client.Team.Players) Assert.True(_client.Upgrade(player));
        var coins = Coins;
        var welcome = _client.Packs.Packs.Single(pack => pack.Origin == CardPackOriginEnum.Special);
        // Counted after the upgrades, which use up cards themselves. Opening the pack must not
        // change this number.
        var cards = _client.Inventory.Where(item => item.Item.CategoryId == "card").Sum(item => item.Count);
        Assert.True(_client.Open(welcome));
        Assert.Equal(cards, _client.Inventory.Where(item => item.Item.CategoryId == "card").Sum(item => item.Count));
        // That is a gain of 125 to 275 coins.
        Assert.InRange(Coins - coins, 50 + (3 * 25), 200 + (3 * 25));
        CheckEqual();
    }

    [Fact]
    public void APackMayHoldAPlayerWhileTheSquadHasRoom()
    {
        var (size, legendary) = (_client.Team.PlayerCount, World.Data.Packs["Legendary"]);
        // With this setting the pack is sure to bring a player, so the test doesn't hang on
        // chance.
        World.Data.Packs["Legendary"] = legendary with { Player = 100 };
        Open();
        Assert.Equal((size + 1, 0), (_client.Team.PlayerCount, _client.Team.Players[^1].Type.ProgressionLevel));
        CheckEqual();
        Give(coins: 100_000);
        // Buys until the purchase is refused. The money is plenty, so it is the limit of 99
        // players that ends the loop.
        while (_client.Buy(_client.Store.MarketItems["player-def0-0-0"])) { }
        Assert.Equal(99, _client.Team.PlayerCount);
        // The pack can still be opened with a full squad, but it brings no player.
        Open();
        Assert.Equal(99, _client.Team.PlayerCount);
        CheckEqual();

        void Open()
        {
            World.Packs.GiveSpecial(_player.Id, CardPackType.Legendary, CardPackOriginEnum.Special);
            var pack = World.Packs.Of(_player.Id).Values.Last(pack => pack.CardPackType == CardPackType.Legendary);
            // The pack was given on the backend's side, so the client has to be told of it before
            // it can open it.
            _client.Packs.AddPack(pack);
            Assert.True(_client.Open(pack));
        }
    }

    [Fact]
    public void AFullSquadCanBeChanged()
    {
        Give(coins: 100_000);
        while (_client.Buy(_client.Store.MarketItems["player-def0-0-0"])) { }
        Assert.Equal(99, _client.Team.PlayerCount);
        // Ninety-nine names of 30 characters make the team about as large as it gets, and it must
        // still be saved and stored whole.
        foreach (var (nr, player) in _client.Team.Players.Index()) player.Name = $"{nr}".PadRight(30, 'x');
        Assert.Equal("", _client.SaveTeam());
        CheckEqual();
    }

    [Fact]
    public void SlotPacksUnlockOneAfterTheOther()
    {
        for (var i = 0; i < 6; i++) World.Packs.GiveForWin(_player.Id, World.Data.Arenas[0]);
        var packs = RecordJson.ReadList<CardPack>(_player.Get("user/get-packs").Data()["packs"]).FindAll(pack => pack.SlotPack);
        // Six wins bring four packs, as there are just four slots.
        Assert.Equal(4, packs.Count);
        Assert.Equal("This pack isn't ready yet.", Open(_player, packs[0].Id));
        Assert.Equal("", Unlock(packs[0].Id));
        Assert.NotEqual("", Unlock(packs[0].Id));
        Assert.Equal("Only one pack can be unlocked at a time.", Unlock(packs[1].Id));
        Wait(TimeSpan.FromHours(3));
        Assert.Equal("", Open(_player, packs[0].Id));
        // The slot for unlocking is free again once the first pack has been opened, so the second
        // may start.
        Assert.Equal("", Unlock(packs[1].Id));
    }

    [Fact]
    public void ATeamHoldsOnlyWhatItsManagerOwns()
    {
        // The untouched team is accepted, so each refusal below is due to the one change made to
        // it.
        Assert.Equal("", _client.SaveTeam());
        (string Name, Func<JObject, object?> Forge)[] forgeries =
        [
            ("a better player", team => team["players"]![1]!["playerType"] = "atk2-0-0"),
            ("another body", team => team["players"]![1]!["customizationData"]![0]!["chosenSwitchable"] = "GolmanTelo"),
            ("one player less", team => ((JArray)team["players"]!).Remove(team["players"]!.Last!)),
            ("a foreign shirt", team => team["customizationData"]!.First(slot => (string)slot["slot"]! == "jersey-shirt")["chosenSwitchable"] = "sash"),
            ("an unknown shirt", team => team["customizationData"]!.First(slot => (string)slot["slot"]! == "jersey-shirt")["chosenSwitchable"] = "x"),
            ("no look", team => team["customizationData"] = new JArray()),
            ("a name too long", team => team["name"] = new string('a', 40)),
            ("nothing", team => team.Remove("players")),
        ];
        Assert.All(forgeries, forgery =>
        {
            // The team is written out anew for each forgery, so the changes don't add up.
            var team = _client.Team.SerializeToJSON();
            forgery.Forge(team);
            var answer = _player.Post("user/update-team", ("team", team.ToString()), ("formation", _client.Formation));
            // Status 200 with an error text means that the backend refused the team in good order
            // instead of failing on it.
            Assert.True(answer is { HttpStatus: 200 } && answer.Error() != "", forgery.Name);
        });
        CheckEqual();
    }

    [Fact]
    public void NobodyStandsInTwoPlaces()
    {
        var formation = JsonText.ParseObject(_client.Formation);
        formation["positions"]![1]!["playerID"] = formation["positions"]![0]!["playerID"];
        var answer = _player.Post("user/update-team", ("team", _client.Team.SerializeToJSON().ToString()), ("formation", formation.ToString()));
        Assert.Equal("Each player can stand in one place only.", answer.Error());
    }

    [Fact]
    public void ATeamIsRenamedOnce()
    {
        // Renaming a player is free and doesn't use up the one renaming of the team. Nor does
        // saving the same team name again.
        _client.Team.Players[0].Name = "Zoltan";
        Assert.Equal("", _client.SaveTeam());
        _client.Team.Name = "Harbour Foxes";
        Assert.Equal("", _client.SaveTeam());
        Assert.Equal("", _client.SaveTeam());
        _client.Team.Name = "Harbour Wolves";
        Assert.Equal("Your team has been renamed already.", _client.SaveTeam());
        Assert.Equal("Harbour Foxes", World.Accounts.Get(_player.Id).TeamName);
    }

    [Fact]
    public void AnUpgradeUsesUpTenCards()
    {
        var defender = _client.Team.Players.First(player => player.Type.Tag == "def0-0-0");
        var sweeper = _client.ServerRules.GetPlayerType("def1-0-0")!;
        World.Items.Give(_player.Id, Goods.Card(sweeper), 19);
        Assert.True(_client.Upgrade(defender));
        // Of the 19 cards ten are spent and nine remain, one too few for the other defender below.
        Assert.Equal((sweeper, 9), (defender.Type, _client.Inventory.PlayerStickers["player-def1-0-0"].Count));
        var item = _client.Inventory.TeamPlayerItems[defender.TeamID]!.ItemId;
        // The upgraded player keeps his item id, and only what the item describes changes.
        Assert.Equal(Goods.Player(sweeper).Description, World.Items.Of(_player.Id).Find(owned => owned.ItemId == item)!.Item.Description);
        Assert.Equal("This player can't get any better.", Upgrade(_player, item));
        Assert.Equal("This player isn't yours.", Upgrade(_backend.LogIn(), item));
        var other = _client.Team.Players.Last(player => player.Type.Tag == "def0-0-0");
        Assert.Equal("You need 10 cards for this.", Upgrade(_player, _client.Inventory.TeamPlayerItems[other.TeamID]!.ItemId));
        CheckEqual();
    }

    private int Coins => World.Accounts.Get(_player.Id).Coins;

    private (string Name, bool Success) Act(Random chance)
    {
        // Between 0 and 59 minutes pass before each action, so that packs become ready and offers
        // change during the run.
        Wait(TimeSpan.FromMinutes(chance.Next(60)));
        switch (chance.Next(5))
        {
            case 0:
                World.Store.Execute("UPDATE accounts SET wins = wins + 1 WHERE id = @Id", new { _player.Id });
                // No pack comes when the slots are full, and then there is nothing to tell the
                // client.
                if (World.Packs.GiveForWin(_player.Id, Pick(World.Data.Arenas)) is { } pack) _client.Packs.AddPack(pack);
                Give(coins: chance.Next(200), bonds: chance.Next(2));
                // A win is reported as no success, which keeps it out of the counted actions.
                return ("win", false);
            case 1:
                return ("buy", _client.Buy(Pick(_client.Offers)));
            case 2:
                return ("open", _client.Open(Pick(_client.Packs.Packs)));
            case 3:
                // Picking from an empty list would throw, so the count is checked first.
                return ("unlock", _client.Packs.SlotCardPacks.Count > 0 && _client.StartUnlocking(Pick(_client.Packs.SlotCardPacks)));
            default:
                return ("upgrade", _client.Upgrade(Pick(_client.Team.Players)));
        }

        T Pick<T>(IReadOnlyList<T> list) => list[chance.Next(list.Count)];
    }

    private void Wait(TimeSpan time)
    {
        _backend.Clock.Advance(time);
        _player.AccessToken = World.Tokens.Create(_player.Id);
    }

    private void Give(int coins, int bonds = 0)
    {
        World.Accounts.Book(_player.Id, coins, bonds);
        _client.Wallet.Add("COIN", coins);
        _client.Wallet.Add("BOND", bonds);
    }

    private void CheckEqual()
    {
        var wallet = RecordJson.Read<VorizaUserWallet>(_player.Get("user/wallet").Data()["wallet"]!);
        Assert.Equal((wallet.GetAmount("COIN"), wallet.GetAmount("BOND")), (_client.Wallet.Soft, _client.Wallet.Hard));
        var items = RecordJson.ReadList<VorizaUserItem>(_player.Get("user/items").Data()["items"]);
        Assert.Equal(List(items), List(_client.Inventory));
        // The account stores its team as compact JSON, so the client's team is written without
        // line breaks to compare the texts.
        Assert.Equal(World.Accounts.Get(_player.Id).Team, _client.Team.SerializeToJSON().ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal(World.Packs.Of(_player.Id).Keys.Order(), _client.Packs.Packs.Select(pack => pack.Id).Order());
    }

    /// <summary>
    /// Sorted lines of id, count and tag make the comparison independent of the order in which the
    /// items come.
    /// </summary>
    private static List<string> List(IEnumerable<VorizaUserItem> items) => [.. items.Select(item => $"{item.ItemId} {item.Count} {item.Item.Meta("tag")}").Order()];

    /// <summary>
    /// The price must name the currency, or the lookup finds null and the test fails here.
    /// </summary>
    private static double Amount(List<IMoneyValue> price, string currency) => price.Find(value => value.Currency.CurrencyKey == currency)!.Value;

    private string Buy(string id) => _player.Post("market/buy-item", ("marketItemId", id)).Error();

    private string Unlock(string id) => _player.Post("user/start-pack-unlocking", ("packId", id)).Error();

    private static string Open(TestPlayer player, string id) => player.Post("user/collect-pack", ("packId", id)).Error();

    private static string Upgrade(TestPlayer player, string id) => player.Post("market/upgrade-player", ("userPlayerItemId", id)).Error();
}
