/*
 * Drives one input field with simulated mouse, keys and clipboard, and checks its text and how
 * each edit ends. The constructor builds the field and gathers every EditEnded call in _ends, so a
 * test can compare the whole sequence, not just the last result. xUnit makes a new instance for
 * each test, so text, clipboard and _ends start afresh.
 */
using Zendria.Engine.Input;

namespace Zendria.Engine.Tests.Ui;

public sealed class InputFieldTests : IDisposable
{
    private readonly UiFixture _ui = new();
    private readonly InputField _field;
    private readonly List<(string, EditEnd)> _ends = [];

    public InputFieldTests()
    {
        _field = _ui.Root.AddInputField("Name", "Your name").At(Anchor.Center, 0, 0, 400, 70);
        _field.EditEnded += (text, end) => _ends.Add((text, end));
    }

    [Fact]
    public void Typing_replaces_the_old_text_and_enter_submits()
    {
        // Sets the text without an event; the click then selects it all, so typing replaces it.
        _field.SetWithoutNotify("old");
        _ui.Click(_field.Object);
        _ui.Type("Žir 😀");
        // The emoji is two chars in a C# string, yet one Backspace must take out both.
        _ui.Tap(Key.Backspace);
        _ui.Tap(Key.Enter);
        Assert.Equal([("Žir ", EditEnd.Submitted)], _ends);
        Assert.False(_field.IsFocused);
        // Enter ends the edit but leaves the field selected, so selection and focus are separate
        // states.
        Assert.Equal(_field, _ui.Events.Selected);
    }

    [Fact]
    public void The_first_press_selects_all_even_if_the_field_has_the_caret_already()
    {
        _field.SetWithoutNotify("old");
        _field.Focus();
        _ui.Click(_field.Object);
        _ui.Type("fox");
        Assert.Equal("fox", _field.Text);
        // Home moves the caret to the front, so "foxes" can only result if the second click puts
        // it behind the text instead of selecting all again.
        _ui.Tap(Key.Home);
        _ui.Click(_field.Object);
        _ui.Type("es");
        Assert.Equal("foxes", _field.Text);
    }

    [Fact]
    public void A_field_that_keeps_its_text_is_written_on_after_it_lost_the_keys()
    {
        _field.KeepsText = true;
        _field.Focus();
        _ui.Type("Hello");
        // Taking the selection away ends the edit. With KeepsText the next Focus goes on behind
        // "Hello" instead of selecting it for replacement.
        _ui.Events.Select(null);
        _field.Focus();
        _ui.Type(", nice");
        _ui.Events.Select(null);
        _ui.Click(_field.Object);
        _ui.Tap(Key.End);
        _ui.Type(" goal");
        Assert.Equal("Hello, nice goal", _field.Text);
    }

    [Fact]
    public void Escape_brings_the_old_text_back_and_a_click_elsewhere_keeps_the_new_one()
    {
        _field.SetWithoutNotify("old");
        _ui.Click(_field.Object);
        _ui.Type("new");
        _ui.Tap(Key.Escape);
        _ui.Click(_field.Object);
        _ui.Type("new");
        // The field covers x 160 to 560 and y 605 to 675, so this click is well outside it.
        _ui.ClickAt(new(10, 10));
        Assert.Equal([("old", EditEnd.Cancelled), ("new", EditEnd.Left)], _ends);
    }

    [Fact]
    public void Clipboard_and_selection_work_by_keys()
    {
        _ui.Click(_field.Object);
        _ui.Type("red fox");
        // Selects back over one word, "fox", and leaves the space before it in the field.
        _ui.Tap(Key.Left, control: true, shift: true);
        _ui.Tap(Key.X, control: true);
        Assert.Equal(("red ", "fox"), (_field.Text, _ui.App.Platform.Clipboard.Text));
        _ui.Tap(Key.Home);
        _ui.Tap(Key.V, control: true);
        Assert.Equal("foxred ", _field.Text);
    }

    [Fact]
    public void Limit_holds_for_typing_pasting_and_code()
    {
        _field.Limit = 4;
        _ui.Click(_field.Object);
        // The limit counts chars: three are in and the emoji needs two more, so it is left out
        // whole rather than cut in half.
        _ui.Type("abc😀");
        Assert.Equal("abc", _field.Text);
        _ui.App.Platform.Clipboard.Text = "12345\n6";
        _ui.Tap(Key.A, control: true);
        _ui.Tap(Key.V, control: true);
        Assert.Equal("1234", _field.Text);
        _field.Text = "abcdef";
        Assert.Equal("abcd", _field.Text);
    }

    [Fact]
    public void Code_raises_the_change_at_once_unless_told()
    {
        List<string> changes = [];
        _field.TextChanged += changes.Add;
        _field.Text = "a";
        // The same text again is no change, so "a" is listed once. No step runs before the check,
        // so the event must come within the assignment.
        _field.Text = "a";
        _field.SetWithoutNotify("b");
        Assert.Equal(["a"], changes);
    }

    public void Dispose() => _ui.Dispose();
}
