namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Steps with seats on all four sides, and the places where people sit.</summary>
internal sealed class StandBuilder(StadiumLook look)
{
    public const float RowHeight = 0.36f, RowDepth = 0.45f;

    private const float SeatWidth = 0.42f;
    private const int SeatsBetweenAisles = 13;
    private const float AisleWidth = 0.3f;
    private readonly List<(Vector3 Place, float Facing)> _seats = [];

    /// <summary>Steps take on the seats' colour, so that gaps in the crowd don't look like bare concrete.</summary>
    private readonly Color _steps = Color.Lerp(look.Steps, look.Seats, 0.6f);

    private MeshBuilder _mesh = new();

    /// <summary>Upper rows lie in the dim, like the people there.</summary>
    private float _rowLight = 1;

    /// <summary>Where people sit and how they look, those by the far half of the field first: there the home side attacks.</summary>
    public IEnumerable<(Vector3 Place, float Facing)> Seats => _seats.OrderByDescending(seat => seat.Place.Z);

    public float Depth => look.StandRows * RowDepth;

    public void Build(SceneObject parent, float halfWidth, float halfLength)
    {
        var stands = parent.AddChild("Stands");
        // One mesh for each side: a camera rarely sees more than two.
        foreach (var (angle, half, distance) in (ReadOnlySpan<(float, float, float)>)
            [(0, halfWidth, halfLength), (180, halfWidth, halfLength), (90, halfLength, halfWidth), (-90, halfLength, halfWidth)])
        {
            _mesh = new MeshBuilder();
            AddSide(angle, half, distance);
            stands.AddChild("Side").AddComponent<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material) = (_mesh.ToMesh(), new Material(ShaderNames.Painted)));
        }
    }

    private void AddSide(float angle, float half, float distance)
    {
        var turn = Angles.About(Vector3.UnitY, angle);
        Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, distance + z), turn);
        for (var row = 0; row < look.StandRows; row++)
        {
            // Each row is wider than the one before, so that the corners close.
            var (near, top, reach) = (row * RowDepth, (row + 1) * RowHeight, half + row * RowDepth);
            _rowLight = 1 - 0.2f * Math.Min(top / 1.8f, 1);
            _mesh.Color = Paint(_steps, 0.95f, 0.9f);
            _mesh.AddQuad(At(-reach, top - RowHeight, near), At(reach, top - RowHeight, near), At(reach, top, near), At(-reach, top, near));
            _mesh.Color = Paint(_steps, 1, 0.85f);
            _mesh.AddQuad(At(-reach, top, near), At(reach, top, near), At(reach + RowDepth, top, near + RowDepth), At(-reach - RowDepth, top, near + RowDepth));
            AddSeats(At, angle + 180, reach, top, near);
        }

        AddBack(At, half + Depth, look.StandRows * RowHeight);
    }

    private void AddSeats(Func<float, float, float, Vector3> at, float facing, float half, float top, float near)
    {
        var block = SeatsBetweenAisles * SeatWidth + AisleWidth;
        // An odd number keeps the aisles of all rows in line.
        var blocks = (int)MathF.Ceiling(2 * half / block) | 1;
        for (var i = 0; i < blocks * SeatsBetweenAisles; i++)
        {
            var x = (i / SeatsBetweenAisles - blocks / 2f) * block + (AisleWidth + SeatWidth) / 2 + i % SeatsBetweenAisles * SeatWidth;
            if (MathF.Abs(x) > half - SeatWidth / 2) continue;
            AddSeat(at, x, top, near);
            _seats.Add((at(x, top, near + 0.21f), facing));
        }
    }

    /// <summary>Front and top of a seat and of its back: the rest is never seen.</summary>
    private void AddSeat(Func<float, float, float, Vector3> at, float x, float top, float near)
    {
        const float half = SeatWidth * 0.42f;
        var (left, right) = (x - half, x + half);
        var (seat, back) = (top + 0.13f, top + 0.34f);
        _mesh.Color = Paint(look.Seats, 0.85f, 0.85f);
        _mesh.AddQuad(at(left, top, near + 0.17f), at(right, top, near + 0.17f), at(right, seat, near + 0.17f), at(left, seat, near + 0.17f));
        _mesh.Color = Paint(look.Seats, 1, 0.85f);
        _mesh.AddQuad(at(left, seat, near + 0.17f), at(right, seat, near + 0.17f), at(right, seat, near + 0.35f), at(left, seat, near + 0.35f));
        _mesh.AddQuad(at(left, seat, near + 0.35f), at(right, seat, near + 0.35f), at(right, back, near + 0.38f), at(left, back, near + 0.38f));
        _mesh.Color = Paint(look.Seats, 1.2f, 1);
        _mesh.AddQuad(at(left, back, near + 0.38f), at(right, back, near + 0.38f), at(right, back, near + 0.42f), at(left, back, near + 0.42f));
    }

    private void AddBack(Func<float, float, float, Vector3> at, float half, float top)
    {
        var (wall, outside) = (top + 0.5f, Depth + 0.15f);
        _mesh.Color = Paint(look.Seats, 0.8f, 0.85f);
        _mesh.AddQuad(at(-half, top, Depth), at(half, top, Depth), at(half, wall, Depth), at(-half, wall, Depth));
        _mesh.Color = Paint(_steps, 1.25f, 1);
        _mesh.AddQuad(at(-half, wall, Depth), at(half, wall, Depth), at(half, wall, outside), at(-half, wall, outside));
        _mesh.Color = Paint(_steps, 0.95f, 0.9f);
        _mesh.AddQuad(at(half, 0, outside), at(-half, 0, outside), at(-half, wall, outside), at(half, wall, outside));
    }

    private Vector4 Paint(Color color, float light, float openness)
    {
        light *= _rowLight;
        return new Vector4(color.R * light, color.G * light, color.B * light, openness);
    }
}
