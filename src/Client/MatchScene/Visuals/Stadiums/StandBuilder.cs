using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Steps with seats on all four sides, and the places where people sit.</summary>
internal sealed class StandBuilder(StadiumLook look)
{
    public const float RowHeight = 0.36f, RowDepth = 0.62f;

    private const float SeatWidth = 0.55f;
    private const int SeatsBetweenAisles = 7;
    private const float AisleWidth = 0.6f;
    private readonly List<(Vector3 Place, float Facing)> _seats = [];
    private MeshBuilder _mesh = new();

    /// <summary>Where people sit and how they look, those behind the near half of the field first.</summary>
    public IEnumerable<(Vector3 Place, float Facing)> Seats => _seats.OrderBy(seat => seat.Place.Z);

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
            _mesh.Color = Paint(look.Steps, 0.78f, 0.75f);
            _mesh.AddQuad(At(-reach, top - RowHeight, near), At(reach, top - RowHeight, near), At(reach, top, near), At(-reach, top, near));
            _mesh.Color = Paint(look.Steps, 1, 0.85f);
            _mesh.AddQuad(At(-reach, top, near), At(reach, top, near), At(reach + RowDepth, top, near + RowDepth), At(-reach - RowDepth, top, near + RowDepth));
            AddSeats(At, angle + 180, half, top, near);
        }

        AddBack(At, half + Depth, look.StandRows * RowHeight);
    }

    private void AddSeats(Func<float, float, float, Vector3> at, float facing, float half, float top, float near)
    {
        var block = SeatsBetweenAisles * SeatWidth + AisleWidth;
        var blocks = (int)MathF.Ceiling(2 * half / block);
        for (var i = 0; i < blocks * SeatsBetweenAisles; i++)
        {
            var x = (i / SeatsBetweenAisles - blocks / 2f) * block + (AisleWidth + SeatWidth) / 2 + i % SeatsBetweenAisles * SeatWidth;
            if (MathF.Abs(x) > half - SeatWidth / 2) continue;
            AddSeat(at, x, top, near);
            _seats.Add((at(x, top, near + 0.30f), facing));
        }
    }

    /// <summary>Front and top of a seat and of its back: the rest is never seen.</summary>
    private void AddSeat(Func<float, float, float, Vector3> at, float x, float top, float near)
    {
        const float Half = SeatWidth * 0.42f;
        var (left, right) = (x - Half, x + Half);
        var (seat, back) = (top + 0.13f, top + 0.34f);
        _mesh.Color = Paint(look.Seats, 0.7f, 0.7f);
        _mesh.AddQuad(at(left, top, near + 0.26f), at(right, top, near + 0.26f), at(right, seat, near + 0.26f), at(left, seat, near + 0.26f));
        _mesh.Color = Paint(look.Seats, 1, 0.85f);
        _mesh.AddQuad(at(left, seat, near + 0.26f), at(right, seat, near + 0.26f), at(right, seat, near + 0.48f), at(left, seat, near + 0.48f));
        _mesh.AddQuad(at(left, seat, near + 0.48f), at(right, seat, near + 0.48f), at(right, back, near + 0.52f), at(left, back, near + 0.52f));
        _mesh.Color = Paint(look.Seats, 1.2f, 1);
        _mesh.AddQuad(at(left, back, near + 0.52f), at(right, back, near + 0.52f), at(right, back, near + 0.57f), at(left, back, near + 0.57f));
    }

    private void AddBack(Func<float, float, float, Vector3> at, float half, float top)
    {
        var (wall, outside) = (top + 0.5f, Depth + 0.15f);
        _mesh.Color = Paint(look.Seats, 0.8f, 0.85f);
        _mesh.AddQuad(at(-half, top, Depth), at(half, top, Depth), at(half, wall, Depth), at(-half, wall, Depth));
        _mesh.Color = Paint(look.Steps, 1.25f, 1);
        _mesh.AddQuad(at(-half, wall, Depth), at(half, wall, Depth), at(half, wall, outside), at(-half, wall, outside));
        _mesh.Color = Paint(look.Steps, 0.95f, 0.9f);
        _mesh.AddQuad(at(half, 0, outside), at(-half, 0, outside), at(-half, wall, outside), at(half, wall, outside));
    }

    private static Vector4 Paint(Color color, float light, float openness) =>
        new(color.R * light, color.G * light, color.B * light, openness);
}
