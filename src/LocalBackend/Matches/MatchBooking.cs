/*
 * Settles a match in the store once its outcome is known, or voids it and returns the fees.
 * MatchHost calls Book when a match first has an outcome; Book goes to Void, or to Reward for one
 * side after the other. Reward chooses between the arena's, the league's and the mere return of
 * the fee, then leaves a note for the account. A row in matches leaves the state 'open' as
 * 'settled' or 'void', and refunds touch open rows only, so a match that is settled can't be
 * refunded as well.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>Pays and counts matches, each once, in the transaction of whatever decided it.</summary>
internal sealed class MatchBooking(GameWorld world)
{
    public void Book(HostedMatch match, MatchOutcome outcome)
    {
        // Set before anything is written, so that another Update doesn't book again. If the
        // transaction fails, the flag and the rewards are reset and a later Update can book anew.
        match.IsBooked = true;
        world.Store.OnFailure(() =>
        {
            match.IsBooked = false;
            foreach (var seat in match.Seats) seat.Rewards = null;
        });
        world.Attendance.Note(match);
        if (outcome == MatchOutcome.Void)
        {
            Void(match.Id, match);
            return;
        }
        // From here on Void and VoidOpen pass this match over, because they look for open rows
        // only.
        world.Store.Execute(
            "UPDATE matches SET state = 'settled', home_goals = @HomeScore, away_goals = @AwayScore WHERE id = @Id",
            new { match.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Id });
        match.Seats[0].Rewards = Reward(match, 0, outcome switch { MatchOutcome.HomeWin => 1, MatchOutcome.AwayWin => -1, _ => 0 });
        // The away side gets the mirrored outcome: 1 becomes -1, and a draw stays 0.
        match.Seats[1].Rewards = Reward(match, 1, -match.Seats[0].Rewards!.Outcome);
    }

    /// <summary>Both fees go back.</summary>
    /// <param name="id">Its number.</param>
    /// <param name="match">None if this program has started since, and doesn't know who had come.</param>
    public void Void(string id, HostedMatch? match = null)
    {
        // Read before GiveBack, which closes the row: afterwards this query would find nobody to
        // tell. For a match already settled or void it finds nothing either.
        foreach (var (account, paid) in world.Store.List<(string, int)>(
            "SELECT home, home_paid FROM matches WHERE id = @id AND state = 'open' UNION ALL SELECT away, away_paid FROM matches WHERE id = @id AND state = 'open'", new { id }))
        {
            // Without a match in memory the pattern fails, and both accounts are told.
            if (match?.Seats[match.SideOf(account)] is { } seat && !HasCome(seat, paid)) continue;
            world.MissedMatches.Note(account, id, paid > 0
                ? $"Your last match was interrupted, so it doesn't count. Your {paid} coins are back."
                : "Your last match was interrupted, so it doesn't count.");
        }
        GiveBack(id);
    }

    /// <summary>Nobody misses the end of a match that he has never come to, unless he has paid and is being led back.</summary>
    private static bool HasCome(Seat seat, int paid) => seat.HasStarted || seat.IsCalled && paid > 0;

    /// <summary>
    /// The state changes last, since both refunds depend on the row still being open. A second call
    /// therefore pays nothing.
    /// </summary>
    private void GiveBack(string id) => world.Store.Execute(
        """
        UPDATE accounts SET coins = coins + home_paid FROM matches m WHERE m.id = @id AND m.state = 'open' AND accounts.id = m.home;
        UPDATE accounts SET coins = coins + away_paid FROM matches m WHERE m.id = @id AND m.state = 'open' AND accounts.id = m.away;
        UPDATE matches SET state = 'void' WHERE id = @id AND state = 'open'
        """,
        new { id });

    /// <summary>Pays and counts one side. The fee was paid when it entered.</summary>
    /// <param name="rewards">Has the outcome, and gets what that brings.</param>
    public void RewardInArena(VorizaMatchRewards rewards, WorldData.ArenaData arena, Account account, int xp)
    {
        (rewards.RewardExp, rewards.RewardXp) = (rewards.Outcome switch { > 0 => arena.Win, 0 => 0, _ => -arena.Lose }, xp);
        (var newXp, rewards.Level) = GameRules.UpdateExperience(account.Xp, xp, 1);
        // The right-hand sides see the rating from before this update. With a rating of 5 and a
        // loss of 8 the rating ends at 0, while max_rating stays.
        world.Store.Execute(
            """
            UPDATE accounts SET rating = max(0, rating + @RewardExp), max_rating = max(max_rating, rating + @RewardExp), xp = @newXp,
                wins = wins + (@Outcome = 1), draws = draws + (@Outcome = 0), losses = losses + (@Outcome = -1)
            WHERE id = @Id
            """,
            new { rewards.RewardExp, newXp, rewards.Outcome, account.Id });

        // A draw pays a third, rounded down: of a prize of 100 that is 33.
        var coins = rewards.Outcome switch { > 0 => arena.Prize, 0 => arena.Prize / 3, _ => 0 };
        Pay(rewards, account, coins);
        if (account.IsBot) return;
        world.Groups.Earn(account, coins);
        if (rewards.Outcome > 0) rewards.CardPack = world.Packs.GiveForWin(account.Id, arena);
    }

    private VorizaMatchRewards Reward(HostedMatch match, int side, int outcome)
    {
        var rewards = new VorizaMatchRewards { Outcome = outcome, RewardItems = [], RewardMoney = [] };
        var account = world.Accounts.Get(match.Seats[side].Account);
        // The attendance is asked last, only for a win that was given away outside friendly
        // matches. If it refuses, the winner gets his fee back, but no rating, prize or counted
        // win; the loser's side is settled as usual.
        if (outcome > 0 && match is { Terms.Kind: not MatchTerms.FriendlyKind, IsGivenAway: true } && !world.Attendance.TakeGivenWin(account.Id))
        {
            rewards.IsOnlyFee = true;
            Pay(rewards, account, match.Terms.Fee);
        }
        else if (match.Terms.Arena is { } arena) RewardInArena(rewards, arena, account, side == 0 ? match.Snapshot.HomeXP : match.Snapshot.AwayXP);
        else if (match.Terms.League is { } league) RewardInLeague(rewards, league, account);
        // The account was read before the rewards were booked, so the smaller number is what the
        // rating could really lose: 5 of 8 if it stood at 5.
        world.MissedMatches.Note(account.Id, match.Id, match.Referee.State == MatchState.MatchAborted
            ? DescribeAbort(outcome, Math.Min(account.Rating, -rewards.RewardExp))
            : DescribeEnd(outcome, match.Snapshot, side));
        return rewards;
    }

    private static string DescribeEnd(int outcome, MatchSnapshot match, int side)
    {
        // The reader's own goals come first: a 2 : 3 at home reads 3 : 2 for the away side.
        var (own, others) = side == 0 ? (match.HomeScore, match.AwayScore) : (match.AwayScore, match.HomeScore);
        return outcome switch
        {
            > 0 => $"Your last match is over. You won {own} : {others}!",
            0 => $"Your last match is over. It's a draw, {own} : {others}.",
            _ => $"Your last match is over. You lost {own} : {others}.",
        };
    }

    private static string DescribeAbort(int outcome, long trophiesLost) => outcome switch
    {
        > 0 => "The other team left your last match, so you won it.",
        0 => "Both teams were gone in your last match, so it's a draw.",
        _ when trophiesLost > 0 => $"Your last match ended without you, and the other team won. Trophies lost: {trophiesLost}.",
        _ => "Your last match ended without you, and the other team won.",
    };

    private void RewardInLeague(VorizaMatchRewards rewards, League league, Account account)
    {
        if (rewards.Outcome > 0) Pay(rewards, account, world.LeagueMatches.Prize(league, account.Id));
        // Draws and losses pay nothing, but count for the league too.
        world.LeagueMatches.Count(league, account.Id, rewards.Outcome);
    }

    /// <summary>Bots pay nothing and have no use for money. It is only shown.</summary>
    private void Pay(VorizaMatchRewards rewards, Account account, int coins)
    {
        if (coins == 0) return;
        rewards.RewardMoney.Add(VorizaMoneyValue.MakeCoins(coins));
        if (!account.IsBot) world.Accounts.Book(account.Id, coins);
    }
}
