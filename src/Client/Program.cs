using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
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
    FreshStart.OpenStreams();
    Terminal.Outlive();
    if (!StartOptions.Check(args) || !NamedServer.TryFind(args.Contains(NamedServer.Option) ? ValueOf(NamedServer.Option) ?? "" : null))
    {
        Environment.ExitCode = 1;
        return null;
    }
    var picture = ValueOf(StartOptions.Picture) ?? (WindowHost.HasScreen ? null : $"Zendria-{DateTime.Now:yyyyMMdd-HHmmss}.png");
    // A picture needs no user, and is taken beside a running game, too. A second player on this machine has an account and settings of his own.
    var home = picture is not null ? Directory.CreateTempSubdirectory("zendria-").FullName
        : ValueOf(StartOptions.Profile) is { } name ? Path.Combine(LocalBackendProcess.UserFolder, "profiles", name) : LocalBackendProcess.UserFolder;
    var isAtHome = NamedServer.Address is null;
    var folder = isAtHome ? home : Path.Combine(home, "online");
    if (!OnlyGame.TryBegin(folder, out var own))
    {
        Console.WriteLine("The game is running already.");
        return null;
    }

    CoreClock.Provider = new ServerTime(TimeProvider.System);
    DataWrangler.LoadAhead();
    var opening = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
    var host = new WindowHost(new WindowOptions(isAtHome ? "Zendria" : $"Zendria: {NamedServer.Name}")
    {
        IsWide = true,
        DataFolder = folder,
        OpeningPicture = opening,
        Icon = Path.Combine(AssetFolder.Find(), "Pictures/icon.png"),
        TellFailure = FailedStart.TellNoWindow,
        IsUnseen = picture is not null,
    });
    // Only now: started while the window opens, it could inherit a pipe that the window's library reads to its end, and the game would wait for ever.
    if (isAtHome && picture is null) LocalBackendProcess.Usual.WakeUp();
    // Who comes to a server for the first time finds his settings there, but nothing that logs him in.
    if (!isAtHome) host.App.Prefs.BeginLike(Path.Combine(home, "prefs.json"), static key => !key.Contains(".login."));
    OnlyGame.ListenFor(host.App, folder, host.ComeForward);
    host.App.System(app => new OrderlyEnd(app, host.IsSeen));
    FaderPanelController.OpeningPicture = opening;
    GameScenes.Register(host.App.Scenes);
    host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    return picture is null ? Run : () => FirstPicture.Take(host, picture, Run, home);

    void Run()
    {
        using (own)
        using (host)
            host.Run();
    }

    string? ValueOf(string option) => args.SkipWhile(argument => argument != option).ElementAtOrDefault(1);
}
