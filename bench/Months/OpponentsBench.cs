namespace Zendria.Bench.Months;

/// <summary>Whether one always meets the same teams.</summary>
internal static class OpponentsBench
{
    private const int Accounts = 3, Matches = 1000;

    /// <summary>In the very first matches one meets others than later on, and the bench decides none.</summary>
    private const int Wins = 10;

    /// <summary>Matches that nobody stops in the middle of.</summary>
    public const int Evening = 10;

    /// <returns>Whether ten matches always bring ten teams, and a thousand bring enough of them.</returns>
    public static bool Run()
    {
        using var log = new SilentLog();
        log.Output.WriteLine($"{Matches} matches of {Accounts} accounts each: different teams, the fewest in {Evening} matches, how often the same one");
        return Count("newcomers", rating: 0, leastTeams: 30, log.Output)
            & Count("the middle", rating: 400, leastTeams: 70, log.Output)
            & Count("the best", rating: 25_000, leastTeams: 70, log.Output);
    }

    private static bool Count(string name, int rating, int leastTeams, TextWriter output)
    {
        var isGood = true;
        for (var i = 0; i < Accounts; i++)
        {
            using var backend = new TestBackend(tokenDays: 30);
            var player = backend.LogIn();
            backend.Backend.World.Store.Execute(
                "UPDATE accounts SET coins = 1000, rating = @rating, max_rating = @rating, wins = @Wins WHERE id = @Id", new { rating, player.Id, Wins });
            var regular = new Regular(backend, player);
            for (var match = 0; match < Matches; match++) regular.Play(arena: 0);
            var (teams, evening, most) = Summarize(regular.Opponents);
            output.WriteLine($"{name,-12}{teams,4} {evening,4} {most,4}");
            isGood &= evening == Evening && teams >= leastTeams;
        }
        return isGood;
    }

    /// <returns>How many different ones there are, the fewest in any ten matches, and how often the most usual one came.</returns>
    public static (int Teams, int Evening, int Most) Summarize(IReadOnlyList<string> opponents) => (
        opponents.Distinct().Count(),
        Enumerable.Range(0, opponents.Count - Evening + 1).Min(first => opponents.Skip(first).Take(Evening).Distinct().Count()),
        opponents.CountBy(team => team).Max(team => team.Value));
}
