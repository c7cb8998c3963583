/*
 * Tests the competition records: how a score table is ranked, which places go up or down, when a
 * round is open and how a private league is written as JSON. The tests are independent, and Score
 * builds the table entries.
 */
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Core.Tests.Records;

public sealed class LadderTests
{
    [Fact]
    public void A_table_ranks_by_rating_then_balance_then_matches_then_id()
    {
        // The list starts out of order. Balance is wins minus losses, so at rating 1100 steady (4)
        // comes before veteran (3), and a and b, equal in everything else, fall back to their IDs.
        // Best leads on rating despite a balance of -8.
        List<VorizaUserScore> table =
        [
            Score("b", 1100, wins: 9, losses: 9), Score("a", 1100, wins: 9, losses: 9), Score("veteran", 1100, wins: 10, losses: 7),
            Score("steady", 1100, wins: 5, losses: 1), Score("best", 1200, wins: 0, losses: 8),
        ];
        VorizaUserScore.Rank(table);
        Assert.Equal(["best", "steady", "veteran", "a", "b"], table.Select(score => score.UserId));
        Assert.Equal([1, 2, 3, 4, 5], table.Select(score => score.Ordinal));
        // The same user compares as equal whatever the ratings are.
        Assert.Equal(0, table[0].CompareTo(Score("best", 1, wins: 0, losses: 0)));
    }

    /// <summary>
    /// Places count from 0 and the share is rounded up: 33% of 30 is 9.9, so 10 go up (0-9) and 10
    /// go down (20-29). A group of one gets both indexes 0, and -1 means that nobody goes up.
    /// </summary>
    [Theory]
    [InlineData(33, 30, 9, 20)]
    [InlineData(20, 30, 5, 24)]
    [InlineData(0, 30, -1, 30)]
    [InlineData(10, 1, 0, 0)]
    [InlineData(10, 0, -1, 0)]
    public void Percentages_give_the_places_that_go_up_and_down(int percentage, int users, int lastPromoted, int firstRelegated)
    {
        Assert.Equal(lastPromoted, Group.GetFirstPromotedIndex(percentage, users));
        Assert.Equal(firstRelegated, Group.GetFirstRelegatedIndex(percentage, users));
    }

    [Fact]
    public void A_round_is_open_between_its_times_and_the_next_begins_after_the_pause()
    {
        var now = DateTime.UtcNow;
        Assert.True(new Group { OpeningTime = now.AddMinutes(-1), ClosingTime = now.AddMinutes(1) }.CurrentlyOpen);
        Assert.False(new Group { OpeningTime = now.AddMinutes(1), ClosingTime = now.AddMinutes(2) }.CurrentlyOpen);
        // DownTime is in milliseconds. The round closed a minute ago, so a pause of two minutes
        // still runs and one of 30 seconds is over.
        var closed = new Group { ClosingTime = now.AddMinutes(-1), DownTime = 120_000 };
        Assert.False(closed.CurrentlyOpen || closed.TimeForNewRound);
        closed.DownTime = 30_000;
        Assert.True(closed.TimeForNewRound);
        // Adding even 1 ms to DateTime.MaxValue would overflow and throw, so this case has to
        // answer false without that sum.
        Assert.False(new Group { ClosingTime = DateTime.MaxValue, DownTime = 1 }.TimeForNewRound);
    }

    [Fact]
    public void A_league_is_written_with_its_own_members_before_the_match_set_up()
    {
        var league = RecordJson.Write(new VorizaPrivateLeague { OrganizerProfitPercentage = 10 });
        Assert.StartsWith("""{"Id":null,"LeagueName":null,""", league);
        Assert.Contains("\"OrganizerProfitPercentage\":10.0,", league);
        Assert.Contains("\"Stadium\":null,\"StadiumObj\":null,", league);
        Assert.EndsWith("\"BotHome\":false}", league);
    }

    private static VorizaUserScore Score(string id, int rating, int wins, int losses) =>
        new() { UserId = id, Rating = rating, Wins = wins, Losses = losses, MatchesPlayed = wins + losses };
}
