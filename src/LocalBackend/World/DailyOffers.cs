using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>
/// What the store has for a day. It follows from the day and from what the account owns, so nothing has to be kept but
/// whether the special offer was taken.
/// </summary>
public sealed class DailyOffers(GameWorld world)
{
    private static readonly string[] s_packageTypes = ["jersey-shirts", "jersey-shorts", "jersey-socks"];

    /// <summary>
    /// One of each kind that the account can use, today's package first. What is on special offer or in the
    /// package isn't sold beside it at the full price.
    /// </summary>
    public List<VorizaMarketItem> Featured(string account)
    {
        var taken = OwnedOrSpecial(account, world.Today);
        var package = Package(world.Today, taken);
        taken.UnionWith(package?.Items.Select(part => part.Item.Id) ?? []);
        var hasRoom = !StoreUtils.IsSquadFull(world.Teams.Of(world.Accounts.Get(account)).Team, world.Rules);
        var items = world.Catalogue.Items.Where(CanUse).OrderBy(item => Roll("featured", world.Today, item)).ToList();
        // Whoever has all parts still finds players and stickers.
        IEnumerable<VorizaMarketItem?> picks = [package, .. items.DistinctBy(item => item.CategoryId), .. items.Where(item => item.Items[0].Item.Countable)];
        return [.. picks.OfType<VorizaMarketItem>().Distinct().Take(world.Data.Shop.Offers.Featured).Select(EndToday)];

        bool CanUse(VorizaMarketItem item) => item.CategoryId switch
        {
            "dezoz" => false,
            "player" => hasRoom,
            "stickers" => true,
            _ => !taken.Contains(item.Id),
        };
    }

    public List<VorizaUserSpecialOffer> Special(string account) => Special(account, world.Today, world.Items.Owned(account)) is not { } offer ? []
        : [new() { UserId = account, OfferId = offer.Id, StaTime = offer.CreatedAt, StartTime = offer.CreatedAt, EndTime = offer.AvailableTo, SpecialOffer = offer }];

    /// <summary>Yesterday's offers count as well: a game that runs past midnight still shows them.</summary>
    public IMarketItem? Find(string account, string id)
    {
        return new[] { world.Today, world.Today - 1 }
            .SelectMany(day => new IMarketItem?[] { Package(day, OwnedOrSpecial(account, day)), Special(account, day, world.Items.Owned(account)) })
            .FirstOrDefault(offer => offer?.Id == id);
    }

    public void NoteTaken(string account, VorizaSpecialOffer offer) =>
        world.Store.Execute("INSERT INTO offers_used VALUES (@account, @day)", new { account, day = $"{offer.CreatedAt:yyyy-MM-dd}" });

    /// <summary>The same item, which is always sold, as a pick of this day: when it ends, games ask for new ones.</summary>
    private VorizaMarketItem EndToday(VorizaMarketItem item)
    {
        var pick = Catalogue.Sell(item.Id, item.Title, item.CategoryId, item.Items, item.Price);
        (pick.CreatedAt, pick.AvailableTo) = Times(world.Today);
        return pick;
    }

    private HashSet<string> OwnedOrSpecial(string account, long day)
    {
        var owned = world.Items.Owned(account);
        if (Special(account, day, owned) is { Items: [var special] }) owned.Add(special.Item.Id);
        return owned;
    }

    /// <summary>A shirt, shorts and socks that go together. Nobody is offered what he has, not even a part of it.</summary>
    private VorizaMarketItem? Package(long day, HashSet<string> owned)
    {
        var kits = world.Data.Shop.Packages
            .Select(tags => s_packageTypes.Zip(tags, StoreUtils.CustomizationId).Select(id => world.Catalogue.Parts.First(part => part.Id == id)).ToList());
        if (kits.Where(kit => !kit.Exists(part => owned.Contains(part.Id))).MinBy(kit => Roll("package", day, kit[0])) is not { } chosen) return null;
        var price = Discount((int)chosen.Sum(part => part.Price[0].Value), world.Data.Shop.Offers.PackageDiscount);
        var package = Catalogue.Sell(
            $"package-{day}-{chosen[0].Id}", $"{chosen[0].Title} Kit", "packages", [.. chosen.Select(part => part.Items[0])], VorizaMoneyValue.MakeCoins(price));
        (package.CreatedAt, package.AvailableTo) = Times(day);
        return package;
    }

    private VorizaSpecialOffer? Special(string account, long day, HashSet<string> owned)
    {
        var (start, end) = Times(day);
        var taken = world.Store.One<bool>(
            "SELECT EXISTS (SELECT 1 FROM offers_used WHERE account = @account AND offer_id = @day)", new { account, day = $"{start:yyyy-MM-dd}" });
        if (taken || world.Catalogue.Parts.Where(part => !owned.Contains(part.Id)).MinBy(part => Roll("special", day, part)) is not { } chosen) return null;
        var price = chosen.Price[0];
        return new()
        {
            Id = $"special-{day}-{chosen.Id}",
            Title = chosen.Title,
            Description = "",
            CategoryId = chosen.CategoryId,
            Items = chosen.Items,
            Price = [new VorizaMoneyValue { Currency = price.Currency, Value = Discount((int)price.Value, world.Data.Shop.Offers.SpecialDiscount) }],
            CreatedAt = start,
            AvailableTo = end,
            DurationInMin = Day / Minute,
            Remaining = 1,
            CanUserBuy = true,
        };
    }

    private double Roll(string what, long day, VorizaMarketItem item) => world.Dice.Roll($"{what} {item.Id}", day);

    private static int Discount(int price, int percent) => price * (100 - percent) / 100;

    private static (DateTime Start, DateTime End) Times(long day) => ((day * Day).ToUtc(), ((day + 1) * Day).ToUtc());
}
