using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Engine.Hosting;

Action? play = null;
try
{
    play = Open(args);
}
catch (Exception failure)
{
    FailedStart.End(failure);
}
play?.Invoke();

// A function of its own, or a missing library would end the program before its first line.
static Action? Open(string[] args)
{
    // A second player on this machine has an account and settings of his own.
    var folder = args is ["--profile", var name] ? Path.Combine(LocalBackendProcess.UserFolder, "profiles", name) : LocalBackendProcess.UserFolder;
    if (!OnlyGame.TryBegin(folder, out var own))
    {
        Console.WriteLine("The game is running already. Its window comes forward.");
        return null;
    }

    LocalBackendProcess.Usual.WakeUp();
    DataWrangler.LoadAhead();
    var picture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
    var host = new WindowHost(new WindowOptions("Zendria")
    {
        IsWide = true,
        DataFolder = folder,
        OpeningPicture = picture,
        Icon = Path.Combine(AssetFolder.Find(), "Pictures/icon.png"),
        TellFailure = FailedStart.Tell,
    });
    OnlyGame.ListenFor(host.App, folder);
    FaderPanelController.OpeningPicture = picture;
    GameScenes.Register(host.App.Scenes);
    host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    FirstPicture.AskedFor(host, args);
    return () =>
    {
        using (own)
        using (host)
            host.Run();
    };
}
