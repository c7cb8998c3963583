/*
 * Buys, opens, upgrades and renames through a live backend, then checks that the client's own
 * state equals that of a fresh log-in. AssertSettled makes that comparison from the text Describe
 * builds, so it belongs after the reloads have ended, which IsAtRest and Await see to. Rich and
 * Reload set up the account by changing the database and fetching wallet and items again. Loses
 * drops the replies of a path and Hold delays them, so that the tests can part what the backend
 * did from what the client heard.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Client.Metagame;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Backend.Tests;

/// <summary>Whatever is done, the session has what the backend would tell it at a new log-in.</summary>
public sealed class PossessionTests : IDisposable
{
    private readonly LiveFixture _live = new();

    /// <summary>
    /// The tests pick their goods from the store, so it has to be loaded before any of them begins.
    /// </summary>
    public PossessionTests()
    {
        Me.GetAllMarketItems();
        _live.Await(() => Me.IsStoreReady);
    }

    private MasterClient Me => _live.Session;

    /// <summary>
    /// Knows only of wallet and items. It is also true before a reload has begun, so tests wait a
    /// moment first where one starts by itself, and those that open packs ask for GetCardPacks as
    /// well.
    /// </summary>
    private bool IsAtRest => !Me.Requests.IsRequestPending(RequestTypes.WalletReload) && !Me.Requests.IsRequestPending(RequestTypes.GetAllMyItems);

    public void Dispose() => _live.Dispose();

    [Fact]
    public void Everything_that_is_bought_is_paid_once_and_kept()
    {
        var (coins, bonds) = (Me.Wallet.Soft, Me.Wallet.Hard);
        var exchange = Me.Store.MarketItems.First(static item => item.CategoryId == "dezoz");
        // An exchange has two prices, and the negative one is what the player receives. With -500
        // coins and 5 bonds, Min gives -500 and so 500 gained, Max gives 5 paid.
        var (gained, paid) = (-exchange.Price.Min(static price => price.Value), exchange.Price.Max(static price => price.Value));
        _live.TakeEvents();
        Assert.True(Buy(exchange).success);
        Assert.Equal((coins + gained, bonds - paid), (Me.Wallet.Soft, Me.Wallet.Hard));
        // Two wallet refreshes, one success: a second BuySuccess would mean the purchase was told
        // twice.
        Assert.Equal([WalletRefresh, WalletRefresh, BuySuccess], _live.TakeEvents());

        Rich();
        var stickers = Me.Store.MarketItems.First(static item => item.CategoryId == "stickers");
        for (var i = 1; i <= 2; i++)
        {
            Assert.True(Buy(stickers).success);
            // One purchase brings five stickers, so the count is 5 and then 10. The second one
            // must add to the stack and not replace it.
            Assert.Equal(5 * i, Me.Inventory[stickers.Id].Count);
        }
        var players = Me.Team.PlayerCount;
        Assert.True(Buy(Me.Store.MarketItems.First(static item => item.CategoryId == "player")).success);
        Assert.Equal(players + 1, Me.Team.PlayerCount);
        Assert.True(Buy(Me.Store.FeaturedList.First(static item => item.CategoryId == "packages")).success);
        Assert.True(Buy(Me.Store.SpecialOffers[0].SpecialOffer, isSpecialOffer: true).success);
        AssertSettled();
    }

    [Fact]
    public void Packs_open_once_and_only_for_their_owner()
    {
        // The finished tutorial puts a pack into slot 0, which the next line relies on.
        _live.Ask(handler => Me.MarkTutorialComplete(handler));
        var slot = Me.CardSlots.GetSlotPack(0)!;
        Assert.Equal("This pack isn't ready yet.", _live.Ask(handler => Me.CardSlots.ClaimCardPack(slot, handler, null)).message);
        // Only unlocking starts the pack's time. Before it a claim is refused, after it the slot
        // is Opening.
        _live.Ask(handler => Me.CardSlots.StartCardPackUnlocking(slot, handler, null));
        Assert.Equal(CardSlotManager.SlotState.Opening, Me.CardSlots.GetSlotState(0));

        var answers = new List<VorizaRequest.Response>();
        // The backend goes by the real time, which a test may have lagged behind.
        for (var i = 0; i < 60 && !Me.FreeCardPackReady; i++) _live.Wait(5);
        Assert.True(Me.FreeCardPackReady);
        // Both requests leave before either is answered, so the second can't be held back by a
        // flag that the first reply sets. Exactly one may bring a pack.
        for (var i = 0; i < 2; i++) Me.RequestFreeCardPack(answers.Add);
        _live.Await(() => answers.Count == 2);
        Assert.Equal([true, false], answers.Select(static answer => answer.success));
        Assert.False(Me.FreeCardPackReady);
        Assert.NotEmpty(((CardPack)answers[0].responseData!).Cards);

        var other = _live.AddGuest();
        // Has to come before the owner's own claim. Afterwards the pack would be gone, and the
        // refusal would say nothing about ownership.
        Assert.Equal("There is no such pack.", _live.Ask(handler => other.RequestPackClaim(Me.CardSlots.SpecialCardPacks[0], handler, null)).message);
        Assert.True(_live.Ask(handler => Me.CardSlots.ClaimCardPack(Me.CardSlots.SpecialCardPacks[0], handler, null)).success);
        AssertSettled();
    }

    [Fact]
    public void A_pack_brings_its_coins_although_the_player_in_it_finds_no_place()
    {
        var coins = Me.Wallet.Soft;
        var player = new VorizaUserItem { ItemId = "ace", Count = 1, Item = new() { Id = "ace", Name = "Ace", CategoryId = "player", MetaData = [] } };
        var pack = new CardPack { Id = "P1", Cards = [player], Money = new() { [VorizaMoneyValue.Coin] = VorizaMoneyValue.MakeCoins(50) } };
        var reply = new JObject { ["status"] = 0, ["data"] = new JObject { ["pack"] = RecordJson.ToToken(pack) } };
        // The reply is put in by hand, without a call, because the pack holds a made-up player
        // with empty metadata. The 50 coins must be booked although he can't join the team, and
        // the pending items request shows that the client then asks the backend what it owns.
        new ClaimCardPackRequest(pack, null, null).PutResponse(Me, new($"{reply}", null));
        Assert.Equal(coins + 50, Me.Wallet.Soft);
        Assert.True(Me.Requests.IsRequestPending(RequestTypes.GetAllMyItems));
    }

    [Fact]
    public void Cards_make_a_better_player()
    {
        var player = Me.Team.Players.First(static player => player.Type.UpgradableTo.Count > 0);
        // Without enough cards the upgrade is refused, and the player stays the same for the
        // second try.
        Assert.StartsWith("You need 10 cards", _live.Ask(handler => Me.UpgradePlayer(player, handler)).message);
        var better = player.Type.UpgradableTo[0];
        // Twelve cards are written straight into the database, as a new row or over an existing
        // one. The upgrade takes ten, which leaves the two awaited below.
        _live.Backend.Change(
            "INSERT INTO items VALUES (@me, @id, 12, 'card', 'Card', '', 1, @metadata) ON CONFLICT DO UPDATE SET count = 12",
            ("@me", Me.UserID), ("@id", $"card-{better}"), ("@metadata", $$"""{"type":"Card","original-id":"player-{{better}}","tag":"{{better}}"}"""));
        // The client knows nothing of the changed row until it has loaded its items again.
        Reload();
        Assert.True(_live.Ask(handler => Me.UpgradePlayer(player, handler)).success);
        // The player object held since the start changes its type in place, so whoever keeps a
        // reference sees the better one.
        Assert.Equal(better, player.Type.Tag);
        _live.Await(() => Me.Inventory[$"card-{better}"].Count == 2);
        AssertSettled();
    }

    [Fact]
    public void A_forged_price_and_a_doubled_purchase_gain_nothing()
    {
        Rich();
        var shirt = Me.Store.MarketItems.First(item => item.CategoryId == "jersey-shirts" && !Me.Inventory.IsAllOwned(item));
        // A price of -9999 would give coins if the backend took the client's word. Only the real
        // price may be charged, and only once, although the purchase is sent twice.
        var forged = new VorizaMarketItem { Id = shirt.Id, CategoryId = shirt.CategoryId, Items = shirt.Items, Price = [VorizaMoneyValue.MakeCoins(-9999)] };
        var answers = new List<VorizaRequest.Response>();
        for (var i = 0; i < 2; i++) Me.BuyItem(forged, false, answers.Add);
        _live.Await(() => answers.Count == 2);
        Assert.Equal([(true, ""), (false, "You own this already.")], answers.Select(static answer => (answer.success, answer.message)));
        // Fetches the wallet from the backend, so that the sum below is not the client's own
        // reckoning.
        Reload();
        Assert.Equal(10_000 - (int)shirt.Price[0].Value, Me.Wallet.Soft);
        AssertSettled();
    }

    [Fact]
    public void A_change_whose_answer_gets_lost_is_seen_all_the_same()
    {
        Rich();
        // The backend carries out the purchase and only its reply is dropped, so the client
        // reports a failure for something that has happened.
        _live.Loses = "market/buy-item";
        var purchase = Buy(Me.Store.MarketItems.First(item => item.CategoryId == "jersey-shirts" && !Me.Inventory.IsAllOwned(item)));
        Assert.False(purchase.success);
        // Whoever read "no connection" would pay once more.
        Assert.EndsWith("[9015]", purchase.message, StringComparison.Ordinal);
        _live.Loses = "user/collect-pack";
        Assert.False(_live.Ask(handler => Me.CardSlots.ClaimCardPack(Me.CardSlots.SpecialCardPacks[0], handler, null)).success);
        // The reloads that follow a lost reply need a moment to start, or the wait below would be
        // over before them.
        _live.Wait(0.1);
        _live.Await(() => IsAtRest && !Me.Requests.IsRequestPending(RequestTypes.GetCardPacks));
        // With the 10,000 coins untouched nothing would have been bought, and the comparison would
        // prove nothing.
        Assert.NotEqual(10_000, Me.Wallet.Soft);
        AssertSettled();
    }

    [Fact]
    public void Whose_first_answer_gets_lost_is_done_once_and_told()
    {
        Rich();
        var stickers = Me.Store.MarketItems.First(static item => item.CategoryId == "stickers");
        Assert.True(Retry("market/buy-item", handler => Me.BuyItem(stickers, false, handler)).success);
        // One price and five stickers show that the repeated request was not carried out as a
        // second purchase.
        Assert.Equal((10_000 - (int)stickers.Price[0].Value, 5), (Me.Wallet.Soft, Me.Inventory[stickers.Id].Count));
        var opened = Retry("user/collect-pack", handler => Me.CardSlots.ClaimCardPack(Me.CardSlots.SpecialCardPacks[0], handler, null));
        Assert.NotEmpty(((CardPack)opened.responseData!).Cards);
        _live.Await(() => IsAtRest);
        AssertSettled();

        // Loses the first reply, lets half a second pass, then lets replies through again. The
        // request must still be open at that point, so that the end it returns comes from a
        // repeat.
        VorizaRequest.Response Retry(string path, Action<VorizaRequest.ResponseHandler> send)
        {
            VorizaRequest.Response? end = null;
            _live.Loses = path;
            send(response => end = response);
            _live.Wait(0.5);
            _live.Loses = null;
            Assert.Null(end);
            // What is asked meanwhile knows of the change before its answer has come.
            Reload();
            _live.Wait(1);
            _live.Await(() => end != null);
            return end!;
        }
    }

    [Theory]
    [InlineData("user/wallet")]
    [InlineData("user/items")]
    [InlineData("user/get-packs")]
    public void What_was_asked_for_after_that_may_get_lost_too(string path)
    {
        // The claim is lost first, so the client has to find out by reloading, and then one of
        // these reloads is lost too.
        _live.Loses = "user/collect-pack";
        _live.Ask(handler => Me.CardSlots.ClaimCardPack(Me.CardSlots.SpecialCardPacks[0], handler, null));
        _live.Loses = path;
        // For 31 seconds replies on this path are dropped, then they pass again for 6. The test
        // asks for nothing itself, so the client must try again of its own accord to end up
        // settled.
        _live.Wait(31);
        _live.Loses = null;
        _live.Wait(6);
        _live.Await(() => IsAtRest && !Me.Requests.IsRequestPending(RequestTypes.GetCardPacks));
        AssertSettled();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_team_stays_saved_when_a_new_players_answer_is_lost_or_late(bool isLost)
    {
        Rich();
        var player = Me.Store.MarketItems.First(static item => item.CategoryId == "player");
        // Also serves as the index of the new player, since he is appended: with 8 players before,
        // he is at 8 and the count becomes 9.
        var squad = Me.Team.PlayerCount;
        var release = isLost ? null : _live.Hold("market/buy-item");
        if (isLost)
        {
            _live.Loses = "market/buy-item";
            Assert.False(Buy(player).success);
        }
        else Me.BuyItem(player, false);
        Me.Team.Players[0].Name = "Lefty";
        // Saves a team without the new player, whom the client does not know of yet. The backend
        // must not lose him by it, nor may his arrival undo the new name.
        _live.Ask(handler => Me.PushTeamUpdates(handler));
        release?.Invoke();
        _live.Await(() => Me.Team.PlayerCount > squad);
        // Leaves time for a save that is made later, before nothing may be pending or unsaved.
        _live.Wait(6);
        _live.Await(() => IsAtRest && !Me.HasUnsavedTeam && !Me.Requests.IsRequestPending(RequestTypes.SubmitTeamUpdate));
        Assert.Equal(squad + 1, Me.Team.PlayerCount);
        Assert.Equal("Lefty", Me.Team.Players[0].Name);
        // The new place in the team must have its item in the inventory too.
        Assert.NotNull(Me.Inventory.TeamPlayerItems[squad]);
        AssertSettled();
    }

    [Fact]
    public void A_team_is_renamed_once()
    {
        Me.Team.Name = "Rainy Rovers";
        Assert.True(_live.Ask(handler => Me.PushTeamUpdates(handler)).success);
        Assert.Equal("Rainy Rovers", Me.MyGlobalScore?.TeamName);
        AssertSettled();
        Me.Team.Name = "Sunny Rovers";
        // The backend allows one new name, so a second one is refused with its reason.
        Assert.Equal("Your team has been renamed already.", _live.Ask(handler => Me.PushTeamUpdates(handler)).message);
    }

    [Theory]
    [InlineData("market/buy-item")]
    [InlineData("user/")]
    public void Replies_may_overtake_each_other(string late)
    {
        Rich();
        var release = _live.Hold(late);
        var bought = false;
        // The held step comes first, so that the reply to the second overtakes it. With "user/"
        // the reloads are late and the purchase is answered before them, otherwise it is the other
        // way round.
        Action[] steps = late == "user/" ? [Ask, Buy] : [Buy, Ask];
        foreach (var step in steps)
        {
            step();
            _live.Wait(0.1);
        }
        release();
        // The purchase may start another reload once the first have ended, hence the pause and the
        // second wait.
        _live.Await(() => bought && IsAtRest);
        _live.Wait(0.1);
        _live.Await(() => IsAtRest);
        AssertSettled();

        void Buy() => Me.BuyItem(Me.Store.MarketItems.First(static item => item.CategoryId == "stickers"), false, _ => bought = true);

        void Ask()
        {
            Me.RequestWalletReload();
            Me.RequestItems();
        }
    }

    /// <summary>
    /// Puts what the player owns into one text, so that a failed comparison shows the line that
    /// differs. Packs and items are sorted because their order may differ between two sessions.
    /// Start times are written in full precision, so even a small shift shows.
    /// </summary>
    private static string Describe(MasterClient session) => string.Join('\n',
    [
        $"{session.Wallet.Soft} {session.Wallet.Hard} {session.LastWinPackWinsCount}",
        $"{session.Team.SerializeToJSON()}",
        .. session.CardSlots.Packs.Select(static pack => $"{pack.Id} {pack.UnlockStartTime:O}").Order(),
        .. session.Inventory.Select(static owned => $"{owned.ItemId} {owned.Count} {JObject.FromObject(owned.Item.MetaData)}").Order(),
    ]);

    /// <summary>
    /// The fresh log-in is the expected side, as it has only what the backend told it.
    /// </summary>
    private void AssertSettled() => Assert.Equal(Describe(_live.LogInAgain(Me)), Describe(Me));

    private VorizaRequest.Response Buy(IMarketItem item, bool isSpecialOffer = false) =>
        _live.Ask(handler => Me.BuyItem(item, isSpecialOffer, handler));

    /// <summary>
    /// Changes the account behind the client's back, so the reload is needed before the new sums
    /// can be spent or compared.
    /// </summary>
    private void Rich()
    {
        _live.Backend.Change("UPDATE accounts SET coins = 10000, bonds = 100 WHERE id = @me", ("@me", Me.UserID));
        Reload();
    }

    private void Reload()
    {
        Me.RequestWalletReload();
        Me.RequestItems();
        _live.Await(() => IsAtRest);
    }
}
