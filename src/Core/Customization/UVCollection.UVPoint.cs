using Newtonsoft.Json.Linq;

namespace Zendria.Core.Customization;

public sealed partial class UVCollection
{
    public sealed record UVPoint(UVValue U, UVValue V)
    {
        public UVPoint() : this(new UVValue(0d), new UVValue(0d))
        {
        }

        public static UVPoint? FromJSON(JObject json) =>
            UVValue.FromText(JsonRecord.Text(json, nameof(U))) is { } u && UVValue.FromText(JsonRecord.Text(json, nameof(V))) is { } v
                ? new UVPoint(u, v)
                : null;

        public JObject serializeToJSON() => new() { [nameof(U)] = U.ToString(), [nameof(V)] = V.ToString() };
    }
}
