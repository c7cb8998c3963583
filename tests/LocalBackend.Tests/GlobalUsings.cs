global using Newtonsoft.Json.Linq;
global using Zendria.Core.Foundation;
global using Zendria.Core.Foundation.Machine;
global using Zendria.Core.Foundation.Texts;
global using Zendria.Core.Model;
global using Zendria.Core.Records;
global using Zendria.LocalBackend.Http;
global using Zendria.LocalBackend.World;
