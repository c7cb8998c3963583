/*
 * Tests the controls that take numbers and text, and the small components that add keys or copying
 * to them. Keys and clicks go through a stage, and the tests look at values, focus and how often
 * an event fired. Copying needs the whole hub instead, because it also shows a banner.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tests.Ui.Controls;

public sealed class FieldTests
{
    [Fact]
    public void More_at_the_end_keeps_the_number_and_tells()
    {
        using var stage = MakeSpinner(out var spinner, 29);
        var told = 0;
        spinner.valueChanged += () => told++;
        stage.Click(spinner.btnMore!);
        // From 29 one press reaches the end of the range, tells once and switches the button off.
        Assert.Equal((30, 1, false), (spinner.Value, told, spinner.btnMore!.IsInteractable));
        // Switched on by force, the button can be pressed at the end. The number stays 30, but the
        // listeners are told again.
        spinner.btnMore.Interactable = true;
        stage.Click(spinner.btnMore);
        Assert.Equal((30, 2), (spinner.Value, told));
        // A narrower range pulls the number along: 30 becomes 20, with a third call and a new
        // text.
        spinner.SetRange(1, 20);
        Assert.Equal((20, 3, "20"), (spinner.Value, told, spinner.txtNumber!.Text));
    }

    [Theory]
    [InlineData("12a", 5, 0)]
    [InlineData("", 5, 1)]
    [InlineData("12", 12, 1)]
    [InlineData("99", 30, 1)]
    public void Only_a_number_is_taken_from_the_field(string typed, int number, int tells)
    {
        // The spinner starts at 5. "12a" is dropped without a word, an empty field keeps 5 but
        // tells, and "99" is cut to the upper end, 30.
        using var stage = MakeSpinner(out var spinner, 5);
        var told = 0;
        spinner.valueChanged += () => told++;
        stage.Click(spinner.txtNumber!);
        spinner.txtNumber!.Text = typed;
        stage.Host.Press(Key.Enter);
        Assert.Equal((number, tells), (spinner.Value, told));
    }

    [Theory]
    [InlineData(Key.Enter, 1)]
    [InlineData(Key.Escape, 0)]
    [InlineData(Key.Tab, 0)]
    public void Only_Enter_submits(Key key, int expected)
    {
        using var stage = new Stage();
        var field = stage.Root.AddInputField<InputFieldSubmitOnly>("Field", "").At(Anchor.Center, 0, 0, 200, 60);
        // Gives Tab somewhere to go.
        stage.Root.AddInputField("Next", "").At(Anchor.Center, 0, -200, 200, 60);
        var submitted = 0;
        field.submitted += _ => submitted++;
        stage.Click(field);
        stage.Host.Press(key);
        Assert.Equal(expected, submitted);
        // The field loses the focus with all three keys, so losing it cannot be what submits.
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void Tab_and_Enter_go_from_field_to_field()
    {
        using var stage = new Stage();
        InputField[] fields = [.. Enumerable.Range(0, 3).Select(i => stage.Root.AddInputField($"{i}", "").At(Anchor.Center, 0, -100 * i, 200, 60))];
        // Just the middle field passes Enter on. Tab is the business of GUITabNav on the root.
        fields[1].Object.AddComponent<EnterHandler>();
        var navigation = stage.Root.AddComponent<GUITabNav>();
        stage.Click(fields[0]);
        stage.Host.Press(Key.Tab);
        Assert.True(fields[1].IsFocused);
        stage.Host.Press(Key.Enter);
        Assert.True(fields[2].IsFocused);
        // Shift is held down and not released, so the next Tab goes backwards, from the third
        // field to the second.
        stage.Host.App.Input.Press(Key.LeftShift);
        stage.Host.Press(Key.Tab);
        Assert.True(fields[1].IsFocused);

        // With both helpers off, the event system has to be sending navigation itself, or the keys
        // would move nothing.
        fields[1].Object.GetComponent<EnterHandler>()!.Enabled = navigation.Enabled = false;
        Assert.True(EventSystem.Of(stage.Host.App).SendsNavigation);
    }

    [Fact]
    public void Enter_presses_only_the_selected_button()
    {
        using var stage = new Stage();
        var clicks = 0;
        var button = stage.Root.AddCustomButton("Button", "Go", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 200, 60);
        var other = stage.Root.AddInputField("Field", "").At(Anchor.Center, 0, 200, 200, 60);
        button.Object.AddComponent<EnterHandler>();
        // The focus lies in the field, so the handler on the button has to ignore this Enter.
        stage.Click(other);
        stage.Host.Press(Key.Enter);
        Assert.Equal(0, clicks);
        button.Select();
        stage.Host.Press(Key.Enter);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_click_copies_the_text()
    {
        using var hub = new HubFixture().Opened("play");
        var label = hub["play"].Object.AddLabel("Code", "ZND-1", Theme.Texts.Strong).At(Anchor.Center, 0, 0, 200, 60);
        label.Object.AddComponent<ClickToCopy>();
        hub.Host.Step();
        // Clicks the object directly, without a pointer, so nothing lying above it matters.
        EventSystem.Click(label.Object);
        Assert.Equal("ZND-1", hub.Host.App.Platform.Clipboard.Text);
        Assert.Equal(["Notification"], hub.TakeBanners());
        Assert.Empty(hub.Host.Errors);
    }

    /// <summary>
    /// The range is 1 to 30, which the expected numbers above rely on. The caller disposes the
    /// stage.
    /// </summary>
    private static Stage MakeSpinner(out NumberSpinner spinner, int value)
    {
        var stage = new Stage();
        spinner = stage.Root.AddNumberSpinner("Spinner", 1, 30, value).At(Anchor.Center, 0, 0, 300, 80);
        stage.Host.Step();
        return stage;
    }
}
