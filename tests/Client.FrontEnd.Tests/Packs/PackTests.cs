/*
 * Drives the pack slots, the winners' pack, the inbox and the ads of the home screen as a user
 * would, by clicks and by calls to the panel's own handlers. PackFixture holds the session, the
 * host and the clock, and each test has its own. A test presses something, steps the host so that
 * dialogs and captions catch up, and then reads them back. What was asked of the session is
 * checked through PackRequests, and what was reported through Reports. Close must come between two
 * dialogs, or the next check could read the old one.
 */
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Packs;

/// <summary>The slots hold a pack that can be opened, two closed ones, and nothing.</summary>
public sealed class PackTests : IDisposable
{
    private readonly PackFixture _packs = new();

    private CardSlotManager Slots => _packs.Session.CardSlots;

    public void Dispose() => _packs.Dispose();

    [Fact]
    public void Packs_are_unlocked_one_at_a_time_and_opened_once()
    {
        Assert.Equal(["OPEN!", "Start clock", "Start clock", "Win in an arena"], Captions);
        // The pack in slot 0 is ready but not yet opened, and that is enough to keep the next one
        // from being started.
        PackFixture.Slot(1).OnClick();
        _packs.Host.Step();
        Assert.Contains("One pack at a time", PackFixture.Dialog, StringComparison.Ordinal);
        Close();

        // A refused claim leaves the pack where it is, and so does one that brings no pack.
        foreach (var answer in new object?[] { null, "nothing" })
        {
            _packs.Session.Reward = answer;
            PackFixture.Slot(0).OnClick();
            _packs.Host.Step(3);
            Assert.Contains("wouldn't open", PackFixture.Dialog, StringComparison.Ordinal);
            Close();
        }
        Assert.Equal(("play", "OPEN!"), (PackFixture.Shown, Captions[0]));

        _packs.Open(1);
        PackFixture.Slot(0).OnClick();
        // The pack goes from the list before a single frame has passed since the click, yet its
        // prize must still be shown. The closed packs move up by one slot.
        Slots.RemoveCardPack(Slots.SlotCardPacks[0]);
        _packs.Host.Step(60);
        Assert.Equal(("rewards", 1), (PackFixture.Shown, PackFixture.Rewards.StickersCount));
        // Three claims were made, but Single allows one report only: the refused ones send none.
        // 10800 seconds are the 3 hours this pack took to unlock.
        Assert.Equal(10800, _packs.Reports.Single(static report => report.Event == QAEv.OpenSlotPack).Data["unlockLengthS"]);

        UIManager.PopPanel();
        _packs.Host.Step(60);
        var picture = PackFixture.Slot(0).fullImage.Sprite;
        PackFixture.Slot(0).OnClick();
        // Slot 0 now holds the first closed pack, whose clock this press asks to start. The press
        // on slot 1 adds no request, so "closed" stands in the list once.
        PackFixture.Slot(1).OnClick();
        _packs.Host.Step();
        Assert.Equal(["ready", "ready", "ready", "closed"], _packs.Session.PackRequests);
        Assert.Equal(["", "Start clock", "Win in an arena", "Win in an arena"], Captions);

        // The next pack takes the place of one that is closed, too: it brings its own picture.
        Slots.RemoveCardPack(Slots.SlotCardPacks[0]);
        _packs.Host.Step();
        Assert.Equal("Start clock", Captions[0]);
        Assert.NotSame(picture, PackFixture.Slot(0).fullImage.Sprite);
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(25 * 3600, "1:01:00:00")]
    public void A_slot_counts_down_and_reminds_the_user_at_its_end(int seconds, string text)
    {
        var pack = Slots.SlotCardPacks[2];
        (pack.UnlockStartTime, pack.UnlockLengthMs) = (CoreClock.UtcNow, seconds * 1000L);
        Slots.RemoveCardPack(Slots.SlotCardPacks[0]);
        _packs.Host.Step();
        Assert.Equal(text, PackFixture.Slot(1).label.Text);

        _packs.Host.App.SetPaused(true);
        Assert.Equal(_packs.Time.GetUtcNow().AddSeconds(seconds), _packs.Reminders.DueTimes[101]);
        _packs.Host.App.SetPaused(false);

        // One second past the end, so that the pack is surely ready. From then on a pause sets the
        // other reminder, a minute ahead.
        _packs.Time.Advance(TimeSpan.FromSeconds(seconds + 1));
        _packs.Host.Step();
        Assert.Equal("OPEN!", Captions[1]);
        _packs.Host.App.SetPaused(true);
        Assert.Equal(_packs.Time.GetUtcNow().AddMinutes(1), _packs.Reminders.DueTimes[4]);
        _packs.Host.App.SetPaused(false);
    }

