/*
 * Checks what the store's pages, tiles and buy button show, and how many purchases and catalogue
 * requests reach the sample session. xUnit builds this class anew for every test, so each one
 * starts with a fresh StoreFixture. A test usually opens an offer, clicks the buy button, lets the
 * host step or settle, and then reads the screens through StoreFixture's static members. Where the
 * moment of the answer matters, HoldsPurchases keeps a purchase pending until FinishPurchase is
 * called, with a message if the store refuses.
 */
using Zendria.Client.Backend;
using Zendria.Client.Customization.Editing;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Input;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.Shop;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// Colours of the ground behind a tile's price. Green is on the shirts that the tests go on to
    /// buy, red on a price beyond the user's means (37 gems when he has 36), and grey on a shirt he
    /// has just bought.
    /// </summary>
    private static readonly Color s_green = new(0, 1, 0), s_red = new(1, 0, 0), s_grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Not readonly, because the first test replaces it with a store that has no catalogue. Dispose
    /// then cleans up whichever fixture is current.
    /// </summary>
    private StoreFixture _store = new();

    public void Dispose() => _store.Dispose();

    [Fact]
    public void The_store_opens_when_its_catalogue_has_come_and_back_leads_home()
    {
        // The default fixture is disposed of before the next is built, since the screens are
        // reached through static members and two sets of them would get in each other's way.
        _store.Dispose();
        _store = new StoreFixture(hasCatalogue: false);
        Assert.Equal((1, true, false), (_store.Session.CatalogueRequests, StoreFixture.Front.loadingPanel.IsOpen, StoreFixture.Front.mainPanel.IsOpen));
        // It may have got lost.
        _store.Host.Step(300);
        // With no answer after 300 steps the store has asked a second time, and the loading panel
        // is what the user sees meanwhile.
        Assert.Equal(2, _store.Session.CatalogueRequests);

        _store.Session.FillStore();
        StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.StoreLoaded));
        // Twice the wait that brought the second request. The count staying at 2 shows that the
        // asking ends once the catalogue is there.
        _store.Host.Step(600);
        Assert.Equal((2, false, true), (_store.Session.CatalogueRequests, StoreFixture.Front.loadingPanel.IsOpen, StoreFixture.Front.mainPanel.IsOpen));
        Assert.Equal(
            ["Pouch of Coins", "Chest of Coins", "Vault of Coins", "Handful of Gems"],
            StoreFixture.Front.dezozList.ItemControllers.Select(static tile => tile.MyItem.MarketItem!.Title));

        _store.Host.Press(Key.Escape);
        _store.Settle();
        Assert.Equal("play", StoreFixture.Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Offers_that_are_over_make_room_for_new_ones(bool staysOpen)
    {
        // A package of which he has a part would be a reason, too.
        _store.Session.Store.FeaturedList.Clear();
        // One case watches the offer run out on the open store, the other is elsewhere at that
        // moment and must find out on coming back.
        if (!staysOpen) UIManager.SwitchToPanel("play");
        _store.Settle();
        // Counted after settling, so that only the request caused by the ended offer makes the
        // difference.
        var before = _store.Session.CatalogueRequests;
        _store.Session.Store.SpecialOffers[0].EndTime = CoreClock.UtcNow;
        if (!staysOpen) UIManager.SwitchToPanel("store");
        _store.Host.Step(staysOpen ? 1000 : 150);
        Assert.Equal(before + 1, _store.Session.CatalogueRequests);

        // The answer may come while he looks at something else.
        _store.Open(_store.Offer("offer-def0-0-0"));
        _store.Session.FillStore();
        _store.Host.Press(Key.Escape);
        _store.Settle();
        // Same compares references: the first tile must hold the offer object of the refilled
        // store, not an equal-looking one from before.
        Assert.Same(_store.Session.Store.SpecialOffers[0].SpecialOffer, StoreFixture.Front.featuredList.ItemControllers[0].MyItem.MarketItem);
    }

    // The user has 12480 coins and 36 gems.
    [Theory]
    [InlineData(12480, 0, 0, 1, "12,480", "Buy!", "", true)]
    [InlineData(12481, 0, 0, 1, "12,481", "Buy!", "Not enough coins.", false)]
    [InlineData(100, 36, 0, 1, "100 + 36", "Buy!", "", true)]
    [InlineData(100, 37, 0, 1, "100 + 37", "Buy!", "Not enough gems. Big packs bring some!", false)]
    [InlineData(-1000, 36, 0, 1, "36", "Buy!", "", true)]
    [InlineData(0, 0, 0, 4, "0", "Buy 4", "", true)]
    [InlineData(10, 0, 3, 5, "10", "Buy 5 more", "You own 3.", true)]
    [InlineData(10, 0, 3, 1, "10", "Buy another", "You own 3.", true)]
    public void The_buy_button_says_what_it_does_or_why_it_does_not(int soft, int hard, int owned, int count, string price, string text, string status, bool works)
    {
        var item = SampleStore.Describe("flute-sticker", "Flute", "stickers", ("type", "Sticker"), ("tag", "qov"));
        // The owned copies go in before the page opens, because the button's text and the status
        // both depend on them: with 3 owned, a pack of 5 reads "Buy 5 more" and a single one "Buy
        // another".
        if (owned > 0) _store.Session.Inventory.ProcessUserItem(new VorizaUserItem { ItemId = item.Id, Item = item, Count = owned }, newPurchase: false);
        _store.Open(Sell(item, count, soft, hard));
        // The cases sit on the border of what he can pay: 12480 coins pass and 12481 fail, 36 gems
        // pass and 37 fail. A negative coin price drops out of the label, so -1000 and 36 read
        // just "36".
        Assert.Equal((price, text, status), (StoreFixture.PriceOf(StoreFixture.Page.buyButton), StoreFixture.Button, StoreFixture.Status));
        StoreFixture.Page.buyButton.OnClick();
        // A button that gives a reason for refusing must not send anything to the session either.
        Assert.Equal(works ? 1 : 0, _store.Session.Purchases);
    }

    [Fact]
    public void Whose_team_is_full_reads_so_before_he_buys_a_player()
    {
        // The team is filled directly through StoreUtils, past the buy button, so the purchase
        // count stays at 0 until the click at the end.
        var (team, rules, offer) = (_store.Session.Team, _store.Session.ServerRules, _store.Offer("offer-def0-0-0"));
        _store.Open(offer);
        Assert.Equal("", StoreFixture.Status);
        while (!StoreUtils.IsSquadFull(team, rules)) StoreUtils.PurchasePlayerForTeam(team, offer.Items[0].Item, rules, _store.Session.CustomizationMgr);
        // The page was opened while there was still room. Setting the same offer again makes the
        // button work out its status for the full team.
        StoreFixture.Page.buyButton.SetItem(offer);
        Assert.Equal("Your team is full: no number is free.", StoreFixture.Status);
        StoreFixture.Page.buyButton.OnClick();
        Assert.Equal(0, _store.Session.Purchases);
    }

    [Fact]
    public void A_player_for_sale_says_how_many_like_him_the_squad_has()
    {
        var (session, like, none) = (_store.Session, _store.Offer("offer-def0-0-0"), _store.Offer("offer-mid2-0-0"));
        // Where they play doesn't matter: this one sits on the bench.
        StoreUtils.PurchasePlayerForTeam(session.Team, like.Items[0].Item, session.ServerRules, session.CustomizationMgr);
        _store.Open(like);
        // The expected number is counted from the team after the extra player joined, so it
        // doesn't rely on how many of this type the sample team begins with.
        Assert.Equal($"In your squad: {session.Team.Players.Count(static player => player.Type.Tag == "def0-0-0")} like this one", Squad()!.Text);
        _store.Open(none);
        Assert.Null(Squad());

        // Find gives null when no label sits under an object named "Squad", and that is how the
        // test sees that the line is missing.
        static Label? Squad() => StoreFixture.Page.Object.GetComponentsInChildren<Label>().Find(static label => label.Object.Parent!.Name == "Squad");
    }

    [Fact]
    public void A_player_for_sale_is_the_one_who_joins()
    {
        var (session, offer) = (_store.Session, _store.Offer("offer-def0-0-0"));
        _store.Open(offer);
        // Taken before the purchase, because the team changes with it. The preview must already
        // have the look and the squad number that the real player gets afterwards.
        var shown = StoreFixture.Page.playerDisplay.Newcomer!;
        var bought = StoreUtils.PurchasePlayerForTeam(session.Team, offer.Items[0].Item, session.ServerRules, session.CustomizationMgr);
        Assert.Equal((FigureLook.Of(bought), bought.SquadNumber), (FigureLook.Of(shown), shown.SquadNumber));
    }

    [Fact]
    public void A_card_from_a_pack_shows_who_has_joined()
    {
        var (item, tile) = (_store.Offer("offer-def0-0-0").Items[0].Item, (StoreItemController)StoreFixture.Front.featuredList.ItemControllers[0]);
        // The metadata is copied before "team-id" is added, so the offer's own item stays as it
        // was. The id ties the card to a player who is already in the team.
        tile.SingleItem = new VorizaItem { Id = "won", Name = item.Name, CategoryId = "player", MetaData = new(item.MetaData) { ["team-id"] = "2" } };
        // Same holds only if the studio hands out one and the same sprite for a player each time.
        Assert.Same(PhotoOf(_store.Session.Team.Players[2]), PictureOf(tile).Sprite);

        // The tile gets another item before the photograph is taken.
        tile.SingleItem = _store.Offer("qov-sticker").Items[0].Item;
        // Read before settling, while the player's photograph may still be on its way. When it
        // arrives, it must neither replace the sticker nor leave the picture faded.
        var sticker = PictureOf(tile).Sprite;
        _store.Settle();
        Assert.Equal((sticker, 1), (PictureOf(tile).Sprite, PictureOf(tile).Color.A));
    }

    [Fact]
    public void A_crest_that_was_just_bought_can_be_put_on()
    {
        UIManager.Fader.Open();
        UIManager.PushPanel("edit-crest");
        _store.Settle();
        // Cast is lazy, so each use of rows goes through the controllers again. That is why the
        // wanted crest is remembered by its item and not by its row.
        var rows = StoreFixture.Find<CrestEditPanel>().OpenEditor.custList.ItemControllers.Cast<CustItemController>();
        var wanted = rows.First(static row => row.locked).MyItem;
        // Clicking a locked crest leads to its page in the store; the same click after the
        // purchase puts it on.
        rows.First(row => row.MyItem == wanted).OnClick();
        _store.Settle();
        StoreFixture.Page.buyButton.OnClick();
        _store.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _store.Settle();
        rows.First(row => row.MyItem == wanted).OnClick();
        Assert.Equal(wanted.Tag, _store.Session.Team.Customization!.getSlotData("team-crest-foreground", "static")!.ChosenNodeTag);
    }

    [Fact]
    public void One_purchase_pays_once_and_is_seen_everywhere()
    {
        StorePanel.OnShirts();
        _store.Settle();
        var tile = StoreFixture.Tiles.First(static tile => Ground(tile).Color == s_green);
        // The offer is kept rather than the tile, so that the shirt can be found again in the list
        // after the purchase.
        var shirt = tile.MarketItem!;
        tile.OnClick();
        _store.Settle();

        // Holding the answer back leaves the first purchase pending while the button is clicked
        // again; the second click must not count.
        _store.Session.HoldsPurchases = true;
        StoreFixture.Page.buyButton.OnClick();
        _store.Host.Step();
        StoreFixture.Page.buyButton.OnClick();
        Assert.Equal(1, _store.Session.Purchases);
        _store.Session.FinishPurchase();
        _store.Host.Step();
        // The 12480 coins less the shirt's 250. The page shows the new sum one step after the
        // answer, before it has closed.
        Assert.Equal("12,230", StoreFixture.Page.Object.GetComponentInChildren<MoneyButtonController>()!.lblSoft.Text);

        _store.Settle();
        Assert.Equal(("store-list", true), (StoreFixture.Shown, UIManager.DialogMgr.DialogActive));
        Assert.Equal(s_grey, Ground(StoreFixture.Tiles.First(tile => tile.MarketItem == shirt)).Color);
    }

    [Fact]
    public void Only_the_page_of_the_thing_that_was_bought_closes()
    {
        _store.Session.HoldsPurchases = true;
        _store.Open(_store.Offer("qov-sticker"));
        StoreFixture.Page.buyButton.OnClick();
        // A message makes the purchase fail. The page then stays open, and once the dialog is gone
        // the user can try again, which is the second purchase below.
        _store.Session.FinishPurchase("Sold out.");
        _store.Settle();
        Assert.Equal("store-item", StoreFixture.Shown);
        UIManager.DialogMgr.CancelAll();

        StoreFixture.Page.buyButton.OnClick();
        Assert.Equal(2, _store.Session.Purchases);
        StoreFixture.Page.HandleBack();
        _store.Settle();
        // The answer to the first sticker's purchase arrives while another offer's page is open.
        // That page must stay, still offering its own pack of 5.
        _store.Open(_store.Offer("wtf-sticker"));
        _store.Session.FinishPurchase();
        _store.Settle();
        Assert.Equal(("store-item", "Buy 5"), (StoreFixture.Shown, StoreFixture.Button));
    }

    [Fact]
    public void What_the_store_refuses_and_has_no_more_cant_be_bought_again()
    {
        // Kept in a variable because the store's list is emptied further down while the page still
        // shows this offer.
        var special = _store.Session.Store.SpecialOffers[0].SpecialOffer;
        _store.Session.HoldsPurchases = true;
        _store.Open(special);
        StoreFixture.Page.buyButton.OnClick();
        _store.Session.FinishPurchase("This offer is over.");
        Tell();
        // The store still lists the offer after the refusal, so the page gives no reason against
        // buying yet.
        Assert.Equal("", StoreFixture.Status);

        _store.Session.Store.SpecialOffers.Clear();
        Tell();
        StoreFixture.Page.buyButton.OnClick();
        // Now that the offer is gone from the store, the refusal's text stands as the reason, and
        // the click leaves the count at the one earlier purchase.
        Assert.Equal(("This offer is over.", 1), (StoreFixture.Status, _store.Session.Purchases));

        void Tell()
        {
            StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.StoreLoaded));
            _store.Settle();
        }
    }

    // While the page still leaves, and when it is hidden but nothing has taken its place.
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void Whoever_leaves_a_page_just_before_it_closes_goes_back_only_once(int steps)
    {
        StorePanel.OnShirts();
        _store.Settle();
        StoreFixture.Tiles.First(static tile => Ground(tile).Color == s_green).OnClick();
        _store.Settle();
        _store.Session.HoldsPurchases = true;
        StoreFixture.Page.buyButton.OnClick();
        _store.Host.Press(Key.Escape);
        _store.Host.Step(steps);
        // Makes sure that the purchase really ends while the item page still counts as the current
        // one.
        Assert.Equal("store-item", StoreFixture.Shown);
        _store.Session.FinishPurchase();
        _store.Settle();
        // Both Escape and the finished purchase lead back. If both took effect, the user would end
        // up one panel before the list.
        Assert.Equal("store-list", StoreFixture.Shown);
    }

    [Fact]
    public void A_tile_shows_nothing_of_what_it_showed_before()
    {
        var tile = StoreFixture.Front.featuredList.ItemControllers.Cast<StoreItemController>().First();
        // The tile must begin as a special offer, or there would be nothing left over for the
        // later items to clear away.
        Assert.True(tile.IsSpecialOffer);
        tile.MarketItem = _store.Offer("chest");
        Assert.Equal(("25", "1,400"), (StoreFixture.PriceOf(tile), StoreFixture.TextOf(tile, "Count")));

        var stranger = SampleStore.Describe("x", "Stranger", "player", ("type", "PlayerType"), ("tag", "nobody"));
        tile.MarketItem = Sell(stranger, 1, 0, 37);
        Assert.Equal(("Stranger", "37", s_red), (StoreFixture.TextOf(tile, "Name"), StoreFixture.PriceOf(tile), Ground(tile).Color));
        // The pattern covers both names before && applies, so neither a Count nor a Symbol label
        // may be enabled.
        Assert.DoesNotContain(tile.Object.GetComponentsInChildren<Label>(), static label => label.Object.Name is "Count" or "Symbol" && label.Enabled);

        // A single item has no price, so the ground of the price must be hidden.
        tile.SingleItem = _store.Offer("s_jersey-shirts_plain").Items[0].Item;
        Assert.False(Ground(tile).Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_sticker_that_plays_once_ends_on_its_last_frame()
    {
        _store.Open(_store.Offer("notbad-sticker"));
        // Counted from 0, the last frame is 13: row 3, column 1. V runs upwards, so that is u 0.25
        // and v 0, while frame 0 at the top left has v 0.75.
        var sticker = StoreFixture.Page.stickerDisplay;
        // 14 frames of 70 ms in a sheet of 4 x 4.
        Assert.Equal(new Rect(0.25f, 0, 0.25f, 0.25f), sticker.mainImage.UvRect);
        Assert.True(sticker.replayNote.ActiveSelf);

        sticker.OnClick();
        Assert.Equal((new Rect(0, 0.75f, 0.25f, 0.25f), false), (sticker.mainImage.UvRect, sticker.replayNote.ActiveSelf));
        // Five steps last longer than one frame of 70 ms but less than two, so frame 1 is showing.
        _store.Host.Step(5);
        Assert.Equal(new Rect(0.25f, 0.75f, 0.25f, 0.25f), sticker.mainImage.UvRect);
    }

    /// <summary>
    /// Inactive panels are included, because one test asks for the ground precisely when it is
    /// hidden.
    /// </summary>
    private static Panel Ground(StoreItemController tile) => tile.Object.GetComponentsInChildren<Panel>(includeInactive: true).First(static panel => panel.Object.Name == "Price");

    /// <summary>
    /// Makes an offer outside the catalogue, so that a test can choose price and count freely.
    /// </summary>
    private static VorizaMarketItem Sell(VorizaItem item, int count, int soft, int hard) => SampleStore.Sell(
        item.Id, item.Name, item.CategoryId, [new VorizaItemCount { Item = item, Count = count }], VorizaMoneyValue.MakeCoins(soft), VorizaMoneyValue.MakeBonds(hard));

    private static Image PictureOf(StoreItemController tile) =>
        tile.Object.GetComponentsInChildren<Image>(includeInactive: true).Find(static image => image.Object.Name == "Picture")!;

    private static Sprite PhotoOf(TeamPlayer player) => PortraitStudio.Take(StoreFixture.Front.Object.Scene, player).Headshot;
}
