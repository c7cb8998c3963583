namespace Zendria.Engine.Platform;

public sealed record LocalNotification(int Id, TimeSpan Delay, string Title, string Message)
{
    public Color Background { get; init; } = Color.White;

    /// <summary>Null for the device's own sound, empty for none.</summary>
    public string? Sound { get; init; }

    public bool Lights { get; init; }

    public string Icon { get; init; } = "";

    public string Channel { get; init; } = "";
}
