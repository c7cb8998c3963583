/*
 * Pairs an item with a number and drops the owner that a VorizaUserItem names.
 */
namespace Zendria.Core.Records;

public sealed class VorizaItemCount : IItemCount
{
    public VorizaItem Item { get; set; } = null!;

    public int Count { get; set; }

    public static VorizaItemCount FromUserItem(VorizaUserItem owned) => new() { Item = owned.Item, Count = owned.Count };
}
