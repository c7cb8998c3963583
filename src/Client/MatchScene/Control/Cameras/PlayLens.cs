using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>
/// The rig's lens. While a turn is planned it shows both goals and all who wait for orders, as far as they fit; while one is
/// played it comes closer, and shows the ball with all that happens to it. A wide window sees the pitch from the side, as on television.
/// </summary>
public sealed class PlayLens : Component
{
    /// <summary>From the pivot: a calm perspective, and the wheel can still go further away.</summary>
    public const float RestDistance = 16.5f;

    /// <summary>Low enough to see faces and nets, high enough to tap a tile behind somebody.</summary>
    public const float RestPitch = 50;

    // What fits between the upper and the lower edge where the pivot is, in units of the world.
    private const float TallHeight = 14.4f, WideHeight = 10f;

    // In a tall window the side lines must stay in view there.
    private const float LeastWidth = 8.1f;

    // In a tall window a turn is planned from further away, through a narrower lens: players at both ends are seen in sizes that differ less.
    private const float PlannedDistance = 1.8f;

    /// <summary>From higher up a turn is watched, and across a wide window planned, too: heads hide less of those behind them.</summary>
    public const float HighPitch = 57;

    // Beyond these shares of the view nothing but the stands would be seen.
    private static readonly (Vector2 Low, Vector2 High) s_plannedAlong = (new(0, 0.2f), new(1, 0.7f)), s_played = (new(0.14f, 0.2f), new(0.86f, 0.64f));

    // In a wide window the grass goes on to the lower edge: behind the nearer boards there is only a bare strip.
    private static readonly (Vector2 Low, Vector2 High) s_plannedAcross = (new(0, 0.03f), new(1, 0.7f));

    // Beyond the field's last row or column.
    private const float Border = 1;

    private const float Speed = 3.7f, MostShift = 0.4f;

    /// <summary>What the way to where a turn is planned may take of it: whoever presses at once must hit.</summary>
    public const float ArrivalSeconds = 0.25f;

    // It begins with the last moments of the turn before.
    private const float ReturnSeconds = 0.7f;

    private readonly PlanFrame _plan = new();
    private readonly PlayFrame _play = new();
    private bool _isWide;
    private float _plannedFor;

    public CameraRig? Rig { get; set; }

    public BallController? Ball { get; set; }

    /// <summary>Jerks towards a fight for the ball, and settles again.</summary>
    public void Punch()
    {
        if (Rig is not { cameraComponent: { } camera } rig || !Follows(rig)) return;
        rig.zoom *= 1.09f;
        camera.LensShift += new Vector2(0.006f, -0.012f);
    }

    /// <summary>After a cut nothing glides: all that moves the picture is where it belongs.</summary>
    public void Arrive()
    {
        if (Rig is not { cameraComponent: { } camera } rig || Ball is not { } ball) return;
        rig.Arrive();
        // What lies beyond the pitch is told from where the camera stands.
        for (var pass = 0; pass < 3; pass++)
        {
            Plan(rig, camera, ball, 1);
            rig.PlaceCamera();
        }
    }

    internal static float PlannedPitch(GameApp app) => app.Graphics.IsWide ? HighPitch : RestPitch;

    protected override void OnCreated() => Fit(turnsAtOnce: true);

    // A replay begins with the same lens, and must not be as narrow as the end of the turn.
    protected override void OnRunningChanged(bool running)
    {
        if (running || Rig is not { cameraComponent: { } camera } rig) return;
        (rig.zoom, rig.moveZoom) = (1, 1);
        camera.FieldOfView = rig.baseFOV;
    }

    protected override void OnFrame()
    {
        Fit(turnsAtOnce: false);
        if (Rig is not { cameraComponent: { } camera } rig || Ball is not { } ball) return;
        var isPlanned = MatchDirector.State == MatchState.TurnStaging;
        // Nothing moves away under the finger.
        rig.IsHeld = isPlanned && !rig.animInterrupted && App.Input.IsHeld(MouseButton.Left);
        if (rig.IsHeld) return;
        _plannedFor = isPlanned ? _plannedFor + App.Clock.Delta : 0;
        var ease = App.Clock.Ease(Speed);
        if (Follows(rig)) Move(rig, camera, _play.Fit(rig, camera, ball), HighPitch, s_played, ease);
        // Who moves the camera himself keeps what he sees.
        else if (rig.animInterrupted) Move(rig, camera, (rig.zoom, camera.LensShift), PlannedPitch(App), PlannedEdges, ease, rig.moveZoom);
        else if (GamePrefs.cameraFollowsBall && (isPlanned || IsReturning)) Plan(rig, camera, ball, Math.Max(ease, EaseToPlan()));
        else Move(rig, camera, (1, Vector2.Zero), PlannedPitch(App), PlannedEdges, ease);
    }

    private (Vector2 Low, Vector2 High) PlannedEdges => App.Graphics.IsWide ? s_plannedAcross : s_plannedAlong;

