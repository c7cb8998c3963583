/*
 * The plain pair of item and number, which store items are read into.
 */
namespace Zendria.Core.Records.Possessions;

public sealed class VorizaItemCount : IItemCount
{
    public VorizaItem Item { get; set; } = null!;

    public int Count { get; set; }
}
