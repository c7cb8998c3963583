// What nearly every file here names; the tests' files that are compiled here, too, count with theirs.
global using System.Numerics;
global using Newtonsoft.Json.Linq;
global using Zendria.Client.Services;
global using Zendria.Client.Ui;
global using Zendria.Core.Foundation;
global using Zendria.Core.Foundation.Machine;
global using Zendria.Core.Foundation.Texts;
global using Zendria.Core.Model;
global using Zendria.Core.Records;
global using Zendria.Core.Simulation;
global using Zendria.Engine.Hosting;
global using Zendria.Engine.Scenes;
global using Zendria.Engine.Ui;
global using Zendria.LocalBackend.Http;
global using Zendria.LocalBackend.World;
