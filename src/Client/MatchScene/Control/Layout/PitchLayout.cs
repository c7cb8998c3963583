/*
 * Builds the stadium from the field plan, then the crowd and the ground marks, and hands over what
 * the match changes later. The stadium comes first because the light and the pitch's mesh are
 * looked up in it by path. The home end lies at negative Z, the away end at positive Z.
 */
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The stadium with its crowd, and what lies flat on the ground. Flat things are told apart by their height.</summary>
internal static class PitchLayout
{
    // Beside the goals, whose nets would cover them, and still in the picture of a narrow window.
    private const float TextGap = 0.62f, TextSide = 3.05f;

    // Beside the penalty areas, where nobody stands at kick-off.
    private const float CrestSide = 3.4f, CrestGap = 1.7f, CrestSize = 1.9f;

    public static void Build(Scene scene, StadiumLook look, GameRules rules, MatchDirector match)
    {
        var plan = FieldPlan.From(rules);
        StadiumBuilder.Build(scene, look, plan);
        // Stays null if there is no pitch object or it carries no light.
        match.sun = scene.FindPath("/Pitch")?.GetComponent<SceneLight>();
        match.audienceController = scene.Add("Crowd").AddComponent<AudienceController>();
        var ground = scene.Add("Ground marks");
        if (scene.FindPath("/Pitch")?.GetComponent<MeshRenderer>() is { } pitch) Limelight.Add(ground, pitch);
        match.txtHomeGoal = AddText(ground, "Home name", -plan.HalfLength - TextGap);
        match.txtAwayGoal = AddText(ground, "Away name", plan.HalfLength + TextGap);
        // Crests lie inside the goal lines, turned half round the centre: with a half length of
        // 10, home is at (3.4, -8.3) and away at (-3.4, 8.3). They lie 0.002 above the texts, so
        // the two never share a plane.
        match.homeGroundCrest = AddDecal(ground, "Home crest", new Vector3(CrestSide, 0.012f, CrestGap - plan.HalfLength), MeshShapes.Level(CrestSize, CrestSize));
        match.awayGroundCrest = AddDecal(ground, "Away crest", new Vector3(-CrestSide, 0.012f, plan.HalfLength - CrestGap), MeshShapes.Level(CrestSize, CrestSize));
        // 1.4 by 2.1 has the same 2:3 shape as the 256 by 384 picture, so the arrow is not
        // stretched.
        match.attackDirectionRenderer = AddDecal(ground, "Attack direction", new Vector3(0, 0.11f, 0), MeshShapes.Level(1.4f, 2.1f));
        match.attackDirectionRenderer.Material.MainTexture = PaintArrow();
    }

    private static GroundText AddText(SceneObject ground, string name, float z)
    {
        var text = ground.AddChild(name);
        // The sign of z picks the side, which puts the two names diagonally opposite.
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
    private static PaintedTexture PaintArrow() => PaintedTexture.Create("Attack arrow", 256, 384, static canvas =>
    {
        using var paint = Brush.Stroke(SkiaSharp.SKColors.White, 44);
        // Three chevrons, 108 apart. The outer points keep 40 from the edges, because half the
        // stroke, 22, reaches beyond them.
        using var chevrons = SkiaSharp.SKPath.ParseSvgPathData("M40 126 L128 42 L216 126 M40 234 L128 150 L216 234 M40 342 L128 258 L216 342");
        canvas.DrawPath(chevrons, paint);
    });
}
