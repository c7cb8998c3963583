namespace Zendria.LocalBackend.Matches;

/// <summary>
/// Which users may still meet today. Somebody who always leaves would keep the others from finding a match, and a second account
/// that always loses would make its owner rich.
/// </summary>
public sealed class Pairings(GameWorld world)
{
    private const int MostLeft = 2, MostInArenas = 3;

    /// <summary>Whatever was void before this program began may have been the last one's fault: its end voids matches, too.</summary>
    private readonly long _start = world.Now;

    /// <summary>By a search, which friends who challenge each other don't need.</summary>
    public bool MayMeet(string one, string other, MatchTerms terms)
    {
        var (left, played) = world.Store.One<(int, int)>(
            """
            SELECT count(*) FILTER (WHERE state = 'void' AND started_at >= @start), count(*) FILTER (WHERE state = 'settled' AND kind = 'arena') FROM matches
            WHERE kind <> 'friendly' AND started_at >= @today AND (home = @one AND away = @other OR home = @other AND away = @one)
            """,
            new { today = world.Today * Day, start = _start, one, other });
        return left < MostLeft && (played < MostInArenas || terms.Arena is null);
    }

    /// <summary>Whether the two who have just played may have a rematch.</summary>
    public bool MayMeetAgain(HostedMatch match)
    {
        var (home, away) = (match.Seats[0], match.Seats[1]);
        if (match.Terms.League is { } league) return world.LeagueMatches.Opponents(league, home.Account).Exists(member => member.Id == away.Account);
        return match.Terms.Arena is null || away.IsBot || MayMeet(home.Account, away.Account, match.Terms);
    }
}
