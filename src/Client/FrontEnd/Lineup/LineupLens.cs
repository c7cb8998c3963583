using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>
/// Seen from afar, the own half stays in the room between card and strip wherever the camera goes. Seen from near,
/// the camera's own target counts. A wide window shows the whole pitch between title and strip.
/// </summary>
internal sealed class LineupLens : Component
{
    private const float NearView = 14, FarView = 22;

    private const float WideLow = 0.205f, WideHigh = 0.9f;

    private static readonly Vector2 s_room = new(0.5f, 0.415f);

    public ZiZezoriDivodivova Rig { get => Need(field); set; }

    /// <summary>The middle of the own half.</summary>
    public Vector3 Middle { get; set; }

    /// <summary>Behind the own goal.</summary>
    public Vector3 Foot { get; set; }

    /// <summary>The upper edge of the other goal.</summary>
    public Vector3 Head { get; set; }

    // After the rig has placed the camera, and before labels follow the players.
    protected override void OnAfterFrame()
    {
        if (Rig.cameraComponent is not { } camera) return;
        var share = Theme.Motions.Smooth((camera.Transform.LocalPosition.Y - NearView) / (FarView - NearView));
        var isWide = App.Graphics.IsWide;
        Rig.zoom = isWide ? float.Lerp(1, ZoomToPitch(camera), share) : 1;
        camera.FieldOfView = Rig.baseFOV / Rig.zoom;
        camera.LensShift = Vector2.Zero;
        var place = camera.WorldToViewport(Vector3.Lerp(Rig.Transform.Position, isWide ? Foot : Middle, share));
        var room = isWide ? s_room with { Y = float.Lerp(s_room.Y, WideLow, share) } : s_room;
        camera.LensShift = room - new Vector2(place.X, place.Y);
    }

    private float ZoomToPitch(Camera camera)
    {
        camera.FieldOfView = Rig.baseFOV;
        return Rig.NarrowingFor((WideHigh - WideLow) / (camera.WorldToViewport(Head).Y - camera.WorldToViewport(Foot).Y));
    }
}
