using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    private readonly TimestampedData<List<VorizaUserScore>> _globalScoreboard = new([]);

    /// <summary>The best of all, and the user's own line, which may stand last out of turn.</summary>
    public List<VorizaUserScore> Scoreboard => _globalScoreboard.Data;

    public bool ScoreboardLoaded => _globalScoreboard.NewerThan(DateTime.MinValue);

    /// <summary>A reply has been taken in.</summary>
    public bool IsScoreReady => ScoreboardLoaded;

    internal void TakeScoreboard(List<VorizaUserScore> scores) => _globalScoreboard.Set(scores, CoreClock.UtcNow);
}
