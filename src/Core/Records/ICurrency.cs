/*
 * Identifies a currency; LeaguePrice recognises coins by CurrencyKey, not by name.
 */
namespace Zendria.Core.Records;

public interface ICurrency
{
    string CurrencyName { get; set; }
    string CurrencyKey { get; set; }
    string CurrencySign { get; set; }
}
