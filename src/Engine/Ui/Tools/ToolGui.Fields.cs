namespace Zendria.Engine.Ui.Tools;

public sealed partial class ToolGui
{
    private readonly TextEditor _editor = new();
    private int _fields;
    // Counted from 1; 0 if none has the keys.
    private int _focused;

    /// <summary>One line of text, edited after a click; returns it as it is now.</summary>
    public string TextField(Rect place, string text)
    {
        var field = ++_fields;
        if (_app.Input.WasPressed(Input.MouseButton.Left) && place.Contains(_pressPlace))
        {
            _focused = field;
            _editor.Reset(text);
            _editor.Place(text.Length, select: false);
        }

        if (_focused == field) text = Edit(text);
        Show(place, _focused == field ? text.Insert(_editor.Caret, "|") : text, ToolStyle.Field, _focused == field);
        return text;
    }

    private string Edit(string text)
    {
        // The owner may have changed it meanwhile.
        if (_editor.Text != text) _editor.Reset(text);
        TextKeys.Edit(_editor, _app.Input, _app.Platform.Clipboard);
        HasChanged |= _editor.Text != text;
        return _editor.Text;
    }
}
