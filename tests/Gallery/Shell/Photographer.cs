using Zendria.Engine;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>Waits, takes a picture of the window and ends the app.</summary>
internal sealed class Photographer(WindowHost host, GalleryShell shell, string file, float after) : IFrameSystem
{
    private bool _taken;

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_taken)
        {
            if (host.IsPictureSaved) host.App.Quit();
            return;
        }
        if (shell.IsPlaying || host.App.Clock.Time < after) return;
        _taken = true;
        Console.WriteLine($"{1 / host.App.Graphics.PictureSeconds:0} pictures a second");
        host.SavePicture(file);
    }
}
