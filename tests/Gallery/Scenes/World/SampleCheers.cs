/*
 * Colours the spectators of a stadium once and then moves them through blend shapes in every
 * frame. Add finds the crowd in the scene, so the stadium must be built first; OnFirstFrame
 * collects the figures and paints them, and OnFrame works on that same array, where a figure's
 * index decides what it does.
 */
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Gallery.Scenes.World;

/// <summary>Dresses a crowd and lets some of it clap and some cheer.</summary>
internal sealed class SampleCheers : Component
{
    /// <summary>
    /// Positions of the blend shapes in the figures' mesh, so they must follow the order in the
    /// model. Shape 2 is not driven here.
    /// </summary>
    private const int HandsUp = 0, StandUp = 1, Applause = 3;
    private static readonly Color[] Shirts = [Color.Hex(0xE8373E), Color.Hex(0xF4F0EA), Color.Hex(0x2A78F0), Color.Hex(0xFFD447), Color.Hex(0x3B4A80)];
    private SkinnedMeshRenderer[] _figures = [];

    /// <summary>For the stadium that was built last.</summary>
    public static void Add(Scene scene) => scene.Roots.Last(static root => root.Name == "Decorations")
        .Children.First(static child => child.Name == StadiumBuilder.CrowdName).AddComponent<SampleCheers>();

    protected override void OnFirstFrame()
    {
        _figures = [.. Object.GetComponentsInChildren<SkinnedMeshRenderer>()];
        // The fixed seed gives each figure the same colours in every run.
        var random = new Random(9);
        foreach (var figure in _figures)
        {
            // Six in ten take the first shirt outright and the rest draw from all five, so about
            // 68 in 100 wear it.
            figure.Material.SetColor("_RemapR", Shirts[random.Next(10) < 6 ? 0 : random.Next(Shirts.Length)]);
            figure.Material.SetColor("_RemapG", Color.Lerp(Color.Hex(0x2B3560), Color.Hex(0x8A7A6A), random.NextSingle()));
            figure.Material.SetColor("_RemapB", Color.Hex(0xF0F0F0));
        }
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _figures.Length; i++)
        {
            // Swings between 0 and 1. The index sets both speed (3 to 7) and phase, so that the
            // crowd does not move in step.
            var beat = MathF.Sin(App.Clock.Time * (3 + i % 5) + i) * 0.5f + 0.5f;
            // Every fifth figure cheers with weights near 100; the others only bob by up to 10.
            // Figure 20 fits both tests and claps as well, as 20 % 9 is 2.
            _figures[i].SetBlendShapeWeight(HandsUp, i % 5 == 0 ? 85 + 15 * beat : 0);
            _figures[i].SetBlendShapeWeight(StandUp, i % 5 == 0 ? 90 + 10 * beat : 10 * beat);
            _figures[i].SetBlendShapeWeight(Applause, i % 9 == 2 ? 30 + 30 * beat : 0);
        }
    }
}
