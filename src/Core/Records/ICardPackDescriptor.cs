/*
 * Sets out what describes a kind of pack; CurrenciesRange gives a least and a most amount.
 */
namespace Zendria.Core.Records;

public interface ICardPackDescriptor
{
    CardPackType PackType { get; set; }
    string PackName { get; set; }
    Dictionary<CardType, int> CardsCount { get; set; }
    Dictionary<ICurrency, (int Least, int Most)> CurrenciesRange { get; set; }
    long UnlockLengthMs { get; set; }
}
