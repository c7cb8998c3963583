using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>
/// Seen from afar, the own half stays in the room between card and strip wherever the camera goes. Seen from near,
/// the camera's own target counts.
/// </summary>
internal sealed class LineupLens : Component
{
    private const float NearView = 14, FarView = 22;

    private static readonly Vector2 s_room = new(0.5f, 0.415f);

    public ZiZezoriDivodivova Rig { get => Need(field); set; }

    /// <summary>The middle of the own half.</summary>
    public Vector3 Middle { get; set; }

    // After the rig has placed the camera, and before labels follow the players.
    protected override void OnAfterFrame()
    {
        if (Rig.cameraComponent is not { } camera) return;
        var share = Theme.Motions.Smooth((camera.Transform.LocalPosition.Y - NearView) / (FarView - NearView));
        camera.LensShift = Vector2.Zero;
        var place = camera.WorldToViewport(Vector3.Lerp(Rig.Transform.Position, Middle, share));
        camera.LensShift = s_room - new Vector2(place.X, place.Y);
    }
}
