namespace Zendria.LocalBackend.World;

internal static class UnixTime
{
    /// <summary>A time of the store as records hold it.</summary>
    public static DateTime ToUtc(this long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime;
}
