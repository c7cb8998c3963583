namespace Zendria.Engine.Platform;

/// <summary>A clipboard of the app's own, where there is no window.</summary>
public sealed class MemoryClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
