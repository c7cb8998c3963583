using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Ball;

/// <summary>
/// Shows a carried ball beside its carrier, or he or whoever stands before him would hide it. Only the picture moves: the
/// ball itself stays where the match has it.
/// </summary>
internal sealed class CarriedBallSide : Component
{
    /// <summary>Balls are easier to see a little larger than life.</summary>
    public const float Size = 1.35f;

    private const float Beside = 0.5f, Nearer = 0.08f, Softness = 14, LineRoom = 0.2f, AtFeet = 0.65f;

    private Vector3 _shift;
    private float _side = 1;
    private SeenWay _way;

    // After the ball and its carrier.
    public override int Order => 2;

    protected override void OnAfterFrame()
    {
        _shift = Vector3.Lerp(_shift, FindShift(), App.Clock.Ease(Softness));
        Transform.LocalPosition = _shift;
        if (MatchDirector.Instance is { } scene && scene.ball.ballObject is { } ball) Transform.Position += _way.Follow(scene, ball.Transform.Position, App.Clock.Delta) - ball.Transform.Position;
    }

    private Vector3 FindShift()
    {
        // In a goal the match has it where it belongs.
        if (MatchDirector.postGoal || Object.Parent is not { } ball || MatchDirector.Instance is not { } scene || scene.currentCamera.OrNone() is not { } camera) return Vector3.Zero;
        if ((scene.ball.FindCarrier() ?? scene.ball.FindReceiver()) is not { PenaltyKeeping: null, Save: null or { Holds: false } } carrier) return Vector3.Zero;
        var away = Vector3.Normalize(camera.Transform.Forward with { Y = 0 });
        var right = new Vector3(away.Z, 0, -away.X);
        var beside = Vector3.Dot(ball.Transform.Position - carrier.Transform.Position, right);
        var side = ChooseSide(carrier, beside, right, scene, camera.Transform.Position);
        return carrier.Aside + right * (side * Math.Max(Beside - beside * side, 0)) - away * Nearer;
    }

    private float ChooseSide(PlayerManager carrier, float beside, Vector3 right, MatchDirector scene, Vector3 eye)
    {
        // Between him and whoever takes it from him next, so that everybody sees how.
        var towards = FindRival(carrier) is { } rival ? Vector3.Dot(rival.Feet - carrier.Transform.Position, right) : beside;
        if (MathF.Abs(towards) > 0.1f) _side = MathF.Sign(towards);
        // While orders are given, it may lie neither behind nor at the feet of anybody else: it would seem to be his.
        var isAwkward = IsOut(_side) || MatchDirector.State == MatchState.TurnStaging && IsDoubtful(_side) && !IsDoubtful(-_side) && !IsOut(-_side);
        return isAwkward ? -_side : _side;

        Vector3 PlaceAt(float side) => carrier.Feet + right * (side * Beside);

        // On the side line it would seem to be out, and behind the goalkeeper in the goal.
        bool IsOut(float side)
        {
            var (place, rules) = (PlaceAt(side), MatchDirector.rules);
            return MathF.Abs(place.X) > rules.FieldWidth / 2f - LineRoom
                || MatchDirector.State == MatchState.TurnStaging && MathF.Abs(place.Z) > rules.FieldLength / 2f - LineRoom;
        }

        bool IsDoubtful(float side)
        {
            var (others, place) = (scene.Views.Where(view => view != carrier), PlaceAt(side));
            return HiddenBall.IsBehind(others, eye, place) || others.Any(view => Vector3.Distance(view.Feet, place) < AtFeet);
        }
    }

    private static PlayerManager? FindRival(PlayerManager carrier) =>
        carrier.TimelineAnimating && carrier.TurnDuels?.FindRival(carrier.MatchCode, carrier.TimelineTime) is { IsNone: false } rival ? carrier.wrangler?.Get(rival) : null;
}
