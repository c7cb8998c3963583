/*
 * Holds one user's results and rating for a table, and defines the order of that table. Rank sorts
 * a list in place through CompareTo and then writes each Ordinal, so the places are only as fresh
 * as the last call: a later change of Rating or Wins doesn't move anybody.
 */
using Newtonsoft.Json;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Core.Records.Competition;

/// <summary>A user's line in one of the tables. Sorts the best first.</summary>
public sealed class VorizaUserScore : IComparable<VorizaUserScore>
{
    public VorizaUserScore()
    {
    }

    /// <summary>Copies all but the match results.</summary>
    public VorizaUserScore(VorizaUserScore from)
    {
        Ordinal = from.Ordinal;
        UserId = from.UserId;
        // Copies the reference, as with League below: both scores share one SimpleUser, and a
        // change to it shows in both.
        User = from.User;
        ScoreGroup = from.ScoreGroup;
        Score = from.Score;
        TeamName = from.TeamName;
        Wins = from.Wins;
        Losses = from.Losses;
        Draws = from.Draws;
        MatchesPlayed = from.MatchesPlayed;
        XP = from.XP;
        Level = from.Level;
        MaxRating = from.MaxRating;
        RatingOrigin = from.RatingOrigin;
        Rating = from.Rating;
        League = from.League;
    }

    /// <summary>The place in the table, from 1; 0 for none.</summary>
    public int Ordinal { get; set; }

    public string UserId { get; set; } = null!;
    public SimpleUser? User { get; set; }
    public string ScoreGroup { get; set; } = null!;
    public int Score { get; set; }
    public string TeamName { get; set; } = null!;
    public int Wins { get; set; }
    public int Losses { get; set; }
    public int Draws { get; set; }
    public int MatchesPlayed { get; set; }
    public long XP { get; set; }
    public int Level { get; set; }
    public int MaxRating { get; set; }
    public RatingOrigin RatingOrigin { get; set; }
    public int Rating { get; set; }
    public Arena? League { get; set; }

    [JsonConverter(typeof(ConcreteListConverter<MatchResult, MatchResult>))]
    public List<MatchResult> MatchResults { get; set; } = null!;

    /// <summary>Sorts a table and numbers its lines.</summary>
    public static void Rank(List<VorizaUserScore> scores)
    {
        scores.Sort();
        // Equal ratings don't share a place: the lines get 1, 2, 3 without gaps or repeats.
        for (var i = 0; i < scores.Count; i++)
            scores[i].Ordinal = i + 1;
    }

    public int CompareTo(VorizaUserScore? other)
    {
        if (other is null) return -1;
        // Comes before the numbers, so two lines of one user count as equal even if their ratings
        // differ.
        if (other.UserId == UserId) return 0;
        // The other's values stand on the left to sort downwards: 1200 here against 1100 there
        // gives a negative result, and this line comes first. At equal ratings 5 wins and 2 losses
        // (3) beat 4 and 3 (1); after that, more matches win.
        var better = (other.Rating, other.Wins - other.Losses, other.MatchesPlayed).CompareTo((Rating, Wins - Losses, MatchesPlayed));
        // Users with equal numbers are ordered by id, not by where the sort happened to find them.
        return better != 0 ? better : string.Compare(UserId, other.UserId, StringComparison.CurrentCulture);
    }
}
