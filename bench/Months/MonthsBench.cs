/*
 * Plays one account through the given number of days and checks what its world still offers at the
 * end. Veteran plays ten matches a day and notes requests, picks and places in lists, and
 * OpponentsBench.Summarize condenses the list of opponents. Only after the last day is a league
 * opened, then the figures are printed and judged together. At least one day is needed, since the
 * minima and maxima have no value for empty lists.
 */
namespace Zendria.Bench.Months;

/// <summary>Lives an account through months of evenings, to see what becomes of the world around it.</summary>
internal static class MonthsBench
{
    private const int LeastTeams = 70, Picks = 6, MostChallenges = 2;

    /// <summary>The dearest that there is.</summary>
    private const int LeaguePlaces = 10, LeagueFee = 5000, LeastMembers = 5;

    /// <returns>Whether there is still somebody new to meet, a place to win, and something to find in packs and in the store.</returns>
    public static bool Run(int days)
    {
        using var log = new SilentLog();
        // He logs in anew each day, and the last login must also serve for the hour in which the
        // league fills: about 25 hours.
        using var backend = new TestBackend(tokenDays: 2);
        var veteran = new Veteran(backend);
        for (var day = 0; day < days; day++) veteran.LiveADay(OpponentsBench.Evening);

        var (_, evening, _) = OpponentsBench.Summarize(veteran.Opponents);
        // At ten matches a day this covers the last hundred days, or all of them in a shorter run.
        var (teams, _, most) = OpponentsBench.Summarize([.. veteran.Opponents.TakeLast(1000)]);
        var (mornings, evenings) = (veteran.Mornings.Count(place => place == 1), veteran.Evenings.Count(place => place == 1));
        backend.Backend.World.Accounts.Book(veteran.Account.Id, 2 * LeagueFee);
        var members = veteran.OpenLeague(LeaguePlaces, LeagueFee);
        var output = log.Output;
        output.WriteLine($"{days} days of {OpponentsBench.Evening} matches, {veteran.Account.Wins} won");
        output.WriteLine($"  different teams in {OpponentsBench.Evening} matches         {evening}");
        output.WriteLine($"  ... in the last thousand             {teams}, the most usual one {most} times");
        output.WriteLine($"  friends                              {veteran.Friends}, of whom at most {veteran.Challenges.Max()} wanted to play when he came");
        output.WriteLine($"  trophies                             {veteran.Account.Rating}, the best other one has {veteran.FindBestOther()}");
        output.WriteLine($"  first in the world                   on {evenings} evenings and {mornings} mornings");
        output.WriteLine($"  cards that nobody could use          {veteran.UselessCards}");
        output.WriteLine($"  players in packs                     {veteran.WonPlayers}");
        output.WriteLine($"  today's picks                        {veteran.Picks.Min()} or more");
        output.WriteLine($"  members of his league                {members} of {LeaguePlaces}, for {LeagueFee} coins each");
        // The evening figure is the poorest stretch of ten matches in a row, across days too, so
        // one team met twice within ten fails. Being first on every evening fails just as never
        // being first does.
        return evening == OpponentsBench.Evening && teams >= LeastTeams && veteran.Challenges.Max() <= MostChallenges
            && evenings > 0 && evenings < days && veteran is { UselessCards: 0, WonPlayers: > 0 } && veteran.Picks.Min() == Picks && members >= LeastMembers;
    }
}
