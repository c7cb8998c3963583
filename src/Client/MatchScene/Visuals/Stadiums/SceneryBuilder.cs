using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>What stands around: flags and dugouts by the field, and behind the stands whatever the place has.</summary>
internal sealed class SceneryBuilder(StadiumLook look)
{
    private const string Props = "Models/props";
    private const float Spacing = 1.9f;

    /// <summary>So many things share a mesh: few enough for a camera to leave most of them out.</summary>
    private const int GroupSize = 3;

    private readonly Random _random = new(17);

    public void Build(SceneObject parent, FieldPlan plan, float outerWidth, float outerLength)
    {
        var near = new MeshBuilder();
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, -1), (1, 1)])
        {
            Add(near, "CornerFlag", new Vector3(x * plan.HalfWidth, 0, z * plan.HalfLength), z > 0 ? 0 : 180);
            Add(near, look.Corner, new Vector3(x * (outerWidth + 0.3f), 0, z * (outerLength + 0.3f)), x * (z > 0 ? -135 : -45));
        }

        Show(parent, near);
        foreach (var angle in (ReadOnlySpan<float>)[0, 90, 180, 270]) AddSide(parent, angle, outerWidth, outerLength);
    }

    private void AddSide(SceneObject parent, float angle, float outerWidth, float outerLength)
    {
        var along = angle % 180 == 0;
        var (half, distance) = along ? (outerWidth, outerLength) : (outerLength, outerWidth);
        var turn = Angles.About(Vector3.UnitY, angle);
        var group = new MeshBuilder();
        var last = half + 3;
        var size = 0;
        for (var x = -last; x <= last; x += Spacing)
        {
            // Every other one stands further back, so that no row can be made out.
            var place = new Vector3(x + Spread(0.6f), 0, distance + 1.5f + Spread(0.4f) + _random.Next(2) * 2.4f);
            Add(group, look.Surroundings[_random.Next(look.Surroundings.Length)], Vector3.Transform(place, turn), angle + 180 + Spread(8));
            if (++size % GroupSize != 0 && x + Spacing <= last) continue;
            Show(parent, group);
            group = new MeshBuilder();
        }
    }

    private float Spread(float reach) => (_random.NextSingle() * 2 - 1) * reach;

    /// <summary>A part's front is turned along the facing.</summary>
    private static void Add(MeshBuilder builder, string part, Vector3 place, float facing) => builder.Add(
        ModelShelf.GetPart(Props, part),
        Matrix4x4.CreateFromQuaternion(Angles.About(Vector3.UnitY, facing)) * Matrix4x4.CreateTranslation(place));

    private static void Show(SceneObject parent, MeshBuilder builder) =>
        parent.AddChild("Scenery").AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (builder.ToMesh(), new Material(ShaderNames.Painted)));
}
