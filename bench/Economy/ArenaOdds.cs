namespace Zendria.Bench.Economy;

/// <summary>How a player's matches in one arena end: percent of wins and draws, the rest are defeats.</summary>
internal sealed record ArenaOdds(int Wins, int Draws)
{
    /// <summary>By arena. Put in what real matches show.</summary>
    public static readonly ArenaOdds[] Usual = [new(72, 8), new(50, 12), new(50, 12), new(44, 12), new(40, 12)];

    /// <returns>1, 0 or -1.</returns>
    public int Draw(Random chance) => chance.Next(100) is var roll && roll < Wins ? 1 : roll < Wins + Draws ? 0 : -1;
}
