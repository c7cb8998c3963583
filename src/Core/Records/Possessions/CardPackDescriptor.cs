/*
 * Describes a kind of pack by the number of cards of each type, the range of money for each
 * currency and the time to unlock.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Records.Possessions;

/// <summary>What packs of one kind hold.</summary>
public sealed class CardPackDescriptor
{
    public CardPackType PackType { get; set; }
    public string PackName { get; set; } = null!;
    public Dictionary<CardType, int> CardsCount { get; set; } = null!;

    /// <summary>
    /// Currency objects are the keys here, and JSON property names can only be text, hence the
    /// converter.
    /// </summary>
    [JsonConverter(typeof(CurrenciesRangeJsonConverter))]
    public Dictionary<Currency, (int Least, int Most)> CurrenciesRange { get; set; } = null!;

    public long UnlockLengthMs { get; set; }
}
