using Newtonsoft.Json;

namespace Zendria.Core.Records.Possessions;

/// <summary>A reward that opens after a while and gives cards and money.</summary>
public sealed class CardPack : Keyable
{
    /// <summary>Where packs are unlocked; a win gives none while all are taken.</summary>
    public const int SlotCount = 4;

    public const int WinsForWinnersPack = 10;

    public string Id { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaUserItem, IItemCount>))]
    public List<IItemCount> Cards { get; set; } = null!;

    [JsonConverter(typeof(ConcreteDictionaryConverter<string, VorizaMoneyValue, string, IMoneyValue>))]
    public Dictionary<string, IMoneyValue> Money { get; set; } = null!;

    /// <summary>A time before 2018 means that unlocking hasn't started.</summary>
    public DateTime UnlockStartTime { get; set; }

    public long UnlockLengthMs { get; set; }
    public bool Unlocked { get; set; }
    public CardPackType CardPackType { get; set; }

    public CardPackDescriptor? CardPackDescriptor { get; set; }

    public CardPackOriginEnum Origin { get; set; }

    /// <summary>Whether the pack takes one of the card slots.</summary>
    public bool SlotPack { get; set; }

    public DateTime CreatedAt { get; set; }
    public string DictionaryKey => Id;

    public bool IsPopulated() => Cards.Count > 0 || Money.Count > 0;
}
