using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>
/// Shows a carried ball beside its carrier, or he or whoever stands before him would hide it. Only the picture moves: the
/// ball itself stays where the match has it.
/// </summary>
internal sealed class CarriedBallSide : Component
{
    /// <summary>Balls are easier to see a little larger than life.</summary>
    public const float Size = 1.35f;

    private const float Beside = 0.5f, Nearer = 0.08f, Softness = 14, LineRoom = 0.2f;

    private Vector3 _shift;
    private float _side = 1;

    // After the ball and its carrier.
    public override int Order => 2;

    protected override void OnAfterFrame()
    {
        _shift = Vector3.Lerp(_shift, FindShift(), 1 - MathF.Exp(-Softness * App.Clock.Delta));
        Transform.LocalPosition = _shift;
    }

    private Vector3 FindShift()
    {
        // In a goal the match has it where it belongs.
        if (Object.Parent is not { } ball || DoZiriVadeded.postGoal || (DoZiriVadeded.Instance?.ball.FindCarrier() ?? DoZiriVadeded.Instance?.ball.FindReceiver()) is not { PenaltyKeeping: null, Save: null or { Holds: false } } carrier || DoZiriVadeded.Instance?.currentCamera.OrNone() is not { } camera)
            return Vector3.Zero;
        var away = Vector3.Normalize(camera.Transform.Forward with { Y = 0 });
        var right = new Vector3(away.Z, 0, -away.X);
        var place = ball.Transform.Position - carrier.Transform.Position;
        var beside = Vector3.Dot(place, right);
        // Between him and whoever takes it from him next, so that everybody sees how.
        var rival = carrier.TimelineAnimating ? carrier.Cast?.FindRival(carrier.MatchCode, carrier.TimelineTime) : null;
        var towards = rival is { IsNone: false } code && carrier.wrangler?.Get(code) is { } other ? Vector3.Dot(other.Transform.Position + other.Aside - carrier.Transform.Position, right) : beside;
        if (MathF.Abs(towards) > 0.1f) _side = MathF.Sign(towards);
        // On the side line it would seem to be out.
        var side = MathF.Abs((carrier.Transform.Position + carrier.Aside + right * (_side * Beside)).X) > DoZiriVadeded.rules.FieldWidth / 2f - LineRoom ? -_side : _side;
        return carrier.Aside + right * (side * Math.Max(Beside - beside * side, 0)) - away * Nearer;
    }
}
