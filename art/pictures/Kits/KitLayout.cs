/*
 * Reads a kit's layout from JSON and turns a place's name into its rectangle, looked up anew on
 * each call.
 */
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Zendria.Pictures.Kits;

/// <summary>Where each part of a kit lies on its square texture.</summary>
internal sealed class KitLayout(JObject layout)
{
    /// <summary>
    /// Read on construction, so a missing size fails at once, a missing place only when asked for.
    /// </summary>
    public int Size { get; } = (int)layout["size"]!;

    public static KitLayout Load(string file) => new(JObject.Parse(File.ReadAllText(file)));

    public SKRect this[string place] => layout["places"]?[place] is { } found
        ? SKRect.Create((float)found["x"]!, (float)found["y"]!, (float)found["width"]!, (float)found["height"]!)
        : throw new ArgumentException($"The kit has no '{place}'.", nameof(place));
}
