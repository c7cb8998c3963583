using Zendria.Core.Records.Possessions;
using Zendria.LocalBackend.Matches;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Economy;

/// <summary>Plays, opens packs, upgrades and shops, through the backend's own rules.</summary>
internal class EconomyPlayer(GameWorld world, Habit habit, int seed)
{
    /// <summary>Nobody knows more players by their names.</summary>
    private const int LargestSquad = 30;

    private readonly string _id = world.NewAccounts.CreateGuest().Id;
    private readonly Random _chance = new(seed);
    private readonly MatchBooking _booking = new(world);
    private VorizaMarketItem? _wish;
    private int _lastNews;
    private int _mostCoins;

    public Habit Habit => habit;

    public int Matches { get; private set; }

    /// <summary>Matches that he couldn't pay in any arena.</summary>
    public int Unpaid { get; private set; }

    public double PackCoins { get; private set; }

    /// <summary>Arenas opened, players made better, and what was bought or found.</summary>
    public int News { get; private set; }

    /// <summary>Cards in packs that nobody in his squad could use.</summary>
    public int UselessCards { get; private set; }

    /// <summary>Players in packs.</summary>
    public int WonPlayers { get; private set; }

    /// <summary>Weeks without anything new, in which he never had the money for it.</summary>
    public int DullWeeks { get; private set; }

    /// <summary>After how many matches each arena has opened.</summary>
    public List<int> ArenaMatches { get; } = [0];

    /// <summary>When he first bought a part of a kit or crest.</summary>
    public long? FirstPart { get; private set; }

    /// <summary>When he first had a new player to field.</summary>
    public long? FirstPlayer { get; private set; }

    /// <summary>When he first had a better player, bought or made of another one.</summary>
    public long? FirstBetterPlayer { get; private set; }

    public Account Account => world.Accounts.Get(_id);

    /// <summary>What one does before a match, and once more before leaving.</summary>
    public void LookAround()
    {
        OpenPacks();
        _mostCoins = Math.Max(_mostCoins, Account.Coins);
        UpgradePlayers();
        Shop();
    }

    public void Play()
    {
        var coins = Account.Coins;
        var arena = Enumerable.Range(0, ArenaMatches.Count).LastOrDefault(id => world.Data.Arenas[id].Fee * habit.Matches <= coins, 0);
        if (world.Data.Arenas[arena].Fee <= coins) PlayIn(arena);
        else Unpaid++;
    }

    public void EndWeek()
    {
        var cheapest = world.Catalogue.Parts.Select(part => part.Price[0]).Where(price => price.Currency.CurrencyKey == "COIN").Min(price => price.Value);
        if (News == _lastNews && _mostCoins < cheapest) DullWeeks++;
        (_lastNews, _mostCoins) = (News, 0);
    }

    /// <summary>How good he is.</summary>
    protected virtual ArenaOdds OddsIn(int arena) => ArenaOdds.Usual[arena];

    /// <summary>Pays and books a match. Against whom it was doesn't matter here.</summary>
    protected virtual void Finish(int id, int outcome)
    {
        var arena = world.Data.Arenas[id];
        world.Accounts.Book(_id, -arena.Fee);
        _booking.RewardInArena(new() { Outcome = outcome, RewardItems = [], RewardMoney = [] }, arena, Account, xp: 0);
    }

    private void PlayIn(int arena)
    {
        Finish(arena, (Account.Wins == 0 ? ArenaOdds.Beginner : OddsIn(arena)).Draw(_chance));
        Matches++;
        while (ArenaMatches.Count < world.Data.Arenas.Count && world.Data.Arenas[ArenaMatches.Count].Rating <= Account.MaxRating)
        {
            ArenaMatches.Add(Matches);
            News++;
        }
    }

    private void OpenPacks()
    {
        var packs = world.Packs.Of(_id).Values;
        var me = Account;
        var hasWon = me.Wins >= me.LastWinPack + CardPack.WinsForWinnersPack;
        foreach (var pack in packs.Where(pack => pack.Unlocked && (hasWon || pack.Origin != CardPackOriginEnum.WinnersPack)))
        {
            var opened = world.Packs.Open(_id, pack.Id);
            PackCoins += VorizaMoneyValue.GetCoinCount(opened.Money.Values);
            News += opened.Cards.Count(card => card.Item.Meta("type") == "SwitchableCustomization");
            WonPlayers += opened.Cards.Count(card => card.Item.CategoryId == "player");
            UselessCards += opened.Cards.Where(card => card.Item.CategoryId == "card" && FindPupil(world.Items.Of(_id), card.Item) is null).Sum(card => card.Count);
        }
        var closed = packs.Where(pack => pack is { SlotPack: true, Unlocked: false }).ToList();
        if (closed.Count > 0 && closed.TrueForAll(pack => pack.UnlockStartTime == default)) world.Packs.StartUnlocking(_id, closed[0].Id);
    }

    private void UpgradePlayers()
    {
        var items = world.Items.Of(_id);
        foreach (var cards in items.Where(item => item.Item.CategoryId == "card" && item.Count >= Goods.CardsForUpgrade))
        {
            if (FindPupil(items, cards.Item) is not { } player) continue;
            world.Upgrades.Upgrade(_id, player.ItemId);
            FirstBetterPlayer ??= world.Now;
            News++;
            return;
        }
    }

    /// <summary>A player who can become what a card shows.</summary>
    private VorizaUserItem? FindPupil(List<VorizaUserItem> items, VorizaItem card) => items.Find(item => item.Item.CategoryId == "player"
        && world.Rules.GetPlayerType(item.Item.MetaData["tag"])!.UpgradableTo.Contains(card.MetaData["tag"]));

    /// <summary>Saves for one thing at a time.</summary>
    private void Shop()
    {
        var owned = world.Items.Owned(_id);
        if (_wish is null || owned.Contains(_wish.Id)) _wish = Wish(owned);
        var reserve = habit.Fees * world.Data.Arenas[ArenaMatches.Count - 1].Fee;
        if (_wish is null || _wish.Price[0].Value + reserve > Account.Coins) return;
        world.Market.Buy(_id, _wish.Id);
        if (_wish.CategoryId != "player") FirstPart ??= world.Now;
        else FirstPlayer ??= world.Now;
        if (IsBetterPlayer(_wish)) FirstBetterPlayer ??= world.Now;
        _wish = null;
        News++;
    }

    /// <summary>First something to wear, then a new player, then a better one; after that whatever comes to his mind.</summary>
    /// <returns>None once he has everything.</returns>
    private VorizaMarketItem? Wish(HashSet<string> owned)
    {
        var wishes = world.Catalogue.Items.Where(item => item.Price is [{ Currency.CurrencyKey: "COIN" }] && !owned.Contains(item.Id));
        wishes = this switch
        {
            { FirstPart: null } => wishes.Where(world.Catalogue.Parts.Contains),
            { FirstPlayer: null } => wishes.Where(item => item.CategoryId == "player" && !IsBetterPlayer(item)),
            { FirstBetterPlayer: null } => wishes.Where(IsBetterPlayer),
            _ => wishes.Where(item => item.CategoryId != "player" || HasRoom),
        };
        var list = wishes.ToList();
        return list.Count > 0 ? list[_chance.Next(list.Count)] : null;
    }

    private bool HasRoom => world.Teams.Of(Account).Team.PlayerCount < LargestSquad;

    private bool IsBetterPlayer(VorizaMarketItem item) =>
        item.CategoryId == "player" && world.Rules.GetPlayerType(item.Items[0].Item.MetaData["tag"])!.ProgressionLevel > 0;
}
