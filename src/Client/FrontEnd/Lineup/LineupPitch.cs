using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The pitch behind the line-up editor. It is built when the editor opens for the first time.</summary>
internal sealed class LineupPitch
{
    // From far away, so that the own half fills the room between the card and the strip from side to side.
    private const float Distance = 32, FieldOfView = 32.5f;

    public readonly SceneObject Root;
    public readonly SceneObject Players;
    public readonly SceneObject Tiles;
    public readonly Camera Camera;
    public readonly CameraRig Rig;
    public readonly LineupLens Lens;
    public readonly PlayerWrangler Wrangler;
    public readonly PlayerSelectionManager Selection;
    public readonly TileManager TileManager;

    /// <param name="scene">What it is built in.</param>
    /// <param name="rules">Tell its size.</param>
    /// <param name="wideRoom">The part of a wide screen that shows the own half.</param>
    public LineupPitch(Scene scene, GameRules rules, SceneObject wideRoom)
    {
        if (JerseyRenderer.Instance is null) JerseyRenderer.Build(scene);
        Root = scene.Add("Line-up pitch");
        StadiumBuilder.BuildEmpty(Root, StadiumLook.All[^1], FieldPlan.From(rules));
        Players = Root.AddChild("Players");
        Selection = Root.AddComponent<PlayerSelectionManager>();
        Wrangler = Root.AddComponent<PlayerWrangler>();
        Tiles = Root.AddChild("Tiles");
        TileManager = Root.AddComponent<TileManager>(tiles => (tiles.playerWrangler, tiles.autoShowKick) = (Wrangler, true));
        var rig = Root.AddChild("Rig");
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalRotation = Angles.Facing(-Vector3.UnitY, Vector3.UnitZ);
        eye.AddComponent<PinchZoom>();
        Camera = eye.AddComponent<Camera>();
        Rig = rig.AddComponent<CameraRig>(controller =>
        {
            controller.cameraComponent = Camera;
            (controller.distanceMax, controller.distance) = (Distance, Distance);
            controller.baseFOV = FieldOfView;
            // The outer columns must stay within reach.
            controller.specialEdgeScrollWidth = 20;
        });
        Lens = rig.AddComponent<LineupLens>(lens => (lens.Rig, lens.Rules, lens.WideRoom) = (Rig, rules, wideRoom));
    }
}
