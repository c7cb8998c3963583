/*
 * Assembles a goal from the frame and net of one model, with simple capsules for its shadow. The
 * net is a child of the frame, so it takes on the same stretch and moves along.
 */
using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A goal with its net. Its mouth looks along +z.</summary>
internal sealed class GoalBuilder(FieldPlan plan)
{
    private const float ModelWidth = 3;
    private const float Height = 1.3f;
    private const float PostRadius = 0.045f;

    public SceneObject Build(SceneObject parent, string name)
    {
        var goal = parent.AddChild(name);
        // Only the width follows the plan: a goal 4 tiles wide is stretched by 1.33, while height
        // and depth stay.
        goal.Transform.LocalScale = new Vector3(plan.GoalWidth / ModelWidth, 1, 1);
        goal.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = ModelShelf.GetPart("Models/goal", "Frame");
            renderer.Material = new Material(ShaderNames.Painted);
            renderer.Material.SetFloat("_Gloss", 0.25f);
        });
        // Given in the model's own measure, 1.5 to each side, like the meshes and not like the
        // stretched goal.
        goal.AddComponent<ShadowCaster>(shadow => shadow.Capsules = FindShadow(ModelWidth / 2));
        var net = goal.AddChild("Net");
        net.AddComponent<SeeThroughNet>();
        net.AddComponent<NetRipple>();
        net.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = ModelShelf.GetPart("Models/goal", "Net");
            renderer.Material = new Material(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture("Models/net") };
        });
        return goal;
    }

    /// <summary>
    /// Two posts and the bar between their tops; the net has no capsule.
    /// </summary>
    private static ShadowCapsule[] FindShadow(float half) =>
    [
        new(new Vector3(-half, 0, 0), new Vector3(-half, Height, 0), PostRadius),
        new(new Vector3(half, 0, 0), new Vector3(half, Height, 0), PostRadius),
        new(new Vector3(-half, Height, 0), new Vector3(half, Height, 0), PostRadius),
    ];
}
