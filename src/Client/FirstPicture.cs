using Zendria.Engine.Hosting;

namespace Zendria.Client;

/// <summary>Ends the game as soon as its first picture is saved: a delivered game can be tried without a person, or without a display.</summary>
internal sealed class FirstPicture : IFrameSystem
{
    private readonly WindowHost _host;

    private FirstPicture(WindowHost host, string file)
    {
        _host = host;
        host.SavePicture(file);
    }

    /// <param name="run">Runs the game until it ends.</param>
    /// <param name="folder">Where the game keeps its user's files. It had none, so they are deleted.</param>
    public static void Take(WindowHost host, string file, Action run, string folder)
    {
        var reason = WindowHost.HasScreen ? "" : "There is no display to play on. ";
        try
        {
            host.App.System(_ => new FirstPicture(host, file));
            run();
            Console.WriteLine($"{reason}The game's first picture lies in {Path.GetFullPath(file)}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{reason}The game's first picture can't be saved: {failure.Message}");
            Environment.ExitCode = 1;
        }
        Directory.Delete(folder, true);
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_host.IsPictureSaved) _host.App.Quit();
    }
}
