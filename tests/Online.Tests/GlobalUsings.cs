global using Newtonsoft.Json.Linq;
global using Zendria.Core.Records;
