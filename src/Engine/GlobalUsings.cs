// What nearly every file here names.
global using System.Numerics;
global using SkiaSharp;
global using Zendria.Engine.Graphics;
global using Zendria.Engine.Graphics.Flat;
global using Zendria.Engine.Scenes;
