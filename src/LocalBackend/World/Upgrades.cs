/*
 * Turns a player that the account owns into a type his own can become, and pays with cards of that
 * type. The cards go first; then the team's text and the item are changed together, because Teams
 * takes a team only while both agree on type and body.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Makes a better player of one, for cards of the kind that he becomes.</summary>
public sealed class Upgrades(GameWorld world)
{
    /// <returns>The player's item as it is now.</returns>
    public VorizaUserItem Upgrade(string account, string itemId)
    {
        var items = world.Items.Of(account);
        var player = items.Find(item => item.ItemId == itemId && item.Item.CategoryId == "player") ?? throw new RefusedException("This player isn't yours.");
        // Of several possible types, the one with most cards wins: with 3 of one and 12 of
        // another, the second. Without any, MaxBy gives null.
        var target = world.Rules.GetPlayerType(player.Item.MetaData["tag"])!.UpgradableTo.Select(tag => world.Rules.GetPlayerType(tag)!)
            .MaxBy(type => items.Find(item => item.ItemId == Goods.Card(type).Id)?.Count ?? 0)
            ?? throw new RefusedException("This player can't get any better.");
        if (!world.Items.Take(account, Goods.Card(target).Id, Goods.CardsForUpgrade))
            throw new RefusedException($"You need {Goods.CardsForUpgrade} cards for this.");

        var place = player.Item.MetaData["team-id"];
        world.Teams.Retrain(account, int.Parse(place), target);
        player.Item = Goods.Owned(target, itemId, place);
        world.Items.Change(account, player.Item);
        return player;
    }
}
