using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Engine.Hosting;

// A second player on this machine has an account and settings of his own.
var folder = args is ["--profile", var name] ? Path.Combine(LocalBackendProcess.UserFolder, "profiles", name) : LocalBackendProcess.UserFolder;
if (!OnlyGame.TryBegin(folder, out var own))
{
    Console.WriteLine("The game is running already. Its window comes forward.");
    return;
}
using var kept = own;

LocalBackendProcess.Usual.WakeUp();
DataWrangler.LoadAhead();
var picture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
var options = new WindowOptions("Zendria") { DataFolder = folder, OpeningPicture = picture, Icon = Path.Combine(AssetFolder.Find(), "Pictures/icon.png") };

using var host = new WindowHost(options);
OnlyGame.ListenFor(host.App, folder);
FaderPanelController.OpeningPicture = picture;
GameScenes.Register(host.App.Scenes);
host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
FirstPicture.AskedFor(host, args);
host.Run();
