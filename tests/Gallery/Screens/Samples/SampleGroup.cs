/*
 * Makes up the tables of a group and of the world. Both go through Make, which derives names,
 * results and ids from a running number, so that they stay the same from run to run; only the
 * looks are random. Create serves the metagame while that is being made, whereas Best needs it
 * finished, since it also stores the user's place there.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>Thirty clubs of the silver division, the user's in fifth place, and the best of the world without him.</summary>
internal static class SampleGroup
{
    /// <summary>
    /// Best5 is an index from 0, so 4 is the fifth place.
    /// </summary>
    private const int Members = 30, Best5 = 4, Best20 = 20;

    private static readonly string[] s_first = ["Northern", "Golden", "Electric", "Rolling", "Harbour", "Midnight", "Frosty", "Lucky", "Crimson", "Thunder"];
    private static readonly string[] s_second = ["Foxes", "Wanderers", "Comets", "Badgers", "Pirates", "Otters", "Rockets"];

    /// <summary>
    /// The ratings begin with 1415, 1365, 1305, 1270 and 1225. The uneven part takes off 20 at
    /// most, less than the 45 of each step, so they keep falling and the user at index 4 really is
    /// fifth.
    /// </summary>
    public static Group Create(IMetagameSession session) => new()
    {
        Id = SampleLadder.GroupID, DivisionId = 1, GroupRewards = [], DownTime = 3_600_000, LastPlace = 5,
        OpeningTime = CoreClock.UtcNow.AddDays(-1), ClosingTime = CoreClock.UtcNow.AddHours(39),
        UserScores = [.. Enumerable.Range(0, Members).Select(i => Make(session, i, i == Best5, 1415 - i * 45 - i * i % 7 * 5, RatingOrigin.GroupScoreCoinsProfit))],
    };

    public static List<VorizaUserScore> Best(SampleSession session)
    {
        // Numbers from 40 on keep these ids apart from the group's, which end at user-29.
        List<VorizaUserScore> scores = [.. Enumerable.Range(0, Best20).Select(i => Make(session, i + 40, false, 2210 - i * 31 - i * i % 5 * 4, RatingOrigin.GlobalScoreElo))];
        // Added as the 21st entry, with a rating far below the others; the lowest of them has
        // 1617.
        scores.Add(Make(session, 57, true, 412, RatingOrigin.GlobalScoreElo));
        VorizaUserScore.Rank(scores);
        session.Metagame.MyGlobalOrdinal = 57;
        return scores;
    }

    private static VorizaUserScore Make(IMetagameSession session, int i, bool isUser, int rating, RatingOrigin origin)
    {
        // A missing asset still yields one empty name, so the remainder below does not divide by
        // zero.
        var names = (Util.loadDataAsset("Localization/Nicknames/en-us") ?? "").Split(',');
        var name = isUser ? "Robin" : names[i * 7 % names.Length];
        var id = isUser ? session.UserID : $"user-{i}";
        // Ten first and seven second words give 70 different pairs before one comes back, enough
        // for all thirty clubs. The user wears his home team's look if there is one, otherwise a
        // random one like the rest.
        return new VorizaUserScore
        {
            UserId = id, User = new SimpleUser { UserID = id, Name = name, Customizations = ((isUser ? GameBootstrapper.homeTeam?.Customization : null) ?? MakeLook(session)).ToCompactText() },
            TeamName = isUser ? "Tidal Sharks" : $"{s_first[i % s_first.Length]} {s_second[i * 3 % s_second.Length]}",
            Rating = rating, RatingOrigin = origin, Wins = 48 - i / 2, Draws = i % 6, Losses = 9 + i % 11, MatchesPlayed = 60 + i, MatchResults = [],
        };
    }

    private static CustomizationInstance MakeLook(IMetagameSession session)
    {
        var look = new CustomizationInstance(session.CustomizationMgr, session.CustomizationMgr.TeamCustomizationScheme!, true);
        look.randomize();
        return look;
    }
}
