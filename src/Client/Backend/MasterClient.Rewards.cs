using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend;

// Rewards are booked here at once. What the backend has sent later than they were earned holds them already.
public sealed partial class MasterClient
{
    /// <summary>In place of a change: the arena's own value.</summary>
    private const int ArenasValue = -1;

    /// <summary>What the user got for finishing the introduction.</summary>
    public VorizaMatchRewards? TutorialRewards { get; set; }

    /// <param name="userID">Who earned them.</param>
    /// <param name="rewards">None changes nothing.</param>
    /// <param name="origin">Only matches in arenas count for the tables.</param>
    /// <param name="moment">The backend's time of the reply that brought them.</param>
    /// <param name="tutorial">Coins of the introduction don't count for the group.</param>
    public void ProcessRewards(string userID, VorizaMatchRewards? rewards, MatchMakingOrigin origin, DateTime moment, bool tutorial)
    {
        if (rewards == null) return;
        if (userID == UserID) TakePossessions(rewards, moment);
        if (origin != MatchMakingOrigin.Arena || rewards.IsOnlyFee) return;
        if (Users.GetUserGroupScore(userID) is { } groupScore && Users.GetUserGroupScoreTimestamp(userID) < moment)
        {
            Apply(groupScore);
            Users.TouchUserGroupScore(userID);
        }
        if (Users.GetUserGlobalScore(userID) is { } globalScore && Users.GetUserGlobalScoreTimestamp(userID) < moment)
        {
            Apply(globalScore);
            Users.TouchUserGlobalScore(userID);
        }

        void Apply(VorizaUserScore score)
        {
            var (coins, trophies) = ((int)VorizaMoneyValue.GetCoinCount(rewards.RewardMoney), (int)rewards.RewardExp);
            if (rewards.Outcome == 1) ApplyWin(score, null, coins, trophies, tutorial);
            else if (rewards.Outcome == 0) ApplyDraw(score, null, coins, trophies, tutorial);
            else ApplyLoss(score, null, coins, trophies, tutorial);
        }
    }

    /// <param name="score">Changed in place.</param>
    /// <param name="arena">With one, a change of -1 stands for the arena's value.</param>
    /// <param name="coinChange">Counts in a group's table.</param>
    /// <param name="trophyChange">Counts in the global one.</param>
    /// <param name="tutorial">The introduction's match.</param>
    public void ApplyWin(VorizaUserScore score, Arena? arena, int coinChange, int trophyChange, bool tutorial)
    {
        score.Wins++;
        Apply(score, Or(coinChange, arena, Prize), Or(trophyChange, arena, static arena => arena.MatchWinRating), tutorial);
    }

    /// <inheritdoc cref="ApplyWin"/>
    public void ApplyDraw(VorizaUserScore score, Arena? arena, int coinChange, int trophyChange, bool tutorial)
    {
        score.Draws++;
        Apply(score, Or(coinChange, arena, static arena => (int)Math.Round(Prize(arena) / 3.0)), Or(trophyChange, arena, static _ => 0), tutorial);
    }

    /// <inheritdoc cref="ApplyWin"/>
    public void ApplyLoss(VorizaUserScore score, Arena? arena, int coinChange, int trophyChange, bool tutorial)
    {
        score.Losses++;
        Apply(score, Or(coinChange, arena, Prize), Or(trophyChange, arena, static arena => -arena.MatchLoseRating), tutorial);
    }

    private static int Prize(Arena arena) => (int)VorizaMoneyValue.GetCoinCount(arena.MatchMoneyRewards);

    private static int Or(int change, Arena? arena, Func<Arena, int> value) => change == ArenasValue && arena != null ? value(arena) : change;

    private void Apply(VorizaUserScore score, int coinChange, int trophyChange, bool tutorial)
    {
        score.MatchesPlayed++;
        if (score.RatingOrigin == RatingOrigin.GlobalScoreElo) score.Rating += trophyChange;
        else if (score.RatingOrigin == RatingOrigin.GroupScoreCoinsProfit && !tutorial && MyGroup is { CurrentlyOpen: true }) score.Rating += coinChange;
        score.Rating = Math.Max(score.Rating, 0);
        score.MaxRating = Math.Max(score.MaxRating, score.Rating);
    }

    private void TakePossessions(VorizaMatchRewards rewards, DateTime moment)
    {
        if (Wallet.Timestamp < moment)
        {
            Log("Updated wallet.");
            Wallet.Add(rewards.RewardMoney);
        }
        else
        {
            Log("Wallet is already up to date.");
            // It may be newer for another reason.
            RequestWalletReload();
        }
        if (rewards.CardPack is not { } pack) return;
        Log("Got a card pack!");
        CardSlots.AddPack(pack);
    }
}
