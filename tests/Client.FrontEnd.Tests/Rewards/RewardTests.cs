/*
 * Plays the opening of a prize from the first frame to the way out. A pack from PackFixture goes
 * to RewardsPanel.Open, then cards fall one after another, each next one after a press, and
 * ShownCount tells how many have shown their face. Await steps the host until a condition holds
 * and returns the number of steps, which is how speeds are measured, at 60 steps a second. Sizes
 * and places are taken from the cards' corners and compared with the window.
 */
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.FrontEnd.Tests.Packs;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Input;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.Rewards;

public sealed class RewardTests : IDisposable
{
    private readonly PackFixture _packs = new();

    private static RewardsPanel Screen => PackFixture.Rewards;

    public void Dispose() => _packs.Dispose();

    [Fact]
    public void Cards_fall_one_by_one_and_faster_for_the_impatient()
    {
        // Three items and two sums of money make five cards. 25.9 coins count as 25, in the report
        // as on the card.
        Open(3, new VorizaMoneyValue("COIN", 25.9), VorizaMoneyValue.MakeBonds(2));
        var report = _packs.Reports.Single(static report => report.Event == QAEv.StickerPackOpen).Data;
        Assert.Equal(("Rare", 3, 25, 2), (report["packType"], report["stickersCount"], report["moneySoft"], report["moneyHard"]));
        Assert.Equal([("0", 1), ("1", 1), ("2", 1), ("COIN", 25), ("BOND", 2)], Screen.myStickers.Select(static won => (won.ItemId, won.Count)));

        // Opening 1.6 seconds, flying 1, the first card falls for 0.467, and its face is known after 0.84. Nothing offers to go on before.
        Assert.InRange(_packs.Await(static () => Screen.ShownCount == 1 || Button("Next").ActiveInHierarchy), 225, 245);
        _packs.Host.Step(100);
        // Without a press nothing more falls, however long one waits.
        Assert.True(Button("Next").ActiveInHierarchy);
        Assert.Equal(1, Screen.ShownCount);
        Screen.OnNext();
        Assert.InRange(_packs.Await(static () => Screen.ShownCount == 2), 90, 96);
        // Three presses instead of one bring the next card in at most 58 steps, where a single
        // press took at least 90.
        Screen.OnNext();
        _packs.Host.Step(2);
        Screen.OnNext();
        Screen.OnNext();
        Assert.InRange(_packs.Await(static () => Screen.ShownCount == 3), 54, 58);
        // A press beside the button means the same, but after the last card it doesn't lead away.
        EventSystem.Click(Button("Anywhere"));
        Assert.InRange(_packs.Await(static () => Screen.ShownCount == 4), 69, 75);
        Screen.OnNext();
        _packs.Await(static () => Screen.ShownCount == 5);
        EventSystem.Click(Button("Anywhere"));
        _packs.Host.Step(60);
        Assert.Equal("rewards", PackFixture.Shown);

        // A look at the last one, and back: all is as it was.
        UIManager.PushPanel("store-item");
        _packs.Host.Step(60);
        UIManager.PopPanel();
        _packs.Host.Step(60);
        Assert.Equal(("rewards", 5), (PackFixture.Shown, Screen.ShownCount));
        Screen.OnNext();
        _packs.Host.Step(60);
        Assert.Equal("play", PackFixture.Shown);
        Assert.Empty(_packs.Host.Errors);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1200, 900)]
    public void At_last_all_cards_are_in_sight_and_those_that_are_new_say_so(int width, int height)
    {
        const int count = 7;
        var pack = _packs.Open(count);
        // The inventory has everything that was won already, and of one thing more than that.
        foreach (var won in pack.Cards)
            _packs.Session.Inventory.ProcessUserItem(new() { ItemId = won.Item.Id, Item = won.Item, Count = won.Item.Id == "2" ? 2 : 1 }, newPurchase: false);
        RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
        for (var i = 1; i <= count; i++)
        {
            _packs.Await(() => Screen.ShownCount == i);
            // After the last card a press would leave the screen, so none is made.
            if (i < count) Screen.OnNext();
        }
        _packs.Host.Step(150);
        // However the window changes.
        _packs.Host.Resize(2560, 1080);
        _packs.Host.Step(5);
        _packs.Host.Resize(width, height);
        _packs.Host.Step(5);

        var cards = Screen.Object.GetComponentsInChildren<RewardCard>().ToArray();
        Assert.Equal([true, true, false, true, true, true, true], cards.Select(static card => PackFixture.Read(card.Object).Contains("NEW!", StringComparison.Ordinal)));
        var places = cards.Select(static card => Area(card.Object.Children[0].Rect)).ToArray();
        Assert.All(places, place => Assert.True(place.Min is { X: >= 0, Y: >= 0 } && place.Max.X <= width && place.Max.Y <= height, $"{place} is out of sight."));
        // Two cards overlap when they do so on both axes; edges that only touch are allowed. Each
        // pair is looked at once.
        for (var i = 0; i < count; i++)
            Assert.DoesNotContain(places.Skip(i + 1), other => places[i].Min.X < other.Max.X && other.Min.X < places[i].Max.X && places[i].Min.Y < other.Max.Y && other.Min.Y < places[i].Max.Y);
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1200, 900)]
    public void In_a_wide_window_no_card_leaves_the_picture_while_others_come(int width, int height)
    {
        const int count = 7;
        _packs.Host.Resize(width, height);
        Open(count);
        for (var i = 1; i <= count; i++)
        {
            _packs.Await(() => Screen.ShownCount == i);
            // The cards are in the order in which they fall, so the first i are those already
            // there. They are checked as each new one has landed, when the earlier ones must have
            // made room. Only the sides matter here.
            var landed = Screen.Object.GetComponentsInChildren<RewardCard>().Take(i).Select(static card => Area(card.Object.Children[0].Rect));
            Assert.All(landed, place => Assert.True(place.Min.X >= 0 && place.Max.X <= width, $"{place} is out of sight."));
            Screen.OnNext();
        }
    }

    // Once in so many frames, from the first moment to the last.
    [Theory]
    [InlineData(2, false)]
    [InlineData(14, false)]
    [InlineData(37, false)]
    [InlineData(2, true)]
    [InlineData(14, true)]
    public void However_hasty_the_presses_all_that_was_won_is_seen(int pause, bool isWide)
    {
        if (isWide) _packs.Host.Resize(1600, 900);
        Open(3, VorizaMoneyValue.MakeCoins(25));
        var cards = Screen.Object.GetComponentsInChildren<RewardCard>().ToArray();
        var seen = new int[cards.Length];
        var (input, width) = (_packs.Host.App.Input, _packs.Host.App.Graphics.Width);
        // The pointer stays where the button is, even while the button isn't shown, so early
        // presses land there too.
        input.Move(GalleryScript.MiddleOf(Button("Next")));
        for (var frame = 0; PackFixture.Shown == "rewards" || UIManager.IsTransitioningPanels; frame++)
        {
            Assert.True(frame < 2000, "The screen can't be left.");
            // A press lasts one frame and is released in the next. That needs a pause of at least
            // 2; with 1 the button would never come up.
            if (frame % pause == 0) input.Press(MouseButton.Left);
            else if (frame % pause == 1) input.Release(MouseButton.Left);
            _packs.Host.Step();
            // A card counts as seen only while no later one has landed, for that one would lie
            // over it. Height 0 is where cards land.
            for (var i = 0; i < cards.Length; i++)
                if (LiesInSight(cards[i].Object) && !cards.Skip(i + 1).Any(static later => later.Object.Rect.AnchoredPosition.Y == 0)) seen[i]++;
        }
        // The screen is left only once.
        Assert.Empty(_packs.Host.Errors);
        // The second press on its face sends a card away, but not the first.
        Assert.All(seen, frames => Assert.True(frames >= Math.Min(27, 3 * pause), $"It was seen for {frames} frames only."));

        bool LiesInSight(SceneObject card) =>
            card.Rect.AnchoredPosition.Y == 0 && PackFixture.Read(card).Length > 0 && Area(card.Children[0].Rect) is { Min.X: >= 0 } place && place.Max.X <= width;
    }

    [Fact]
    public void A_players_card_tells_how_many_are_still_missing()
    {
        var pack = _packs.Open(1);
        // A player's card is added by hand behind the ordinary item, so the first card shows that
        // the count is kept to players.
        pack.Cards.Add(_packs.Session.Inventory.PlayerStickers["player-glk1-0-0"]);
        RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
        _packs.Await(static () => Screen.ShownCount == 1);
        Screen.OnNext();
        _packs.Await(static () => Screen.ShownCount == 2);
        _packs.Host.Step(60);
        Assert.Equal([false, true], Screen.Object.GetComponentsInChildren<RewardCard>().Select(static card => PackFixture.Read(card.Object).Contains("2 of 10 cards", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_bag_without_cards_promises_none()
    {
        // Money alone needs no press: the button to go on appears by itself, and the title speaks
        // of coins and not of cards.
        RewardsPanel.Open(_packs.Open(0, VorizaMoneyValue.MakeCoins(70)), CardPackType.Regular, RewardsPanel.RewardMode.GenericSticker);
        _packs.Await(static () => PackFixture.Shown == "rewards" && Button("Continue").ActiveInHierarchy);
        Assert.Equal("BAG OF COINS!", PackFixture.Read(Button("Title")));
    }

    [Fact]
    public void An_empty_prize_can_be_left_after_its_opening()
    {
        // There is no pack here, so the panel is pushed directly with its keys. The money is null,
        // and the title comes from the mode alone.
        UIManager.PushPanel("rewards", new Dictionary<string, object?> { [RewardsPanel.KEY_Money] = null, [RewardsPanel.KEY_RewardMode] = RewardsPanel.RewardMode.SilverTrophy });
        _packs.Await(static () => PackFixture.Shown == "rewards" && Button("Continue").ActiveInHierarchy);
        Assert.Equal("SECOND PRIZE!", PackFixture.Read(Button("Title")));
        Screen.OnNext();
        _packs.Host.Step(60);
        Assert.Equal("play", PackFixture.Shown);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(100)]
    public void A_prize_that_came_while_the_user_went_elsewhere_opens_when_he_is_back(int frames)
    {
        var pack = _packs.Open(1);
        RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
        // After 1 frame the user is gone before the screen has properly come, after 100 he leaves
        // before the first card has shown its face. Nobody opens the prize a second time, so it
        // must go on by itself.
        _packs.Host.Step(frames);
        UIManager.PushPanel("store-item");
        _packs.Host.Step(60);
        UIManager.PopPanel();
        _packs.Await(static () => PackFixture.Shown == "rewards" && Screen.ShownCount == 1 && Button("Continue").ActiveInHierarchy);
    }

    // What was won, and how much more of everything the user had before than a new team has.
    [Theory]
    [InlineData("team-crests jersey-shirts", 0, "crest")]
    [InlineData("jersey-shirts", 0, "kit")]
    [InlineData("jersey-shirts", 1, "")]
    [InlineData("team-crests jersey-shirts", 1, "")]
    public void The_first_thing_of_a_kind_starts_one_guide(string won, int more, string guide)
    {
        var owned = _packs.Session.Inventory;
        var atFirst = JsonText.ParseObject(Util.loadDataAsset("DataFiles/backend/world"))["start"]!["parts"]!;
        foreach (var (type, list) in new[]
        {
            ("team-crests", owned.OwnedCrestForegrounds), ("team-crest-backgrounds", owned.OwnedCrestBackgrounds), ("jersey-shirts", owned.OwnedJerseyShirts),
            ("jersey-shorts", owned.OwnedJerseyShorts), ("jersey-socks", owned.OwnedJerseySocks), ("jersey-cleats", owned.OwnedJerseyCleats),
        })
        {
            list.Clear();
            // Each list gets as many parts as a new team has, plus the extra ones. The won part is
            // added below as well, so with none extra it is the first beyond the start, and with
            // one extra it is the second and no guide is due.
            list.AddRange(_packs.Session.CustomizationMgr.getNodesForType(type)!.Take(atFirst[type]!.Count() + more).Select(SampleSession.Own));
        }
        var pack = _packs.Open(0);
        foreach (var type in won.Split(' '))
        {
            var part = SampleSession.Own(_packs.Session.CustomizationMgr.getNodesForType(type)![^1]);
            // An id of its own keeps the won part apart from the same node if the user already
            // owns it.
            part.ItemId = "won";
            (type == "team-crests" ? owned.OwnedCrestForegrounds : owned.OwnedJerseyShirts).Add(part);
            pack.Cards.Add(part);
        }
        RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
        _packs.Host.Step(60);
        // The guide is looked for only after the prize has been left. When a crest and a shirt are
        // won together, the crest's guide is the one that runs.
        Screen.OnContinue();
        _packs.Host.Step(60);
        var tutorial = UIManager.instance!.tutorialRunner;
        Assert.Equal(guide.Length > 0, tutorial.Running);
        Assert.Contains(guide, tutorial.MessagePanel.txtMessage.Text);
    }

    private static Rect Area(RectTransform rect)
    {
        // Corner 0 is the lower left and corner 2 the one opposite, so their difference is the
        // size, scaling included.
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return new Rect(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    /// <summary>
    /// Finds any direct child of the screen by name, titles as well as buttons, and inactive ones
    /// too, so callers check for themselves whether it is shown.
    /// </summary>
    private static SceneObject Button(string name) => Screen.Object.Children.First(child => child.Name == name);

    private void Open(int items, params IMoneyValue[] money)
    {
        var pack = _packs.Open(items, money);
        RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
        // Waits until the screen stands still, so that steps counted afterwards don't include its
        // arrival.
        _packs.Await(static () => PackFixture.Shown == "rewards" && !Screen.Tab.Animating);
    }
}
