using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Engine.Hosting;

LocalBackendProcess.Usual.WakeUp();
DataWrangler.LoadAhead();
var picture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
var options = new WindowOptions("Zendria") { OpeningPicture = picture, Icon = Path.Combine(AssetFolder.Find(), "Pictures/icon.png") };
// A second player on this machine has an account and settings of his own.
if (args is ["--profile", var name]) options = options with { DataFolder = Path.Combine(LocalBackendProcess.UserFolder, "profiles", name) };

using var host = new WindowHost(options);
FaderPanelController.OpeningPicture = picture;
GameScenes.Register(host.App.Scenes);
host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
FirstPicture.AskedFor(host, args);
host.Run();
