/*
 * Colours the figures of a stadium's crowd and moves them by blend shapes. Add hangs the component
 * on the crowd of the newest stadium, so it must follow the builder's call. The first frame
 * collects and dresses the figures; later frames only work out weights from the clock and the
 * figure's index.
 */
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

/// <summary>Dresses a crowd and lets some of it clap and some cheer.</summary>
internal sealed class SampleCheers : Component
{
    /// <summary>
    /// Indices of the blend shapes in the crowd's meshes; they must match the order there.
    /// </summary>
    private const int HandsUp = 0, StandUp = 1, Applause = 3;
    private static readonly Color s_home = Color.Hex(0xE8373E), s_away = Color.Hex(0x2A78F0);
    private SkinnedMeshRenderer[] _figures = [];

    /// <summary>For the stadium that was built last.</summary>
    public static void Add(Scene scene) => scene.Roots.Last(static root => root.Name == "Decorations")
        .Children.First(static child => child.Name == StadiumBuilder.CrowdName).AddComponent<SampleCheers>();

    protected override void OnFirstFrame()
    {
        _figures = [.. Object.GetComponentsInChildren<SkinnedMeshRenderer>()];
        // The fixed seed gives the same crowd in each run.
        var random = new Random(9);
        for (var i = 0; i < _figures.Length; i++)
        {
            var material = _figures[i].Material;
            foreach (var garment in (ReadOnlySpan<string>)["_RemapR", "_RemapG", "_RemapB"])
                material.SetColor(garment, new Color(Tone(), Tone(), Tone()));
            // The first half of the figures supports home, the second half away.
            ClubColors.Dress(material, i, i < _figures.Length / 2 ? s_home : s_away);
        }
        // The component sits on the crowd, whose parent is the stadium's root of decorations.
        if (Object.Parent is { } decorations) ClubColors.Raise(decorations, (s_home, Color.White), (s_away, Color.Hex(0xFFD447)));

        float Tone() => 0.2f + random.NextSingle() * 0.7f;
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _figures.Length; i++)
        {
            // Between 0 and 1. Speeds from 3 to 7 and the index as phase keep neighbours out of
            // step.
            var beat = MathF.Sin(App.Clock.Time * (3 + i % 5) + i) * 0.5f + 0.5f;
            // One figure in five stands with raised hands, the others barely rise. One in nine
            // claps, and both can meet: figure 20 is divisible by 5 and leaves 2 when divided by
            // 9.
            _figures[i].SetBlendShapeWeight(HandsUp, i % 5 == 0 ? 85 + 15 * beat : 0);
            _figures[i].SetBlendShapeWeight(StandUp, i % 5 == 0 ? 90 + 10 * beat : 10 * beat);
            _figures[i].SetBlendShapeWeight(Applause, i % 9 == 2 ? 30 + 30 * beat : 0);
        }
    }
}
