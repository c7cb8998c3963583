using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Leagues;

// What time makes possible. All of it is worked out anew every second.
public sealed partial class LeagueDetailsPanel
{
    /// <summary>The place whose prize the user may claim, from 1 to 3; 0 for none.</summary>
    public int claimPlace { get; private set; }

    private void UpdateText()
    {
        _lastUpdate = App.Clock.RealTime;
        var (phase, left) = League.PhaseAt(CoreClock.UtcNow);
        var hasEnded = phase == LeaguePhase.Over && _phase < phase;
        _phase = phase;
        if (hasEnded)
        {
            // Only now it is sure who gets a prize.
            PullScores();
            PullDetails();
        }
        var (fee, coins) = (VorizaMoneyValue.GetCoinCount(_detailedLeague?.ParticipationFee), Session.Wallet.Soft);
        View.ShowPhase(phase, phase == LeaguePhase.Over ? LocMan.Get("LEAGUE_JUST_DONE") : SpanString(left), coins >= fee, coins >= fee
            ? LocMan.Format("LEAGUE_MATCHES_START_IN", LeagueNameItem.SpanString(League.OpenedFrom - CoreClock.UtcNow))
            : LocMan.Format("BUYBTN_NOT_ENOUGH_SOFT", fee, coins));
        // Whoever was alone has won nothing. Details from before the end don't know yet who has.
        claimPlace = phase == LeaguePhase.Over && IsMember && _detailedLeague is { IsFinished: true } league && league.MaxPlayers - league.AvailablePlaces > 1 ? FindPlace(league) : 0;
        var isCollected = claimPlace > 0 && IsCollected(_detailedLeague!, claimPlace);
        View.Prizes.Interactable = !isCollected;
        View.PrizesText.Text = LocMan.Get(claimPlace == 0 ? "LEAGUE_VIEW_PRIZES" : isCollected ? "LEAGUE_PRIZE_CLAIMED" : "LEAGUE_CLAIM_PRIZE");
        View.CollectGlow.SetActive(claimPlace > 0 && !isCollected);
    }

    /// <summary>By the winners that the league names: the table may be one of its last minutes. It counts when none is named.</summary>
    private int FindPlace(VorizaPrivateLeague league)
    {
        List<string?> winners = [league.WinnerFirst?.UserID, league.WinnerSecond?.UserID, league.WinnerThird?.UserID];
        if (winners.TrueForAll(static winner => winner is null))
            winners = [.. (Session.PrivateLeagues.LeagueScores.GetValueOrDefault(League.Id)?.Data ?? []).Take(3).Select(static score => score.UserId)];
        return winners.LastIndexOf(Session.UserID) + 1;
    }

    private static bool IsCollected(VorizaPrivateLeague league, int place) => place switch
    {
        1 => league.RewardsCollectedFirst,
        2 => league.RewardsCollectedSecond,
        _ => league.RewardsCollectedThird,
    };
}
