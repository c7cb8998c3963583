using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.Competition;

public static class LeaguePrice
{
    /// <summary>
    /// What it costs to open a league, in coins: the organiser's own fee, a fifth of what he can earn, and something for
    /// every player and hour. The form shows it and the backend takes it.
    /// </summary>
    public static int CalculateLeaguePrice(VorizaPrivateLeague league)
    {
        var fee = league.ParticipationFee.Find(money => money.Currency.CurrencyKey == VorizaMoneyValue.Coin)?.Value ?? 0;
        var hours = TimeSpan.FromMilliseconds(league.LeagueDurationMs).TotalHours;
        var profit = fee * league.MaxPlayers * (league.OrganizerProfitPercentage / 100);
        // Single precision takes away the dust that would round a whole price up.
        return (int)MathF.Ceiling((float)(fee + profit * 0.2 + league.MaxPlayers * 0.01 * hours));
    }
}
