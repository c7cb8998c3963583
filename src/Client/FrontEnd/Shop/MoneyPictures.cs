/*
 * Derives picture and sparkle mask from one path, built on the item's "pack", so that both match.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>What money is sold in, and where it glitters.</summary>
internal static class MoneyPictures
{
    /// <summary>
    /// Without a pack, "COIN" gives the coin icon and another key the bond.
    /// </summary>
    public static Sprite? Find(VorizaItem? item) =>
        PathOf(item) is { } path ? DataWrangler.GetSprite(path) : (item?.CurrencyKey() == "COIN" ? IconSet.Coin : IconSet.Bond).Sprite;

    /// <summary>
    /// No mask means no sparkles for this item.
    /// </summary>
    public static ConfettiMask? FindSparkles(VorizaItem item) =>
        PathOf(item) is { } path && DataWrangler.GetData(path, false) is { } mask ? new(mask.Name, Convert.FromBase64String(mask.Text)) : null;

    private static string? PathOf(VorizaItem? item) => item.Meta("pack") is { Length: > 0 } pack ? $"DataFiles/store/details_dukats_{pack}" : null;
}
