namespace Zendria.Client.Figures;

/// <summary>
/// How field players and goalkeepers move. Both know every parameter that a player's body sets. Kicks go before
/// steals, headers, moods and gags; running cuts moods and gags short.
/// </summary>
public static class AnimatorControllers
{
    /// <summary>Degrees to the next half step from which a standing player turns with his feet.</summary>
    private const float TurnFrom = 20;

    /// <summary>The value of "MovementX" and "MovementY" at a full run.</summary>
    private const float FullRun = 5;

    /// <summary>Sideways movement from which a goalkeeper dives instead of catching where he stands.</summary>
    private const float DiveFrom = 2;

    /// <summary>Joy and grief last as long as the cameras look at them.</summary>
    private const int MoodTimes = 4;

    public static AnimatorController FieldPlayer { get; } = BuildFieldPlayer();

    public static AnimatorController Goalkeeper { get; } = BuildGoalkeeper();

    private static AnimatorController BuildFieldPlayer()
    {
        var controller = AddParameters(new AnimatorController("Field player"));
        var idle = controller.AddState("Idle", Motion.Loop("Idle"));
        var run = AddGround(controller, idle);
        AddKicks(controller, idle, run);
        AddOnce(controller, "StealBall", "StealBall", idle, run).When("Steal Ball");
        // Arms that fly up look like joy from above: he puts his head in his hands.
        AddOnce(controller, "LoseBall", "Sad0", idle, run).When("Lose Ball");
        AddOnce(controller, "LobIntercept", "Header", idle, run).When("Lob Intercept");
        AddFeelings(controller, idle, run);
        return controller;
    }

    private static AnimatorController BuildGoalkeeper()
    {
        var controller = AddParameters(new AnimatorController("Goalkeeper"));
        var idle = controller.AddState("Idle", Motion.Loop("Idle"));
        var defend = controller.AddState("Defend", new BlendMotion("MovementX", "MovementY",
            ("KeeperReady", 0, 0), ("KeeperStepLeft", -FullRun, 0), ("KeeperStepRight", FullRun, 0)));
        idle.To(defend, 0.25f).When("Goalkeeper Defending");
        defend.To(idle, 0.25f).Unless("Goalkeeper Defending");
        var run = AddGround(controller, idle);
        defend.To(run).When("Running");
        AddKicks(controller, idle, run);
        // They are entered by name, and last until the next turn.
        foreach (var dive in (string[])["PenaltyDiveLeft", "PenaltyDiveRight", "PenaltySaveLeft", "PenaltySaveRight"])
            controller.AddState(dive, Motion.Once(dive));
        AddSaves(controller, "Steal Ball", "KeeperCatchLow", idle, run);
        AddSaves(controller, "Lob Intercept", "KeeperCatch", idle, run);
        AddOnce(controller, "LoseBall", "LoseBall", idle, run).When("Lose Ball");
        AddFeelings(controller, idle, run);
        return controller;
    }

    private static AnimatorController AddParameters(AnimatorController controller) => controller
        .Add(AnimatorParameterKind.Bool, "Running", "Goalkeeper", "Stepping", "Goalkeeper Defending")
        .Add(AnimatorParameterKind.Float, "MovementX", "MovementY", "Spin", "Abs Spin", "Distance Travelled")
        .Add(AnimatorParameterKind.Int, "Happy Anim", "Sad Anim", "Idle Anim")
        .Add(AnimatorParameterKind.Trigger, "LowKick", "HighKick", "Happy Trigger", "Sad Trigger", "Idle Trigger")
        .Add(AnimatorParameterKind.Trigger, "Steal Ball", "Lose Ball", "Lob Intercept", "Lob Duck");

    /// <summary>Running, stepping and turning on the ground; returns the running state.</summary>
    private static AnimatorState AddGround(AnimatorController controller, AnimatorState idle)
    {
        var run = controller.AddState("Run", FourWays("Run"));
        var step = controller.AddState("StepOnSpot", FourWays("Step"));
        idle.To(run).When("Running");
        run.To(idle, 0.2f).Unless("Running");
        idle.To(step).When("Stepping");
        step.To(run).When("Running");
        step.To(idle).Unless("Stepping");
        AddTurn("TurnLeft").Below("Spin", 0);
        AddTurn("TurnRight").Above("Spin", 0);
        return run;

        AnimatorTransition AddTurn(string name)
        {
            var turn = controller.AddState(name, Motion.Loop(name));
            turn.To(run).When("Running");
            turn.To(idle).Below("Abs Spin", TurnFrom);
            return idle.To(turn).Above("Abs Spin", TurnFrom);
        }
    }

    private static BlendMotion FourWays(string gait) => new("MovementX", "MovementY",
        (gait + "Forward", 0, FullRun), (gait + "Back", 0, -FullRun), (gait + "Left", -FullRun, 0), (gait + "Right", FullRun, 0));

    private static void AddKicks(AnimatorController controller, AnimatorState idle, AnimatorState run)
    {
        AddOnce(controller, "KickHigh", "KickHigh", idle, run).When("HighKick");
        AddOnce(controller, "KickLow", "KickLow", idle, run).When("LowKick");
    }

    private static void AddSaves(
        AnimatorController controller, string trigger, string standing, AnimatorState idle, AnimatorState run)
    {
        AddOnce(controller, trigger + " left", "KeeperDiveLeft", idle, run).When(trigger).Below("MovementX", -DiveFrom);
        AddOnce(controller, trigger + " right", "KeeperDiveRight", idle, run).When(trigger).Above("MovementX", DiveFrom);
        AddOnce(controller, trigger, standing, idle, run).When(trigger);
    }

    private static void AddFeelings(AnimatorController controller, AnimatorState idle, AnimatorState run)
    {
        AddOnce(controller, "LobDuck", "Duck", idle, run).When("Lob Duck");
        AddVariants("Happy", 2, MoodTimes);
        AddVariants("Sad", 3, MoodTimes);
        AddVariants("Idle", 8, 1, "Gag");

        void AddVariants(string parameter, int count, int times, string? clip = null)
        {
            for (var variant = 0; variant < count; variant++)
            {
                var name = (clip ?? parameter) + variant;
                AddOnce(controller, name, name, idle, run, runsFrom: 0, times)
                    .When(parameter + " Trigger").When(parameter + " Anim", variant);
            }
        }
    }

    /// <summary>
    /// A movement that is played once (or some times), from any state, and then gives way; a player who runs on leaves it earlier.
    /// Returns the way in, for its conditions.
    /// </summary>
    private static AnimatorTransition AddOnce(
        AnimatorController controller, string name, string clip, AnimatorState idle, AnimatorState run, float runsFrom = 0.5f,
        int times = 1)
    {
        var state = controller.AddState(name, times == 1 ? Motion.Once(clip) : Motion.Loop(clip));
        state.To(run, 0.2f).When("Running").AtEnd(runsFrom);
        state.To(idle, 0.25f).AtEnd(times - 0.05f);
        return controller.FromAny(state, 0.08f);
    }
}
