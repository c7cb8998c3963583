/*
 * Tests the tool controls, which are declared anew by calls on each pass instead of being kept as
 * objects. The constructor hooks Show into the app's ToolGui; Show passes the current values in
 * and stores the returned ones in the fields, which the tests read after simulated input.
 * Positions count from the top left here, so At turns them over for the pointer, whose y grows
 * upwards.
 */
using Zendria.Engine.Graphics;
using Zendria.Engine.Ui.Styling;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Engine.Tests.Ui;

public sealed class ToolGuiTests : IDisposable
{
    private readonly UiFixture _ui = new();
    private readonly List<string> _heard = [];
    private string _text = "10";
    private int _chosen;
    private float _points = 1;

    public ToolGuiTests() => ToolGui.Of(_ui.App).Passing += Show;

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void A_click_reaches_only_the_first_control_and_beside_the_panel_the_game()
    {
        // Fills the whole canvas under the panel, so it hears every click that the panel lets
        // through.
        _ui.Root.AddButton("Below", "", Theme.Buttons.Plain, () => _heard.Add("game")).Fill();
        _ui.ClickAt(At(50, 20));
        Assert.Equal(["save", "changed"], _heard);
        _ui.ClickAt(At(150, 60));
        Assert.Equal(1, _chosen);
        // The toolbar click can add another "changed", because the list is not empty then.
        _heard.Clear();
        // Pressed on "Save" and released beside the panel, this must count for neither the control
        // nor the game.
        _ui.Drag(At(50, 20), At(50, 400));
        Assert.Empty(_heard);
        _ui.ClickAt(At(50, 400));
        Assert.Equal(["game"], _heard);
    }

    [Fact]
    public void A_field_takes_the_keys_until_the_next_press_elsewhere()
    {
        _ui.ClickAt(At(100, 100));
        Assert.True(_ui.Events.IsTyping);
        _ui.Type("5!");
        _ui.Tap(Engine.Input.Key.Backspace);
        Assert.Equal("105", _text);
        _ui.ClickAt(At(400, 600));
        Assert.False(_ui.Events.IsTyping);
        _ui.Type("7");
        Assert.Equal("105", _text);
    }

    [Fact]
    public void A_slider_follows_the_pointer_beyond_its_ends()
    {
        // The slider is 200 wide and runs from 0 to 10, so a press at 100 gives 5.
        _ui.PressAt(At(100, 140));
        Assert.Equal(5, _points, 0.01f);
        // The button is still held, so the slider keeps following though the pointer has left its
        // row, and stops at 10.
        _ui.Input.Move(At(600, 500));
        _ui.Step();
        Assert.Equal(10, _points);
    }

    private void Show(ToolGui gui)
    {
        var rows = new ToolRows(new Rect(0, 5, 200, 200), height: 36);
        if (gui.Button(rows.Next(), "Save")) _heard.Add("save");
        // Lies exactly on "Save". The control declared first takes the click, so "hidden" must
        // never be heard.
        if (gui.Button(new Rect(0, 5, 200, 36), "Hidden")) _heard.Add("hidden");
        rows.NewRow();
        _chosen = gui.Toolbar(rows.Next(), _chosen, ["Home", "Away"]);
        rows.NewRow();
        gui.Label(rows.Next(50), "Time");
        _text = gui.TextField(rows.Next(-54), _text);
        rows.NewRow();
        _points = gui.Slider(rows.Next(), _points, 0, 10);
        // The check for an empty list keeps tests that never press "Save" free of this entry.
        if (gui.HasChanged && _heard.Count > 0) _heard.Add("changed");
    }

    // The canvas has a pixel for each unit.
    private static Vector2 At(float x, float y) => new(x, 1280 - y);
}
