/*
 * Checks the price for founding a private league against worked examples, each with its own fee,
 * size, profit cut and duration.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Tests.Records;

public sealed class LeaguePriceTests
{
    [Theory]
    [InlineData(100, 10, 10, 3, 128)]
    [InlineData(5000, 50, 0, 30, 5360)]
    [InlineData(0, 10, 0, 1, 3)]
    public void A_league_costs_its_fee_a_share_of_the_profit_and_its_time(double fee, int players, double cut, int days, int price) =>
        Assert.Equal(price, LeaguePrice.CalculateLeaguePrice(new VorizaPrivateLeague
        {
            ParticipationFee = [VorizaMoneyValue.MakeBonds(7), new VorizaMoneyValue("COIN", fee)],
            MaxPlayers = players,
            OrganizerProfitPercentage = cut,
            LeagueDurationMs = (long)TimeSpan.FromDays(days).TotalMilliseconds,
        }));
}
