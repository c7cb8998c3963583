/*
 * Feeds clicks, keys, text and wheel turns into the input of a headless app and reads back what
 * the game sees. Events are put in between steps and wait there until _host.Step() hands them on.
 * The tests therefore step first and read afterwards.
 */
using Zendria.Engine.Input;

namespace Zendria.Engine.Tests.Input;

public sealed class InputStateTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// With 640 rows the numbers run from 0 to 639, so the top row 0 becomes 640 - 1 - 0 = 639.
    /// </summary>
    [Theory]
    [InlineData(0, 639)]
    [InlineData(639, 0)]
    public void The_pointer_counts_from_the_lower_edge(int fromTop, int fromBottom) =>
        Assert.Equal(new Vector2(10, fromBottom), Window.FromTop(new Vector2(10, fromTop), 640));

    /// <summary>
    /// Both clicks and the last move are waiting before the first step. A step takes one press or
    /// one release, and the move to 90 must not overtake them, so the clicks are still seen at 10.
    /// </summary>
    [Fact]
    public void A_quick_double_click_reaches_the_steps_one_by_one()
    {
        var input = _host.App.Input;
        input.Move(new Vector2(10, 20));
        for (var i = 0; i < 2; i++)
        {
            input.Press(MouseButton.Left);
            input.Release(MouseButton.Left);
        }
        input.Move(new Vector2(90, 90));

        var seen = "";
        for (var i = 0; i < 5; i++)
        {
            _host.Step();
            seen += input.WasPressed(MouseButton.Left) ? "P" : input.WasReleased(MouseButton.Left) ? "R" : "-";
            Assert.Equal(i < 4 ? 10 : 90, input.PointerPosition.X);
        }
        Assert.Equal("PRPR-", seen);
    }

    [Fact]
    public void Keys_text_and_wheel_reach_one_step()
    {
        var input = _host.App.Input;
        input.Press(Key.A);
        // The line break is dropped from the text, while the emoji, which is two chars long, stays
        // whole.
        input.Type("a😀\n");
        input.Scroll(1);
        _host.Step();
        Assert.Equal("a😀", input.TypedText.ToString());
        Assert.Equal(0.1f, input.Wheel);
        Assert.True(input.WasPressed(Key.A) && input.IsHeld(Key.A));
        // A repeat counts as typed but not as a new press.
        input.Repeat(Key.A);
        _host.Step();
        Assert.True(input.TypedText.IsEmpty);
        Assert.Equal(0, input.Wheel);
        Assert.True(input.WasTyped(Key.A) && !input.WasPressed(Key.A) && input.IsHeld(Key.A));
    }

    [Theory]
    [InlineData(Key.Tab)]
    [InlineData(Key.Enter)]
    public void A_key_that_leads_on_overtakes_no_letter(Key key)
    {
        var input = _host.App.Input;
        input.Type("ab");
        input.Press(key);
        input.Type("c");
        var seen = "";
        for (var i = 0; i < 3; i++)
        {
            _host.Step();
            seen += $"{input.TypedText}{(input.WasPressed(key) ? "|" : "")} ";
        }
        Assert.Equal("ab | c ", seen);
    }
}
