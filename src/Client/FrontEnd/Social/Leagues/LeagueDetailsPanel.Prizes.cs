/*
 * Answers the prize button of a league. Without details it requests them behind a spinner box;
 * with them it shows the prizes if claimPlace is 0, and otherwise claims the rewards for that
 * place. A successful reply opens the rewards panel and marks the place as collected.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.FrontEnd.Entry.Rewards;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Leagues;

public sealed partial class LeagueDetailsPanel
{
    /// <summary>The box that waits for the details: the prizes are to be shown as soon as they are there.</summary>
    private int? _prizesBox;

    /// <summary>
    /// True from the request until its reply, so that pressing again meanwhile doesn't send a
    /// second claim.
    /// </summary>
    private bool _isClaiming;

    public void OnViewPrize()
    {
        if (_detailedLeague is not { } league)
        {
            _prizesBox = Dialogs.ShowSpinnerBox(LocMan.Get("LEAGUE_FETCHING_INFO"));
            RequestDetails();
        }
        else if (claimPlace == 0) ShowPrizes();
        else if (!_isClaiming)
        {
            _isClaiming = true;
            // Taken now, as the reply must be booked on the place that was claimed, even if
            // claimPlace has changed by then.
            var place = claimPlace;
            Session.CollectLeagueRewards(league.Id, response => ClaimHandler(response, league, place));
        }
    }

    private void ShowPrizes() => UIManager.PushPanel("league-prizes", new Dictionary<string, object?> { [LeaguePrizesPanel.KEY_League] = _detailedLeague });

    private void ClaimHandler(VorizaRequest.Response response, VorizaPrivateLeague league, int place)
    {
        // Cleared before the outcome is looked at, so a failed claim can be tried again.
        _isClaiming = false;
        if (!response.success)
        {
            Dialogs.ShowMessageBox(LocMan.Get("LEAGUE_COULDNT_CLAIM"));
            return;
        }
        // The entries are evaluated in order: reply data of a wrong type throws before
        // MarkCollected touches the league.
        UIManager.PushPanel("rewards", new Dictionary<string, object?>
        {
            [RewardsPanel.KEY_PackType] = CardPackType.Regular,
            [RewardsPanel.KEY_Stickers] = ((CollectLeagueRewards.Rewards)Need(response.responseData)).items.ToList(),
            [RewardsPanel.KEY_Money] = null,
            [RewardsPanel.KEY_RewardMode] = MarkCollected(league, place),
        });
    }

    /// <summary>
    /// Whatever isn't place 1 or 2 counts as third.
    /// </summary>
    private static RewardsPanel.RewardMode MarkCollected(VorizaPrivateLeague league, int place)
    {
        switch (place)
        {
            case 1: league.RewardsCollectedFirst = true; return RewardsPanel.RewardMode.GoldTrophy;
            case 2: league.RewardsCollectedSecond = true; return RewardsPanel.RewardMode.SilverTrophy;
            default: league.RewardsCollectedThird = true; return RewardsPanel.RewardMode.BronzeTrophy;
        }
    }
}
