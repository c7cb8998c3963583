using Zendria.Engine;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>Waits, takes pictures of the window and ends the app. Time stands still while a picture is taken.</summary>
internal sealed class Photographer(WindowHost host, GalleryShell shell, string file, float after, int count) : IFrameSystem
{
    private const float Distance = 0.05f;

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
            if (_taken == count) host.App.Quit();
        }

        if (shell.IsPlaying || _taken == count || clock.Time < after + _taken * Distance - 0.001f) return;
        if (++_taken == count) Console.WriteLine($"{1 / host.App.Graphics.PictureSeconds:0} pictures a second");
        (_takes, clock.TimeScale) = (true, 0);
        host.SavePicture(count == 1 ? file : Path.ChangeExtension(file, $"{_taken:00}.png"));
    }
}
