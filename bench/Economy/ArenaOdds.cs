namespace Zendria.Bench.Economy;

/// <summary>How a player's matches in one arena end: percent of wins and draws, the rest are defeats.</summary>
internal sealed record ArenaOdds(int Wins, int Draws)
{
    /// <summary>By arena, about as `bot-types` shows them for a side that plays to win.</summary>
    public static readonly ArenaOdds[] Usual = [new(40, 38), new(38, 36), new(34, 34), new(23, 33), new(18, 31)];

    /// <summary>Until the first win.</summary>
    public static readonly ArenaOdds Beginner = new(83, 17);

    /// <returns>1, 0 or -1.</returns>
    public int Draw(Random chance) => chance.Next(100) is var roll && roll < Wins ? 1 : roll < Wins + Draws ? 0 : -1;
}
