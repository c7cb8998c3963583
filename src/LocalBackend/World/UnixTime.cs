namespace Zendria.LocalBackend.World;

/// <summary>Times and lengths in milliseconds, as the store keeps them.</summary>
internal static class UnixTime
{
    public const long Second = 1000;
    public const long Minute = 60 * Second;
    public const long Hour = 60 * Minute;
    public const long Day = 24 * Hour;

    /// <summary>A time of the store as records hold it.</summary>
    public static DateTime ToUtc(this long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime;
}
