/*
 * Plays with a ring colour picker on a stage by tap, drag, wheel and time, and checks its
 * selection and what its listener hears. The constructor leaves each test with twelve colours,
 * number 5 selected and the picker closed. A press opens it and reports a start; the end is
 * reported only when it closes, after a timeout or a press beside it.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.Tests.Ui;
using Zendria.Engine.Ui.Styling;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tests.Customization.Editing;

public sealed class RingColorPickerTests : IDisposable
{
    private readonly Listener _listener = new();
    private readonly Stage _stage = new();
    private readonly RingColorPicker _picker;

    public RingColorPickerTests()
    {
        // The red of each colour is its index, so a test can read from a colour which one it is.
        _picker = _stage.Root.AddRingPicker("Picker", Anchor.Left, new Vector2(60, 0), 80, bendsLeft: false);
        (_picker.listener, _picker.colorOptions) = (_listener, [.. Enumerable.Range(0, 12).Select(i => new Color(i, 0, 0))]);
        _picker.resetTo(5);
        _stage.Step(0.1f);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_dots_show_the_neighbours_and_a_tap_on_one_chooses_it()
    {
        // Nine dots run downwards in number around the selection: dot 4 in the middle shows 5, and
        // dot 8 shows 9 - 8 = 1.
        Assert.Equal([9, 8, 7, 6, 5, 4, 3, 2, 1], _picker.dotColors.Select(color => (int)color.R));
        _stage.Click(_picker);
        _stage.Step(0.5f);
        var dots = _picker.Object.GetComponentsInChildren<DotWrapper>();
        _stage.Click(dots.Single(dot => dot.myID == 8));
        Assert.Equal((1, 1f), (_picker.selection, _picker.selectedColor.R));
        // The tap on a dot changes the selection but leaves the picker open, so no end is reported
        // yet.
        Assert.Equal(["start 5"], _listener.Calls);
    }

    /// <summary>
    /// At 80 pixels a dot, 0.6 is a drag of 48 pixels and rounds to a whole step. The ring has no
    /// ends: from 11 it goes on to 0, and from 0 back to 11.
    /// </summary>
    [Theory]
    [InlineData(5, 0.6f, 6)]
    [InlineData(5, -0.6f, 4)]
    [InlineData(11, 0.6f, 0)]
    [InlineData(0, -0.6f, 11)]
    public void A_drag_of_over_half_a_dot_is_one_step(int start, float dots, int end)
    {
        _picker.resetTo(start);
        _stage.Press(_picker);
        _stage.Host.App.Input.Move(GalleryScript.MiddleOf(_picker.Object) + new Vector2(0, 80 * dots));
        _stage.Step(0.3f);
        Assert.Equal(end, _picker.selection);
        // Held still, it isn't flicked any more.
        _stage.Release();
        _stage.Step(1);
        Assert.Equal(end, _picker.selection);
    }

    /// <summary>
    /// The wheel counts against the numbers: a notch of +1 leads from 5 to 4.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(-1, 6)]
    public void A_notch_of_the_mouse_wheel_is_one_step(int notches, int end)
    {
        // The press and release open the picker first, so that the wheel has something to turn.
        _stage.Press(_picker);
        _stage.Step(0.2f);
        _stage.Release();
        _stage.Host.App.Input.Scroll(notches);
        _stage.Step(1);
        Assert.Equal(end, _picker.selection);
    }

    [Fact]
    public void It_closes_a_while_after_the_release()
    {
        _stage.Press(_picker);
        // Held this long, it has to stay open, as the timeout runs only from the release.
        _stage.Step(3);
        _stage.Release();
        // Stops 0.1 seconds short of the timeout. The next step of 0.2 goes 0.1 past it.
        _stage.Step(_picker.openTimeout - 0.1f);
        Assert.True(_picker.IsOpen);
        _stage.Step(0.2f);
        Assert.False(_picker.IsOpen);
        Assert.Equal(["start 5", "end 5"], _listener.Calls);
        // Its hidden dots leave what lies behind them alone.
        foreach (var dot in _picker.Object.GetComponentsInChildren<DotWrapper>().Where(static dot => dot.myID != 4)) _stage.Click(dot);
        Assert.Equal(2, _listener.Calls.Count);
    }

    [Fact]
    public void A_press_beside_it_closes_it_and_does_nothing_else()
    {
        var presses = 0;
        var button = _stage.Root.AddButton("Shop", Theme.Buttons.Normal, () => presses++).Centered(Anchor.Center, 100, 0, 80, 80);
        _stage.Click(_picker);
        // This click is used up by closing the picker. Only the next one reaches the button.
        _stage.Click(button);
        Assert.Equal((false, 0), (_picker.IsOpen, presses));
        _stage.Click(button);
        Assert.Equal(1, presses);
    }

    private sealed class Listener : RingColorPicker.ValueListener
    {
        public List<string> Calls { get; } = [];

        public void ColorEditingStart(RingColorPicker sender, int value, Color color) => Calls.Add($"start {value}");

        public void ColorEditingEnd(RingColorPicker sender, int value, Color color) => Calls.Add($"end {value}");

        /// <summary>
        /// Left out of the list, so that Calls holds nothing but starts and ends.
        /// </summary>
        public void ColorEditingValueChanged(RingColorPicker sender, int value, Color color) { }
    }
}
