/*
 * Drives an Animator step by step through a small controller and a model of two bones. The
 * controller moves between Idle, Run and Kick by a flag, a trigger and the end of a clip. The
 * clips "still" and "right" differ only by one unit of the hip along x, so the skin matrix of bone
 * 0 shows directly how much of each is mixed in, while Phase shows how fast a clip runs.
 */
using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Tests.Graphics3D;

public sealed class AnimatorTests : IDisposable
{
    private static readonly int s_running = Animator.ParameterId("Running");
    private static readonly int s_kick = Animator.ParameterId("Kick");
    private static readonly int s_side = Animator.ParameterId("Side");

    private readonly HeadlessHost _host = new();
    private readonly Animator _animator;

    public AnimatorTests() =>
        _animator = _host.App.Scenes.Active.Add("figure").AddComponent<Animator>(animator =>
            (animator.Model, animator.Controller) = (MakeModel(), MakeController()));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_flag_holds_a_state_and_a_trigger_is_used_up()
    {
        _animator.SetBool(s_running, true);
        _host.Step();
        Assert.Equal("Run", _animator.State?.Name);

        _animator.SetTrigger(s_kick);
        _host.Step();
        Assert.Equal("Kick", _animator.State?.Name);
        // The transition has to use the trigger up, or Kick, which can be entered from any state,
        // would be asked for again.
        Assert.Equal(0, _animator.GetValue(s_kick));

        // The end of Kick leads to Idle, not to Run. Running is still set, so the further steps
        // give the animator time to pass on to Run.
        _host.StepUntil(() => _animator.State?.Name != "Kick", 80);
        _host.Step(30);
        Assert.Equal("Run", _animator.State?.Name);
    }

    [Fact]
    public void Speed_scales_how_fast_a_movement_plays()
    {
        _animator.Speed = 0.5f;
        // Thirty steps are half a second, and at half speed that is a quarter of the clip, which
        // lasts one second.
        _host.Step(30);
        Assert.Equal(0.25f, _animator.Phase, 3);
    }

    [Fact]
    public void Rebinding_clears_state_and_parameters()
    {
        _animator.SetBool(s_running, true);
        _host.Step();
        _animator.Rebind();
        _host.Step();
        Assert.Equal("Idle", _animator.State?.Name);
    }

    [Fact]
    public void An_unknown_parameter_is_only_warned_of()
    {
        var warnings = 0;
        void Count(LogEntry entry) => warnings += entry.Kind == LogKind.Warning ? 1 : 0;
        EngineLog.Hook += Count;
        _animator.SetBool(Animator.ParameterId("No such thing"), true);
        // Kick exists but is a trigger, so setting it as a flag gives the second warning.
        _animator.SetBool(s_kick, true);
        EngineLog.Hook -= Count;
        Assert.Equal(2, warnings);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(2, 1)]
    public void Blended_clips_mix_by_where_the_parameters_point(float side, float expected)
    {
        _animator.SetBool(s_running, true);
        _animator.SetFloat(s_side, side);
        // A second is enough for the change from Idle to Run to fade out. A side of 2 points
        // beyond the last clip, so the mix stays at 1.
        _host.Step(60);
        Assert.Equal(expected, _animator.SkinMatrix(0).Translation.X, 3);
    }

    [Theory]
    [InlineData(1, 0.5f)]
    [InlineData(2, 1)]
    public void Feet_quicken_when_the_way_is_longer_than_their_clip_has_it(float side, float expected)
    {
        _animator.SetBool(s_running, true);
        _animator.SetFloat(s_side, side);
        // The first step enters Run, so that only its own progress is measured. With side 1 half a
        // second is half the clip; side 2 points twice as far, so the clip runs twice as fast and
        // Phase gains 1.
        _host.Step();
        var before = _animator.Phase;
        _host.Step(30);
        Assert.Equal(expected, _animator.Phase - before, 3);
    }

    [Fact]
    public void A_head_turns_to_a_point_but_not_all_the_way_round()
    {
        _animator.LookWeight = 1;
        // The head is at (0, 1, 0), so this point is level with it and 45 degrees to the side. The
        // next one lies about 174 degrees round, where the head must stop at 90 or before.
        _animator.LookPoint = new Vector3(1, 1, 1);
        _host.Step();
        Assert.Equal(45, FacingOfHead(), 1);
        _animator.LookPoint = new Vector3(1, 1, -10);
        _host.Step();
        Assert.InRange(FacingOfHead(), 45, 90);
    }

    private float FacingOfHead()
    {
        // Only the direction matters, so the translation is left out. The angle runs from z
        // towards x.
        var forward = Vector3.TransformNormal(Vector3.UnitZ, _animator.SkinMatrix(1));
        return MathF.Atan2(forward.X, forward.Z) * 180 / MathF.PI;
    }

    private static AnimatorController MakeController()
    {
        var controller = new AnimatorController("test")
            .Add(AnimatorParameterKind.Bool, "Running")
            .Add(AnimatorParameterKind.Trigger, "Kick")
            .Add(AnimatorParameterKind.Float, "Side");
        var idle = controller.AddState("Idle", Motion.Loop("still"));
        // Side serves as both coordinates, so the parameters move along the diagonal from "still"
        // at (0, 0) to "right" at (1, 1).
        var run = controller.AddState("Run", new BlendMotion("Side", "Side", ("still", 0, 0), ("right", 1, 1)));
        var kick = controller.AddState("Kick", Motion.Once("still"));
        controller.FromAny(kick).When("Kick");
        idle.To(run).When("Running");
        run.To(idle).Unless("Running");
        kick.To(idle).AtEnd();
        return controller;
    }

    /// <summary>A hip with a head one unit above it; "right" stands one unit to the right.</summary>
    private static Model MakeModel()
    {
        BonePose[] rest = [BonePose.Identity, BonePose.Identity with { Position = Vector3.UnitY }];
        BonePose[] right = [BonePose.Identity with { Position = Vector3.UnitX }, rest[1]];
        // The second matrix takes the head back down by the unit its pose lifts it, so at rest
        // both skin matrices are the identity.
        var skeleton = new Skeleton(["hips", "head"], [-1, 0], rest, [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)]);
        AnimationClip Clip(string name, BonePose[] pose) => new(name, Enumerable.Repeat(pose, 31).ToArray());
        return new Model("figure", [], skeleton, [Clip("still", rest), Clip("right", right)]);
    }
}
