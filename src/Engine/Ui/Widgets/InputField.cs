using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>A text field of one line.</summary>
public partial class InputField : Control, IPointerDrag
{
    private readonly TextEditor _editor = new();
    private string _before = "";
    private int _focusFrame;

    /// <summary>Nobody has pressed the field or edited its text since it got the caret.</summary>
    private bool _isUntouched;

    /// <summary>Raised for every change, by the player or by code, before the change returns.</summary>
    public event Action<string>? TextChanged;

    public event Action<string, EditEnd>? EditEnded;

    public string Text
    {
        get => _editor.Text;
        set
        {
            if (_editor.Text == value) return;
            SetWithoutNotify(value);
            TextChanged?.Invoke(_editor.Text);
        }
    }

    public string Placeholder { get; set; } = "";

    /// <summary>Most characters; 0 for any number.</summary>
    public int Limit
    {
        get => _editor.Limit;
        set => _editor.Limit = value;
    }

    /// <summary>Shows dots in place of the text, and copies nothing.</summary>
    public bool IsPassword { get; set; }

    public bool IsReadOnly { get; set; }

    /// <summary>For texts that one goes on writing. Others are all selected at first, so that typing replaces them.</summary>
    public bool KeepsText { get; set; }

    /// <summary>The field has the caret.</summary>
    public bool IsFocused { get; private set; }

    public Panel? Face { get; set; }

    public FieldText? View { get; set; }

    protected internal override bool TakesArrows => IsFocused;

    protected internal override bool TakesText => true;

    public void SetWithoutNotify(string text)
    {
        _editor.Reset(text);
        // One goes on behind it.
        if (KeepsText) _editor.Place(_editor.Text.Length, false);
    }

    /// <summary>Selects the field and starts editing.</summary>
    public void Focus()
    {
        Select();
        if (IsFocused || !IsInteractable || !IsSelected) return;
        IsFocused = true;
        _focusFrame = App.Clock.FrameCount;
        (_before, _isUntouched) = (Text, true);
        if (!KeepsText) _editor.SelectAll();
        _typedAt = App.Clock.RealTime;
    }

    public void EndEditing(EditEnd end = EditEnd.Stopped)
    {
        if (!IsFocused) return;
        IsFocused = false;
        if (!KeepsText) _editor.Place(0, false);
        if (end == EditEnd.Cancelled) Text = _before;
        EditEnded?.Invoke(Text, end);
    }

    protected override void OnFrame()
    {
        if (IsFocused && !IsInteractable) EndEditing();
        if (IsFocused) Edit(App.Input);
        if (Face is { } face)
            face.Style = State == ControlState.Disabled ? SwitchStyles.FieldDisabled : IsFocused || ShowsFocus ? SwitchStyles.FieldActive : SwitchStyles.Field;
        View?.Show(_editor, this, CaretIsLit);
    }

    protected internal override void OnDeselected() => EndEditing(EditEnd.Left);

    protected override void OnRunningChanged(bool running)
    {
        if (!running) EndEditing();
        base.OnRunningChanged(running);
    }
}
