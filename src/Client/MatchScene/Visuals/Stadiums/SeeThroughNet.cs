using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>
/// Makes a goal's net faint while the camera looks through it from close behind, and takes the whole goal out of the
/// way of a scorer's close-up. It shines while the selected player can shoot at it.
/// </summary>
internal sealed class SeeThroughNet : Component
{
    private const float Near = 8, Faint = 0.22f;

    private static readonly Color s_gold = Color.Hex(0xFFB400);

    protected override void OnFrame()
    {
        if (MatchDirector.Instance is not { } scene || scene.currentCamera.OrNone() is not { } camera) return;
        var way = camera.Transform.Position - Transform.Position;
        // The goal's mouth looks to the middle of the pitch.
        var isBehind = way.Z * Transform.Position.Z > 0 && way.Length() < Near;
        var hides = isBehind && camera.Object.GetComponent<BallFollower>() is { heroMode: true };
        if (Object.GetComponent<MeshRenderer>() is not { } net) return;
        net.Enabled = !hides;
        net.Material.Color = Color.Lerp(Color.White, s_gold, Lure(scene)).WithAlpha(isBehind ? Faint : 1);
        Object.Parent?.GetComponent<MeshRenderer>()?.Enabled = !hides;
    }

    // The home side shoots at the far goal.
    private float Lure(MatchDirector scene) =>
        scene.tileManager.OffersShot && Transform.Position.Z > 0 == (scene.playerSelection.SelTeam == 0)
            ? 0.6f + 0.4f * MathF.Sin(6 * App.Clock.RealTime)
            : 0;
}
