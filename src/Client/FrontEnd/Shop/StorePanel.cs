using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>The store's front: today's picks, everything else by its kind, and money.</summary>
public sealed partial class StorePanel : ManagedPanel
{
    /// <summary>Until a store that stays open looks whether its offers are over.</summary>
    private const float Patience = 15;

    /// <summary>Of the goods that are shown; 0 while there are none.</summary>
    private int _edition;

    public Shutter mainPanel => View.Main;

    public Shutter loadingPanel => View.Loading;

    public MarketItemList featuredList => View.Featured;

    public MarketItemList dezozList => View.Dezoz;

    /// <summary>The doors to all kinds of goods.</summary>
    public IEnumerable<Component> Categories => View.Categories;

    public MoneyButtonController moneyButton => View.Money;

    /// <summary>What holds the featured list.</summary>
    public SceneObject featuredContent => View.FeaturedContent;

    private static IUserSession? Session => IUserSession.Current;

    private StoreView View => field ??= new(Object);

    /// <summary>Entries for the lists of the store, of prizes and of rewards.</summary>
    public static List<MarketItemWrapper> WrapItems(IEnumerable<IMarketItem>? items) => [.. (items ?? []).Select(static item => new MarketItemWrapper(item))];

    public static List<MarketItemWrapper> WrapItems(IEnumerable<IItemCount>? items) => [.. (items ?? []).Select(static item => new MarketItemWrapper(item))];

    public override void Initialize(bool initial, bool cold)
    {
        if (Session is { IsStoreReady: true }) Open();
        else ShowLoading();
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        var session = Need(Session);
        EngineLog.Info($"STORE PrepareToShow, StoreLoaded = {session.IsStoreReady}, storePrepared = {_edition > 0}");
        if (session.IsStoreReady)
        {
            Open();
            if (session.Store.IsOutdated || session.Store.FeaturedList.Any(package => IsBroken(package, session.Inventory))) session.GetAllMarketItems();
            return;
        }
        ShowLoading();
        session.GetAllMarketItems();
    }

    public override void FullyShown()
    {
        if (_edition > 0) Reveal();
        else StartRoutine(LostAnswer.AskUntil(() => _edition > 0, static () => Session?.GetAllMarketItems()));
        StartRoutine(KeepUp());
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.StoreLoaded) return false;
        PrepareItems(Need(Session));
        Reveal();
        return true;
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }

    protected override void InternalAwake()
    {
        foreach (var (button, open) in View.Categories.Zip(new[] { OnShirts, OnShorts, OnSocks, OnCleats, OnPlayers, OnCrestLogos, OnCrestBacks, OnStickers }))
            button.Clicked += open;
    }

    protected override void OnFrame() => View.Fit();

    /// <summary>A package of which a part is owned isn't sold any more: there is another one.</summary>
    private static bool IsBroken(VorizaMarketItem package, UserInventory inventory) =>
        package.Items.Exists(part => !part.Item.Countable && inventory.HasItem(part.Item.Id)) && !inventory.IsAllOwned(package);

    private static IEnumerator KeepUp()
    {
        while (true)
        {
            yield return Wait.Seconds(Patience);
            if (Session is { Store.IsOutdated: true } session) session.GetAllMarketItems();
        }
    }

    private void Open()
    {
        if (_edition == Need(Session).Store.Edition) Refresh();
        else PrepareItems(Need(Session));
        mainPanel.InstantShow();
        loadingPanel.InstantHide();
    }

    // Something may have been bought or worn since, and the balance has changed.
    private void Refresh()
    {
        featuredList.RefreshExistingData();
        View.ShowCategories();
    }

    private void ShowLoading()
    {
        mainPanel.InstantHide();
        loadingPanel.InstantShow();
    }

    private void Reveal()
    {
        loadingPanel.Hide();
        mainPanel.Show();
        UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.StorePanelIntro(this));
    }

    private void PrepareItems(IUserSession session)
    {
        EngineLog.Info("Do you even PrepareItems");
        var store = session.Store;
        featuredList.Set([.. store.SpecialOffers.Select(static offer => new MarketItemWrapper(offer)), .. WrapItems(store.FeaturedList)]);
        var packs = WrapItems(StoreUtils.FilterByCategory(store.MarketItems, "dezoz"));
        EngineLog.Info($"Item found count: {packs.Count}");
        // The sort keeps the order of equals; what has no price comes last.
        dezozList.Set(packs.OrderBy(static pack => pack.MarketItem?.Price is [var first, ..] ? first.Value : double.PositiveInfinity));
        EngineLog.Info($"Dezoz list count: {dezozList.Count}");
        View.ShowCategories();
        _edition = store.Edition;
    }
}
