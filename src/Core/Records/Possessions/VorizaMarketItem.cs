/*
 * A regular store item as it is read from JSON, with its contents, price and terms. The lists are
 * declared by abstract element types that the serializer can't create, so each names a concrete
 * class for its converter.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Records.Possessions;

public sealed class VorizaMarketItem : IMarketItem, Keyable
{
    public string Id { get; set; } = null!;
    public string Title { get; set; } = null!;
    public string Description { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> Items { get; set; } = null!;

    public string CategoryId { get; set; } = null!;
    public DateTime CreatedAt { get; set; }
    public DateTime AvailableTo { get; set; }
    public int Remaining { get; set; }

    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> Price { get; set; } = null!;

    /// <summary>
    /// Terms of whatever kind become PurchaseTermDummy, so their own type is not kept.
    /// </summary>
    [JsonConverter(typeof(ConcreteListConverter<PurchaseTermDummy, PurchaseTerm>))]
    public List<PurchaseTerm> PurchaseTerms { get; set; } = null!;

    public bool CanUserBuy { get; set; }
    public string DictionaryKey => Id;
}
