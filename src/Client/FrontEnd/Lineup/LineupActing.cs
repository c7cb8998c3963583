using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>
/// The players look at their manager and notice what is done with them. Whoever is chosen waves; whoever is carried
/// hangs in the air, swings behind and lands on his feet.
/// </summary>
internal sealed class LineupActing : Component
{
    private const int Wave = 45, FistPump = 10;
    private const float Height = 0.42f, Follow = 14, SwingDegrees = 150, MostSwing = 32;

    private PlayerManager? _carried;
    private Spring _height = new(0);
    private Vector3 _place;
    private Vector3 _swing;

    /// <summary>Everybody on the pitch.</summary>
    public IReadOnlyList<PlayerManager> Players { get; set; } = [];

    public CameraRig Rig { get => Need(field); set; }

    // After the players' own frames.
    public override int Order => 2;

    public static void Greet(PlayerManager view) => view.PlayGag(Wave);

    public void Lift(PlayerManager view)
    {
        if (_carried != view) Land();
        (_carried, _place, _swing) = (view, view.Transform.Position, Vector3.Zero);
        _height.Target = Height;
    }

    public void PutDown(bool isGlad)
    {
        _height.Target = 0;
        if (isGlad) _carried?.PlayGag(FistPump);
    }

    protected override void OnFrame()
    {
        var facing = Angles.About(Vector3.UnitY, 180 + Rig.cameraAngle);
        foreach (var view in Players)
        {
            view.modelContainer.Transform.LocalRotation = facing;
            // From above, one would see little but their hair.
            if (view.custController?.animator is { } body) (body.LookPoint, body.LookWeight) = (Need(Rig.cameraComponent).Transform.Position, 1);
        }

        if (_carried.OrNone() is { } carried) Carry(carried, App.Clock.Delta);
    }

    private void Carry(PlayerManager view, float seconds)
    {
        _height.Step(seconds);
        var way = view.Transform.Position - _place;
        var step = way * (1 - MathF.Exp(-Follow * seconds));
        _place += step;
        _swing = Vector3.Lerp(_swing, way * SwingDegrees / 4, 1 - MathF.Exp(-10 * seconds));
        var body = view.modelContainer.Transform;
        body.LocalPosition = _place - view.Transform.Position + new Vector3(0, Math.Max(0, _height.Value), 0);
        // The feet trail behind.
        body.LocalRotation = Angles.About(Vector3.UnitX, Math.Clamp(_swing.Z, -MostSwing, MostSwing))
            * Angles.About(Vector3.UnitZ, Math.Clamp(-_swing.X, -MostSwing, MostSwing)) * body.LocalRotation;
        if (_height is { IsResting: true, Value: 0 } && way.LengthSquared() < 1e-5f) Land();
    }

    private void Land()
    {
        _carried?.modelContainer.Transform.LocalPosition = Vector3.Zero;
        _carried = null;
        _height.Jump(0);
    }
}
