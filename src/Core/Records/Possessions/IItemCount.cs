/*
 * Pairs an item with a number, for owned items and store contents alike.
 */
namespace Zendria.Core.Records.Possessions;

public interface IItemCount
{
    VorizaItem Item { get; set; }
    int Count { get; set; }
}
