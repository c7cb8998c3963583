using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>A button that shows the chosen row and opens the list of all rows below it. Only one list is open at a time.</summary>
public sealed class ComboBox(Rect rect, IReadOnlyList<string> listContent, ToolStyle listStyle)
{
    private static ComboBox? s_open;

    public bool IsOpen => s_open == this;

    public int SelectedItemIndex { get; set; }

    /// <summary>Draws the drop-down in this pass.</summary>
    /// <returns>The chosen row.</returns>
    public int Show(ToolGui gui)
    {
        // Asked first: the click that opens the list doesn't close it again.
        var isDone = IsOpen && gui.IsReleased;
        if (gui.Button(rect, listContent[SelectedItemIndex])) s_open = this;
        if (IsOpen) ShowList(gui);
        if (isDone) s_open = null;
        return SelectedItemIndex;
    }

    private void ShowList(ToolGui gui)
    {
        var height = listStyle.HeightOf(listContent[0]);
        var list = new Rect(rect.Min.X, rect.Min.Y + rect.Height, rect.Width, height * listContent.Count);
        gui.Box(list);
        SelectedItemIndex = gui.SelectionGrid(list, SelectedItemIndex, listContent, listStyle);
    }
}
