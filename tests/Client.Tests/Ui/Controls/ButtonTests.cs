/*
 * Tests the custom button with its repeat, the busy sign and the icon that flips. Make hooks the
 * button's events to one list, so a test compares kind, number and order of the calls at once. The
 * stage supplies pointer and clock.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tests.Ui.Controls;

public sealed class ButtonTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void A_held_button_repeats_and_clicks_once()
    {
        using var stage = Make(out var button, repeats: true);
        // The second round shows that the first hold left nothing behind.
        for (var i = 0; i < 2; i++)
        {
            _calls.Clear();
            stage.Press(button);
            stage.Step(0.75f);
            stage.Release();
            // Three repeats fit into 0.75 seconds. The click comes before "up", and the repeats do
            // not replace it.
            Assert.Equal(["down", "repeat", "repeat", "repeat", "click", "up"], _calls);
        }
    }

    [Fact]
    public void A_release_beside_the_button_does_not_spoil_the_next_click()
    {
        using var stage = Make(out var button, repeats: true);
        stage.Press(button);
        // The corner of the window lies outside the button, which sits in the middle.
        stage.Release(at: Vector2.Zero);
        _calls.Clear();
        stage.Click(button);
        stage.Click(button);
        Assert.Equal(["down", "click", "up", "down", "click", "up"], _calls);
    }

    [Fact]
    public void A_button_that_is_switched_off_while_held_stops_repeating()
    {
        using var stage = Make(out var button, repeats: true);
        stage.Press(button);
        // Switched off during the hold, the button forgets the press. Neither the release nor
        // switching it on again brings a click, an "up" or a repeat.
        button.Interactable = false;
        stage.Release();
        button.Interactable = true;
        stage.Step(1);
        Assert.Equal(["down"], _calls);
    }

    [Fact]
    public void A_plain_button_only_clicks()
    {
        using var stage = Make(out var button, repeats: false);
        stage.Press(button);
        stage.Step(1);
        stage.Release();
        // Without enableRepeat the down and up events stay silent too, even though they have
        // handlers.
        Assert.Equal(["click"], _calls);
    }

    [Fact]
    public void A_busy_button_shows_its_sign_and_comes_back_with_another_text()
    {
        using var stage = Make(out var button, repeats: false);
        var spinner = button.AddBusySign();
        stage.Step(0.1f);
        spinner.StartSpinning();
        stage.Step(0.1f);
        spinner.StopSpinning("Done");
        // Spinning ends at once for the code, while the picture takes its time. After 0.11 seconds
        // the sign is still opaque and the text hidden, and 0.25 seconds later they have changed
        // places.
        Assert.False(spinner.IsSpinning);
        stage.Step(0.11f);
        Assert.Equal((1f, 0f), (spinner.spinnerImage?.Color.A, spinner.buttonText?.Color.A));
        stage.Step(0.25f);
        Assert.Equal((0f, 1f, "Done"), (spinner.spinnerImage?.Color.A, spinner.buttonText?.Color.A, spinner.buttonText?.Text));
    }

    [Fact]
    public void An_icon_changes_while_the_button_is_edge_on()
    {
        using var stage = new Stage();
        var icon = stage.Root.AddIcon(IconSet.Ball);
        var flipper = icon.Object.AddComponent<ButtonFlipper>();
        flipper.FlipTo(IconSet.Crown.Sprite);
        stage.Host.StepUntil(() => icon.Sprite == IconSet.Crown.Sprite);
        // At a width of zero nobody can see one sprite replace the other.
        Assert.Equal(0, icon.Transform.LocalScale.X, 3);
        stage.Host.Step(10);
        Assert.True(flipper.IsOpen());
        Assert.Equal(1, icon.Transform.LocalScale.X, 3);

        // An inactive object has no frames in which to turn, so the new sprite has to be there
        // right after the call.
        icon.Object.SetActive(false);
        flipper.FlipTo(IconSet.Gift.Sprite);
        Assert.Same(IconSet.Gift.Sprite, icon.Sprite);
    }

    /// <summary>
    /// The click handler is given at creation, the others are added after it, and one frame runs
    /// before the button is handed out. The caller disposes the stage.
    /// </summary>
    private Stage Make(out CustomButton button, bool repeats)
    {
        var stage = new Stage();
        var made = stage.Root.AddCustomButton("Button", "Go", Theme.Buttons.Play, () => _calls.Add("click")).At(Anchor.Center, 0, 0, 200, 100);
        made.enableRepeat = repeats;
        made.onDown += () => _calls.Add("down");
        made.onUp += () => _calls.Add("up");
        made.onRepeat += () => _calls.Add("repeat");
        stage.Host.Step();
        button = made;
        return stage;
    }
}
