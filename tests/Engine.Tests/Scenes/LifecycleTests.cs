/*
 * Pins down the order in which components are created, run, paused and destroyed, and when a
 * change of scene takes hold. Probes write their callbacks into the shared _log, which the tests
 * compare as a whole list, so a missing, extra or misplaced call shows. Some tests clear _log
 * first to leave out what creation wrote. Exceptions thrown inside callbacks end up in
 * _host.Errors, not in the test.
 */
namespace Zendria.Engine.Tests.Scenes;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _log = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_scene_is_created_whole_and_in_order_before_any_first_frame()
    {
        // The probes are added as late, hub, plain but created by rank: -10, 0, 5. The hub already
        // finds /c, which is added after it, because creation waits until the whole scene is
        // built.
        _host.App.Scenes.Load(scene =>
        {
            Add(scene.Add("a"), "late", rank: 5);
            Add(scene.Add("b"), "hub", rank: -10).Created = hub => Assert.NotNull(hub.Object.Scene.FindPath("/c"));
            Add(scene.Add("c"), "plain");
        });
        Assert.Equal(["hub created", "plain created", "late created"], _log);
        _log.Clear();
        _host.Step();
        // The phases go one after another over all probes, and the ranks order the probes within a
        // phase.
        Assert.Equal(
            ["hub first", "plain first", "late first", "hub frame", "plain frame", "late frame", "hub after", "plain after", "late after"],
            _log);
        // An assert that fails inside a callback is caught and logged like any exception, so the
        // one in Created counts only through this line.
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void Disabled_components_are_created_but_inactive_objects_wait()
    {
        var active = Root("active");
        Add(active, "disabled").Enabled = false;
        var sleeping = Root("sleeping");
        // Being switched off holds back the whole branch: the sleeper sits on a child and is not
        // even created until its parent wakes.
        sleeping.SetActive(false);
        var sleeper = Add(sleeping.AddChild("below"), "sleeper");
        _host.Step();
        Assert.Equal(["disabled created"], _log);

        sleeping.SetActive(true);
        _host.Step();
        // Going to sleep and waking again repeats neither created nor first, so the log stays as
        // the step left it.
        sleeping.SetActive(false);
        sleeping.SetActive(true);
        Assert.Equal(["disabled created", "sleeper created", "sleeper first", "sleeper frame", "sleeper after"], _log);
        Assert.True(sleeper.IsRunning);
    }

    /// <summary>
    /// The new object is made in the middle of the frame phase. It gets created and first at once
    /// and joins the after phase of the same step, but has no frame of its own yet.
    /// </summary>
    [Fact]
    public void What_appears_during_a_frame_gets_its_after_frame_step_at_once()
    {
        var template = new Template("new", made => Add(made, "new"));
        Add(Root("maker"), "maker").Frame = maker =>
        {
            maker.Frame = null;
            template.Instantiate(maker.Object);
        };
        _host.Step();
        Assert.Equal(
            ["maker created", "maker first", "maker frame", "new created", "new first", "maker after", "new after"], _log);
    }

    [Fact]
    public void A_failure_is_logged_and_stops_nothing_else()
    {
        // The handler throws in both steps. The probe still gets its after call and its next
        // frame, and each throw is logged, which makes two errors.
        Add(Root("bad"), "bad").Frame = _ => throw new InvalidOperationException("broken");
        Add(Root("good"), "good");
        _host.Step(2);
        Assert.Equal(2, _log.Count(line => line == "good frame"));
        Assert.Equal(2, _log.Count(line => line == "bad after"));
        Assert.Equal(2, _host.Errors.Count(error => error.Text.Contains("broken", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_scene_that_fails_tells_whoever_loads_it_but_not_the_running_game()
    {
        static void Fail(Scene scene) => throw new InvalidOperationException("torn");
        var scenes = _host.App.Scenes;
        // Called from outside a frame, Load runs the build at once and its exception reaches the
        // caller. Asked for within a frame, as below, the failure goes to the error log instead.
        Assert.Throws<InvalidOperationException>(() => scenes.Load(Fail));
        Add(Root("start"), "start").Frame = _ => scenes.Load(Fail);
        _host.Step(2);
        Assert.Single(_host.Errors);
    }

    [Fact]
    public void Components_may_come_and_go_while_frames_run()
    {
        var others = Enumerable.Range(0, 6).Select(i => Add(Root("o" + i), "o" + i)).ToArray();
        // At this moment o1 has had its frame, o2 is in the middle of its own and o3 is still to
        // come. Removing all three and adding one must not upset the running loop or skip o4 and
        // o5.
        others[2].Frame = _ =>
        {
            others[1].Object.Destroy();
            others[2].Object.Destroy();
            others[3].Object.Destroy();
            Add(Root("new"), "new");
        };
        _host.Step();
        _log.Clear();
        _host.Step();
        Assert.Equal(["o0 frame", "o4 frame", "o5 frame", "new frame"], _log.Where(l => l.EndsWith("frame", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_reference_that_outlives_its_scene_reads_as_none()
    {
        var kept = Add(Root("old"), "old");
        var lasting = Add(Root("lasting"), "lasting");
        lasting.Object.KeepAcrossScenes();
        Assert.Same(kept, kept.OrNone());
        // A load asked for within a frame waits until later in the step, so the old probe is still
        // there right after the call.
        kept.Frame = _ =>
        {
            _host.App.Scenes.Load(_ => { });
            Assert.NotNull(kept.OrNone());
        };
        _host.Step();
        Assert.Null(kept.OrNone());
        Assert.Null(kept.Object.OrNone());
        // Being destroyed is the last thing that happens to the old probe, after its own after
        // call.
        Assert.Equal("old destroyed", _log[^1]);
        Assert.Same(lasting, _host.App.Scenes.Find<Probe>());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void A_scene_may_send_on_to_another_while_it_is_built()
    {
        // Scene 0 asks for scene 1 during its own build. It is still finished and created, then
        // destroyed without a first frame, and all of this fits into the step in which start
        // asked.
        var scenes = _host.App.Scenes;
        scenes.Register(0, scene =>
        {
            Add(scene.Add("first"), "first");
            scenes.Load(1);
        });
        scenes.Register(1, scene => Add(scene.Add("second"), "second"));
        Add(Root("start"), "start").Frame = _ => scenes.Load(0);
        _log.Clear();
        _host.Step();
        Assert.Equal(["start first", "start frame", "start after", "start destroyed", "first created", "first destroyed", "second created"], _log);
        Assert.Equal(1, scenes.ActiveIndex);
    }

    [Fact]
    public void Quitting_can_be_held_back_and_asked_again()
    {
        // One component that answers no is enough to stop the quit. The refused request is not
        // kept, so Quit has to be called again once the guard agrees.
        var guard = Add(Root("guard"), "guard");
        guard.AllowsQuit = false;
        _host.App.Quit();
        Assert.False(_host.App.IsQuitting);
        guard.AllowsQuit = true;
        _host.App.Quit();
        Assert.True(_host.App.IsQuitting);
    }

    [Fact]
    public void Pause_is_told_once_per_change()
    {
        Add(Root("a"), "a");
        _log.Clear();
        _host.App.SetPaused(true);
        _host.App.SetPaused(true);
        _host.App.SetPaused(false);
        Assert.Equal(["a paused", "a resumed"], _log);
    }

    private SceneObject Root(string name) => _host.App.Scenes.Active.Add(name);

    /// <summary>
    /// The setup runs before OnCreated, so the created entry already carries the name and goes to
    /// _log. In a running scene creation happens inside this call. A Created handler set on the
    /// returned probe therefore comes in time only while a scene is being built.
    /// </summary>
    private Probe Add(SceneObject target, string name, int rank = 0) => target.AddComponent<Probe>(probe =>
    {
        probe.Name = name;
        probe.Log = _log;
        probe.Rank = rank;
    });
}
