/*
 * Decides by chance what an opened pack holds, following the pack's entry in the world data. Draw
 * first settles money and upgrade cards, then a possible player, then a possible extra, and gives
 * each item to the account as it goes. Coins that replace useless cards or missing parts are only
 * added to the returned sum, which Packs books.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Draws what is in a pack when it is opened.</summary>
public sealed class PackContents(GameWorld world)
{
    private const int Stickers = 3;

    /// <summary>The items are in the account's hands afterwards; the money is still to be booked.</summary>
    public (List<VorizaUserItem> Items, int Coins, int Bonds) Draw(string account, string kind)
    {
        var pack = world.Data.Packs[kind];
        var (coins, bonds) = (Between(pack.Coins), Between(pack.Bonds));
        var squad = world.Teams.Of(world.Accounts.Get(account)).Team;
        // Cards that nobody in the squad can be upgraded to land under false and become coins: of
        // 4 cards with 1 useless, 3 are given and 1 is paid out.
        var types = Enumerable.Range(0, pack.Cards).Select(_ => Pick(BetterTypes)).ToLookup(CanUse);
        coins += types[false].Count() * world.Data.UselessCardCoins;
        var cards = types[true].CountBy(type => type).Select(pair => world.Items.Give(account, Goods.Card(pair.Key), pair.Value)).ToList();
        // The draw is 0 to 99, so a chance of 30 hits on 0 to 29, 0 never hits and 100 always
        // does.
        if (Random.Shared.Next(100) < pack.Player && !StoreUtils.IsSquadFull(squad, world.Rules))
            cards.Add(world.Teams.Hire(account, Goods.Player(Pick(PlainTypes))));
        if (Random.Shared.Next(100) >= pack.Extra) return (cards, coins, bonds);

        if (Random.Shared.Next(2) == 0) cards.Add(world.Items.Give(account, Goods.Sticker(Pick(world.Data.MovingStickers), countable: true), Stickers));
        else if (NewPart(account) is { } part) cards.Add(world.Items.Give(account, part));
        else coins += world.Data.PartsOwnedCoins;
        return (cards, coins, bonds);

        bool CanUse(PlayerType card) => squad.Players.Any(player => player.Type.UpgradableTo.Contains(card.Tag));
    }

    /// <summary>
    /// Built at the first use and kept, as is PlainTypes, which is whatever remains.
    /// </summary>
    private List<PlayerType> BetterTypes => field ??= [.. world.Rules.PlayerTypes.Where(type => type.ProgressionLevel > 0)];

    private List<PlayerType> PlainTypes => field ??= [.. world.Rules.PlayerTypes.Except(BetterTypes)];

    private VorizaItem? NewPart(string account)
    {
        var owned = world.Items.Owned(account);
        var parts = world.Catalogue.Parts.Where(part => !owned.Contains(part.Id)).ToList();
        return parts.Count > 0 ? Pick(parts).Items[0].Item : null;
    }

    /// <summary>
    /// Both ends count, hence the 1: [5, 8] gives 5, 6, 7 or 8.
    /// </summary>
    private static int Between(List<int> range) => Random.Shared.Next(range[0], range[1] + 1);

    private static T Pick<T>(IReadOnlyList<T> list) => list[Random.Shared.Next(list.Count)];
}
