using System.Numerics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Swings flags from side to side and lets their cloth ripple.</summary>
internal sealed class FlagWaves : Component
{
    private const int RippleOut = 0, RippleBack = 1;
    private const float Swing = 16;
    private SkinnedMeshRenderer[] _flags = [];

    protected override void OnFirstFrame() => _flags = [.. Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true)];

    protected override void OnFrame()
    {
        for (var i = 0; i < _flags.Length; i++)
        {
            var time = App.Clock.Time + i * 2.399963f;
            var (sin, cos) = MathF.SinCos(time * 5);
            _flags[i].SetBlendShapeWeight(RippleOut, 100 * cos);
            _flags[i].SetBlendShapeWeight(RippleBack, -100 * sin);
            var angles = _flags[i].Transform.LocalAngles;
            _flags[i].Transform.LocalAngles = angles with { Z = Swing * MathF.Sin(time * 1.7f) };
        }
    }
}
