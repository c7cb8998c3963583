namespace Zendria.Client.Ui.Effects;

/// <summary>Triangles in an element's own coordinates, y up.</summary>
public sealed record FlatMesh(Vector2[] Positions, ushort[] Triangles)
{
    public Color[] Colors { get; init; } = [];

    /// <summary>Fractions from the lower left corner of the texture.</summary>
    public Vector2[] Uvs { get; init; } = [];
}
