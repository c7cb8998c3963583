/*
 * Has the host save a picture for each name that the shell reports, and quits once no script plays
 * and the picture is saved. Create it before Play, which copies the handler.
 */
using System.Globalization;
using Zendria.Engine;
using Zendria.Engine.Hosting;

namespace Zendria.Gallery.Shell;

/// <summary>Saves numbered pictures of a script's best moments, and ends the app after it.</summary>
internal sealed class Album : IFrameSystem
{
    private readonly WindowHost _host;
    private readonly GalleryShell _shell;
    private int _count;

    public Album(WindowHost host, GalleryShell shell, string folder)
    {
        (_host, _shell) = (host, shell);
        Directory.CreateDirectory(folder);
        // The first file is "001 name.png", so names sort in the order of the script.
        shell.Photographed = name => host.SavePicture(Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{++_count:000} {name}.png")));
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (!_shell.IsPlaying && _host.IsPictureSaved) _host.App.Quit();
    }
}
