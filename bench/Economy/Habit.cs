namespace Zendria.Bench.Economy;

/// <summary>How a player treats his money.</summary>
/// <param name="Coins">What he leaves in his wallet when he shops.</param>
/// <param name="Fees">For how many matches in his best arena he leaves money as well.</param>
/// <param name="Matches">How many matches in an arena he must be able to pay before he enters it.</param>
internal sealed record Habit(string Name, int Coins, int Fees, int Matches)
{
    public static readonly Habit Reckless = new("reckless", 0, 0, 1);

    public static readonly Habit[] All = [new("thrifty", 100, 5, 5), new("easygoing", 100, 0, 2), Reckless];
}
