/*
 * Sets up the home screen with its tabs, rewards and arena screens for a signed-in player, on a
 * clock that tests turn by hand. The clock has to be stopped before the base class makes the
 * session, so the public constructor passes it through a private one. Tests then put a reward into
 * the session, step frames with Await and read what the screens show.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Packs;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.FrontEnd.Team;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Platform;
using Zendria.Engine.Time;
using Zendria.Engine.Ui.Icons;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Packs;

/// <summary>Home with its packs, and where they lead. The clock of the packs stands still unless a test turns it.</summary>
internal sealed class PackFixture : SignedInFixture
{
    /// <summary>
    /// StopClock runs as an argument, and so before the base constructor, which an assignment in
    /// the body couldn't do.
    /// </summary>
    public PackFixture() : this(StopClock()) { }

    private PackFixture(ManualTime time) : base(static (scene, _) => HubLayout.BuildFrontEnd(scene, static hub =>
    {
        hub.AddScreen<TestScreen>("login", layer: 1);
        var tabs = hub.tabSwitcher!;
        tabs.AddTab(hub.AddScreen<TestScreen>("store", index: 0).Tab, IconSet.Store, "Store");
        tabs.AddTab(hub.AddScreen<NuTeamPanel>("team", index: 1).Tab, IconSet.Team, "Team");
        tabs.AddTab(hub.AddScreen<PlayPanel>("play", index: 2).Tab, IconSet.Ball, "Play");
        hub.AddScreen<RewardsPanel>("rewards", layer: 2);
        hub.AddScreen<TestScreen>("store-item", layer: 3);
        hub.AddScreen<ArenaUnlockingPanel>("arena-unlock", layer: 1);
    }))
    {
        Time = time;
        Reminders = new(Time);
        // Replaced before the first step, so that reminders set from then on reach the test.
        Host.App.Platform.Notifications = Reminders;
        Host.Step();
        UIManager.SwitchToPanel("play");
        Host.Step(60);
    }

    public ManualTime Time { get; }

    public InnerReminders Reminders { get; }

    public ReportNotes Reports { get; } = [];

    public static PlayPanel Home => UIManager.FindPanel<PlayPanel>("play")!;

    public static RewardsPanel Rewards => UIManager.FindPanel<RewardsPanel>("rewards")!;

    /// <summary>What the box on the screen says.</summary>
    public static string Dialog => UIManager.DialogMgr.DialogActive ? HubFixture.ReadText(UIManager.DialogMgr, "Message") ?? "" : "";

    /// <summary>
    /// Counted from zero, in the order of the children.
    /// </summary>
    public static CardSlot Slot(int number) => Home.PackSlots.Children[number].GetComponent<CardSlot>()!;

    /// <summary>All texts that can be seen in a part of home.</summary>
    public static string Read(SceneObject part) => string.Join('|', part.GetComponentsInChildren<Label>()
        .Where(static label => label.Enabled && label.Object.ActiveInHierarchy && label.Text.Length > 0).Select(static label => label.Text.Replace('\n', ' ')));

    /// <summary>A pack that was opened, with some things in it.</summary>
    public CardPack Open(int items, params IMoneyValue[] money)
    {
        // The items get the ids "0", "1" and so on, one of each; with 0 items the pack holds only
        // the money. It becomes the session's reward as well as the result.
        var pack = SamplePacks.Make("opened", CardPackType.Rare, default, TimeSpan.FromHours(3));
        pack.Cards = [.. Enumerable.Range(0, items).Select(static i =>
            new VorizaUserItem { ItemId = $"{i}", Count = 1, Item = SampleStore.Describe($"{i}", $"Sticker {i}", "stickers", ("type", "Sticker"), ("tag", "qov")) })];
        foreach (var value in money) pack.Money.Add(value.Currency.CurrencyKey, value);
        Session.Reward = pack;
        return pack;
    }

    /// <returns>The frames until then.</returns>
    public int Await(Func<bool> condition, int atMost = 1000)
    {
        var frames = 0;
        for (; !condition(); frames++)
        {
            // The condition is asked before each step, so one that already holds gives 0 frames.
            // If it still fails after atMost frames, the test ends here and names the screen it is
            // stuck on.
            Assert.True(frames < atMost, $"It doesn't happen on {Shown}.");
            Host.Step();
        }
        return frames;
    }

    // The packs are made with the session.
    private static ManualTime StopClock()
    {
        var time = new ManualTime();
        // The provider is static, so the same clock counts for whatever reads CoreClock, not just
        // for this fixture.
        CoreClock.Provider = time;
        return time;
    }
}
