using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>A text that holds only when "Set" is clicked, and can be had back from what it describes.</summary>
/// <param name="set">Takes the text over, or says what is wrong with it.</param>
internal sealed class ValueRow(string label, Func<string> read, Action<string> set, bool hasReset = true)
{
    public const int LabelWidth = 100, ButtonWidth = 50;

    // With the gap before it.
    private const int ButtonRoom = ButtonWidth + 4;

    private string _text = "";

    public void Reset() => _text = read();

    public void Show(ToolGui gui, ToolRows rows)
    {
        gui.Label(rows.Next(LabelWidth), label);
        _text = gui.TextField(rows.Next(hasReset ? -2 * ButtonRoom : -ButtonRoom), _text);
        if (gui.Button(rows.Next(ButtonWidth), "Set")) set(_text);
        if (hasReset && gui.Button(rows.Next(), "Reset")) Reset();
        rows.NewRow();
    }
}
