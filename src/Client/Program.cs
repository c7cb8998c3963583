using Zendria.Client;
using Zendria.Engine.Hosting;

using var host = new WindowHost(new WindowOptions("Zendria"));
GameScenes.Register(host.App.Scenes);
GameScenes.StartMatch(host.App.Scenes);
FirstPicture.AskedFor(host, args);
host.Run();
