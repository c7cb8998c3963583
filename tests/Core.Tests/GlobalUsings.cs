// What nearly every file here names.
global using Newtonsoft.Json.Linq;
global using Zendria.Core.Foundation;
global using Zendria.Core.Foundation.Bytes;
global using Zendria.Core.Foundation.Machine;
global using Zendria.Core.Foundation.Texts;
global using Zendria.Core.Model;
global using Zendria.Core.Simulation;
global using Zendria.CoreSupport;
