/*
 * Pairs an item with a count; IUserItem adds the user.
 */
namespace Zendria.Core.Records;

public interface IItemCount
{
    VorizaItem Item { get; set; }
    int Count { get; set; }
}
