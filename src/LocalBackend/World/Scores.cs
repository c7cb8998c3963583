using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.World;

/// <summary>Everybody by rating.</summary>
public sealed class Scores(GameWorld world)
{
    private const int Most = 100;

    /// <returns>The best, and the account's own line, numbered among all.</returns>
    public (List<VorizaUserScore> Top, VorizaUserScore Own) Of(string account)
    {
        // Of the users, who may be thousands, only the best. What bots show isn't in the store, so all of them are needed.
        var table = world.Store.List<Account>(
            """
            SELECT * FROM accounts WHERE id IN (
                SELECT id FROM accounts WHERE person > 0 UNION ALL SELECT @account UNION ALL SELECT id FROM (
                    SELECT id FROM accounts WHERE person = 0 ORDER BY rating DESC, wins - losses DESC, wins + draws + losses DESC, id LIMIT @Most))
            """,
            new { account, Most }).ConvertAll(world.Accounts.Score);
        VorizaUserScore.Rank(table);
        var own = table.Find(score => score.UserId == account)!;
        own.Ordinal += Math.Max(0, CountBetterUsers(own) - Most);
        return (table[..Most], own);
    }

    private int CountBetterUsers(VorizaUserScore own) => world.Store.One<int>(
        """
        SELECT count(*) FROM accounts WHERE person = 0 AND rating >= @Rating
            AND (rating, wins - losses, wins + draws + losses, @UserId) > (@Rating, @Wins - @Losses, @MatchesPlayed, id)
        """,
        own);
}
