namespace Zendria.Engine.Graphics3D;

/// <summary>Simple meshes that everybody needs.</summary>
public static class MeshShapes
{
    /// <summary>A level square of 10 by 10 units that looks up; the top of its picture lies towards +z.</summary>
    public static Mesh Plane { get; } = Level(10, 10);

    /// <summary>A level rectangle around the origin that looks up.</summary>
    public static Mesh Level(float width, float depth)
    {
        var (x, z) = (width / 2, depth / 2);
        var mesh = new Mesh();
        mesh.SetVertices([new(-x, 0, -z), new(x, 0, -z), new(x, 0, z), new(-x, 0, z)]);
        mesh.SetNormals([Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY]);
        mesh.SetUv([new(0, 1), new(1, 1), new(1, 0), new(0, 0)]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        return mesh;
    }

    /// <summary>A ball whose picture runs once round it.</summary>
    public static Mesh Ball(float radius, int rings = 12, int segments = 18)
    {
        var (points, uv, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var ring = 0; ring <= rings; ring++)
        for (var segment = 0; segment <= segments; segment++)
        {
            var (v, u) = ((float)ring / rings, (float)segment / segments);
            var (fromTop, around) = (v * MathF.PI, u * MathF.Tau);
            points.Add(new Vector3(MathF.Sin(fromTop) * MathF.Cos(around), MathF.Cos(fromTop), MathF.Sin(fromTop) * MathF.Sin(around)));
            uv.Add(new Vector2(u, v));
            if (ring == rings || segment == segments) continue;
            var (a, below) = (points.Count - 1, points.Count + segments);
            triangles.AddRange([a, a + 1, below + 1, a, below + 1, below]);
        }

        var mesh = new Mesh();
        mesh.SetVertices(points.Select(point => point * radius).ToArray());
        mesh.SetNormals(points.ToArray());
        mesh.SetUv(uv.ToArray());
        mesh.SetTriangles(triangles.ToArray());
        return mesh;
    }
}
