// What nearly every file here names.
global using System.Numerics;
global using Zendria.Client.Foundation;
global using Zendria.Client.Services;
global using Zendria.Client.Services.Analytics;
global using Zendria.Client.Services.Localisation;
global using Zendria.Client.Ui;
global using Zendria.Core.Foundation;
global using Zendria.Core.Model;
global using Zendria.Core.Simulation;
global using Zendria.Engine;
global using Zendria.Engine.Graphics;
global using Zendria.Engine.Graphics.Flat;
global using Zendria.Engine.Graphics3D;
global using Zendria.Engine.Scenes;
global using Zendria.Engine.Ui;
global using Zendria.Engine.Ui.Styling;
