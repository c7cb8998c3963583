using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>Opens a pack, or the cup of a league, and shows one after the other what was in it.</summary>
public sealed partial class RewardsPanel : ManagedPanel, IPointerClick
{
    public const string KEY_PackType = "type";
    public const string KEY_Stickers = "stickers";
    public const string KEY_Money = "money";
    public const string KEY_RewardMode = "mode";

    private bool _popped;
    private IReadOnlyDictionary<string, object?>? _prize;
    private bool[] _new = [];
    private CardRank[] _ranks = [];
    private Vector2 _room;

    public override bool AllowNotifications => false;

    public override bool UsesBackground => false;

    /// <summary>What was won in the order in which it is shown, money last.</summary>
    public IReadOnlyList<VorizaUserItem> myStickers { get; private set; } = [];

    public int StickersCount => myStickers.Count;

    /// <summary>How many of them have landed and turned their faces up, long enough to be known.</summary>
    public int ShownCount => LastLanded is { IsSeen: false } ? _currentItemIndex - 1 : _currentItemIndex;

    private RewardsView View => field ??= new(Object, OnNext, OnContinue);

    private RewardStage Stage => field ??= new(Object.Scene);

    private RewardSounds Sounds => field ??= new(Object);

    /// <summary>Shows what a claimed pack held.</summary>
    public static void Open(CardPack pack, CardPackType type, RewardMode mode) => UIManager.PushPanel("rewards", new Dictionary<string, object?>
    {
        [KEY_PackType] = type, [KEY_Stickers] = pack.Cards.OfType<VorizaUserItem>().ToList(),
        [KEY_Money] = pack.Money.Values.ToList(), [KEY_RewardMode] = mode,
    });

    public static List<VorizaUserItem> GenerateMoneyStickers(IEnumerable<IMoneyValue> money) => [.. money.Select(static value =>
    {
        var key = value.Currency.CurrencyKey;
        return new VorizaUserItem
        {
            Count = (int)value.Value, UserId = "", ItemId = key,
            Item = new VorizaItem
            {
                Id = key, CategoryId = "", Countable = true, MetaData = new() { ["type"] = "Money", ["id"] = key },
                Name = LocMan.Format($"REWARDS_{key}_NAME"), Description = LocMan.Format($"REWARDS_{key}_DESCRIPTION"),
            },
        };
    })];

    /// <summary>Builds everything while the game loads: a prize should open at once.</summary>
    public override void Initialize(bool initial, bool cold)
    {
        View.HideAll();
        Stage.Root.SetActive(false);
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Whoever was led elsewhere when his prize came has yet to see it.
        _popped = type == SwitchType.Pop && data == _prize && View.Continue.IsOpen;
        _prize = data;
        Stage.Root.SetActive(true);
        Stage.Camera.Enabled = true;
        if (_popped) LayCards(landed: StickersCount);
        else SetUp(data);
    }

    public override void FullyShown()
    {
        if (!_popped) StartRoutine(RunAnimation());
    }

    public override void FullyHidden()
    {
        Stage.Camera.Enabled = false;
        Stage.Root.SetActive(false);
        View.List.DestroyCreatedItems();
    }

    public void OnContinue()
    {
        CheckForFirstTimeItems();
        UIManager.PopPanel();
    }

    protected override void OnFrame()
    {
        Stage.Turn(App.Clock.RealTime, Delta, View.PrizeShift);
        if (_room == View.Room || !View.Cards.CatchesPointer) return;
        // All that was won lies side by side, and the window has another size now.
        View.List.DestroyCreatedItems();
        LayCards(landed: StickersCount);
    }

    private void SetUp(IReadOnlyDictionary<string, object?> data)
    {
        var pack = data.GetValueOrDefault(KEY_PackType) as CardPackType? ?? CardPackType.Unknown;
        var items = data.GetValueOrDefault(KEY_Stickers) as IReadOnlyList<VorizaUserItem> ?? [];
        var money = data.GetValueOrDefault(KEY_Money) as IReadOnlyList<IMoneyValue> ?? [];
        var look = RewardLook.Of(data.GetValueOrDefault(KEY_RewardMode) as RewardMode? ?? RewardMode.GenericSticker, isMoney: items.Count == 0 && money.Count > 0);
        myStickers = [.. items, .. GenerateMoneyStickers(money)];

        View.Title.Text = LocMan.Get(look.Title);
        View.HideAll();
        _new = [.. myStickers.Select(IsFirst)];
        _ranks = CardRank.Of(myStickers, pack);
        Stage.SetUp(look, pack, _ranks);
        // The store knows how many cards make a player.
        if (IUserSession.Current is { Store.StoreLoaded: false } session && items.Any(static won => won.Item.Meta("type") == "Card")) session.GetAllMarketItems();
        LayCards(landed: 0);
        Qovlytics.Log(QAEv.StickerPackOpen, new Dictionary<string, object>
        {
            ["packType"] = $"{pack}", ["stickersCount"] = items.Count,
            ["moneySoft"] = (int)VorizaMoneyValue.GetCoinCount(money), ["moneyHard"] = (int)VorizaMoneyValue.GetHardCount(money),
        });
    }

    /// <summary>Makes the cards anew, those that haven't landed yet far above their places.</summary>
    private void LayCards(int landed)
    {
        var list = View.List;
        View.MakeRoomForCards(StickersCount);
        _room = View.Room;
        list.Set(StorePanel.WrapItems(myStickers));
        for (var i = 0; i < StickersCount; i++)
        {
            var card = (RewardCard)list.ItemControllers[i];
            card.IsNew = _new[i];
            card.ShowRank(_ranks[i]);
            // Money has no secret.
            if (i < landed) card.ShowProgress();
            if (i < landed || myStickers[i].Item.Meta("type") == "Money") card.TurnUp();
            if (i >= landed) Place(card, 0);
        }
        _currentItemIndex = landed;
        list.myScroller!.HorizontalPosition = ScrollFor(landed - 1);
        View.Cards.CatchesPointer = landed == StickersCount;
        if (landed < 2) return;
        View.Gather(1);
        new CardSpread(list, View.Room).Move(1);
    }

    /// <summary>The inventory has what was won already.</summary>
    private static bool IsFirst(VorizaUserItem won) =>
        won.Item.Meta("type") != "Money" && IUserSession.Current?.Inventory is { } owned && !owned.HasItems(won.Item.Id, won.Count + 1);

    /// <param name="card">What comes out of the prize.</param>
    /// <param name="way">0 inside of it, 1 where the card lands.</param>
    private void Place(RewardCard card, float way)
    {
        card.Emerge(way);
        card.Object.Rect.AnchoredPosition = new Vector2(View.List.paddingLeft + card.MyIndex * View.Step, 0) + (1 - way) * Mouth;
    }

    private float ScrollFor(int index) => StickersCount < 2 || index < 0 ? 0 : index / (StickersCount - 1f);
}
