namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Builds everything that surrounds a match: ground, goals, boards, stands with their crowd, and the light.</summary>
public static class StadiumBuilder
{
    /// <summary>The name under which the crowd's drive looks for its figures.</summary>
    public const string CrowdName = "Publika";

    /// <summary>Of somebody who sits, from the step below him.</summary>
    public const float SpectatorHeight = 0.95f;

    private const float BoardGap = 0.12f;
    private const float StandGap = 0.55f;

    /// <summary>Adds the root objects "Pitch" and "Decorations" to a scene.</summary>
    public static void Build(Scene scene, StadiumLook look, FieldPlan plan)
    {
        var decorations = scene.Add("Decorations");
        var stands = Build(scene.Add("Pitch"), decorations, look, plan);
        CrowdBuilder.Build(decorations, stands.Seats);
    }

    /// <summary>The stadium on a day without a match, below an object at the world's origin.</summary>
    public static void BuildEmpty(SceneObject root, StadiumLook look, FieldPlan plan) =>
        Build(root.AddChild("Pitch"), root.AddChild("Decorations"), look, plan);

    /// <returns>How far from the middle of a pitch of this width the people in a row sit, and how high.</returns>
    public static (float Away, float Up) FindRow(int width, int row) =>
        (width / 2f + PitchPainter.Margin + StandGap + row * StandBuilder.RowDepth, (row + 1) * StandBuilder.RowHeight);

    private static StandBuilder Build(SceneObject pitch, SceneObject decorations, StadiumLook look, FieldPlan plan)
    {
        var (halfWidth, halfLength) = (plan.HalfWidth + PitchPainter.Margin, plan.HalfLength + PitchPainter.Margin);
        BuildPitch(pitch, look, plan, halfWidth, halfLength);
        BoardBuilder.Build(decorations, look, halfWidth - BoardGap, halfLength - BoardGap);
        var stands = new StandBuilder(look);
        stands.Build(decorations, halfWidth + StandGap, halfLength + StandGap);
        new SceneryBuilder(look).Build(decorations, plan, halfWidth + StandGap + stands.Depth, halfLength + StandGap + stands.Depth);
        Backdrop.Build(decorations, look);
        return stands;
    }

    private static void BuildPitch(SceneObject pitch, StadiumLook look, FieldPlan plan, float halfWidth, float halfLength)
    {
        pitch.AddComponent<SceneLight>(light => light.ShadowArea = new Vector2(halfWidth * 2, halfLength * 2));
        pitch.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = MeshShapes.Level(halfWidth * 2, halfLength * 2);
            renderer.Material = new Material(ShaderNames.Ground) { MainTexture = PitchPainter.Paint(look, plan) };
        });
        pitch.AddChild("Surroundings").AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = BuildSurroundings(halfWidth, halfLength);
            renderer.Material = new Material(ShaderNames.Painted) { Color = Color.Lerp(look.Outside, Color.Black, 0.25f) };
        });
        var goals = new GoalBuilder(plan);
        goals.Build(pitch, "HomeGoal").Transform.LocalPosition = new Vector3(0, 0, -plan.HalfLength);
        var away = goals.Build(pitch, "AwayGoal").Transform;
        (away.LocalPosition, away.LocalAngles) = (new Vector3(0, 0, plan.HalfLength), new Vector3(0, 180, 0));
    }

    /// <summary>Level ground with a hole where the pitch lies: drawing it there too would cost as much as the pitch.</summary>
    private static Mesh BuildSurroundings(float halfWidth, float halfLength)
    {
        const float far = 45;
        var builder = new MeshBuilder();
        Add(-far, far, halfLength, far);
        Add(-far, far, -far, -halfLength);
        Add(-far, -halfWidth, -halfLength, halfLength);
        Add(halfWidth, far, -halfLength, halfLength);
        return builder.ToMesh();

        void Add(float left, float right, float near, float far) =>
            builder.AddQuad(new(left, 0, near), new(right, 0, near), new(right, 0, far), new(left, 0, far));
    }
}
