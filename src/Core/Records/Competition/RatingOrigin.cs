namespace Zendria.Core.Records.Competition;

/// <summary>What a score counts.</summary>
public enum RatingOrigin
{
    GlobalScoreElo,
    GroupScoreCoinsProfit,
    PrivateLeagueFootballScore,
}
