namespace Zendria.Core.Records.Possessions;

/// <summary>What the store sells: one or more items for a price.</summary>
public interface IMarketItem
{
    string Id { get; set; }
    string Title { get; set; }
    string Description { get; set; }
    List<IItemCount> Items { get; set; }
    string CategoryId { get; set; }
    DateTime CreatedAt { get; set; }
    DateTime AvailableTo { get; set; }
    int Remaining { get; set; }

    /// <summary>One value for each currency that is charged.</summary>
    List<IMoneyValue> Price { get; set; }

    List<PurchaseTerm> PurchaseTerms { get; set; }
    bool CanUserBuy { get; set; }
}