    // Wins that are missing and hours to wait; what the button says, and what a press on it.
    [Theory]
    [InlineData(7, -1, "3/10|arena wins", "Arena wins to go until your winners' pack: 7")]
    [InlineData(0, 2, "02:00:00", "You've done it!")]
    [InlineData(0, 24 * 100 + 5, "100:05:00:00", "You've done it!")]
    [InlineData(0, 24 * 101, "No winners' pack for now", "You've done it!")]
    public void A_winners_pack_takes_ten_wins_and_its_time(int wins, int hours, string text, string answer)
    {
        (_packs.Session.WinnerPackWinsRemaining, _packs.Session.NextWinnerCardPackTime) = (wins, CoreClock.UtcNow.AddHours(hours));
        Home.PrepareToShow(ManagedPanel.SwitchType.Sideways, new Dictionary<string, object?>());
        _packs.Host.Step();
        Assert.Equal(text, PackFixture.Read(Home.Actions.Children[2]));
        PlayPanel.OnCollectWinnersPack();
        _packs.Host.Step();
        Assert.Contains(answer, PackFixture.Dialog, StringComparison.Ordinal);
    }

    [Fact]
    public void What_waits_in_the_inbox_comes_before_the_free_pack_and_the_oldest_first()
    {
        Assert.Equal("Free pack in 03:21:00", PackFixture.Read(Home.Actions.Children[1]));
        PlayPanel.OnCollectRewards();
        _packs.Host.Step();
        Assert.Contains("isn't ready", PackFixture.Dialog, StringComparison.Ordinal);
        Close();

        Slots.AddPack(SamplePacks.Make("new", CardPackType.Gold, default, TimeSpan.Zero, slot: false));
        var old = SamplePacks.Make("old", CardPackType.Silver, default, TimeSpan.Zero, slot: false);
        // The older pack is added last, so the order of adding can't be what puts it first.
        old.CreatedAt = CoreClock.UtcNow.AddDays(-1);
        Slots.AddPack(old);
        Home.HandleMasterClientEvent(new(Client.Backend.MasterClient.ClientEventType.CardPacksInboxRefresh));
        Assert.Equal("For you COLLECT!|x2", PackFixture.Read(Home.Actions.Children[1]));
        PlayPanel.OnClaimPackFromInbox();
        Assert.Equal(["old"], _packs.Session.PackRequests);
    }

    [Fact]
    public void An_ad_is_worth_something_when_it_was_watched_to_its_end()
    {
        Home.OnWatchAds();
        _packs.Host.Step();
        Assert.Contains("No video is ready", PackFixture.Dialog, StringComparison.Ordinal);
        Assert.Contains(_packs.Reports, static report => report.Event == QAEv.RewardedAdNotReady);
        Close();

        PlayPanel.OnAdSkipped(rewarded: false);
        _packs.Host.Step();
        Assert.Empty(PackFixture.Dialog);
        // Parts of a coin are cut off, not rounded: 50.7 is announced as 50.
        _packs.Session.Reward = new List<VorizaMoneyValue> { new("COIN", 50.7) };
        Home.OnAdWatched(rewarded: true);
        _packs.Host.Step(3);
        Assert.Contains("You get 50 coins", PackFixture.Dialog, StringComparison.Ordinal);
    }

    private static PlayPanel Home => PackFixture.Home;

    private static string[] Captions => [.. Enumerable.Range(0, CardSlotManager.SlotCount).Select(static i => PackFixture.Slot(i).bigLabel.Text)];

    private void Close()
    {
        UIManager.DialogMgr.CancelAll();
        // Gives the dialog time to go away, so that the next check doesn't find its text.
        _packs.Host.Step(60);
    }
}
