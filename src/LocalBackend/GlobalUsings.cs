// What nearly every file here names.
global using Newtonsoft.Json.Linq;
global using Zendria.Core.Foundation;
global using Zendria.Core.Foundation.Machine;
global using Zendria.Core.Foundation.Texts;
global using Zendria.Core.Referee;
global using Zendria.Core.Model;
global using Zendria.Core.Records;
global using Zendria.LocalBackend.Bots;
global using Zendria.LocalBackend.Http;
global using Zendria.LocalBackend.Leagues;
global using Zendria.LocalBackend.Matches;
global using Zendria.LocalBackend.Store;
global using Zendria.LocalBackend.World;
global using static Zendria.LocalBackend.World.UnixTime;
