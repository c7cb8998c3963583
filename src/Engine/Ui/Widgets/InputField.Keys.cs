using System.Numerics;
using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

public partial class InputField
{
    private float _typedAt;

    // Steady while typing, then half a second on, half a second off.
    private bool CaretIsLit => IsFocused && (App.Clock.RealTime - _typedAt) % 1 < 0.5f;

    public override void OnPointerDown(PointerEvent press)
    {
        base.OnPointerDown(press);
        if (press.Button != MouseButton.Left || !IsInteractable) return;
        var wasFocused = IsFocused;
        Focus();
        // The first press selects all, so that typing replaces; the next one places the caret.
        if (wasFocused) PlaceCaret(press, App.Input.Shift);
    }

    public void OnDrag(PointerEvent drag)
    {
        if (IsFocused) PlaceCaret(drag, true);
    }

    /// <summary>Enter while the field is selected but not edited.</summary>
    protected internal override void OnSubmit()
    {
        // The same key press may have ended the editing a moment ago.
        if (!IsFocused) Focus();
    }

    private void PlaceCaret(PointerEvent pointer, bool select)
    {
        if (View == null) return;
        _editor.Place(View.FindCaret(Transform.ToLocal(new Vector3(pointer.Position, 0))), select);
        _typedAt = App.Clock.RealTime;
    }

    private void Edit(InputState input)
    {
        var (text, caret) = (Text, _editor.Caret);
        var command = input.Control && !input.Alt || input.IsHeld(Key.LeftSuper) || input.IsHeld(Key.RightSuper);
        MoveCaret(input, command);
        if (command) UseClipboard(input);
        if (!IsReadOnly) Type(input, command);
        if (caret != _editor.Caret) _typedAt = App.Clock.RealTime;
        if (text != Text) TextChanged?.Invoke(Text);
        if (input.WasPressed(Key.Escape)) EndEditing(EditEnd.Cancelled);
        else if (input.WasPressed(Key.Enter) || input.WasPressed(Key.KeypadEnter)) EndEditing(EditEnd.Submitted);
    }

    private void MoveCaret(InputState input, bool command)
    {
        if (input.WasTyped(Key.Left)) _editor.Move(-1, command, input.Shift);
        if (input.WasTyped(Key.Right)) _editor.Move(1, command, input.Shift);
        if (input.WasTyped(Key.Home) || input.WasTyped(Key.Up)) _editor.Place(0, input.Shift);
        if (input.WasTyped(Key.End) || input.WasTyped(Key.Down)) _editor.Place(Text.Length, input.Shift);
        if (command && input.WasPressed(Key.A)) _editor.SelectAll();
    }

    private void Type(InputState input, bool command)
    {
        if (input.WasTyped(Key.Backspace)) _editor.Delete(-1, command);
        if (input.WasTyped(Key.Delete)) _editor.Delete(1, command);
        if (!command && input.TypedText.Length > 0) _editor.Insert(input.TypedText);
    }

    private void UseClipboard(InputState input)
    {
        var clipboard = App.Platform.Clipboard;
        var cut = input.WasPressed(Key.X);
        if ((cut || input.WasPressed(Key.C)) && !IsPassword && _editor.SelectedText.Length > 0)
        {
            clipboard.Text = _editor.SelectedText;
            if (cut && !IsReadOnly) _editor.Insert("");
        }
        if (input.WasTyped(Key.V) && !IsReadOnly) _editor.Insert(clipboard.Text);
    }
}
