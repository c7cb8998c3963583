namespace Zendria.Bench.Economy;

/// <summary>How a player's matches in one arena end: percent of wins and draws, the rest are defeats.</summary>
internal sealed record ArenaOdds(int Wins, int Draws)
{
    /// <summary>By arena, as `bot-types` shows them for a side that plays to win.</summary>
    public static readonly ArenaOdds[] Usual = [new(35, 42), new(31, 43), new(28, 42), new(22, 41), new(17, 38)];

    /// <summary>Until the first win.</summary>
    public static readonly ArenaOdds Beginner = new(82, 18);

    /// <returns>1, 0 or -1.</returns>
    public int Draw(Random chance) => chance.Next(100) is var roll && roll < Wins ? 1 : roll < Wins + Draws ? 0 : -1;
}
