using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Steps with benches on all four sides, and the places where people stand.</summary>
internal sealed class StandBuilder(StadiumLook look)
{
    private const float Seat = 0.56f;
    private const float AisleEvery = 4.4f;
    private const float AisleWidth = 0.5f;
    private const float FirstStep = 0.35f;
    private readonly MeshBuilder _mesh = new();
    private readonly List<(Vector3 Place, float Facing)> _seats = [];

    /// <summary>Where people stand and how they look, those behind the near half of the field first.</summary>
    public IEnumerable<(Vector3 Place, float Facing)> Seats => _seats.OrderBy(seat => seat.Place.Z);

    public void Build(SceneObject parent, float halfWidth, float halfLength)
    {
        AddSide(0, halfWidth, halfLength);
        AddSide(180, halfWidth, halfLength);
        AddSide(90, halfLength, halfWidth);
        AddSide(-90, halfLength, halfWidth);
        parent.AddChild("Stands").AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = _mesh.ToMesh();
            renderer.Material = new Material(ShaderNames.Painted);
        });
    }

    private void AddSide(float angle, float half, float distance)
    {
        var turn = Angles.About(Vector3.UnitY, angle);
        Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, distance + z), turn);
        var step = StadiumLook.StandStep;
        for (var row = 0; row < look.StandRows; row++)
        {
            // Each row is wider than the one before, so that the corners close.
            var (near, top, reach) = (row * step.Y, FirstStep + row * step.X, half + row * step.Y);
            var below = row == 0 ? 0 : top - step.X;
            _mesh.Color = Paint(look.Steps, 0.62f, 0.6f);
            _mesh.AddQuad(At(-reach, below, near), At(reach, below, near), At(reach, top, near), At(-reach, top, near));
            _mesh.Color = Paint(look.Steps, row % 2 == 0 ? 1 : 0.94f, 0.8f);
            _mesh.AddQuad(At(-reach, top, near), At(reach, top, near), At(reach + step.Y, top, near + step.Y), At(-reach - step.Y, top, near + step.Y));
            for (var block = -half + AisleWidth / 2; block < half - 0.3f; block += AisleEvery)
                AddBlock(At, angle, block, Math.Min(block + AisleEvery - AisleWidth, half - AisleWidth / 2), top, near);
        }

        AddBack(At, half + look.StandRows * step.Y, FirstStep + (look.StandRows - 1) * step.X, look.StandRows * step.Y);
    }

    private void AddBlock(Func<float, float, float, Vector3> at, float angle, float start, float end, float top, float near)
    {
        // The bench stands at the back of the step; people stand before it.
        var (front, back, height) = (near + 0.40f, near + 0.56f, top + 0.20f);
        _mesh.Color = Paint(look.Seats, 0.78f, 0.8f);
        _mesh.AddQuad(at(start, top, front), at(end, top, front), at(end, height, front), at(start, height, front));
        _mesh.Color = Paint(look.Seats, 1.05f, 1);
        _mesh.AddQuad(at(start, height, front), at(end, height, front), at(end, height, back), at(start, height, back));
        var count = (int)((end - start) / Seat);
        for (var i = 0; i < count; i++)
            _seats.Add((at(start + (i + 0.5f) * (end - start) / count, top, near + 0.24f), angle + 180));
    }

    private void AddBack(Func<float, float, float, Vector3> at, float half, float top, float distance)
    {
        var wall = top + 0.55f;
        _mesh.Color = Paint(look.Seats, 0.8f, 0.85f);
        _mesh.AddQuad(at(-half, top, distance), at(half, top, distance), at(half, wall, distance), at(-half, wall, distance));
        _mesh.Color = Paint(look.Seats, 1.1f, 1);
        _mesh.AddQuad(at(-half, wall, distance), at(half, wall, distance), at(half, wall, distance + 0.15f), at(-half, wall, distance + 0.15f));
        _mesh.Color = Paint(look.Steps, 0.7f, 0.8f);
        _mesh.AddQuad(at(half, 0, distance + 0.15f), at(-half, 0, distance + 0.15f), at(-half, wall, distance + 0.15f), at(half, wall, distance + 0.15f));
    }

    private static Vector4 Paint(Color color, float light, float openness) =>
        new(color.R * light, color.G * light, color.B * light, openness);
}
