namespace Zendria.Core.Foundation;

public static class TimestampedCache
{
    /// <summary>Keeps what is there unless the moment is strictly later.</summary>
    public static void PutIfNewer<T>(this Dictionary<string, TimestampedData<T>> cache, string key, T data, DateTime moment)
    {
        if (cache.TryGetValue(key, out var known)) known.SetIfNewer(data, moment);
        else cache.Add(key, new(data, moment));
    }
}
