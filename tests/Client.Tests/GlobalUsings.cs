// What nearly every file here names.
global using System.Numerics;
global using Zendria.Client.Services;
global using Zendria.Client.Services.Analytics;
global using Zendria.Client.Ui;
global using Zendria.Core.Foundation;
global using Zendria.Core.Foundation.Machine;
global using Zendria.Core.Foundation.Texts;
global using Zendria.Core.Model;
global using Zendria.Core.Simulation;
global using Zendria.Engine.Graphics;
global using Zendria.Engine.Hosting;
global using Zendria.Engine.Scenes;
global using Zendria.Engine.Ui;
