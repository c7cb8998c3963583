/*
 * Builds a ranked group filled with random users, scores and looks. GenerateFakeGroup makes each
 * user first, wraps it in a score, and ranks the scores once all of them exist. The result goes
 * straight to the caller: it isn't passed to PutGroup, so neither Groups nor the session's
 * profiles learn of it.
 */
using Zendria.Core.Customization;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

public sealed partial class MetagameManager
{
    private static readonly Random s_random = Random.Shared;

    /// <summary>A ranked group of made-up users, which is kept nowhere.</summary>
    /// <param name="names">What users are called, maybe several of them alike; without them they get random words.</param>
    public Group GenerateFakeGroup(Division division, int userCount, string[]? names)
    {
        var now = CoreClock.UtcNow;
        // The group opened a day ago and closes in a day, so it counts as running now. An empty
        // names array throws as soon as one user is drawn; only null leads to random words.
        var group = new Group
        {
            Id = Letters(10), DivisionId = division.Id, OpeningTime = now.AddDays(-1), ClosingTime = now.AddDays(1),
            DownTime = (long)TimeSpan.FromDays(1).TotalMilliseconds,
            UserScores = [.. Enumerable.Range(0, userCount).Select(_ => FakeScore(FakeUser(names?[s_random.Next(names.Length)])))],
        };
        VorizaUserScore.Rank(group.UserScores);
        return group;
    }

    private VorizaUserScore FakeScore(SimpleUser user)
    {
        // Upper bounds are exclusive, so wins go from 0 to 29. MatchesPlayed is their sum: 12
        // wins, 5 draws and 3 losses give 20. MaxRating is never below Score.
        var (wins, draws, losses, score) = (s_random.Next(30), s_random.Next(20), s_random.Next(15), s_random.Next(50));
        return new()
        {
            User = user, UserId = user.UserID, TeamName = $"{user.Name}'s Team", ScoreGroup = "", RatingOrigin = RatingOrigin.GroupScoreCoinsProfit,
            Wins = wins, Draws = draws, Losses = losses, MatchesPlayed = wins + draws + losses, MatchResults = [],
            Score = score, MaxRating = Math.Max(score, s_random.Next(50)), Level = s_random.Next(10) + 1, XP = s_random.Next(10000),
            League = Arenas[s_random.Next(Arenas.Count)],
        };
    }

    private SimpleUser FakeUser(string? name)
    {
        var manager = Session.CustomizationMgr;
        var look = new CustomizationInstance(manager, manager.TeamCustomizationScheme!, true);
        look.randomize();
        // Must be decided before the next line fills in name, or a random user would never get a
        // last name.
        var lastName = name is null ? Word() : "";
        name ??= Word();
        return new()
        {
            UserID = "~" + Letters(10), Username = name, Name = name, LastName = lastName, Rating = 0,
            Customizations = look.ToCompactText(),
        };
    }

    /// <summary>
    /// One capital and 4 to 9 small letters, so 5 to 10 in all.
    /// </summary>
    private static string Word() => Letters(1).ToUpperInvariant() + Letters(s_random.Next(4, 10));

    private static string Letters(int count) => new(s_random.GetItems<char>("abcdefghijklmnopqrstuvwxyz", count));
}
