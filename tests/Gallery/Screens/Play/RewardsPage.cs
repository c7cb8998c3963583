/*
 * Opens a pack and looks at its cards one after another. Build fills the store, collects what was
 * won and hands pack, mode, stickers and money to the screen under its keys. Script then waits for
 * each card to land, gives it time to be seen and clicks on. Derived pages can change the
 * contents, but Count has to follow them.
 */
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Screens.Team;

namespace Zendria.Gallery.Screens.Play;

/// <summary>A legendary pack: players' cards, a player, a shirt, stickers and money.</summary>
internal class RewardsPage : IGalleryScene
{
    public virtual string Name => "Screens/Rewards";

    protected virtual CardPackType Pack => CardPackType.Legendary;

    protected virtual RewardsPanel.RewardMode Mode => RewardsPanel.RewardMode.GenericSticker;

    /// <summary>
    /// Must equal the entries of Won and Money together, here 5 + 2. A stack is one entry, however
    /// many copies it holds.
    /// </summary>
    protected virtual int Count => 7;

    private static RewardsPanel Screen => UIManager.FindPanel<RewardsPanel>("rewards")!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        var session = SampleSession.Open(scene);
        // Has to come before Won, which takes an item out of one of the store's offers.
        session.FillStore();
        StoreScreens.Build(scene, "rewards", new Dictionary<string, object?>
        {
            [RewardsPanel.KEY_PackType] = Pack, [RewardsPanel.KEY_RewardMode] = Mode,
            [RewardsPanel.KEY_Stickers] = Won(session), [RewardsPanel.KEY_Money] = Money,
        }, static hub => hub.AddScreen<RewardsPanel>("rewards", layer: 2));
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        for (var i = 1; i <= Count; i++)
        {
            // The steps run after the loop has ended and would all see the last value of i, so
            // each gets a copy of its own.
            var card = i;
            script.Until($"card {i} has landed", () => Screen.ShownCount == card);
            Look(script);
            // There is no next card after the last one, so seven cards take six clicks.
            if (i < Count) script.Click("the next one", static () => Button("Next"));
        }
        script.Until("all is shown", static () => Button("Continue").ActiveInHierarchy);
    }

    // Like a player, who wants to see what he has won.
    private static void Look(GalleryScript script)
    {
        // Shared by the two steps below and set when the first of them runs, not when the script
        // is written. Each call has its own.
        var start = 0f;
        script.Do("it turns over", () => start = Screen.App.Clock.RealTime);
        script.Until("it has been looked at", () => Screen.App.Clock.RealTime > start + 1.3f);
    }

    protected virtual List<IMoneyValue> Money => [VorizaMoneyValue.MakeCoins(215), VorizaMoneyValue.MakeBonds(5)];

    protected virtual List<VorizaUserItem> Won(SampleSession session) =>
    [
        Card("atk1-0-0", "Poacher", 2),
        Card("glk1-0-0", "Sweeper keeper", 1),
        Give((VorizaItem)session.Store.MarketItems["offer-def0-0-0"].Items[0].Item, 1),
        SampleSession.Own(session.CustomizationMgr.getNodesForType("jersey-shirts")![4]),
        Give(SampleStore.Sticker("hahaha"), 3),
    ];

    /// <summary>
    /// The tag ties the card to its player: atk1-0-0 gives the id card-atk1-0-0 and the original
    /// player-atk1-0-0. It also serves as the description.
    /// </summary>
    private static VorizaUserItem Card(string tag, string name, int count)
    {
        var card = SampleStore.Describe($"card-{tag}", name, "card", ("type", "Card"), ("tag", tag), ("original-id", $"player-{tag}"));
        card.Description = SampleStore.Line(tag);
        return Give(card, count);
    }

    private static VorizaUserItem Give(VorizaItem item, int count) => new() { ItemId = item.Id, Item = item, Count = count };

    /// <summary>
    /// Looks only at direct children of the screen, and throws if none has that name.
    /// </summary>
    private static SceneObject Button(string name) => Screen.Object.Children.First(child => child.Name == name);
}
