/*
 * Starts the gallery as a separate process and judges it by its exit code, its error output and
 * the picture it writes. `Run` does the launching and can hide the displays from the child
 * process. `WindowTheoryAttribute` skips the window test on a Linux machine without a display.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Zendria.Client.Tests.Gallery;

/// <summary>The gallery as a program of its own, with a real window or none.</summary>
public sealed class WindowTests
{
    /// <summary>
    /// On Linux a window needs one of these variables. `Run` removes them from the child, and the
    /// attribute looks for them in the test process.
    /// </summary>
    private static readonly string[] s_displays = ["DISPLAY", "WAYLAND_DISPLAY"];

    [WindowTheory]
    [InlineData]
    [InlineData("--memory")]
    public void A_window_shows_the_scene_with_and_without_the_graphics_card(params string[] mode)
    {
        // The mode's length, 0 or 1, keeps the two cases apart, and the process id keeps parallel
        // runs apart.
        var file = Path.Combine(Path.GetTempPath(), $"window{mode.Length}-{Environment.ProcessId}.png");
        var (code, log) = Run(["--scene", "Ui/Buttons", "--size", "360x640", "--after", "0.2", "--screenshot", file, .. mode], hasScreen: true);
        // The error output becomes the failure message, since the child's own log is not seen
        // otherwise.
        Assert.True(code == 0, log);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((360, 640), (picture.Width, picture.Height));
        // The button that starts a match is green.
        Assert.Contains(Enumerable.Range(0, 640), y => picture.GetPixel(120, y) is { Green: > 150, Red: < 140, Blue: < 110 });
        // Reached only when the checks pass, so the picture of a failed run stays in the temporary
        // folder.
        File.Delete(file);
    }

    [Fact]
    public void Without_a_screen_the_program_says_so_and_ends()
    {
        // Removing the variables hides the screen on Linux alone; elsewhere the test passes
        // without checking.
        if (!OperatingSystem.IsLinux()) return;
        var (code, log) = Run(["--scene", "Ui/Buttons"], hasScreen: false);
        Assert.Equal(1, code);
        Assert.Contains("No window can be opened", log, StringComparison.Ordinal);
    }

    private static (int Code, string Log) Run(string[] arguments, bool hasScreen)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Zendria.Gallery.dll");
        var start = new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardError = true };
        if (!hasScreen)
            foreach (var display in s_displays) start.Environment.Remove(display);
        using var process = Process.Start(start) ?? throw new InvalidOperationException("The gallery doesn't start.");
        // Read to the end before waiting: a child that fills the pipe would block on writing while
        // this process waited for its exit.
        var log = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, log);
    }

    private sealed class WindowTheoryAttribute : TheoryAttribute
    {
        /// <summary>
        /// A variable that is set but empty counts as no screen.
        /// </summary>
        public WindowTheoryAttribute()
        {
            if (OperatingSystem.IsLinux() && s_displays.All(name => Environment.GetEnvironmentVariable(name) is null or ""))
                Skip = "There is no screen; ./check brings one.";
        }
    }
}
