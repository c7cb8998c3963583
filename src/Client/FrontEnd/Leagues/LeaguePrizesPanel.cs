/*
 * Works out the prizes of one league from its coin totals and percentages and writes them into a
 * view. The caller passes the league under KEY_League, and PrepareToShow reads it anew at each
 * showing. The view is built at its first use and kept, so its texts and strips are set again each
 * time.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>What the first three of a league get, and what every win pays.</summary>
public sealed class LeaguePrizesPanel : PushedPanel
{
    public const string KEY_League = "league";

    private LeaguePrizesView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        var league = (VorizaPrivateLeague)Need(data[KEY_League]);
        // With 150 coins, 50 percent for the first and a fee of 100, the share of 75 is raised to
        // 100; the other places get no such floor.
        var coins = VorizaMoneyValue.GetCoinCount(league.WinnerMoneyRewards);
        // Nobody loses money by winning.
        var gold = Math.Max(coins * league.FirstPlaceRewardsPercentage / 100, VorizaMoneyValue.GetCoinCount(league.ParticipationFee));
        View.Gold.Show(Show(gold), StorePanel.WrapItems(league.FirstPlaceItemRewards));
        View.Silver.Show(Show(coins * league.SecondPlaceRewardsPercentage / 100), StorePanel.WrapItems(league.SecondPlaceItemRewards));
        View.Bronze.Show(Show(coins * league.ThirdPlaceRewardsPercentage / 100), StorePanel.WrapItems(league.ThirdPlaceItemRewards));
        var perMatch = VorizaMoneyValue.GetCoinCount(league.MatchMoneyRewards);
        View.PerMatch.Text = Show(perMatch);
        View.PaidWins.Text = LocMan.Format("LEAGUE_PRIZE_PER_WIN", league.MaxMatchRewardsPerUser);
        // Below one whole coin the text would read 0, so the row is hidden.
        View.Match.SetActive(perMatch >= 1);
    }

    protected override void InternalAwake() => View.Back.Clicked += OnBack;

    private static string Show(double coins) => $"{Math.Truncate(coins):#,##0}";
}
