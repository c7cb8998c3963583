/*
 * Checks which object the event system gives the pointer to: clicks, presses, hovering, and the
 * search through FindAll. Each test builds its objects on the fixture's canvas, whose middle is
 * (360, 640) with y growing upwards, and then moves or presses the simulated pointer. Button tests
 * count clicks through a callback, while Recorder notes the raw calls in their order.
 */
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Tests.Ui;

public sealed class PointerTests : IDisposable
{
    private readonly UiFixture _ui = new();

    [Fact]
    public void Button_hears_a_click_on_what_lies_inside_it()
    {
        var clicks = 0;
        var button = _ui.Root.AddButton("Play", "PLAY", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 300, 100);
        // The middle of the button is where its label lies, so the press has to find its way from
        // there to the button.
        _ui.Click(button.Object);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_press_at_the_very_edge_counts_though_the_button_shrinks_under_it()
    {
        var clicks = 0;
        _ui.Root.AddButton("Play", "PLAY", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 300, 100);
        // The button ends 150 units right of the middle, so this point is only 2 units inside.
        // After the 20 steps the shrunken button no longer reaches it, but the click must still
        // count.
        _ui.PressAt(new Vector2(360 + 148, 640));
        _ui.Step(20);
        _ui.Input.Release(MouseButton.Left);
        _ui.Step();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_press_that_something_has_covered_meanwhile_is_no_click()
    {
        var clicks = 0;
        var button = _ui.Root.AddButton("Play", "PLAY", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 300, 100);
        _ui.PressAt(UiFixture.MiddleOf(button.Object));
        // Added after the button, the panel lies over it when the mouse is released, so press and
        // release no longer meet the same thing.
        _ui.Root.AddPanel("Box", Theme.Panels.Card);
        _ui.Step();
        _ui.Input.Release(MouseButton.Left);
        _ui.Step();
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Release_goes_to_what_was_pressed_and_is_no_click_elsewhere()
    {
        // The two squares of 100 units have their middles 400 apart, so the pointer is never over
        // both.
        var (recorder, other) = (AddRecorder("Pressed", 200), AddRecorder("Other", -200));
        _ui.PressAt(UiFixture.MiddleOf(recorder.Object));
        _ui.Input.Move(UiFixture.MiddleOf(other.Object));
        _ui.Step();
        _ui.Input.Release(MouseButton.Left);
        _ui.Step();
        // The pressed object gets "up" though the pointer has left it. The missing "click" is part
        // of the check.
        Assert.Equal(["enter", "down", "exit", "up"], recorder.Heard);
        Assert.Equal(["enter"], other.Heard);
    }

    /// <summary>
    /// The first four rows each spoil one condition, and one is enough to stop the click. The last
    /// shows that a group which is barely visible still takes it.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, 1, 0)] // not interactable
    [InlineData(true, false, true, 1, 0)] // the pointer passes through
    [InlineData(true, true, false, 1, 0)] // inactive
    [InlineData(true, true, true, 0, 0)] // faded out
    [InlineData(true, true, true, 0.1f, 1)]
    public void Group_decides_about_clicks(bool interactable, bool catches, bool active, float alpha, int expected)
    {
        var clicks = 0;
        var group = _ui.Root.AddGroup("Group");
        group.AddComponent<CanvasGroup>(g => (g.Interactable, g.CatchesPointer, g.Alpha) = (interactable, catches, alpha));
        group.SetActive(active);
        var button = group.AddButton("Button", "OK", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 200, 90);
        _ui.Click(button.Object);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void Find_all_lists_the_topmost_first_also_when_turned_and_scaled()
    {
        var below = _ui.Root.AddPanel("Below", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 400, 40);
        // Turned by 90 degrees, the strip of 400 x 40 stands upright and covers x 340 to 380 and y
        // 440 to 840. The child's offset of 150 to the right now leads upwards, to (360, 790).
        below.Transform.LocalAngles = new Vector3(0, 0, 90);
        var above = below.Object.AddPanel("Above", Theme.Panels.Card).Centered(Anchor.Center, 150, 0, 20, 20);
        above.Transform.LocalScale = new Vector3(2);
        List<SceneObject> found = [];
        // This is 15 above the child's middle: outside its plain half height of 10, but inside the
        // doubled one of 20.
        _ui.Events.FindAll(new Vector2(360, 640 + 165), found);
        Assert.Equal([above.Object, below.Object], found);
        // The strip would reach this point only if it were not turned. The list still holds two
        // objects from before, so the check also shows that FindAll empties it first.
        _ui.Events.FindAll(new Vector2(360 + 150, 640), found);
        Assert.Empty(found);
    }

    [Fact]
    public void Mask_hides_from_the_pointer_unless_it_is_off()
    {
        var window = _ui.Root.AddPanel("Window", Theme.Panels.Card).At(Anchor.Center, 0, 0, 100, 100);
        var mask = window.Object.AddComponent<Mask>();
        var inside = window.Object.AddPanel("Inside", Theme.Panels.Card).At(Anchor.Center, 0, 0, 400, 50);
        List<SceneObject> found = [];
        // The inner panel reaches from x 160 to 560 and the window only from 310 to 410, so x 500
        // is on the part that the mask cuts off.
        _ui.Events.FindAll(new Vector2(500, 640), found);
        Assert.Empty(found);
        mask.Enabled = false;
        _ui.Events.FindAll(new Vector2(500, 640), found);
        Assert.Equal([inside.Object], found);
    }

    public void Dispose() => _ui.Dispose();

    /// <summary>
    /// Puts a Recorder on a panel of 100 x 100; y is the distance from the canvas middle, positive
    /// upwards.
    /// </summary>
    private Recorder AddRecorder(string name, float y) =>
        _ui.Root.AddPanel(name, Theme.Panels.Card).At(Anchor.Center, 0, y, 100, 100).Object.AddComponent<Recorder>();

    /// <summary>
    /// Writes down each pointer call as it comes. Comparing the whole list also catches calls that
    /// should not have come.
    /// </summary>
    private sealed class Recorder : Component, IPointerPress, IPointerClick, IPointerHover
    {
        public List<string> Heard { get; } = [];

        public void OnPointerDown(PointerEvent press) => Heard.Add("down");

        public void OnPointerUp(PointerEvent release) => Heard.Add("up");

        public void OnPointerClick(PointerEvent click) => Heard.Add("click");

        public void OnPointerEnter(PointerEvent pointer) => Heard.Add("enter");

        public void OnPointerExit(PointerEvent pointer) => Heard.Add("exit");
    }
}
