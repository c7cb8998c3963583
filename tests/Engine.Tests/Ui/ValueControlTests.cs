/*
 * Covers the controls that hold a value (slider, toggle and dropdown) and the way Tab and the
 * other keys move between controls. Most tests hand the control a list's Add as its callback and
 * compare the whole list, so a missing, doubled or unwanted report shows up. Changes by
 * SetWithoutNotify must not appear there.
 */
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Tests.Ui;

public sealed class ValueControlTests : IDisposable
{
    private readonly UiFixture _ui = new();

    [Fact]
    public void Slider_follows_the_pointer_and_keys_in_whole_numbers()
    {
        List<float> values = [];
        var slider = _ui.Root.AddSlider("Volume", 0, 10, 2, values.Add).At(Anchor.Center, 0, 0, 460, 60);
        slider.WholeNumbers = true;
        // The press in the middle gives 5. The slider ends at x 590, so 700 gives the highest
        // value, 10. A single step keeps values between them out of the list.
        _ui.Drag(new Vector2(360, 640), new Vector2(700, 640), steps: 1);
        // Works because the press has left the slider selected: one whole number down, to 9.
        _ui.Tap(Key.Left);
        Assert.Equal([5, 10, 9], values);
    }

    [Fact]
    public void New_range_without_notify_keeps_the_new_value()
    {
        List<float> values = [];
        var slider = _ui.Root.AddSlider("Number", 0, 1, 1, values.Add);
        // Range and value change together. Held to the old range, 45 would have become 1.
        slider.SetWithoutNotify(20, 60, 45);
        Assert.Equal(45, slider.Value);
        // The value no longer fits and is pulled down to 40, and this change is reported.
        slider.Max = 40;
        Assert.Equal([40], values);
    }

    [Fact]
    public void Toggle_changes_by_click_and_key_but_not_while_disabled()
    {
        List<bool> values = [];
        var toggle = _ui.Root.AddToggle("Crowd", false, values.Add).At(Anchor.Center, 0, 0, 120, 60);
        _ui.Click(toggle.Object);
        // Keys are the game's until the player asks for the selection.
        _ui.Tap(Key.Space);
        // Tab asks for the selection, so the next Space reaches the toggle, while the one before
        // it changed nothing.
        _ui.Tap(Key.Tab);
        _ui.Tap(Key.Space);
        toggle.Interactable = false;
        _ui.Click(toggle.Object);
        toggle.SetWithoutNotify(true);
        Assert.Equal([true, false], values);
    }

    [Fact]
    public void Dropdown_opens_chooses_and_closes_beside_it()
    {
        List<int> values = [];
        // -1 means that nothing is chosen yet.
        var dropdown = _ui.Root.AddDropdown("Language", ["one", "two", "three"], -1, values.Add).At(Anchor.Center, 0, 0, 300, 70);
        _ui.Click(dropdown.Object);
        // The open list's rows are buttons named "Option" under the same root, in the order of the
        // choices, so index 1 is "two".
        var second = _ui.Root.GetComponentsInChildren<Button>().Where(button => button.Object.Name == "Option").ElementAt(1);
        _ui.Click(second.Object);
        Assert.Equal([1], values);
        Assert.False(dropdown.IsOpen);
        _ui.Click(dropdown.Object);
        Assert.True(dropdown.IsOpen);
        // Far outside the list: it closes without a new choice, so the values stay as they were.
        _ui.ClickAt(new Vector2(20, 20));
        Assert.False(dropdown.IsOpen);
        Assert.Equal([1], values);

        // Whoever has pressed something in the list, too, only wants to close it.
        _ui.Click(dropdown.Object);
        _ui.Root.GetComponentsInChildren<Button>().First(button => button.Object.Name == "Option").Select();
        // The first Escape only closes the list and is used up by that. The second finds nothing
        // open and becomes the wish to go back. Each is released in between, so that the next
        // counts as a new press.
        foreach (var isClosed in new[] { false, true })
        {
            _ui.Input.Press(Key.Escape);
            _ui.Step();
            Assert.Equal((false, isClosed), (dropdown.IsOpen, _ui.Events.WantsBack));
            _ui.Input.Release(Key.Escape);
            _ui.Step();
        }
    }

    [Fact]
    public void Keys_choose_in_a_list_that_the_mouse_has_opened()
    {
        var dropdown = _ui.Root.AddDropdown("Language", ["one", "two", "three"], 0).At(Anchor.Center, 0, 0, 300, 70);
        _ui.Click(dropdown.Object);
        _ui.Tap(Key.Down);
        var rows = _ui.Root.GetComponentsInChildren<Button>().Where(static button => button.Object.Name == "Option");
        // Down moves from value 0 to the second row, which alone has the chosen style. Enter then
        // takes it and closes the list.
        Assert.Equal([false, true, false], rows.Select(static row => row.Style == Theme.Buttons.RowChosen));
        _ui.Tap(Key.Enter);
        Assert.Equal((false, 1), (dropdown.IsOpen, dropdown.Value));
    }

    [Fact]
    public void Keys_walk_the_controls_and_skip_disabled_ones()
    {
        var left = _ui.Root.AddButton("Left", "L", Theme.Buttons.Play).At(Anchor.Center, -200, 0, 100, 80);
        _ui.Root.AddButton("Off", "O", Theme.Buttons.Play).At(Anchor.Center, 0, 0, 100, 80).Interactable = false;
        var clicks = 0;
        var right = _ui.Root.AddButton("Right", "R", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 200, 0, 100, 80);
        var below = _ui.Root.AddButton("Below", "B", Theme.Buttons.Play).At(Anchor.Center, -200, -200, 100, 80);
        var field = _ui.Root.AddInputField("Field", "").At(Anchor.Center, -200, -300, 100, 80);
        left.Select();
        _ui.Tap(Key.Tab);
        // "Off" lies between the two but is disabled, so Tab passes over it.
        Assert.Equal(right, _ui.Events.Selected);
        _ui.Tap(Key.Enter);
        Assert.Equal(1, clicks);
        _ui.Tap(Key.Tab);
        Assert.Equal(below, _ui.Events.Selected);
        _ui.Tap(Key.Tab);
        Assert.True(field.IsFocused);
        // The field has the keys now, but Shift+Tab must still lead out of it, backwards.
        _ui.Tap(Key.Tab, shift: true);
        Assert.Equal(below, _ui.Events.Selected);
        // With navigation off, the arrow key leaves the selection where it is.
        _ui.Events.SendsNavigation = false;
        _ui.Tap(Key.Right);
        Assert.Equal(below, _ui.Events.Selected);
    }

    public void Dispose() => _ui.Dispose();
}
