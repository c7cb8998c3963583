/*
 * Checks how a window's size is read from the preferences, fitted to a screen and saved again.
 */
using Zendria.Engine.Storage;

namespace Zendria.Engine.Tests.Hosting;

public sealed class KeptWindowSizeTests
{
    [Theory]
    [InlineData("1600 900", 1600, 900, false)]
    [InlineData("1600 900 maximized", 1600, 900, true)]
    // Larger than the screen, smaller than a window can be, and damaged: the usual one.
    [InlineData("2560 900 maximized", 516, 918, true)]
    [InlineData("1600 3", 516, 918, false)]
    [InlineData("wide", 516, 918, false)]
    [InlineData("", 516, 918, false)]
    public void A_window_opens_as_it_was_left_if_the_screen_has_room(string kept, int width, int height, bool isMaximized)
    {
        var prefs = new PrefStore();
        prefs.Set("window", kept);
        var shape = KeptWindowSize.Load(prefs).Fit(1920, 1080, false);
        Assert.Equal(new KeptWindowSize(width, height, isMaximized), shape);
        // The fitted shape is saved, not the text it came from, and has to survive a second round
        // unchanged.
        shape.Save(prefs);
        Assert.Equal(shape, KeptWindowSize.Load(prefs).Fit(1920, 1080, false));
    }

    /// <summary>
    /// The shape is 16:9, turned upright on a tall screen. Its height is 85 percent of the
    /// screen's, but 1280 by 1024 is too narrow for that, so there the width of 1152, 90 percent,
    /// decides.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1632, 918)]
    [InlineData(1280, 1024, 1152, 648)]
    [InlineData(1080, 1920, 918, 1632)]
    public void The_first_window_is_wide_where_the_screen_is(int screenWidth, int screenHeight, int width, int height) =>
        Assert.Equal(new KeptWindowSize(width, height, false), default(KeptWindowSize).Fit(screenWidth, screenHeight, true));
}
