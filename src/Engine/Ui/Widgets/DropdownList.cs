/*
 * Builds the list anew at each opening, under the nearest canvas or, without one, under the
 * drop-down itself. A cover holds a button that closes the drop-down, and on it lies the card,
 * which Place positions and Fill gives its rows. A row hands its index to the callback. The cover
 * is returned as the root, so destroying it removes the whole list.
 */
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>The open list of a drop-down. It lies over the whole canvas, and a click beside it closes it.</summary>
internal static class DropdownList
{
    private const float RowHeight = 72;
    private const int MostRows = 6;
    private const float Padding = 12;

    public static SceneObject Open(Dropdown dropdown, Action<int> choose)
    {
        var canvas = dropdown.Object.GetComponentInParent<Canvas>()?.Object ?? dropdown.Object;
        var cover = canvas.AddGroup("Drop-down list");
        cover.AddCatcher("Beside");
        cover.AddComponent<Button>(button => button.Clicked += dropdown.Close);
        var card = cover.AddPanel("Card", Theme.Panels.Card with { Radius = 26 });
        Place(card.Object.Rect, dropdown.Object.Rect, canvas.Rect, dropdown.Options.Count);
        Fill(card.Object, dropdown, choose);
        return cover;
    }

    // Below the control, or above it where there is no room.
    private static void Place(RectTransform card, RectTransform control, RectTransform canvas, int count)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetCorners(corners);
        var (low, high) = (canvas.ToLocal(corners[0]), canvas.ToLocal(corners[2]));
        // Three options give 3 * 72 + 24 + 9 = 249 units; from six on it stays at 465 and the rows
        // scroll.
        var height = Math.Min(count, MostRows) * RowHeight + Padding * 2 + 9;
        var below = low.Y - height - 6 > canvas.Rect.Min.Y;
        card.AnchorMin = card.AnchorMax = card.Pivot = Anchor.Center;
        card.SizeDelta = new Vector2(high.X - low.X, height);
        var y = below ? low.Y - 6 - height / 2 : high.Y + 6 + height / 2;
        card.LocalPosition = new Vector3((low.X + high.X) / 2, y, 0);
    }

    private static void Fill(SceneObject card, Dropdown dropdown, Action<int> choose)
    {
        var list = card.AddScrollView("Options", dropdown.Options.Count * RowHeight).Fill(Padding, Padding + 9, Padding, Padding);
        for (var i = 0; i < dropdown.Options.Count; i++)
        {
            // Each row needs its own copy, as the lambda would otherwise see the loop's variable
            // after its end.
            var index = i;
            var style = i == dropdown.Value ? Theme.Buttons.RowChosen : Theme.Buttons.Row;
            var row = list.Content.Object.AddButton("Option", style, () => choose(index)).Row(i * RowHeight + 3, RowHeight - 6, 0, 16);
            row.Content!.Object.AddLabel("Text", dropdown.Options[i], style.Text, TextAlign.Left).Fill(20, 2, 12, 2);
        }
        // Brings the chosen row to third place where it can: value 4 of 10 gives 1 - 2 / 4 = 0.5.
        // Values up to 2 give 1.
        list.VerticalPosition = 1 - Math.Clamp((dropdown.Value - 2f) / Math.Max(1, dropdown.Options.Count - MostRows), 0, 1);
    }
}
