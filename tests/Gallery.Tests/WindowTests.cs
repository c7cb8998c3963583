/*
 * Runs the built gallery as a child process and judges it from outside: by its exit code, its
 * output and the picture it leaves. Both tests begin with Start, which takes the display variables
 * out of the child's environment. The first test therefore relies on a screenshot run getting by
 * without them, and the second on a plain run giving up.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Zendria.Gallery.Tests;

/// <summary>The gallery as a program of its own, with a real window or none.</summary>
public sealed class WindowTests
{
    [Theory]
    [InlineData]
    [InlineData("--memory")]
    public void A_window_shows_the_scene_with_and_without_the_graphics_card(params string[] mode)
    {
        // The mode's length, 0 or 1, keeps the two cases from sharing a file, and the process id
        // does the same for parallel runs.
        var file = Path.Combine(Path.GetTempPath(), $"window{mode.Length}-{Environment.ProcessId}.png");
        using var gallery = Start(["--scene", "Ui/Buttons", "--size", "360x640", "--after", "0.2", "--screenshot", file, .. mode]);
        // Read before waiting: a child that fills the error pipe would block and never exit. The
        // text then explains a bad exit code.
        var log = gallery.StandardError.ReadToEnd();
        gallery.WaitForExit();
        Assert.True(gallery.ExitCode == 0, log);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((360, 640), (picture.Width, picture.Height));
        // The button that starts a match is green.
        Assert.Contains(Enumerable.Range(0, 640), y => picture.GetPixel(120, y) is { Green: > 150, Red: < 140, Blue: < 110 });
        // Reached only when the checks above pass, so a failed run leaves its picture to look at.
        File.Delete(file);
    }

    [Fact]
    public void Without_a_screen_the_program_says_so()
    {
        // The variables that Start removes name the screen on Linux only, so elsewhere the test
        // ends here and passes.
        if (!OperatingSystem.IsLinux()) return;
        using var gallery = Start(["--scene", "Ui/Buttons"]);
        var line = gallery.StandardOutput.ReadLine();
        gallery.Kill();
        gallery.WaitForExit();
        Assert.StartsWith("No display found", line);
    }

    // Nobody wants to see windows come and go.
    private static Process Start(string[] arguments)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Zendria.Gallery.dll");
        var start = new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        return Process.Start(start) ?? throw new InvalidOperationException("The gallery doesn't start.");
    }
}
