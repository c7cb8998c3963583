using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

internal static class TableScrolling
{
    /// <summary>Brings the highlighted user's row into the middle, or the top of the table without one.</summary>
    public static void ShowHighlighted(this GroupScoreList list, List<VorizaUserScore?> scores)
    {
        var index = Math.Max(0, scores.IndexOf(GroupScoreItem.HighlightedID));
        if (index < list.ItemControllers.Count) list.ItemControllers[index].RefreshData();
        list.ShowRow(index);
    }

    /// <summary>Brings a row into the middle. A wide window begins with a whole row.</summary>
    public static void ShowRow<T>(this QovListContainer<T> list, int index)
    {
        if (list.myScroller is { } scroller)
        {
            scroller.VerticalPosition = list.CalculateNormalizedVerticalPosition(index);
            var hidden = scroller.Content.Rect.Height - scroller.Viewport.Rect.Height;
            if (list.App.Graphics.IsWide && hidden > 0 && MathF.Round((1 - scroller.VerticalPosition) * hidden / list.itemSize.Y) is > 0 and var above)
                scroller.VerticalPosition = 1 - (list.paddingTop / 2 + above * list.itemSize.Y) / hidden;
        }
        list.UpdateVisibility();
    }
}
