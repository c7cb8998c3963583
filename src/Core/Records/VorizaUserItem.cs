using Newtonsoft.Json;

namespace Zendria.Core.Records;

/// <summary>An item with the number that a user owns of it.</summary>
public sealed class VorizaUserItem : IItemCount, Keyable
{
    public string UserId { get; set; } = null!;
    public SimpleUser? User { get; set; }
    public string ItemId { get; set; } = null!;
    public int Count { get; set; }
    public string DictionaryKey => ItemId;

    [JsonConverter(typeof(ConcreteConverter<VorizaItem>))]
    public IItem Item { get; set; } = null!;
}
