using Zendria.Core.Records;
using Zendria.LocalBackend.Http;
using Zendria.LocalBackend.World;

namespace Zendria.Bench.Economy;

/// <summary>Plays, opens packs, upgrades and shops, through the backend's own rules.</summary>
/// <param name="world">The backend's world.</param>
/// <param name="thrifty">Whether he keeps the fees of some matches in hand. Others spend their last coin.</param>
internal sealed class EconomyPlayer(GameWorld world, bool thrifty, int seed)
{
    private const int Reserve = 5;

    private readonly string _id = world.NewAccounts.CreateGuest().Id;
    private readonly Random _chance = new(seed);
    private VorizaMarketItem? _wish;
    private int _lastNews;

    public int Matches { get; private set; }

    /// <summary>Matches that he couldn't pay for.</summary>
    public int Missed { get; private set; }

    public List<double> Waits { get; } = [];

    public int LeastCoins { get; private set; } = int.MaxValue;

    public double PackCoins { get; private set; }

    /// <summary>Arenas opened, players made better, and what was bought or found.</summary>
    public int News { get; private set; }

    /// <summary>Whole weeks without anything new.</summary>
    public int DullWeeks { get; private set; }

    /// <summary>After how many matches each arena has opened.</summary>
    public List<int> ArenaMatches { get; } = [0];

    /// <summary>When the first player was made better.</summary>
    public long? FirstUpgrade { get; private set; }

    public Account Account => world.Accounts.Get(_id);

    public void Play()
    {
        OpenPacks();
        UpgradePlayers();
        Shop();
        var coins = Account.Coins;
        LeastCoins = Math.Min(LeastCoins, coins);
        var arena = Enumerable.Range(0, ArenaMatches.Count).LastOrDefault(id => world.Data.Arenas[id].Fee * (thrifty ? Reserve : 1) <= coins, 0);
        if (world.Data.Arenas[arena].Fee > coins)
        {
            Missed++;
            Waits.Add(world.Packs.Of(_id).Values.Where(p => p.Origin != CardPackOriginEnum.WinnersPack && p.UnlockStartTime != default).Min(p => (p.UnlockStartTime.AddMilliseconds(p.UnlockLengthMs) - world.Clock.GetUtcNow().UtcDateTime).TotalMinutes));
        }
        else PlayIn(arena);
    }

    public void EndWeek()
    {
        if (News == _lastNews) DullWeeks++;
        _lastNews = News;
    }

    private void PlayIn(int id)
    {
        var arena = world.Data.Arenas[id];
        var outcome = ArenaOdds.Usual[id].Draw(_chance);
        world.Accounts.Book(_id, -arena.Fee + (outcome > 0 ? arena.Prize : outcome == 0 ? arena.Prize / 3 : 0));
        world.Store.Execute(
            "UPDATE accounts SET rating = max(0, rating + @change), max_rating = max(max_rating, rating + @change), wins = wins + @win WHERE id = @_id",
            new { change = outcome > 0 ? arena.Win : outcome < 0 ? -arena.Lose : 0, win = outcome > 0, _id });
        if (outcome > 0) world.Packs.GiveForWin(_id, id);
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
        foreach (var pack in packs.Where(pack => pack.Unlocked && (pack.Origin != CardPackOriginEnum.WinnersPack || Account is var me && me.Wins >= me.LastWinPack + world.Data.WinsForPack)))
        {
            var opened = world.Packs.Open(_id, pack.Id);
            PackCoins += VorizaMoneyValue.GetCoinCount(opened.Money.Values);
            News += opened.Cards.Count(card => card.Item.Meta("type") == "SwitchableCustomization");
        }
        var closed = packs.Where(pack => pack is { SlotPack: true, Unlocked: false }).ToList();
        if (closed.Count > 0 && closed.TrueForAll(pack => pack.UnlockStartTime == default)) world.Packs.StartUnlocking(_id, closed[0].Id);
    }

    private void UpgradePlayers()
    {
        var items = world.Items.Of(_id);
        foreach (var cards in items.Where(item => item.Item.CategoryId == "card" && item.Count >= Goods.CardsForUpgrade))
        {
            var player = items.Find(item => item.Item.CategoryId == "player"
                && world.Rules.GetPlayerType(item.Item.MetaData["tag"])!.UpgradableTo.Contains(cards.Item.MetaData["tag"]));
            if (player is null) continue;
            world.Upgrades.Upgrade(_id, player.ItemId);
            FirstUpgrade ??= world.Now;
            News++;
            return;
        }
    }

    /// <summary>Saves for one thing at a time.</summary>
    private void Shop()
    {
        var owned = world.Items.Owned(_id);
        var wishes = world.Catalogue.Items.Where(item => item.CategoryId != "dezoz" && item.Price[0].Currency.CurrencyKey == "COIN" && !owned.Contains(item.Id)).ToList();
        if (_wish is null || owned.Contains(_wish.Id)) _wish = wishes[_chance.Next(wishes.Count)];
        if (_wish.Price[0].Value + (thrifty ? Reserve * world.Data.Arenas[ArenaMatches.Count - 1].Fee : 0) > Account.Coins) return;
        world.Market.Buy(_id, _wish.Id);
        _wish = null;
        News++;
    }
}
