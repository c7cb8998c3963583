/*
 * Describes one kind of pack: how many cards of each type, how much of each currency, and the
 * unlock time.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Records;

/// <summary>What packs of one kind hold.</summary>
public sealed class CardPackDescriptor : ICardPackDescriptor
{
    public CardPackType PackType { get; set; }
    public string PackName { get; set; } = null!;
    public Dictionary<CardType, int> CardsCount { get; set; } = null!;

    /// <summary>
    /// The keys are ICurrency objects, which Json.NET can't build from property names by itself.
    /// </summary>
    [JsonConverter(typeof(CurrenciesRangeJsonConverter))]
    public Dictionary<ICurrency, (int Least, int Most)> CurrenciesRange { get; set; } = null!;

    public long UnlockLengthMs { get; set; }
}
