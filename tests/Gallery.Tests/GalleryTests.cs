using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Tests;

/// <summary>
/// Every page of the gallery builds, draws and plays its script without an error, in a wide window and in a tall one.
/// Set ZENDRIA_PICTURES to a folder to get a picture of each.
/// </summary>
public sealed class GalleryTests
{
    public static TheoryData<string> Names => [.. GalleryScenes.All.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Wide(string name) => Play(name, name + " wide", 960, 540);

    [Theory]
    [MemberData(nameof(Names))]
    public void Tall(string name) => Play(name, name, 540, 960);

    private static void Play(string name, string pictures, int width, int height)
    {
        var scene = GalleryScenes.Find(name) ?? throw new ArgumentException(name);
        using var host = new CleanGame(width, height);
        host.App.Scenes.Load(scene.Build);
        host.Step(30);
        SavePicture(host, pictures);
        using var picture = host.TakePicture();
        PictureCheck.Compare(pictures, picture);

        var script = new GalleryScript();
        scene.Script(script);
        var player = new ScriptPlayer(host.App, script);
        while (!player.IsDone)
        {
            player.Advance();
            host.Step();
        }
        if (script.Steps.Count > 0) SavePicture(host, pictures + " after");
        Assert.Empty(host.Errors);
    }

    private static void SavePicture(HeadlessHost host, string name)
    {
        if (Environment.GetEnvironmentVariable("ZENDRIA_PICTURES") is { Length: > 0 } folder)
            host.SavePicture(Path.Combine(folder, PictureCheck.FileName(name)));
    }
}
