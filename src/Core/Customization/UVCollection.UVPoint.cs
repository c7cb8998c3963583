/*
 * Pairs two texture coordinates and stores them as text under the keys "U" and "V". The keys come
 * from nameof, so renaming a property changes the JSON.
 */
namespace Zendria.Core.Customization;

public sealed partial class UVCollection
{
    public sealed record UVPoint(UVValue U, UVValue V)
    {
        public UVPoint() : this(new UVValue(0d), new UVValue(0d))
        {
        }

        /// <summary>
        /// One unreadable coordinate makes the whole point null, which ReadPoint turns into an
        /// exception.
        /// </summary>
        public static UVPoint? FromJSON(JObject json) =>
            UVValue.FromText(json.StrOrEmpty(nameof(U))) is { } u && UVValue.FromText(json.StrOrEmpty(nameof(V))) is { } v
                ? new UVPoint(u, v)
                : null;

        public JObject serializeToJSON() => new() { [nameof(U)] = U.ToString(), [nameof(V)] = V.ToString() };
    }
}
