using Zendria.Engine.Hosting;

namespace Zendria.Client;

/// <summary>Ends the game as soon as its first picture is saved: a delivered game can be tried without a person.</summary>
internal sealed class FirstPicture : IFrameSystem
{
    private readonly WindowHost _host;

    private FirstPicture(WindowHost host, string file)
    {
        _host = host;
        host.SavePicture(file);
    }

    public static void Save(WindowHost host, string file) => host.App.System(_ => new FirstPicture(host, file));

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_host.IsPictureSaved) _host.App.Quit();
    }
}
