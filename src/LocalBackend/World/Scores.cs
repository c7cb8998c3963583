using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.World;

/// <summary>Everybody by rating.</summary>
public sealed class Scores(GameWorld world)
{
    private const int Most = 100;

    /// <returns>The best, and the account's own line, numbered among all.</returns>
    public (List<VorizaUserScore> Top, VorizaUserScore Own) Of(string account)
    {
        // Nobody waits for the teams of all those who aren't shown.
        var all = world.Store.List<Account>("SELECT id, person, rating, wins, draws, losses FROM accounts").ConvertAll(world.Accounts.Score);
        VorizaUserScore.Rank(all);
        return (all.Take(Most).Select(Show).ToList(), Show(all.Find(score => score.UserId == account)!));
    }

    private VorizaUserScore Show(VorizaUserScore line)
    {
        var score = world.Accounts.Score(world.Accounts.Get(line.UserId));
        score.Ordinal = line.Ordinal;
        return score;
    }
}
