namespace Zendria.Engine.Hosting;

/// <param name="Button">0 left, 1 right, 2 middle.</param>
/// <param name="Place">In pixels from the window's upper left corner.</param>
internal readonly record struct QuickPress(int Button, Vector2 Place);
