namespace Zendria.Bench.Economy;

/// <summary>How a player treats his money.</summary>
/// <param name="Fees">For how many matches in his best arena he leaves money when he shops.</param>
/// <param name="Matches">How many matches in an arena he must be able to pay before he enters it.</param>
internal sealed record Habit(string Name, int Fees, int Matches)
{
    public static readonly Habit[] All = [new("thrifty", 5, 5), new("easygoing", 0, 2), new("reckless", 0, 1)];
}
