using Zendria.Gallery.Shell;

namespace Zendria.Client.Tests.Gallery;

/// <summary>
/// Every page of the gallery builds, draws and plays its script without an error. Set ZENDRIA_PICTURES to a folder
/// to get a picture of each.
/// </summary>
public sealed class GalleryTests
{
    public static TheoryData<string> Names => [.. GalleryScenes.All.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Scene(string name)
    {
        var scene = GalleryScenes.Find(name) ?? throw new ArgumentException(name);
        using var host = new CleanGame();
        host.App.Scenes.Load(scene.Build);
        host.Step(30);
        SavePicture(host, name);
        using var picture = host.TakePicture();
        PictureCheck.Compare(name, picture);

        var script = new GalleryScript();
        scene.Script(script);
        var player = new ScriptPlayer(host.App, script);
        while (!player.IsDone)
        {
            player.Advance();
            host.Step();
        }
        if (script.Steps.Count > 0) SavePicture(host, name + " after");
        Assert.Empty(host.Errors);
    }

    private static void SavePicture(HeadlessHost host, string name)
    {
        if (Environment.GetEnvironmentVariable("ZENDRIA_PICTURES") is { Length: > 0 } folder)
            host.SavePicture(Path.Combine(folder, PictureCheck.FileName(name)));
    }
}
