using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The stadium with its crowd, and what lies flat on the ground. Flat things are told apart by their height.</summary>
internal static class PitchLayout
{
    // Beside the goals, whose nets would cover them.
    private const float TextGap = 0.6f, TextSide = 3.05f;

    public static void Build(Scene scene, StadiumLook look, GameRules rules, DoZiriVadeded match)
    {
        var plan = FieldPlan.From(rules);
        StadiumBuilder.Build(scene, look, plan);
        match.audienceController = scene.Add("Crowd").AddComponent<AudienceController>();
        var ground = scene.Add("Ground marks");
        match.txtHomeGoal = AddText(ground, "Home name", -plan.HalfLength - TextGap);
        match.txtAwayGoal = AddText(ground, "Away name", plan.HalfLength + TextGap);
        match.homeGroundCrest = AddDecal(ground, "Home crest", new Vector3(0, 0.012f, -plan.HalfLength / 2), MeshShapes.Level(4, 4));
        match.awayGroundCrest = AddDecal(ground, "Away crest", new Vector3(0, 0.012f, plan.HalfLength / 2), MeshShapes.Level(4, 4));
        match.attackDirectionRenderer = AddDecal(ground, "Attack direction", new Vector3(0, 0.11f, 0), MeshShapes.Level(3, 3));
        match.attackDirectionRenderer.Material.MainTexture = PaintArrow();
    }

    private static GroundText AddText(SceneObject ground, string name, float z)
    {
        var text = ground.AddChild(name);
        text.Transform.LocalPosition = new Vector3(z < 0 ? TextSide : -TextSide, 0.01f, z);
        return text.AddComponent<GroundText>();
    }

    private static MeshRenderer AddDecal(SceneObject ground, string name, Vector3 place, Mesh mesh)
    {
        var decal = ground.AddChild(name);
        decal.Transform.LocalPosition = place;
        decal.SetActive(false);
        return decal.AddComponent<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (mesh, new Material(ShaderNames.Flat)));
    }

    // Points to the top of the picture.
    private static PaintedTexture PaintArrow() => PaintedTexture.Create("Attack arrow", 256, 256, static canvas =>
    {
        using var paint = Brush.Fill(SkiaSharp.SKColors.White);
        using var arrow = SkiaSharp.SKPath.ParseSvgPathData("M128 16 L232 128 L168 128 L168 240 L88 240 L88 128 L24 128 Z");
        canvas.DrawPath(arrow, paint);
    });
}
