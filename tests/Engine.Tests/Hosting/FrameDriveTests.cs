/*
 * Checks what the host's steps do for the whole app: they allocate no memory once things have
 * settled, and they alone move the clock. Mover gives each of many objects a routine and a change
 * of place per frame, so both paths are measured.
 */
using System.Collections;
using Zendria.Engine.Audio;

namespace Zendria.Engine.Tests.Hosting;

public sealed class FrameDriveTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_step_allocates_nothing_of_its_own()
    {
        var scene = _host.App.Scenes.Active;
        for (var i = 0; i < 300; i++) scene.Add("mover").AddComponent<Mover>();
        scene.Add("sound").AddComponent<AudioSource>(source =>
        {
            source.Clip = new AudioClip("silence", new short[2000]);
            (source.Loop, source.AutoPlay) = (true, true);
        });
        // These steps let first-time work and growing buffers finish before the count begins.
        _host.Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        _host.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void The_clock_moves_with_the_steps_only()
    {
        var clock = _host.App.Clock;
        var noon = clock.UtcNow;
        clock.TimeScale = 0.5f;
        _host.Step(120);
        // 120 steps are two seconds of real time and, at half scale, one of scaled time. UtcNow
        // follows the real one.
        Assert.Equal((1f, 2f), (MathF.Round(clock.Time, 4), MathF.Round(clock.RealTime, 4)));
        Assert.Equal(2, (clock.UtcNow - noon).TotalSeconds, 0.001);
        Assert.Equal(120, clock.FrameCount);
    }

    private sealed class Mover : Component
    {
        protected override void OnCreated() => StartRoutine(Wander());

        protected override void OnFrame() => Transform.LocalPosition += Transform.Forward * App.Clock.Delta;

        private static IEnumerator Wander()
        {
            while (true) yield return null;
        }
    }
}