    private static bool IsReturning => MatchDirector.State == MatchState.TurnPlayback && MatchDirector.Current.SecondsToPlan < ReturnSeconds;

    // Ever slower, and there in time.
    private float EaseToPlan()
    {
        var left = ArrivalSeconds - _plannedFor + (IsReturning ? MatchDirector.Current.SecondsToPlan : 0);
        return left <= 0 ? 0 : 1 - MathF.Pow(Math.Max(1 - App.Clock.Delta / left, 0), 3);
    }

    private void Plan(CameraRig rig, Camera camera, BallController ball, float ease)
    {
        var distance = App.Graphics.IsWide ? 1 : PlannedDistance;
        var (zoom, shift, slack, highest) = _plan.Fit(rig, camera, ball.Transform.Position, distance);
        Move(rig, camera, (zoom, shift), PlannedPitch(App), PlannedEdges, ease, distance, slack, highest);
    }

    private void Move(
        CameraRig rig, Camera camera, (float Zoom, Vector2 Shift) wanted, float pitch, (Vector2 Low, Vector2 High) edges, float ease,
        float distance = 1, float slack = float.PositiveInfinity, float highest = float.PositiveInfinity)
    {
        rig.moveZoom += (distance - rig.moveZoom) * ease;
        rig.zoom += (wanted.Zoom - rig.zoom) * ease;
        rig.cameraPitch += (pitch - rig.cameraPitch) * ease;
        var shift = KeepPitch(rig, camera, edges, wanted.Shift);
        // What belongs in the picture counts more than what lies beyond the pitch.
        shift.X = Math.Clamp(shift.X, wanted.Shift.X - slack, wanted.Shift.X + slack);
        shift = Vector2.Clamp(shift, new(-MostShift), new(MostShift));
        if (_isWide && !rig.animInterrupted) shift.Y = StandEdge.Settle(camera, rig.Transform.Position, shift.Y);
        // Heads count more than spectators who are cut.
        shift.Y = Math.Min(shift.Y, highest);
        camera.LensShift += (shift - camera.LensShift) * ease;
    }

    private static bool Follows(CameraRig rig) =>
        MatchDirector.State == MatchState.TurnPlayback && GamePrefs.cameraFollowsBall && !rig.animInterrupted && !IsReturning;

    private static Vector2 Unshifted(Camera camera, Vector3 point) => camera.WorldToViewport(point) - camera.LensShift;

    // The pivot goes to the edge of the pitch; the view needn't show half of what lies beyond.
    private static Vector2 KeepPitch(CameraRig rig, Camera camera, (Vector2 Low, Vector2 High) edges, Vector2 wanted)
    {
        var turn = Angles.About(Vector3.UnitY, rig.cameraAngle);
        var (right, ahead) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitZ, turn));
        var pivot = rig.Transform.Position;
        var low = new Vector2(Unshifted(camera, EdgeFrom(pivot, -right)).X, Unshifted(camera, EdgeFrom(pivot, -ahead)).Y);
        var high = new Vector2(Unshifted(camera, EdgeFrom(pivot, right)).X, Unshifted(camera, EdgeFrom(pivot, ahead)).Y);
        var (least, most) = (edges.High - high, edges.Low - low);
        return new Vector2(Choose(wanted.X, least.X, most.X), Choose(wanted.Y, least.Y, most.Y));
    }

    // Where all fits, it belongs in the middle.
    private static float Choose(float wanted, float least, float most) =>
        least > most ? (least + most) / 2 : Math.Clamp(wanted, least, most);

    private static Vector3 EdgeFrom(Vector3 pivot, Vector3 way)
    {
        var x = (MatchDirector.rules.FieldWidth / 2f + Border - pivot.X * MathF.Sign(way.X)) / MathF.Max(0.001f, MathF.Abs(way.X));
        var z = (MatchDirector.rules.FieldLength / 2f + Border - pivot.Z * MathF.Sign(way.Z)) / MathF.Max(0.001f, MathF.Abs(way.Z));
        return pivot + way * Math.Min(x, z);
    }

    private void Fit(bool turnsAtOnce)
    {
        if (Rig is not { } rig) return;
        var size = App.Graphics.Size;
        // In a wide window one attacks to the right, otherwise upwards.
        var isWide = App.Graphics.IsWide;
        var height = isWide ? WideHeight : Math.Max(TallHeight, LeastWidth * size.Y / size.X);
        rig.baseFOV = Util.RadToDeg(2 * MathF.Atan(height / 2 / RestDistance));
        if (isWide == _isWide) return;
        _isWide = isWide;
        rig.nextAngle += isWide ? -90 : 90;
        if (turnsAtOnce) (rig.cameraAngle, rig.cameraPitch) = (rig.nextAngle, PlannedPitch(App));
        else rig.moveToNextAngle = true;
    }
}
