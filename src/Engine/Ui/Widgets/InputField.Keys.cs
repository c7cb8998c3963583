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
        var isFirst = !KeepsText && (!IsFocused || _isUntouched);
        Focus();
        _isUntouched = false;
        // The first press selects all, so that typing replaces; the next one places the caret.
        if (!isFirst) PlaceCaret(press, App.Input.Shift);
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
        TextKeys.Edit(_editor, input, App.Platform.Clipboard, IsReadOnly, IsPassword);
        if (caret != _editor.Caret) (_typedAt, _isUntouched) = (App.Clock.RealTime, false);
        if (text != Text) TextChanged?.Invoke(Text);
        // The key that has led here belongs to the field before.
        if (App.Clock.FrameCount == _focusFrame) return;
        if (input.WasPressed(Key.Escape)) EndEditing(EditEnd.Cancelled);
        else if (input.WasPressed(Key.Enter) || input.WasPressed(Key.KeypadEnter)) EndEditing(EditEnd.Submitted);
    }
}
