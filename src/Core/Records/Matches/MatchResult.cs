/*
 * Keeps the teams, times and score of one past match for VorizaUserScore.MatchResults.
 */
namespace Zendria.Core.Records.Matches;

/// <summary>A past match in a user's score.</summary>
public sealed class MatchResult
{
    public string MatchId { get; set; } = null!;
    public long MatchStartTime { get; set; }
    public long MatchOverTime { get; set; }
    public string Home { get; set; } = null!;
    public string HomeId { get; set; } = null!;
    public string Away { get; set; } = null!;
    public string AwayId { get; set; } = null!;
    public int HomeGoals { get; set; }
    public int AwayGoals { get; set; }
    /// <summary>
    /// False covers a draw as well as a home defeat; only the goals tell the two apart.
    /// </summary>
    public bool HomeWin { get; set; }
}
