/*
 * Remembers each flag's resting angles on the first frame and sets the swing from them on every
 * later one, so nothing adds up over time.
 */
namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Swings flags from side to side and lets their cloth ripple.</summary>
internal sealed class FlagWaves : Component
{
    private const int RippleOut = 0, RippleBack = 1;
    private const float Swing = 16;
    private (SkinnedMeshRenderer Renderer, Vector3 Angles)[] _flags = [];

    protected override void OnFirstFrame() => _flags =
        [.. Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true).Select(static flag => (flag, flag.Transform.LocalAngles))];

    protected override void OnFrame()
    {
        for (var i = 0; i < _flags.Length; i++)
        {
            var (flag, angles) = _flags[i];
            // Shifts each flag's clock, so that neighbours do not swing together.
            var time = App.Clock.Time + i * 2.399963f;
            var (sin, cos) = MathF.SinCos(time * 5);
            // Both weights run a quarter cycle apart: one peaks while the other passes zero.
            flag.SetBlendShapeWeight(RippleOut, 100 * cos);
            flag.SetBlendShapeWeight(RippleBack, -100 * sin);
            flag.Transform.LocalAngles = angles with { Z = Swing * MathF.Sin(time * 1.7f) };
        }
    }
}
