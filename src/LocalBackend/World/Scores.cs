using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.World;

/// <summary>Everybody by rating.</summary>
public sealed class Scores(GameWorld world)
{
    private const int Most = 100;

    /// <summary>Where many look at once, each would wait until it is made for all others before him.</summary>
    private readonly long _goodFor = world.Options.IsOpen ? 1000 : 0;

    private List<VorizaUserScore> _table = [];
    private long _madeAt;

    /// <returns>The best, and the account's own line, numbered among all.</returns>
    public (List<VorizaUserScore> Top, VorizaUserScore Own) Of(string account)
    {
        if (world.Elapsed - _madeAt >= _goodFor || Find(account) is null) Make();
        return (_table[..Math.Min(Most, _table.Count)], Find(account)!);
    }

    private VorizaUserScore? Find(string account) => _table.Find(score => score.UserId == account);

    private void Make()
    {
        _table = world.Store.List<Account>("SELECT * FROM accounts").ConvertAll(world.Accounts.Score);
        VorizaUserScore.Rank(_table);
        _madeAt = world.Elapsed;
    }
}
