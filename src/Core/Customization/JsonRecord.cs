using Newtonsoft.Json;

namespace Zendria.Core.Customization;

internal static class JsonRecord
{
    /// <summary>Runs a reader whose every failure means that the record is rejected.</summary>
    internal static T? OrNone<T>(Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is JsonException or ArgumentException or FormatException or InvalidCastException or OverflowException)
        {
            return null;
        }
    }
}
