/*
 * Measures the engine's own cost on three hosts, which Build fills once before the measuring: 1000
 * idle components, 16 looping sounds and a tree of rectangles. The first two benchmarks step their
 * own host; the third takes no step, but moves the root of the tree and reads where its leaves end
 * up. Each load has a host to itself, so no measurement pays for another's.
 */
using BenchmarkDotNet.Attributes;
using Zendria.Engine.Audio;

namespace Zendria.Bench;

/// <summary>What a step costs before the game does anything in it. There are 16 ms for a step.</summary>
[MemoryDiagnoser]
public class EngineBenchmarks : IDisposable
{
    private const int Count = 1000;

    private readonly HeadlessHost _idle = new();
    private readonly HeadlessHost _sounding = new();
    private readonly HeadlessHost _flat = new();
    private readonly List<SceneObject> _leaves = [];
    private RectTransform? _root;

    [GlobalSetup]
    public void Build()
    {
        for (var i = 0; i < Count; i++) _idle.App.Scenes.Active.Add("object").AddComponent<Idle>();
        for (var i = 0; i < 16; i++) AddLoop(_sounding.App.Scenes.Active);
        var root = _flat.App.Scenes.Active.AddRect("root");
        _root = root.Rect;
        for (var i = 0; i < Count / 4; i++)
        {
            var leaf = root;
            // Each panel hangs under the one before, so 250 chains of four make the 1000
            // rectangles, and leaf ends as the deepest.
            for (var depth = 0; depth < 4; depth++) (leaf = leaf.AddChild("panel")).Rect.Stretch(4, 4, 4, 4);
            _leaves.Add(leaf);
        }
    }

    [Benchmark]
    public void Step1000Components() => _idle.Step();

    [Benchmark]
    public void Mix16Sounds() => _sounding.Step();

    [Benchmark]
    public Vector3 Move1000Rectangles()
    {
        if (_root == null) return default;
        _root.AnchoredPosition += Vector2.UnitX;
        var sum = Vector3.Zero;
        // The sum is returned so that the reads can't be optimised away.
        foreach (var leaf in _leaves) sum += leaf.Transform.Position;
        return sum;
    }

    [GlobalCleanup]
    public void Dispose()
    {
        GC.SuppressFinalize(this);
        _idle.Dispose();
        _sounding.Dispose();
        _flat.Dispose();
    }

    private static void AddLoop(Scene scene) => scene.Add("sound").AddComponent<AudioSource>(source =>
    {
        source.Clip = new AudioClip("hum", new short[AudioClip.Rate * 2]);
        (source.Loop, source.AutoPlay) = (true, true);
    });

    private sealed class Idle : Component;
}
