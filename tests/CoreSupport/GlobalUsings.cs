global using Newtonsoft.Json.Linq;
global using Zendria.Core.Foundation;
global using Zendria.Core.Model;
global using Zendria.Core.Simulation;
