/*
 * Checks how routines, which are iterators started on a component, move on with the frames and how
 * they end. StartRoutine runs a routine up to its first real wait, and the steps of the host carry
 * it on from there. The routines write into _log, so its content shows how far they have come.
 */
using System.Collections;

namespace Zendria.Engine.Tests.Scenes;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _log = [];
    private readonly Probe _owner;

    /// <summary>
    /// The owner is added without a setup, so it writes to its own Log and _log holds the lines of
    /// the routines alone.
    /// </summary>
    public RoutineTests() => _owner = _host.App.Scenes.Active.Add("owner").AddComponent<Probe>();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_first_step_runs_inside_the_start_and_the_others_once_per_frame()
    {
        // The routine starts in the middle of a frame. Its first part runs inside StartRoutine,
        // and the same step must not move it on a second time, so "1" comes with the next step.
        _owner.Frame = owner =>
        {
            owner.Frame = null;
            owner.StartRoutine(Count());
            Assert.Equal(["0"], _log);
        };
        _host.Step();
        Assert.Equal(["0"], _log);
        _host.Step();
        Assert.Equal(["0", "1"], _log);
        // The assert inside the handler shows its failure only here, as the host catches what a
        // frame throws.
        Assert.Empty(_host.Errors);

        IEnumerator Count()
        {
            for (var i = 0; i < 9; i++)
            {
                _log.Add(i.ToString());
                yield return null;
            }
        }
    }

    [Fact]
    public void Waits_conditions_and_nested_routines()
    {
        // The condition already holds, so Wait.Until costs no frame and "open" is logged before
        // StartRoutine returns. Outer goes on only when Inner has run to its end.
        var open = true;
        var routine = _owner.StartRoutine(Outer());
        Assert.Equal(["in", "open"], _log);
        _host.Step(31);
        Assert.Equal(["in", "open", "waited", "out"], _log);
        Assert.False(routine.IsRunning);

        IEnumerator Outer()
        {
            yield return Inner();
            _log.Add("out");
        }

        IEnumerator Inner()
        {
            _log.Add("in");
            yield return Wait.Until(() => open);
            _log.Add("open");
            yield return Wait.Seconds(0.5f);
            _log.Add("waited");
        }
    }

    [Theory]
    [InlineData("deactivated")]
    [InlineData("destroyed")]
    [InlineData("scene left")]
    [InlineData("stopped")]
    public void A_routine_ends_for_good_with_its_owner(string how)
    {
        var routine = _owner.StartRoutine(Forever());
        // Disabling the component does not stop its routine, which is why "step" is logged twice:
        // at the start and in the step that follows.
        _owner.Enabled = false;
        _host.Step();
        Assert.True(routine.IsRunning);
        switch (how)
        {
            // Waking the object again must not revive a routine that ended when it went to sleep.
            case "deactivated": _owner.Object.SetActive(false); _owner.Object.SetActive(true); break;
            case "destroyed": _owner.Object.Destroy(); break;
            case "scene left": _host.App.Scenes.Load(_ => { }); break;
            default: routine.Stop(); break;
        }
        _host.Step(2);
        Assert.False(routine.IsRunning);
        // "released" comes from the finally block. An iterator left at a yield runs that block
        // only when it is disposed, so ending a routine has to include this.
        Assert.Equal(["step", "step", "released"], _log);

        IEnumerator Forever()
        {
            try
            {
                while (true)
                {
                    _log.Add("step");
                    yield return null;
                }
            }
            finally
            {
                _log.Add("released");
            }
        }
    }

    [Fact]
    public void A_failing_routine_ends_alone()
    {
        // Fail gets past its start and throws in the first step. Fine, started after it on the
        // same owner, must still be moved on.
        var bad = _owner.StartRoutine(Fail());
        var good = _owner.StartRoutine(Fine());
        _host.Step(2);
        Assert.False(bad.IsRunning);
        Assert.True(good.IsRunning);
        Assert.Contains(_host.Errors, error => error.Text.Contains("torn", StringComparison.Ordinal));

        static IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("torn");
        }

        static IEnumerator Fine()
        {
            while (true) yield return null;
        }
    }
}
