/*
 * Sets out what a card pack offers: its contents, its origin and the state of its unlocking.
 */
namespace Zendria.Core.Records;

public interface ICardPack
{
    string Id { get; set; }
    List<IItemCount> Cards { get; set; }
    Dictionary<string, IMoneyValue> Money { get; set; }
    DateTime UnlockStartTime { get; set; }
    long UnlockLengthMs { get; set; }
    bool Unlocked { get; set; }
    /// <summary>
    /// Has no setter here, unlike the other properties, so code that holds an ICardPack can't
    /// change the type.
    /// </summary>
    CardPackType CardPackType { get; }
    ICardPackDescriptor? CardPackDescriptor { get; set; }
    CardPackOriginEnum Origin { get; set; }
    bool SlotPack { get; set; }
    DateTime CreatedAt { get; set; }

    bool IsPopulated();
}
