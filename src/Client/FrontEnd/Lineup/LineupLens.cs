using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>
/// Seen from afar, the own half stays in its room wherever the camera goes. Seen from near, the camera's own target
/// counts. In a wide window the half lies on its side, as in a match.
/// </summary>
internal sealed class LineupLens : Component
{
    private const float NearView = 14, FarView = 22;

    private const float TallPitch = 59;

    /// <summary>So much nearer, a wide window shows everything larger by its first size.</summary>
    private const float GrowthWay = 9;

    // Of a goal, and of what lies behind it and beside the pitch.
    private const float GoalHeight = 1.2f, GoalDepth = 1.1f, Edge = 0.2f;

    /// <summary>So far into the other half, as a share of the own one, somebody on the halfway line can run and kick.</summary>
    private const float Reach = 0.5f;

    // Between the card and the strip.
    private static readonly Vector2 s_tallRoom = new(0.5f, 0.415f);

    private readonly Vector3[] _outline = new Vector3[6], _pitch = new Vector3[12];
    private Vector3 _middle;
    private bool _isWide;

    public CameraRig Rig { get => Need(field); set; }

    /// <summary>Where a wide window shows the half.</summary>
    public SceneObject WideRoom { get => Need(field); set; }

    public GameRules Rules
    {
        set
        {
            var (side, end, goal) = (value.FieldWidth / 2f + Edge, -value.FieldLength / 2f, value.GoalWidth / 2f);
            _middle = new Vector3(0, 0, end / 2);
            Vector3[] outline = [new(-side, 0, 0), new(side, 0, 0), new(-side, 0, end), new(side, 0, end), new(-goal, GoalHeight, end), new(goal, 0, end - GoalDepth)];
            outline.CopyTo(_outline, 0);
            outline.CopyTo(_pitch, 0);
            for (var i = 0; i < outline.Length; i++) _pitch[outline.Length + i] = outline[i] with { Z = -outline[i].Z };
        }
    }

    /// <summary>Looks at the half from its usual side.</summary>
    public void Face()
    {
        _isWide = App.Graphics.IsWide;
        Rig.cameraAngle = Rig.nextAngle = _isWide ? -90 : 0;
    }

    // After the rig has placed the camera, and before labels follow the players.
    protected override void OnAfterFrame()
    {
        if (Rig.cameraComponent is not { } camera) return;
        if (_isWide != App.Graphics.IsWide) Face();
        Rig.cameraPitch = _isWide ? PlayLens.RestPitch : TallPitch;
        (camera.FieldOfView, camera.LensShift) = (Rig.baseFOV, Vector2.Zero);
        if (_isWide) LookAcross(camera);
        else LookAlong(camera);
    }

    private void LookAlong(Camera camera)
    {
        Rig.zoom = 1;
        var share = Theme.Motions.Smooth((camera.Transform.LocalPosition.Y - NearView) / (FarView - NearView));
        camera.LensShift = s_tallRoom - camera.WorldToViewport(Vector3.Lerp(Rig.Transform.Position, _middle, share));
    }

    // From afar the half fills its room, however large that is, as long as the far goal is in the picture, too.
    private void LookAcross(Camera camera)
    {
        var (seen, pitch, room, screen) = (camera.See(_outline), camera.See(_pitch), WideRoom.Rect.WorldArea, App.Graphics.Size);
        var fit = room.Size / seen.Size;
        var rest = Math.Min(Math.Min(fit.X, fit.Y), screen.X / pitch.Width);
        var (width, end) = (seen.Width * rest, room.Center.X + (pitch.Max.X - seen.Center.X) * rest);
        // Beside the room stands the card: the far goal may lie behind it, but no tile that the chosen player could use.
        var covered = Math.Min((room.Width - width) / 2, room.Center.X + (0.5f + Reach) * width - room.Max.X);
        var beyond = Math.Max(end - screen.X, covered);
        var nearness = 1 + (Rig.distanceMax - camera.Transform.LocalPosition.Y) / GrowthWay;
        var size = rest * nearness;
        Rig.zoom = Rig.NarrowingFor(size);
        camera.FieldOfView = Rig.baseFOV / Rig.zoom;
        var middle = new Vector2(0.5f);
        var half = middle + (seen.Center / screen - middle) * size;
        // In a high room it lies at the lower edge: behind the near side there is nothing to see.
        var place = new Vector2(room.Center.X - Math.Max(0, beyond), room.Min.Y + seen.Height * rest / 2);
        camera.LensShift = place / screen - Vector2.Lerp(camera.WorldToViewport(Rig.Transform.Position), half, Theme.Motions.Smooth(2 - nearness));
    }
}
