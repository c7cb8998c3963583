using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

internal static class TableScrolling
{
    /// <summary>Brings the highlighted user's row into the middle, or the top of the table without one.</summary>
    public static void ShowHighlighted(this GroupScoreList list, List<VorizaUserScore?> scores)
    {
        var index = Math.Max(0, scores.IndexOf(GroupScoreItem.HighlightedID));
        if (index < list.ItemControllers.Count) list.ItemControllers[index].RefreshData();
        list.myScroller?.VerticalPosition = list.CalculateNormalizedVerticalPosition(index);
        list.UpdateVisibility();
    }
}
