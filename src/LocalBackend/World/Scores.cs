using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.World;

/// <summary>Everybody by rating.</summary>
public sealed class Scores(GameWorld world)
{
    private const int Most = 100;

    /// <returns>The best, and the account's own line, numbered among all.</returns>
    public (List<VorizaUserScore> Top, VorizaUserScore Own) Of(string account)
    {
        var all = world.Store.List<Account>("SELECT * FROM accounts").ConvertAll(world.Accounts.Score);
        VorizaUserScore.Rank(all);
        return ([.. all.Take(Most)], all.Find(score => score.UserId == account)!);
    }
}
