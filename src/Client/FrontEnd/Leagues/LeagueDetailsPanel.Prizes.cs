/*
 * Shows the prizes of the league, or claims the one the user has won. OnViewPrize decides by
 * claimPlace, which UpdateText keeps up to date. A successful claim marks the prize as collected,
 * opens the rewards panel and keeps the coins in _wonCoins. They are paid out by FullyShown when
 * this panel is back.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Leagues;

public sealed partial class LeagueDetailsPanel
{
    /// <summary>
    /// True from the request until its answer, good or bad, so a second click sends no second
    /// claim.
    /// </summary>
    private bool _isClaiming;

    /// <summary>Shown when the user is back from his cup.</summary>
    private int _wonCoins;

    public override void FullyShown()
    {
        if (_wonCoins > 0) View.PayOut(_wonCoins);
        // Reset at once, so the same coins don't fly again the next time the panel is shown.
        _wonCoins = 0;
    }

    public void OnViewPrize()
    {
        // Without details claimPlace is 0 and there are no prizes to show, so they are fetched
        // first. That click only shows prizes, even if the user has won one.
        if (_detailedLeague is not { } league) Session.GetLeague(League.Id, Dialogs.AwaitReply(LocMan.Get("LEAGUE_FETCHING_INFO"), PrizesHandler), League.Id);
        else if (claimPlace == 0) ShowPrizes();
        else if (!_isClaiming)
        {
            _isClaiming = true;
            // Kept for the handler, because claimPlace is worked out anew every second and may
            // differ when the answer comes.
            var place = claimPlace;
            Session.CollectLeagueRewards(league.Id, response => ClaimHandler(response, league, place));
        }
    }

    private void PrizesHandler(VorizaRequest.Response response)
    {
        // This goes first because ShowPrizes hands on _detailedLeague, which is set here. Details
        // that come after the panel was hidden are still taken over.
        DetailsHandler(response);
        // Whoever didn't wait for the prizes is somewhere else by now.
        if (!Object.ActiveInHierarchy || !IsAboutThis(response)) return;
        if (response.success) ShowPrizes();
        else Dialogs.ShowMessageBox(LocMan.Get("LEAGUE_COULDNT_GET_INFO"));
    }

    private void ShowPrizes() => UIManager.PushPanel("league-prizes", new Dictionary<string, object?> { [LeaguePrizesPanel.KEY_League] = _detailedLeague });

    private void ClaimHandler(VorizaRequest.Response response, VorizaPrivateLeague league, int place)
    {
        _isClaiming = false;
        if (!response.success)
        {
            Dialogs.ShowMessageBox(ErrorText.ExplainOr(LocMan.Get("LEAGUE_COULDNT_CLAIM"), response.message));
            // Only the answer may have got lost, and the prize isn't there any more.
            Session.GetLeague(league.Id, DetailsHandler, league.Id);
            return;
        }
        // It may have been loaded anew while the answer was on its way.
        if (Session.PrivateLeagues.LeagueDetails.TryGetValue(league.Id, out var known)) league = known.Data;
        var rewards = (CollectLeagueRewards.Rewards)Need(response.responseData);
        _wonCoins = (int)VorizaMoneyValue.GetCoinCount(rewards.money);
        // The money entry is null because the coins are shown here later, from _wonCoins.
        // MarkCollected runs while the dictionary is built, so the prize is marked before the
        // panel is pushed.
        UIManager.PushPanel("rewards", new Dictionary<string, object?>
        {
            [RewardsPanel.KEY_PackType] = CardPackType.Regular,
            [RewardsPanel.KEY_Stickers] = rewards.items.ToList(),
            [RewardsPanel.KEY_Money] = null,
            [RewardsPanel.KEY_RewardMode] = MarkCollected(league, place),
        });
    }

    /// <summary>
    /// Sets the flag that IsCollected reads for the same place, so the next UpdateText turns off
    /// the glow and the button. Third place is the default in both.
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
