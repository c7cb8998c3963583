/*
 * Builds a small 3D scene for the rewards screen and hands out the parts that its owner moves,
 * swaps or lights. The constructor does all the work: light, camera rig, wall, glowing planes,
 * stand and the two prizes, all under Root. Root starts inactive and the camera disabled, so
 * nothing is seen until the owner turns on both.
 */
using SkiaSharp;
using Zendria.Client.FrontEnd.TeamStore;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Entry.Rewards;

/// <summary>The rewards screen's own scene: the prize on its stand, light that turns behind it, and a camera that swings a little.</summary>
public sealed class RewardStage
{
    // So high that nothing counts as a marker on the ground, which would be painted before the wall.
    private const float Floor = 10;

    /// <summary>
    /// Middle is the height above the stage's floor that the camera turns about and the lights are
    /// centred on; Distance is how far back the camera stands.
    /// </summary>
    private const float Middle = 1.3f, Distance = 15;

    public SceneObject Root { get; }

    public Camera Camera { get; }

    public SceneObject CameraPivot { get; }

    public SceneObject BackRays { get; }

    public SceneObject BackGlow { get; }

    public MeshRenderer Back { get; }

    public MeshRenderer Flare { get; }

    public PrizeObject Bag { get; }

    public PrizeObject Trophy { get; }

    public RewardStage(Scene scene)
    {
        Root = scene.Add("Reward stage");
        Root.SetActive(false);
        Root.Transform.LocalPosition = new Vector3(0, Floor, 0);
        Root.AddComponent<SceneLight>(static light => (light.Direction, light.Sun) = (new(-0.35f, 0.7f, -0.75f), new(0.62f, 0.56f, 0.48f)));

        // Turning the pivot carries the camera round the prize at an even distance, since the eye
        // sits 15 back on a rig that only adds a tilt of 14 degrees.
        CameraPivot = Root.AddChild("Camera pivot");
        CameraPivot.Transform.LocalPosition = new Vector3(0, Middle, 0);
        var rig = CameraPivot.AddChild("Rig");
        rig.Transform.LocalAngles = new Vector3(14, 0, 0);
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -Distance);
        Camera = eye.AddComponent<Camera>(static camera => (camera.FieldOfView, camera.Enabled) = (32, false));
        // The wall gets 30, twice the camera's distance to the pivot, and so leaves room for the
        // lights 3 behind the prize.
        Back = Need(StageWall.Add(Camera, RewardArt.Wall(), 2 * Distance).Object.GetComponent<MeshRenderer>());

        // What turns about its own axis stands upright behind the prize.
        var behind = Root.AddChild("Behind");
        (behind.Transform.LocalPosition, behind.Transform.LocalAngles) = (new Vector3(0, Middle, 3), new Vector3(-90, 0, 0));
        (BackRays, BackGlow) = (AddLight(behind, "Rays", RewardArt.Rays, 20).Object, AddLight(behind, "Glow", RewardArt.Rays, 13).Object);
        Flare = AddLight(behind, "Flare", RewardArt.Flare, 11);

        Root.AddChild("Stand").AddComponent<MeshRenderer>(static renderer =>
            (renderer.Mesh, renderer.Material) = (DataWrangler.GetModel("Models/Rewards/stand")?.Parts[0].Mesh, new Material(ShaderNames.Painted)));
        (Bag, Trophy) = (PrizeObject.Add(Root, "bag"), PrizeObject.Add(Root, "trophy"));
    }

    /// <summary>
    /// Each light has its own mesh and material, so changing one does not touch the others. The
    /// plane is made level; its parent's quarter turn sets it upright.
    /// </summary>
    private static MeshRenderer AddLight(SceneObject behind, string name, Texture texture, float size) =>
        behind.AddChild(name).AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(size, size), new Material(ShaderNames.Glow) { MainTexture = texture }));

    /// <summary>
    /// Fails while the stage is built, rather than later at the first use of a missing part.
    /// </summary>
    private static T Need<T>(T? part) where T : class => part ?? throw new InvalidOperationException("The reward stage lacks a part.");
}
