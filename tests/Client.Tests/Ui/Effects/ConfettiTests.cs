/*
 * Checks the confetti effect through the mesh it fills, four corners to a particle. Make puts one
 * effect on a fresh stage and lets a test set it up; Living then counts the particles in the mesh.
 * Emission calls show in the mesh after a step, so the tests step the host before they count. Most
 * tests switch the steady emission off to get exact numbers.
 */
using Zendria.Client.Tests.Foundation;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Tests.Ui.Effects;

public sealed class ConfettiTests
{
    [Fact]
    public void A_burst_emits_its_number_and_switches_off()
    {
        using var stage = Make(out var confetti, static made => (made.emissionEnabled, made.maxLifetime) = (false, 0.5f));
        stage.Step(0.2f);
        confetti.RestartEmission(5);
        // The highest count is kept while stepping, because by the time the effect switches itself
        // off no particle is left to count.
        var most = 0;
        stage.Host.StepUntil(() =>
        {
            most = Math.Max(most, Living(confetti));
            return !confetti.Enabled;
        });
        Assert.Equal((5, 0, 0), (most, confetti.totalCount, Living(confetti)));
        Assert.False(Mesh(confetti).Enabled);
    }

    [Fact]
    public void Particles_at_once_fill_free_slots_only_and_a_stop_lets_them_live_on()
    {
        using var stage = Make(out var confetti, static made => (made.emissionEnabled, made.maxParticles) = (false, 10));
        confetti.EmitParticles(7);
        // Seven and seven would be fourteen, but only three of the ten slots are still free.
        confetti.EmitParticles(7);
        stage.Host.Step();
        Assert.Equal(10, Living(confetti));
        // Without killWhenOver the effect stays enabled after its last particle has died, so it
        // can emit again.
        confetti.StopEmission(killWhenOver: false);
        stage.Step(1.1f);
        Assert.Equal((0, true), (Living(confetti), confetti.Enabled));
        confetti.EmitParticles(3);
        confetti.Kill();
        Assert.False(confetti.Object.ActiveSelf);
    }

    /// <summary>
    /// A mask is reported in the log, whether accepted or refused, and particles come in either
    /// case. Steady emission is left as it is here, so the count may be one above the five asked
    /// for.
    /// </summary>
    [Theory]
    [InlineData("Invalid size for Confetti binary mask (test)", 4, 4, 0, 0)]
    [InlineData("Coordinate out of bounds (4, 1) for Confetti binary mask (test)", 4, 4, 4, 1, 255)]
    [InlineData("Mask test set!", 1, 1, 0, 0, 255)]
    public void A_mask_is_checked(string message, params int[] bytes)
    {
        using var log = new LogLines();
        using var stage = Make(out var confetti);
        confetti.SetMask(new ConfettiMask("test", [.. bytes.Select(static b => (byte)b)]));
        Assert.Contains(message, log.Lines);
        confetti.EmitParticles(5);
        stage.Host.Step();
        Assert.InRange(Living(confetti), 5, 6);
    }

    [Fact]
    public void Particles_begin_at_the_points_of_a_mask()
    {
        using var stage = Make(out var confetti, static made =>
        {
            // Without speed the particles stay where they were born, and without variation they
            // share one size, so both can be compared with fixed numbers.
            made.emissionArea = new Vector2(200);
            made.initalSpeed = 0;
            made.sizeVariation = 0;
            made.emissionEnabled = false;
        });
        // Of four cells, the upper right one, at half size.
        confetti.SetMask(new ConfettiMask("test", [2, 2, 1, 0, 127, 1, 0, 127, 1, 0, 127, 1, 0, 127]));
        confetti.EmitParticles(20);
        stage.Host.Step();
        var corners = Mesh(confetti).Positions[..80];
        // Corners 0 and 2 lie opposite each other, so their middle is the centre however the quad
        // is turned. A side of 25√2, about 35.4, belongs to a diagonal of 50.
        Assert.All(corners.Chunk(4), static quad =>
        {
            var center = (quad[0] + quad[2]) / 2;
            Assert.InRange(center.X, 0, 100);
            Assert.InRange(center.Y, 0, 100);
            Assert.Equal(25 * MathF.Sqrt(2), Vector2.Distance(quad[0], quad[1]), 0.5f);
        });
    }

    [Fact]
    public void A_running_effect_allocates_nothing()
    {
        using var stage = Make(out _, ConfettiLooks.Shower);
        // Three seconds of warm-up let everything that is created only once come into being before
        // the measurement.
        stage.Step(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        stage.Host.Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static Stage Make(out Confetti confetti, Action<Confetti>? look = null)
    {
        var stage = new Stage();
        confetti = stage.Root.AddConfetti("Confetti", look ?? (static _ => { }));
        return stage;
    }

    private static ElementMesh Mesh(Confetti confetti) =>
        confetti.Object.GetComponent<ElementMesh>() ?? throw new InvalidOperationException("no mesh");

    /// <summary>
    /// A slot without a living particle has a quad shrunk to a point, so its opposite corners are
    /// equal.
    /// </summary>
    private static int Living(Confetti confetti) => Mesh(confetti).Positions.Chunk(4).Count(static quad => quad[0] != quad[2]);
}
