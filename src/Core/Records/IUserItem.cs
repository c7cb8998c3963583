/*
 * Ties an item count to a user, whose record may be null.
 */
namespace Zendria.Core.Records;

public interface IUserItem : IItemCount
{
    string UserId { get; set; }
    SimpleUser? User { get; set; }
    string ItemId { get; set; }
}
