namespace Zendria.Client.Ui.Effects;

/// <summary>
/// Named bytes that say where particles begin: the width and height of a grid, then x, y from the top and size for
/// each point.
/// </summary>
public sealed record ConfettiMask(string Name, byte[] Bytes);
