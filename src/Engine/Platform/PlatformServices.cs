namespace Zendria.Engine.Platform;

/// <summary>What differs from machine to machine.</summary>
public sealed class PlatformServices
{
    public IClipboard Clipboard { get; init; } = new MemoryClipboard();

    /// <summary>False on a desktop. Developers may set it to try the phone's ways.</summary>
    public bool IsPhone { get; set; }

    /// <summary>Where the user's files of this app stay.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), $"zendria-{Environment.ProcessId}");
}
