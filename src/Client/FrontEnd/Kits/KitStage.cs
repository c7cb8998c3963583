using Zendria.Client.FrontEnd.Common;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>The kit editor's own scene: a field player and the goalkeeper side by side, and a camera that sees one of them.</summary>
internal sealed class KitStage
{
    /// <summary>So far apart that even a wide window shows only one of them.</summary>
    public const float PlayerX = -2.5f, KeeperX = 2.5f;

    // So high that nothing counts as a marker on the ground, which would be painted before the wall.
    private const float Floor = 10;

    private const float Distance = 2.2f;

    public readonly SceneObject Root;
    public readonly Camera Camera;
    public readonly SceneObject Rig;
    public readonly PlayerWrangler Wrangler;
    public readonly KitStand Player;
    public readonly KitStand Keeper;

    public KitStage(Scene scene)
    {
        Root = scene.Add("Kit stage");
        Root.SetActive(false);
        Root.Transform.LocalPosition = new Vector3(0, Floor, 0);
        Rig = Root.AddChild("Rig");
        Rig.Transform.LocalPosition = new Vector3(PlayerX, 0, 0);
        var eye = Rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -Distance);
        Camera = eye.AddComponent<Camera>(static camera => (camera.Near, camera.IsFine, camera.Enabled) = (0.1f, true, false));
        StageWall.Add(Camera);
        Root.AddComponent<PlayerSelectionManager>();
        Wrangler = Root.AddComponent<PlayerWrangler>();
        (Player, Keeper) = (KitStand.Add(Root, "Player", PlayerX), KitStand.Add(Root, "Keeper", KeeperX));
    }
}
