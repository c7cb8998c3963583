using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The table of a group, with separators between those who go up, stay and go down.</summary>
public static class ZoneTable
{
    /// <summary>Tells the rows where the zones begin.</summary>
    /// <param name="scores">The best first.</param>
    /// <param name="division">Says how many go up and down; none for no zones.</param>
    /// <param name="separatesLeader">Whether a leader who goes up alone is separated from the others.</param>
    public static List<VorizaUserScore?> Build(IReadOnlyCollection<VorizaUserScore> scores, Division? division, bool separatesLeader)
    {
        var up = Group.GetFirstPromotedIndex(division?.PromotionCount ?? 0, scores.Count);
        var down = Group.GetFirstRelegatedIndex(division?.RelegationCount ?? 0, scores.Count);
        (GroupScoreItem.PromotionStart, GroupScoreItem.RelegationStart) = (up, down);
        List<VorizaUserScore?> rows = [.. scores];
        if (scores.Count < 2) return rows;
        var isDivided = up >= (separatesLeader ? 0 : 1);
        if (isDivided) rows.Insert(up + 1, null);
        if (down + 1 < rows.Count) rows.Insert(isDivided ? down + 1 : down, null);
        return rows;
    }

    /// <summary>The row's place in the list; -1 for a user who isn't in it.</summary>
    public static int IndexOf(this List<VorizaUserScore?> rows, string? userID) => rows.FindIndex(score => score is not null && score.UserId == userID);
}
