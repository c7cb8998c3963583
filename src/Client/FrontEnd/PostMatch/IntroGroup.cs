/*
 * Builds the made-up standing that follows the introduction's match. Standing has a group
 * generated, gives its users no matches and a small random rating, and only then adds the user's
 * own score with one win and the arena's full prize. The result goes through
 * GroupPanel.AfterMatch, as it does after a real match.
 */
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>A group of made-up users in which the introduction's match counts.</summary>
internal static class IntroGroup
{
    private const int Others = 29;

    /// <summary>What the group's screen is to show.</summary>
    public static Dictionary<string, object?> Standing(IUserSession session)
    {
        var names = DataWrangler.GetData("Localization/Nicknames/en-us")?.Text.Split(',');
        var group = session.Metagame.GenerateFakeGroup(session.Metagame.NoobDivision, Others, names);
        var arena = session.Metagame.Arenas[0];
        var prize = (int)VorizaMoneyValue.GetCoinCount(arena.MatchMoneyRewards);
        foreach (var score in group.UserScores ?? [])
        {
            score.TeamName = LocMan.Format("GROUP_TEAM_NAME", score.User?.Name ?? "");
            score.MatchesPlayed = 0;
            score.Wins = 0;
            score.Losses = 0;
            // DrawRating counts in steps of five, so nobody passes the user's prize. With a prize
            // of 100 there are 20 steps; a draw of 0.25 gives 20 * 0.125 = 2.5, rounded to the
            // even 2, and a rating of 10.
            score.Rating = DrawRating(prize / 5);
        }
        // Added after the loop, which would otherwise wipe out his win.
        group.UserScores?.Add(ScoreOf(session, arena, prize));
        return GroupPanel.AfterMatch(group, prize, isWin: true, isLoss: false);
    }

    // Most have won little yet.
    private static int DrawRating(int most) => 5 * (int)MathF.Round(most * MathF.Pow((float)Util.Rnd.NextDouble(), 1.5f), MidpointRounding.ToEven);

    private static VorizaUserScore ScoreOf(IUserSession session, Arena arena, int prize) => new()
    {
        UserId = session.UserID, User = session.MySimpleAccount, TeamName = session.TeamManager.Team.Name, League = arena, ScoreGroup = "",
        Ordinal = -1, Level = 1, MatchesPlayed = 1, Wins = 1, MatchResults = [],
        Rating = prize, Score = prize, MaxRating = arena.MatchWinRating, RatingOrigin = RatingOrigin.GroupScoreCoinsProfit,
    };
}
