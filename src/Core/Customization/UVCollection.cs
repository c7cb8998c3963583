/*
 * Holds exactly four texture points and converts them from and to a JSON array. Construction goes
 * through FromPoints, which checks the count and copies the points, and GetHashCode relies on that
 * count. FromJSON gives null for a null array, a wrong count or an unreadable point.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>The four corners of the area that a layer is painted into.</summary>
public sealed partial class UVCollection : IEquatable<UVCollection>
{
    private const int Corners = 4;

    private readonly UVPoint[] _points;

    private UVCollection(UVPoint[] points) => _points = points;

    public IReadOnlyList<UVPoint> Points => _points;

    public static UVCollection? FromPoints(IReadOnlyList<UVPoint> points) =>
        points.Count == Corners ? new UVCollection([.. points]) : null;

    /// <summary>
    /// The exceptions thrown in here only carry a failure out to OrNone, which makes it null.
    /// </summary>
    public static UVCollection? FromJSON(JArray? array) => array is null ? null : JsonRecord.OrNone(() =>
        FromPoints([.. array.Objects().Select(ReadPoint)]) ?? throw new JsonException("Four points are needed"));

    public JArray serializeToJSON() => new JArray(_points.Select(point => point.serializeToJSON()));

    /// <summary>
    /// Order counts: the same corners starting from another one are a different area.
    /// </summary>
    public bool Equals(UVCollection? other) => other is not null && _points.AsSpan().SequenceEqual(other._points);

    public override bool Equals(object? obj) => Equals(obj as UVCollection);

    public override int GetHashCode() => HashCode.Combine(_points[0], _points[1], _points[2], _points[3]);

    private static UVPoint ReadPoint(JObject json) =>
        UVPoint.FromJSON(json) ?? throw new JsonException("Not a texture point");
}
