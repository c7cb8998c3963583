namespace Zendria.LocalBackend.Leagues;

/// <summary>Who may play whom for points, and what a result brings.</summary>
public sealed class LeagueMatches(GameWorld world)
{
    /// <summary>Refused unless the account may play for points in this league now.</summary>
    public League Check(string account, string id)
    {
        var league = world.LeagueRegister.Get(id);
        if (world.LeagueRegister.Find(league, account) is null) throw new RefusedException("You aren't in this league.");
        if (world.Now < league.RegistrationTo || world.Now >= league.EndsAt) throw new RefusedException("This league isn't running right now.");
        return league;
    }

    /// <summary>The members against whom the account still can win points. Whom it has met least comes first, and of those whoever is about as strong.</summary>
    public List<Account> Opponents(League league, string account) => world.Store.List<Account>(
        """
        SELECT accounts.* FROM accounts JOIN (
            SELECT member.account, (
                SELECT count(*) FROM matches
                WHERE kind = 'league' AND origin_id = @Id AND state <> 'void' AND (home, away) IN (VALUES (@account, member.account), (member.account, @account))) met
            FROM league_members member WHERE league = @Id AND joined_at <= @Now AND member.account <> @account)
        ON accounts.id = account
        WHERE met < @MatchesAgainstOne ORDER BY met, abs(rating - (SELECT rating FROM accounts WHERE id = @account)), random()
        """,
        new { league.Id, account, world.Now, world.Data.League.MatchesAgainstOne });

    /// <summary>The coins that a win pays the account now, by a league of the house.</summary>
    public int Prize(League league, string account) =>
        league.Creator is null && world.LeagueRegister.Find(league, account)?.Wins < world.Data.League.PaidWins ? world.Data.League.WinCoins : 0;

    /// <summary>Writes a result into the table, for one side; too late it counts for nothing.</summary>
    /// <param name="outcome">1 for a win, 0 for a draw, -1 for a loss.</param>
    public void Count(League league, string account, int outcome) => world.Store.Execute(
        """
        UPDATE league_members SET points = points + @points, wins = wins + (@outcome = 1), draws = draws + (@outcome = 0), losses = losses + (@outcome = -1)
        WHERE league = @Id AND account = @account AND place IS NULL
        """,
        new { points = Points(outcome), outcome, league.Id, account });

    public static int Points(int outcome) => outcome switch { > 0 => 3, 0 => 1, _ => 0 };
}
