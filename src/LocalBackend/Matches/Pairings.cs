namespace Zendria.LocalBackend.Matches;

/// <summary>
/// Which users may meet again so soon. Somebody who always leaves would keep the others from finding a match, and a second account
/// that loses one after the other would make its owner rich. Two who play theirs to the end hardly notice.
/// </summary>
public sealed class Pairings(GameWorld world)
{
    private const int MostLeftADay = 2;

    public const int MostArenasAnHour = 6;

    /// <summary>Whatever was void before this program began may have been the last one's fault: its end voids matches, too.</summary>
    private readonly long _start = world.Now;

    /// <summary>By a search, which friends who challenge each other don't need.</summary>
    public bool MayMeet(string one, string other, MatchTerms terms)
    {
        var (left, played) = world.Store.One<(int, int)>(
            """
            SELECT count(*) FILTER (WHERE state = 'void' AND started_at >= @start),
                count(*) FILTER (WHERE state = 'settled' AND kind = 'arena' AND started_at >= @lately) FROM matches
            WHERE kind <> 'friendly' AND started_at >= @today AND (home = @one AND away = @other OR home = @other AND away = @one)
            """,
            new { today = world.Today * Day, start = _start, lately = world.Now - Hour, one, other });
        return left < MostLeftADay && (terms.Arena is null || (played < MostArenasAnHour && world.Attendance.MayMeet(one, other)));
    }

    /// <summary>Whether the two who have just played may have a rematch.</summary>
    public bool MayMeetAgain(HostedMatch match)
    {
        var (home, away) = (match.Seats[0], match.Seats[1]);
        if (match.Terms.League is { } league) return world.LeagueMatches.Opponents(league, home.Account).Exists(member => member.Id == away.Account);
        return match.Terms.Arena is null || away.IsBot || MayMeet(home.Account, away.Account, match.Terms);
    }
}
