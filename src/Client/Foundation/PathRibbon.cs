/*
 * Builds the ribbon's mesh from a few path points. The constructor sizes the arrays once; Fill
 * then walks the samples in order, and AddPair gives each its two vertices, normals, texture
 * coordinates and the quad back to the pair before. For an arrow, the tail and head steps move
 * pairs before the arrays go to the mesh. Pair m owns the vertices 2m and 2m + 1 in every array,
 * and all helpers rely on that.
 */
namespace Zendria.Client.Foundation;

/// <summary>A flat ribbon along a smooth path: two vertices, left and right, for each sample.</summary>
internal sealed partial class PathRibbon
{
    private readonly IReadOnlyList<Vector3> _points;
    private readonly int _samplesPerStep;
    private readonly Vector3 _up;
    private readonly float _width;
    private readonly Vector3[] _positions;
    private readonly Vector3[] _normals;
    private readonly Vector2[] _uv;
    private readonly int[] _triangles;

    public PathRibbon(IReadOnlyList<Vector3> points, int samplesPerStep, Vector3 up, float width)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(points.Count, 2);
        ArgumentOutOfRangeException.ThrowIfLessThan(samplesPerStep, 1);
        _points = points;
        _samplesPerStep = samplesPerStep;
        _up = up;
        _width = width;
        // Steps share their end samples: 3 points with 4 samples per step make 9 pairs, thus 18
        // vertices.
        Pairs = (samplesPerStep * (points.Count - 1)) + 1;
        _positions = new Vector3[2 * Pairs];
        _normals = new Vector3[2 * Pairs];
        _uv = new Vector2[2 * Pairs];
        _triangles = new int[6 * Pairs];
    }

    private int Pairs { get; }

    /// <param name="arrow">The length of the arrow's tail and head in widths; none for a plain ribbon.</param>
    public void Fill(Mesh mesh, (float Tail, float Head)? arrow)
    {
        // An imagined sample before the first point gives pair 0 a direction, too.
        var previous = _points[0] - ((_points[1] - _points[0]) / _samplesPerStep);
        for (var m = 0; m < Pairs; m++)
        {
            var point = Sample(m);
            var direction = Normalise(point - previous);
            AddPair(m, point, direction);
            if (arrow is { } lengths) ShapeTail(m, point, direction, _width * lengths.Tail);

            previous = point;
        }

        // ShapeHead starts at pair Pairs - 3, so fewer than three would give a negative index.
        if (arrow is var (tail, head) && Pairs >= 3) ShapeHead(tail, head);

        mesh.Clear();
        mesh.SetVertices(_positions);
        mesh.SetNormals(_normals);
        mesh.SetTriangles(_triangles);
        mesh.SetUv(_uv);
    }

    /// <summary>
    /// Vectors too short to have a direction become zero instead of dividing by almost nothing; a
    /// pair with such a side shrinks to a point.
    /// </summary>
    private static Vector3 Normalise(Vector3 v) => v.Length() is >= 0.00001f and var length ? v / length : Vector3.Zero;

    private Vector3 Sample(int m)
    {
        // The last sample belongs to the last step's end, not to a step of its own: with 3 points
        // and 4 samples, m = 8 gives step 1 and part 1. At both ends the outer point stands in for
        // its missing neighbour.
        var step = Math.Min(m / _samplesPerStep, _points.Count - 2);
        var part = (float)(m - (step * _samplesPerStep)) / _samplesPerStep;
        return Util.endpointCatmull(
            _points[Math.Max(step - 1, 0)],
            _points[step],
            _points[step + 1],
            _points[Math.Min(step + 2, _points.Count - 1)],
            part);
    }

    private void AddPair(int m, Vector3 point, Vector3 direction)
    {
        var side = Normalise(Vector3.Cross(direction, _up));
        SetPair(m, point, side);
        // Crossing in this order makes the normal lean to the side of _up.
        _normals[2 * m] = _normals[(2 * m) + 1] = Normalise(Vector3.Cross(side, direction));
        SetU(m, (float)m / (_samplesPerStep * _points.Count));
        if (m > 0)
        {
            // Two triangles with the same winding; for m = 1 they are 0, 2, 3 and 1, 0, 3. Pair 0
            // has no quad, so the first six indices stay 0 and draw nothing.
            int[] quad = [(2 * m) - 2, 2 * m, (2 * m) + 1, (2 * m) - 1, (2 * m) - 2, (2 * m) + 1];
            quad.CopyTo(_triangles, 6 * m);
        }
    }

    private void SetPair(int m, Vector3 middle, Vector3 side)
    {
        _positions[2 * m] = middle + (side * _width / 2);
        _positions[(2 * m) + 1] = middle - (side * _width / 2);
    }

    private void SetU(int m, float u)
    {
        _uv[2 * m] = new Vector2(u, 0);
        _uv[(2 * m) + 1] = new Vector2(u, 1);
    }

    private Vector3 Middle(int m) => (_positions[2 * m] + _positions[(2 * m) + 1]) / 2;
}
