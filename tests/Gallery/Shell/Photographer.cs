/*
 * Takes the wanted number of pictures in two phases: one frame stops the clock and asks the host
 * for a picture, and later frames wait until it is saved before time runs on. The app quits once
 * the last one is saved.
 */
using Zendria.Engine;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>Waits, takes pictures of the window and ends the app. Time stands still while a picture is taken.</summary>
internal sealed class Photographer(WindowHost host, GalleryShell shell, string file, GalleryOptions options) : IFrameSystem
{
    private readonly int _count = options.Film;
    private readonly float _distance = options.Every ?? 0.05f;
    private readonly bool _awaitsScript = options.Every == null;

    private int _taken;
    private bool _takes;

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        var clock = host.App.Clock;
        if (_takes)
        {
            if (!host.IsPictureSaved) return;
            (_takes, clock.TimeScale) = (false, 1);
            if (_taken == _count) host.App.Quit();
        }

        // With After at 2 and a distance of 0.05, the third picture is due at 2.1. The millisecond
        // taken off keeps rounding from delaying it by a frame.
        if (_awaitsScript && shell.IsPlaying || _taken == _count || clock.Time < options.After + _taken * _distance - 0.001f) return;
        if (++_taken == _count) Console.WriteLine($"{1 / host.App.Graphics.PictureSeconds:0} pictures a second");
        (_takes, clock.TimeScale) = (true, 0);
        host.SavePicture(_count == 1 ? file : Path.ChangeExtension(file, $"{_taken:00}.png"));
    }
}
