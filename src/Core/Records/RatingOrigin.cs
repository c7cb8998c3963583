namespace Zendria.Core.Records;

/// <summary>What a score counts.</summary>
public enum RatingOrigin
{
    GlobalScoreElo,
    GroupScoreCoinsProfit,
    PrivateLeagueFootballScore,
}
