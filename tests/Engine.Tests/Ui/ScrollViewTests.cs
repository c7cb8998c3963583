/*
 * Tests scrolling by drag, wheel, keys and code, and how the content fades where more of it is
 * hidden. The constructor puts a view of 400 x 500 units in the middle of the window, with content
 * 2000 tall and one button that counts into _clicks. The view thus covers x 160 to 560 and y 390
 * to 890, and its content can move by 2000 - 500 = 1500 units. Input and animation advance only
 * with the fixture's steps, so tests let the motion run out before they check where it ends.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Tests.Ui;

public sealed class ScrollViewTests : IDisposable
{
    private readonly UiFixture _ui = new();
    private readonly ScrollView _view;
    private int _clicks;

    public ScrollViewTests()
    {
        _view = _ui.Root.AddScrollView("List", 2000).At(Anchor.Center, 0, 0, 400, 500);
        _view.Content.Object.AddButton("Row", "ROW", Theme.Buttons.Play, () => _clicks++).Row(100, 100);
        // Lets one frame pass, so that the tests start from a view that is laid out.
        _ui.Step();
    }

    [Fact]
    public void Position_runs_from_the_top_down()
    {
        // 1 is the top and 0 the bottom, while the content's own Y runs the other way, from 0 to
        // 1500.
        Assert.Equal(1, _view.VerticalPosition);
        _view.VerticalPosition = 0;
        Assert.Equal(1500, _view.Content.AnchoredPosition.Y, 0.01);
        _view.VerticalPosition = 0.5f;
        Assert.Equal(0.5f, _view.VerticalPosition, 0.001);
    }

    [Fact]
    public void Nothing_moves_what_the_player_may_not_scroll()
    {
        _view.Vertical = false;
        // Makes the content wider than the view. Otherwise there would be nothing to scroll
        // sideways, and a position of 0 would prove nothing.
        _view.Content.OffsetMax = new Vector2(500, 0);
        // The drag is slanted, so that it tries both directions at once.
        _ui.Drag(new Vector2(360, 740), new Vector2(260, 860));
        _ui.Input.Scroll(-3);
        _ui.Step(60);
        Assert.Equal((0, 1), (_view.HorizontalPosition, _view.VerticalPosition));
        // Code may still set a position that the player cannot reach.
        _view.HorizontalPosition = 1;
        Assert.Equal(1, _view.HorizontalPosition);
    }

    [Fact]
    public void Flick_scrolls_coasts_and_takes_the_click_from_the_button()
    {
        // Pulls the content up by 120 units. The speed at release carries it further, until it is
        // exactly zero.
        _ui.Drag(new Vector2(360, 740), new Vector2(360, 860));
        var released = _view.VerticalPosition;
        Assert.True(released < 1);
        Assert.True(_view.Velocity.Y > 100);
        _ui.Step(200);
        Assert.True(_view.VerticalPosition < released);
        Assert.Equal(Vector2.Zero, _view.Velocity);
        Assert.Equal(0, _clicks);
    }

    /// <summary>
    /// The slip is in pixels, and how much is allowed grows with the window: the limit lies between
    /// 7 and 10 at 720 x 1280, and between 20 and 30 at 3840 x 2160.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 7, 1)]
    [InlineData(720, 1280, 10, 0)]
    [InlineData(3840, 2160, 20, 1)]
    [InlineData(3840, 2160, 30, 0)]
    public void A_press_that_slips_by_a_millimetre_is_still_a_click_also_on_a_fine_screen(int width, int height, float slip, int expected)
    {
        _ui.Resize(width, height);
        // Has to be read after the resize, which moves the button.
        var middle = UiFixture.MiddleOf(_view.Content.Object.Children[0]);
        _ui.Drag(middle, middle + new Vector2(0, slip));
        Assert.Equal(expected, _clicks);
    }

    [Fact]
    public void Ends_give_way_and_pull_back()
    {
        // Pulls down while the view is at its top, so the content goes past its end. It must give
        // way by more than 50 units, then return to 0.
        _ui.Drag(new Vector2(360, 800), new Vector2(360, 600));
        Assert.True(_view.Content.AnchoredPosition.Y < -50);
        _ui.Step(120);
        Assert.Equal(0, _view.Content.AnchoredPosition.Y, 0.001);
    }

    [Fact]
    public void Wheel_stops_exactly_at_the_ends()
    {
        _ui.Input.Move(new Vector2(360, 640));
        _ui.Input.Scroll(-3);
        _ui.Step(60);
        // Three notches move 330 units, 110 each. The nine notches back would be 990, so the
        // content must stop at the end, and the second check allows no tolerance.
        Assert.Equal(330, _view.Content.AnchoredPosition.Y, 0.5);
        _ui.Input.Scroll(9);
        _ui.Step(60);
        Assert.Equal(0, _view.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void What_the_keys_choose_comes_into_view()
    {
        _view.Content.Object.AddButton("Far", "FAR", Theme.Buttons.Play).Row(900, 100);
        // The first Tab selects the upper row, which is in view already, so nothing may move.
        _ui.Tap(Key.Tab);
        _ui.Step(60);
        Assert.Equal(0, _view.Content.AnchoredPosition.Y);
        _ui.Tap(Key.Tab);
        _ui.Step(60);
        // At 650 the view shows the content from 650 to 1150, which has 900, the position given to
        // the far row, at its middle.
        Assert.Equal(650, _view.Content.AnchoredPosition.Y, 0.5);
    }

    [Fact]
    public void Content_fades_only_towards_an_edge_that_hides_more()
    {
        // A plain image is white all over.
        _view.Content.Object.AddImage("Ground", null);
        Assert.Equal((false, true), Fades());
        _view.VerticalPosition = 0.5f;
        Assert.Equal((true, true), Fades());
        _view.VerticalPosition = 0;
        Assert.Equal((true, false), Fades());

        (bool Above, bool Below) Fades()
        {
            // The step brings a newly set position into the picture.
            _ui.Step();
            using var picture = _ui.TakePicture();
            Assert.Equal(255, picture.GetPixel(200, 640).Red);
            // Rows of the picture count from the top. The view spans 390 to 890, so these pixels
            // lie just inside its edges, where a white image is dark only if it fades.
            return (picture.GetPixel(200, 392).Red < 100, picture.GetPixel(200, 887).Red < 100);
        }
    }

    [Fact]
    public void What_scrolls_sideways_fades_at_its_sides_but_not_at_those_of_the_window()
    {
        _view.Content.Object.AddImage("Ground", null);
        (_view.Horizontal, _view.Vertical) = (true, false);
        _view.Content.OffsetMax = new Vector2(800, 0);
        // These columns lie just inside the view's sides at 160 and 560.
        Assert.Equal((false, true), Fades(162, 557));
        _view.HorizontalPosition = 1;
        Assert.Equal((true, false), Fades(162, 557));
        _view.HorizontalPosition = 0.5f;
        // The view now fills the window. Content is hidden on both sides at the half position, but
        // there must be no fade at the window's own edges.
        _view.Fill();
        Assert.Equal((false, false), Fades(2, 717));

        (bool Left, bool Right) Fades(int left, int right)
        {
            _ui.Step();
            using var picture = _ui.TakePicture();
            return (picture.GetPixel(left, 640).Red < 100, picture.GetPixel(right, 640).Red < 100);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Restless_text_at_a_fading_edge_is_not_kept_as_pictures(int framesForText)
    {
        // Puts the label near 500, where the view ends at the bottom, so it lies in the fade.
        var label = _view.Content.Object.AddLabel("Count", "", Theme.Texts.Body).Row(470, 40);
        // Pictures are kept for 60 seconds, so a low count at the end does not come from old ones
        // running out.
        var pictures = new PictureCache(1 << 24, seconds: 60);
        using var painter = new TreePainter(new DrawContext(pictures));
        using var bitmap = new SKBitmap(720, 1280);
        using var canvas = new SKCanvas(bitmap);
        _ui.Step();
        for (var i = 0; i < 20 * framesForText; i++)
        {
            // Whole-number division holds each text for framesForText frames: with 2, frames 0 and
            // 1 show "0" and the last two "19".
            label.Text = $"{i / framesForText}";
            pictures.BeginFrame();
            painter.Draw(_ui.Root, canvas, 720, 1280);
        }
        // Keeping a picture for each of the 20 texts would go beyond 10. At least one shows that
        // the cache is in use at all.
        Assert.InRange(pictures.Count, 1, 10);
    }

    public void Dispose() => _ui.Dispose();
}
