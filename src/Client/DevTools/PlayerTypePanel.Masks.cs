/*
 * Draws the mask rows of the player type panel and applies their clicks within the same call.
 * ShowType calls ShowMasks once per EditedMasks, which holds the chosen index and acts on the type
 * it is given. ShowPowerupMask leads from a power-up's override to the mask it names. After a
 * change of what is visible, the tiles have to be shown again through the editor.
 */
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

// The rows for movement and for kick masks.
internal sealed partial class PlayerTypePanel
{
    /// <summary>
    /// One entry of a pair is zero, so the sum in ShowSizes carries the sign of the change.
    /// </summary>
    private static readonly (string Text, int Columns, int Rows)[] s_sizes = [("W-", -2, 0), ("W+", 2, 0), ("H-", 0, -2), ("H+", 0, 2)];

    private void ShowMasks(ToolGui gui, ToolRows rows, EditedMasks masks, PlayerType type)
    {
        var isShown = gui.Toggle(rows.Next(ValueRow.LabelWidth), masks.IsShown, masks.Name + " mask");
        if (isShown != masks.IsShown)
        {
            masks.IsShown = isShown;
            _editor.ShowTiles();
        }
        ShowChoice(gui, rows, masks, type);
        ShowSizes(gui, rows, masks, type);
    }

    private void ShowChoice(ToolGui gui, ToolRows rows, EditedMasks masks, PlayerType type)
    {
        // The buttons only move this local index. Choose and the redrawing of tiles follow once,
        // at the end, if it differs from the current one.
        var (index, mask) = (masks.Current, masks.MaskOf(type));
        if (gui.Button(rows.Next(30), "<")) index--;
        gui.Label(rows.Next(90), $"#{masks.Current} ({mask.Width}x{mask.Height})");
        if (gui.Button(rows.Next(30), ">")) index++;
        if (masks.HasRoom(type) && gui.Button(rows.Next(30), "+"))
        {
            masks.Add(type);
            index = masks.CountOf(type) - 1;
        }
        rows.NewRow();
        if (index == masks.Current) return;
        masks.Choose(type, index);
        _editor.ShowTiles();
    }

    private void ShowSizes(ToolGui gui, ToolRows rows, EditedMasks masks, PlayerType type)
    {
        rows.Next(ValueRow.LabelWidth);
        foreach (var (text, columns, lines) in s_sizes)
        {
            // Read again for each button, because a Resize earlier in the loop may have changed
            // the size.
            var mask = masks.MaskOf(type);
            var side = columns == 0 ? mask.Height : mask.Width;
            // The button comes first in the condition, so it is drawn even where the size is at
            // its limit. "H-" has 0 and -2: the side is the height, the sum is negative, and
            // CanShrink decides.
            if (!gui.Button(rows.Next(45), text) || !(columns + lines > 0 ? EditedMasks.CanGrow(side) : EditedMasks.CanShrink(side))) continue;
            masks.Resize(type, columns, lines);
            _editor.ShowTiles();
        }
        rows.NewRow();
    }

    // Leads to the mask that holds while the power-up is used.
    private void ShowPowerupMask(ToolGui gui, ToolRows rows, string label, int mode, PlayerType type, int index)
    {
        // A negative index stands for no override, as ShowMask stores -1 for "N/A".
        if (index < 0) return;
        gui.Label(rows.Next(ValueRow.LabelWidth), label);
        var isChosen = gui.Button(rows.Next(), $"Mask {index}");
        rows.NewRow();
        if (!isChosen) return;
        // Modes count from one here and the array from zero, so mode 1 means _masks[0].
        var masks = _masks[mode - 1];
        while (masks.CountOf(type) <= index) masks.Add(type);
        masks.Choose(type, index);
        _editor.SetEditMode(mode);
    }
}
