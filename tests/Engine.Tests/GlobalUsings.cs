// What nearly every file here names.
global using System.Numerics;
global using Zendria.Engine.Hosting;
global using Zendria.Engine.Scenes;
global using Zendria.Engine.Ui;
