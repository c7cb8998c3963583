using Zendria.Core.Records.People;

namespace Zendria.Core.Records.Possessions;

/// <summary>An item with the number that a user owns of it.</summary>
public sealed class VorizaUserItem : IItemCount, Keyable
{
    public string UserId { get; set; } = null!;
    public SimpleUser? User { get; set; }
    public string ItemId { get; set; } = null!;
    public int Count { get; set; }
    public string DictionaryKey => ItemId;

    public VorizaItem Item { get; set; } = null!;
}
