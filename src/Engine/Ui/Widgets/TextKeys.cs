/*
 * Turns one step's input into calls on a TextEditor, which holds all the state. The caret moves
 * first, then the clipboard is served, then typing and deleting follow, so each stage works on the
 * selection the earlier one left. Select all and copy in the same step therefore copies the whole
 * text.
 */
using Zendria.Engine.Input;
using Zendria.Engine.Platform;

namespace Zendria.Engine.Ui;

/// <summary>What typing and the editing keys do to a text.</summary>
internal static class TextKeys
{
    /// <param name="editor">Whose text the keys go to.</param>
    /// <param name="input">This step's keys.</param>
    /// <param name="clipboard">For copying and pasting.</param>
    /// <param name="isReadOnly">Only moves, selects and copies.</param>
    /// <param name="isSecret">Copies nothing.</param>
    public static void Edit(TextEditor editor, InputState input, IClipboard clipboard, bool isReadOnly = false, bool isSecret = false)
    {
        // Control together with Alt doesn't count, because AltGr can arrive as that pair and types
        // characters on many keyboards.
        var command = input.Control && !input.Alt || input.IsHeld(Key.LeftSuper) || input.IsHeld(Key.RightSuper);
        MoveCaret(editor, input, command);
        if (command) UseClipboard(editor, input, clipboard, isReadOnly, isSecret);
        if (!isReadOnly) Type(editor, input, command);
    }

    private static void MoveCaret(TextEditor editor, InputState input, bool command)
    {
        if (input.WasTyped(Key.Left)) editor.Move(-1, command, input.Shift);
        if (input.WasTyped(Key.Right)) editor.Move(1, command, input.Shift);
        // A single line has no line above or below, so Up and Down go to its ends.
        if (input.WasTyped(Key.Home) || input.WasTyped(Key.Up)) editor.Place(0, input.Shift);
        if (input.WasTyped(Key.End) || input.WasTyped(Key.Down)) editor.Place(editor.Text.Length, input.Shift);
        if (command && input.WasPressed(Key.A)) editor.SelectAll();
    }

    private static void Type(TextEditor editor, InputState input, bool command)
    {
        if (input.WasTyped(Key.Backspace)) editor.Delete(-1, command);
        if (input.WasTyped(Key.Delete)) editor.Delete(1, command);
        // While a command key is held, the letter of a shortcut must not land in the text.
        if (!command && input.TypedText.Length > 0) editor.Insert(input.TypedText);
    }

    private static void UseClipboard(TextEditor editor, InputState input, IClipboard clipboard, bool isReadOnly, bool isSecret)
    {
        var cut = input.WasPressed(Key.X);
        // A secret text is not cut either: the selection stays, as nothing could be pasted back.
        if ((cut || input.WasPressed(Key.C)) && !isSecret && editor.SelectedText.Length > 0)
        {
            clipboard.Text = editor.SelectedText;
            // In a read-only text, cutting only copies.
            if (cut && !isReadOnly) editor.Insert("");
        }
        // Pasting replaces the selection and obeys the editor's limit and its one-line rule.
        if (input.WasTyped(Key.V) && !isReadOnly) editor.Insert(clipboard.Text);
    }
}
