using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Shown while no player is selected: either the state of the match, or its rules.</summary>
internal sealed class MatchPanels(InGameEditor editor)
{
    private readonly MatchStatePanel _state = new(editor);
    private readonly RulesPanel _rules = new();
    private bool _editingRules;

    public void Refresh()
    {
        _state.Refresh();
        _rules.Refresh();
    }

    public void Show(ToolGui gui)
    {
        if (gui.Button(new Rect(5, 5, 310, 40), _editingRules ? "Switch to Match state" : "Switch to Rules")) _editingRules = !_editingRules;
        if (_editingRules) _rules.Show(gui);
        else _state.Show(gui);
    }
}
