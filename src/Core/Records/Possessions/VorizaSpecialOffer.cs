/*
 * A store item with a duration in minutes, which otherwise offers the same contents, price and
 * terms as a regular one. Duration and AvailableTo are set independently; neither is calculated
 * from the other.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Records.Possessions;

/// <summary>A store item that is offered for a while.</summary>
public sealed class VorizaSpecialOffer : IMarketItem
{
    public long DurationInMin { get; set; }
    public bool Countable { get; set; }
    public string Id { get; set; } = null!;
    public string Title { get; set; } = null!;
    public string Description { get; set; } = null!;
    public string CategoryId { get; set; } = null!;
    public DateTime CreatedAt { get; set; }
    public DateTime AvailableTo { get; set; }
    public int Remaining { get; set; }

    /// <summary>
    /// Starts as an empty list, while Items and Price stay null until they are set.
    /// </summary>
    [JsonConverter(typeof(ConcreteListConverter<PurchaseTermDummy, PurchaseTerm>))]
    public List<PurchaseTerm> PurchaseTerms { get; set; } = [];

    public string DictionaryKey => Id;
    public bool CanUserBuy { get; set; }

    /// <summary>
    /// The converter names the class to create, since the serializer can't make an instance of an
    /// interface.
    /// </summary>
    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> Items { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> Price { get; set; } = null!;
}
