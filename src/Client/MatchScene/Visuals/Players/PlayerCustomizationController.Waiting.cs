using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Players;

// Seen from beside the pitch, whoever waits for orders would show nothing but his hair: he turns to his manager, and looks up.
public sealed partial class PlayerCustomizationController
{
    // Of the way to the camera: one still sees where he plays.
    private const float TurnShare = 0.45f;

    private const float TurnSoftness = 7;

    private float _turned;

    /// <summary>From him to the one who tells him what to do; none if he doesn't wait.</summary>
    internal Vector3? WayToManager =>
        App.Graphics.IsWide && MatchDirector.State == MatchState.TurnStaging && pod.Match is { PenaltyMode: false } && MatchDirector.Instance?.currentCamera.OrNone() is { } camera
            ? -camera.Transform.Forward : null;

    private void TurnToManager()
    {
        var angle = WayToManager is { } way ? MathF.IEEERemainder(Util.RadToDeg(MathF.Atan2(way.X, way.Z)) - pod.lastSetRotation, 360) : 0;
        _turned = App.Clock.Approach(_turned, angle * TurnShare, TurnSoftness);
        myRoot?.Transform.LocalRotation = Angles.About(Vector3.UnitY, _turned);
    }
}
